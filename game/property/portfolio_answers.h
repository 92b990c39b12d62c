#pragma once
#include "game/account/player_summary.h"
#include "game/property/property.h"
#include "game/property/upgrade.h"

// What the backend answers to changes of the portfolio.
namespace Models::Portfolio {

struct BuyVenue {
    std::optional<Summary::PlayerBalance> Balance;
    std::optional<Portfolio::Paperwork> Paperwork;
};

struct BuyUpgrade {
    std::optional<Portfolio::Upgrade> Upgrade;
    std::optional<Summary::PlayerBalance> PlayerBalance;
};

struct Claims {
    QString ID;
    QString Version;
    QString PlayerID;
    QString Secret;
};

struct DoubleRent {
    Portfolio::Claims Claims;
    QString Token;
};

struct PostDoubleRent {
    bool IsAvailable = false;
};

}  // namespace Models::Portfolio

namespace Models::Portfolio::Sell {

struct Sell {
    std::optional<Summary::PlayerBalance> Balance;
};

}  // namespace Models::Portfolio::Sell
