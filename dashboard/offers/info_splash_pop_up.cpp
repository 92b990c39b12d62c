/*
 * Shows one banner as a popup and offers either its action or the purchase of its bundle.
 * OnInstantiated() copies the banner from the payload, marks it as seen and sets up the matching
 * button; the later handlers work on that copy. Closing asks the service for the banners again.
 */
#include "dashboard/offers/info_splash_pop_up.h"

#include "core/session/game_session.h"
#include "dashboard/offers/price_poll.h"
#include "engine/text/logging.h"
#include "game/bank/banners_service.h"
#include "game/bank/iap_banners_service.h"
#include "game/bank/in_app_purchase_listener.h"
#include "game/navigation/popup_identifiers.h"
#include "platform/analytics/analytics_logger.h"

namespace Dashboard {
namespace {

Game::IAPBannersService* bannerShop() { return Game::InAppPurchaseListener::GetService<Game::IAPBannersService>(); }

}  // namespace

int InfoSplashPopUp::Identifier() const { return Game::PopupIdentifier::InfoSplashPopUp; }

void InfoSplashPopUp::onCreated()
{
    Popup::onCreated();
    closeButton->onClick.add([this] { Close(); });
    actionButton->onClick.add({this, &InfoSplashPopUp::performAction});
}

void InfoSplashPopUp::OnInstantiated(const Game::PayloadPtr& payload, int sortOrder)
{
    using Platform::AnalyticsLogger;
    Popup::OnInstantiated(payload, sortOrder);
    const auto given = Game::payloadAs<Payload>(payload);
    // A payload of another type or without a banner closes the popup before anything is marked as
    // seen or logged as shown.
    if (!given || !given->Banner) {
        Engine::Log::error("Failed to instantiate a InfoSplashPopUp due to data is null");
        Close();
        return;
    }
    banner = *given->Banner;
    service<Game::IBannersService>()->MarkPopUpAsSeen(banner);
    AnalyticsLogger::LogEvent(AnalyticsLogger::Events::INFO_POPUP_SCREEN,
                              {{AnalyticsLogger::EventParams::UUID, banner.UUID}});

    // A bundle rules out the action button even if the banner has an action too, so at most one of
    // the two buttons is active.
    actionButton->setActive(banner.HasAction() && !banner.IsBundle());
    buyButton->setActive(banner.IsBundle());
    if (banner.IsBundle()) {
        // The product may not be there yet, so whenPriced() gets one function to ask for it and
        // another to run with it, and timerDisposable to hold the wait.
        whenPriced(
            this, timerDisposable, "Failed to display Banner offer data due to product is null",
            [this] { return bannerShop()->GetProductForBundle(banner.Bundle); },
            [this](const auto& product) {
                buyButton->Init(
                    product, [this] { bannerShop()->Purchase(banner); }, bannerShop()->OnPendingPurchase());
            });
        bannerShop()->OnPurchased.add({this, &InfoSplashPopUp::onPurchased});
    } else if (!banner.ButtonText.isEmpty()) {
        actionButtonText->SetKey(banner.ButtonText);
    }
    if (!banner.BannerText.isEmpty()) {
        captionText->SetKey(banner.BannerText);
        captionText->setActive(true);
    }
    splashImage->Load(banner.PromoBitmapUrl, CTS().token());
}

void InfoSplashPopUp::performAction()
{
    // Disabled first, so that a second tap during closing cannot handle the banner twice.
    actionButton->setInteractable(false);
    Close();
    service<Game::IBannersService>()->HandleClick(banner);
}

// Also when it arrives late: nobody should buy it twice.
void InfoSplashPopUp::onPurchased(const Game::BoughtBundle& bought)
{
    // The event may name another bundle, which leaves the popup open.
    if (banner.Bundle && bought.ID == banner.Bundle->ID)
        Close();
}

// The banner that was seen drops out, and the next one moves up.
void InfoSplashPopUp::onPopupClosed()
{
    Popup::onPopupClosed();
    service<Game::IBannersService>()->GetBanners();
}

}  // namespace Dashboard
