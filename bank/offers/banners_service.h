/*
 * Declares the banner service behind Game::IBannersService: GetBanners replaces the current
 * banner, and Banner() lets others read it.
 */
#pragma once
#include "game/bank/banners_service.h"

namespace Bank {

class BannersService : public Game::IBannersService {
public:
    void HookIntoEvents(Core::ServiceRegistry&) override {}

    const Engine::Property<std::optional<DashboardBanner>>& Banner() const override { return currentBanner; }
    void GetBanners() override;
    void HandleClick(const DashboardBanner& banner) override;
    void MarkPopUpAsSeen(const DashboardBanner& banner) override;
    void MarkPopUpAsPurchased(const DashboardBanner& banner) override;

private:
    // Empty until a GetBanners finds a banner to show, and again when a later one finds none.
    Engine::Property<std::optional<DashboardBanner>> currentBanner{std::nullopt};
};

}  // namespace Bank
