#pragma once
#include "game/account/player_summary.h"
#include "game/property/property.h"
#include "game/property/upgrade.h"

// What the backend answers to changes of the portfolio.
namespace Game::Portfolio {

using Server::Portfolio::BuyVenue;
using Server::Portfolio::DoubleRent;
using PostDoubleRent = Server::AdRewardAnswer;

struct BuyUpgrade {
    std::optional<Portfolio::Upgrade> Upgrade;
    std::optional<Game::PlayerBalance> PlayerBalance;
};

}  // namespace Game::Portfolio

namespace Game {

using Server::Sell;

}  // namespace Game
