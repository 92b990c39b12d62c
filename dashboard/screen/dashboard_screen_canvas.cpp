#include "dashboard/screen/dashboard_screen_canvas.h"

#include "core/session/game_session.h"
#include "core/settings/settings_service.h"
#include "engine/device/platform.h"
#include "game/dashboard/welcome_back.h"
#include "game/market/offers_service.h"
#include "platform/store/rate_app_flow.h"
#include "ui/filters/filtering_data.h"
#include "ui/navigation/screens_controller.h"

namespace UI::Screens::Dashboard {

void DashboardScreenCanvas::onCreated()
{
    ScreenCanvas::onCreated();
    GameSession::Game->GetService<Services::IBannersService>()->SetBannerDashboardDelegate(this, this);
    UI::Popups::SortingAndFiltering::FilteringOptionsController::Initialize();
}

void DashboardScreenCanvas::onStarted()
{
    ScreenCanvas::onStarted();
    if (auto* const welcome = Engine::Scene::instance().find<IWelcomeBack>())
        welcome->Initialize();
}

void DashboardScreenCanvas::OnWillEnter(const ScreenPayloadPtr& payload)
{
    ScreenCanvas::OnWillEnter(payload);
    if (const auto wanted = std::dynamic_pointer_cast<Payload>(payload)) {
        tabsGroup->SetDefaultTab(int(wanted->Type));
        openTab(wanted->Type);
    }
}

// The answer is published; the badge of the activity tab shows it.
void DashboardScreenCanvas::OnEnter(const ScreenPayloadPtr& payload)
{
    ScreenCanvas::OnEnter(payload);
    GameSession::Game->GetService<Services::IOffersService>()->GetOffers(CTS().token());
}

void DashboardScreenCanvas::OnReopened(const ScreenPayloadPtr& payload)
{
    if (const auto wanted = std::dynamic_pointer_cast<Payload>(payload))
        openTab(wanted->Type);
}

// Tabs that are not built yet open their default one by themselves.
void DashboardScreenCanvas::openTab(SubScreenType tab)
{
    if (isLive() && tabsGroup->TabsCount() > 0)
        tabsGroup->OpenTab(int(tab));
}

void DashboardScreenCanvas::BannerDashboardShowSkills()
{
    // The banner may have been shown over the map.
    if (!isLive())
        ScreensController::Instance()->OpenScreen(UI::ScreenIdentifier::DashboardScreen);
    openTab(SubScreenType::SKILLS);
}

void DashboardScreenCanvas::BannerDashboardRateUs()
{
    if (!Engine::Platform::instance().isAndroid())
        return;
    GameServices::RateAppFlow([] {
        Services::SettingsService::SettingsKey::RATE_US_RATED.SetValue(true);
    }).RequestReviewFlow();
}

}  // namespace UI::Screens::Dashboard
