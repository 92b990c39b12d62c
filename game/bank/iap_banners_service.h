#pragma once
#include "game/bank/dashboard_banner.h"
#include "game/bank/iap_service.h"

namespace Game {

class IAPBannersService : public virtual IAPService {
public:
    // Nothing, with an error in the log, while the store has no record of it.
    virtual std::optional<Platform::Product>
    GetProductForBundle(const std::optional<DashboardBannerBundle>& bundle) const = 0;
    // Buys the banner's bundle, and marks the banner as purchased.
    virtual Engine::Task<bool> Purchase(DashboardBanner banner) = 0;
};

}  // namespace Game
