#pragma once
#include "engine/json/json_value.h"

#include <optional>

namespace Models::Portfolio {

struct Contract {
    qint32 Tier = 0;  // 1 to 5: which of the balance's contracts pays
    qint64 Cost = 0;
};

// Of one share.
struct Price {
    qint64 Cash = 0;         // as charged
    qint64 RegularCash = 0;  // before reductions
    qint64 Coins = 0;
    qint64 CashExchange = 0;
    double Influence = 0;
    double InfluenceMinimalCost = 0;
    std::optional<Portfolio::Contract> Contract;
    qint64 ContractMinimalCost = 0;
    bool OnTrend = false;
    qint64 InfluenceFee = 0;
};

struct EstimatedEarnings {
    qint64 Rent = 0;
    qint64 Costs = 0;
};

struct Estimations {
    qint64 Rent = 0;
    qint64 Costs = 0;
    qint64 Profit = 0;
    Engine::RawJson Guaranteed;
};

struct VenueDetails {
    qint64 Valuation = 0;
    std::optional<Portfolio::Price> Price;
    std::optional<Portfolio::EstimatedEarnings> EstimatedEarnings;
    std::optional<Portfolio::Estimations> Estimations;
};

}  // namespace Models::Portfolio
