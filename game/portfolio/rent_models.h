#pragma once
#include "core/config/artwork/employees_config.h"
#include "server/models/profit.h"

namespace Game::Profit {

using Server::Profit::CashRecovery;  // the offer to get lost rent back for coins
using Server::Profit::Estimate;
using Server::Profit::Estimation;
using Server::Profit::FactorsPercent;
using Server::Profit::RentAvailableToCollect;
using Server::Profit::RentCollect;
using Server::Profit::RentCollectionDate;

// Employees by the backend's names: those who are hired, and the one who can be hired next, if any.
struct RentExtensions {
    QStringList Current;
    QString Next;
};

using Core::EmployeeType;

// Each one makes rent pile up for some hours longer.
struct Employee {
    EmployeeType Type = EmployeeType::none;
    QString Name;  // the backend's
    bool IsHired = false;
};

// What a share would yield in a day.
struct BuyEstimation {
    double RentPerShare = 0;
    double CostsPerShare = 0;
    double ProfitPerShare = 0;
    std::optional<double> Guaranteed;
    Profit::FactorsPercent FactorsPercent;
};

}  // namespace Game::Profit
