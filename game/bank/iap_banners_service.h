#pragma once
#include "game/bank/dashboard_banner.h"
#include "game/bank/iap_service.h"

namespace Services::InAppPurchase {

class IAPBannersService : public virtual IAPService {
public:
    // Nothing, with an error in the log, while the store has no record of it.
    virtual std::optional<Product>
    GetProductForBundle(const std::optional<Models::Banners::DashboardBannerBundle>& bundle) const = 0;
    // Buys the banner's bundle, and marks the banner as purchased.
    virtual Engine::Task<bool> Purchase(Models::Banners::DashboardBanner banner) = 0;
};

}  // namespace Services::InAppPurchase
