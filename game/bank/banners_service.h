#pragma once
#include "core/services/service.h"
#include "engine/reactive/event.h"
#include "engine/reactive/stream.h"
#include "game/bank/dashboard_banner.h"

#include <QList>

namespace Game {

class IBannersService : public virtual Core::IService {
public:
    using DashboardBanner = Game::DashboardBanner;

    // Those that are due and not used up, in their order.
    Engine::Event<const QList<DashboardBanner>&> OnBannersUpdated;

    // The first of them. It changes by GetBanners() only.
    virtual const Engine::Property<std::optional<DashboardBanner>>& Banner() const = 0;
    virtual void GetBanners() = 0;

    // Nothing for a banner that sells: IAPBannersService::Purchase buys its bundle.
    virtual void HandleClick(const DashboardBanner& banner) = 0;
    virtual void MarkPopUpAsSeen(const DashboardBanner& banner) = 0;
    virtual void MarkPopUpAsPurchased(const DashboardBanner& banner) = 0;
};

}  // namespace Game
