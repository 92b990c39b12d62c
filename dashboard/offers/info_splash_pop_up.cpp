#include "dashboard/offers/info_splash_pop_up.h"

#include "core/session/game_session.h"
#include "dashboard/offers/price_poll.h"
#include "game/bank/banners_service.h"
#include "game/bank/iap_banners_service.h"
#include "game/bank/in_app_purchase_listener.h"
#include "game/navigation/popup_identifiers.h"
#include "platform/analytics/analytics_logger.h"

namespace UI::Popups {
namespace {

Services::InAppPurchase::IAPBannersService* bannerShop()
{
    return Services::InAppPurchaseListener::GetService<Services::InAppPurchase::IAPBannersService>();
}

}  // namespace

int InfoSplashPopUp::Identifier() const { return UI::PopupIdentifier::InfoSplashPopUp; }

void InfoSplashPopUp::onCreated()
{
    Popup::onCreated();
    closeButton->onClick.add([this] { Close(); });
    actionButton->onClick.add({this, &InfoSplashPopUp::PerformAction});
}

void InfoSplashPopUp::OnInstantiated(const UI::PayloadPtr& payload, int sortOrder)
{
    using GameServices::AnalyticsLogger;
    Popup::OnInstantiated(payload, sortOrder);
    const auto given = payloadAs<Payload>(payload);
    if (!given || !given->Banner) {
        qCritical("Failed to instantiate a InfoSplashPopUp due to data is null");
        Close();
        return;
    }
    banner = *given->Banner;
    service<Services::IBannersService>()->MarkPopUpAsSeen(banner);
    AnalyticsLogger::LogEvent(AnalyticsLogger::Events::INFO_POPUP_SCREEN,
                              {{AnalyticsLogger::EventParams::UUID, banner.UUID}});

    actionButton->setActive(banner.HasAction() && !banner.IsBundle());
    buyButton->setActive(banner.IsBundle());
    if (banner.IsBundle()) {
        whenPriced(
            this, timerDisposable, "Failed to display Banner offer data due to product is null",
            [this] { return bannerShop()->GetProductForBundle(banner.Bundle); },
            [this](const auto& product) {
                buyButton->Init(
                    product, [this] { bannerShop()->Purchase(banner); }, bannerShop()->OnPendingPurchase());
            });
        bannerShop()->OnPurchased.add({this, &InfoSplashPopUp::OnPurchased});
    } else if (!banner.ButtonText.isEmpty()) {
        actionButtonText->SetKey(banner.ButtonText);
    }
    if (!banner.BannerText.isEmpty()) {
        captionText->SetKey(banner.BannerText);
        captionText->setActive(true);
    }
    splashImage->Load(banner.PromoBitmapUrl, CTS().token());
}

void InfoSplashPopUp::PerformAction()
{
    actionButton->setInteractable(false);
    Close();
    service<Services::IBannersService>()->HandleClick(banner);
}

// Also when it arrives late: nobody should buy it twice.
void InfoSplashPopUp::OnPurchased(const Models::Bank::BoughtBundle& bought)
{
    if (banner.Bundle && bought.ID == banner.Bundle->ID)
        Close();
}

// The banner that was seen drops out, and the next one moves up.
void InfoSplashPopUp::OnPopupClosed()
{
    Popup::OnPopupClosed();
    service<Services::IBannersService>()->GetBanners();
}

}  // namespace UI::Popups
