#pragma once
#include "game/account/player_profile.h"
#include "game/navigation/payload.h"
#include "game/property/property.h"

namespace UI::Screens::Portfolio {

struct OtherPlayerPortfolioPayload : UI::Flyout::IFlyoutPayload {
    Models::Profile::PlayerProfile Player;
    QList<Models::Portfolio::Property> Properties;
    qint64 TotalShares = 0;
};

}  // namespace UI::Screens::Portfolio
