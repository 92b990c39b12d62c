/*
 * Hands a flyout one player's profile and properties, with a share total that starts at 0.
 */
#pragma once
#include "game/account/player_profile.h"
#include "game/navigation/payload.h"
#include "game/property/property.h"

namespace Game {

struct OtherPlayerPortfolioPayload : IFlyoutPayload {
    Profile::PlayerProfile Player;
    QList<Portfolio::Property> Properties;
    qint64 TotalShares = 0;
};

}  // namespace Game
