#pragma once
#include "game/bank/banners_service.h"

namespace Services {

class BannersService : public IBannersService {
public:
    void HookIntoEvents(Game&) override {}

    void SetBannerDashboardDelegate(IBannerDashboardDelegate* delegate, const Engine::Owner* owner) override;
    const Engine::Property<std::optional<DashboardBanner>>& Banner() const override { return currentBanner; }
    void GetBanners() override;
    void HandleClick(const DashboardBanner& banner) override;
    void MarkPopUpAsSeen(const DashboardBanner& banner) override;
    void MarkPopUpAsPurchased(const DashboardBanner& banner) override;

private:
    IBannerDashboardDelegate* dashboard() const { return delegateLife.ended() ? nullptr : dashboardDelegate; }

    Engine::Property<std::optional<DashboardBanner>> currentBanner{std::nullopt};
    IBannerDashboardDelegate* dashboardDelegate = nullptr;
    Engine::Life delegateLife;
};

}  // namespace Services
