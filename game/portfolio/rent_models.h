#pragma once
#include "core/config/artwork/employees_config.h"
#include "engine/text/big_integer.h"
#include "engine/text/date_time.h"
#include "game/account/player_summary.h"

#include <QStringList>

#include <optional>

namespace Models::Profit {

struct RentAvailableToCollect {
    Engine::BigInteger AvailableToCollect;
    Engine::BigInteger Lost;  // because it was left lying
    std::optional<qint32> RecoveryCostCoins;
};

struct RentCollect {
    Engine::BigInteger Rent;
    Engine::BigInteger Lost;
    std::optional<Summary::PlayerBalance> Balance;
};

struct RentCollectionDate {
    std::optional<Engine::DateTime> NextCollectionDate;
};

// Employees by the backend's names: those who are hired, and the one who can be hired next, if any.
struct RentExtensions {
    QStringList Current;
    QString Next;
};

using Config::EmployeeType;

// Each one makes rent pile up for some hours longer.
struct Employee {
    EmployeeType Type = EmployeeType::none;
    QString Name;  // the backend's
    bool IsHired = false;
};

// The offer to get lost rent back for coins.
struct CashRecovery {
    qint64 Cash = 0;
    std::optional<qint64> RecoveryCost;
};

// Percentages by which the rent is raised.
struct FactorsPercent {
    double Category = 0;
    double Tier = 0;
};

// What a share would yield in a day.
struct BuyEstimation {
    double RentPerShare = 0;
    double CostsPerShare = 0;
    double ProfitPerShare = 0;
    std::optional<double> Guaranteed;
    Profit::FactorsPercent FactorsPercent;
};

// The parts of the rent of one owned share, for a day.
struct Estimation {
    double Revenue = 0;
    double Boost = 0;
    double Costs = 0;
    double Profit = 0;
    double Collection = 0;
    double Tarvenor = 0;
    double Innovator = 0;
    double Upgrades = 0;
    double Tier = 0;
    double SpecialVenue = 0;
    double Category = 0;
    std::optional<double> Guaranteed;
    double ShareholderTier = 0;
};

struct Estimate {
    std::optional<Estimation> Estimations;
    std::optional<Estimation> NextTierEstimations;
};

}  // namespace Models::Profit
