#pragma once
#include "game/bank/dashboard_banner.h"
#include "game/navigation/payload.h"

namespace UI::Popups {

struct InfoSplashPayload : UI::Widget::IPopupPayload {
    explicit InfoSplashPayload(std::optional<Models::Banners::DashboardBanner> banner) : Banner(std::move(banner)) {}
    std::optional<Models::Banners::DashboardBanner> Banner;
};

}  // namespace UI::Popups
