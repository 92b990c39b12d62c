/*
 * Follows the banner stream and shows the current banner's text and picture. The picture is loaded
 * on being enabled: ShowBanner() stores the banner, hides the strip and activates it again, and
 * onEnabled() then loads with a fresh token. onDisabled() cancels a load that is still running.
 */
#include "dashboard/offers/banner_content.h"

#include "core/session/game_session.h"
#include "engine/ui/layout/layout_element.h"
#include "game/bank/banners_service.h"
#include "game/dashboard/info_splash_payload.h"
#include "game/navigation/popup_identifiers.h"
#include "platform/analytics/analytics_logger.h"
#include "ui/navigation/screens_controller.h"

namespace Dashboard {

void BannerContent::onCreated()
{
    Behaviour::onCreated();
    actionButton->onClick.add({this, &BannerContent::handleClick});
    // A width of 400 asks for a height of 100.
    connect(this, &QQuickItem::widthChanged, this,
            [this] { get<Engine::LayoutElement>()->setPreferredHeight(width() / 4); });
    // Comes before the subscription, which may deliver a banner at once; in the other order that
    // banner would be hidden again.
    setActive(false);
    service<Game::IBannersService>()
        ->Banner()
        .subscribe([this](const auto& banner) { ShowBanner(banner); })
        .until(this);
}

void BannerContent::onEnabled()
{
    Behaviour::onEnabled();
    // onDisabled() cancelled the previous source, so each enabling needs a new one.
    CTS = Engine::CancellationSource(this);
    loadPicture();
}

void BannerContent::onDisabled()
{
    CTS.cancel();
    Behaviour::onDisabled();
}

// A banner with the UUID already held only refreshes currentBanner and leaves the strip alone.
// Having no banner never counts as the same, so it hides the strip.
void BannerContent::ShowBanner(const std::optional<Game::DashboardBanner>& banner)
{
    const bool isSame = banner && currentBanner && banner->UUID == currentBanner->UUID;
    currentBanner = banner;
    if (isSame)
        return;
    // Hidden and shown again, it loads the picture of the new one.
    setActive(false);
    bannerImage->Clear();
    if (!banner || !banner->HasBanner())
        return;
    bannerTextContainer->setActive(!banner->BannerText.isEmpty());
    if (!banner->BannerText.isEmpty())
        bannerText->SetKey(banner->BannerText);
    setActive(true);
}

void BannerContent::loadPicture()
{
    if (currentBanner)
        bannerImage->Load(currentBanner->BannerImageUrl, CTS.token());
}

void BannerContent::handleClick()
{
    using Platform::AnalyticsLogger;
    if (!currentBanner)
        return;
    // A copy, unaffected if the stream replaces currentBanner while the click is handled.
    const Game::DashboardBanner banner = *currentBanner;
    AnalyticsLogger::LogEvent(AnalyticsLogger::Events::BANNER_CLICKED,
                              {{AnalyticsLogger::EventParams::UUID, banner.UUID}});
    if (banner.HasPopUp())
        UI::ScreensController::Instance()->EnqueuePopup(Game::PopupIdentifier::InfoSplashPopUp,
                                                        std::make_shared<Game::InfoSplashPayload>(banner));
    else
        service<Game::IBannersService>()->HandleClick(banner);
}

}  // namespace Dashboard
