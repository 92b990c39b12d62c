/*
 * Carries a banner to the popup that is opened with it; the banner may be absent.
 */
#pragma once
#include "game/bank/dashboard_banner.h"
#include "game/navigation/payload.h"

namespace Game {

struct InfoSplashPayload : IPopupPayload {
    explicit InfoSplashPayload(std::optional<DashboardBanner> banner) : Banner(std::move(banner)) {}
    std::optional<DashboardBanner> Banner;
};

}  // namespace Game
