#pragma once
#include "game/account/player_summary.h"
#include "game/property/property.h"
#include "game/property/upgrade.h"

// What the backend answers to changes of the portfolio.
namespace Models::Portfolio {

using Server::Models::Portfolio::BuyVenue;
using Server::Models::Portfolio::DoubleRent;
using PostDoubleRent = Server::Models::AdRewardAnswer;

struct BuyUpgrade {
    std::optional<Portfolio::Upgrade> Upgrade;
    std::optional<Summary::PlayerBalance> PlayerBalance;
};

}  // namespace Models::Portfolio

namespace Models::Portfolio::Sell {

using Server::Models::Portfolio::Sell::Sell;

}  // namespace Models::Portfolio::Sell
