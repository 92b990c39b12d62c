#include "dashboard/screen/dashboard_screen_canvas.h"

#include "core/session/game_session.h"
#include "game/dashboard/welcome_back.h"
#include "game/market/offers_service.h"
#include "game/navigation/screen_identifiers.h"
#include "ui/filters/filtering_data.h"

namespace Dashboard {

int DashboardScreenCanvas::Identifier() const { return Game::ScreenIdentifier::DashboardScreen; }

void DashboardScreenCanvas::onCreated()
{
    ScreenCanvas::onCreated();
    UI::FilteringOptionsController::initialize();
}

void DashboardScreenCanvas::onStarted()
{
    ScreenCanvas::onStarted();
    if (auto* const welcome = Engine::Scene::instance().find<Game::IWelcomeBack>())
        welcome->Initialize();
}

void DashboardScreenCanvas::OnWillEnter(const Game::ScreenPayloadPtr& payload)
{
    ScreenCanvas::OnWillEnter(payload);
    if (const auto wanted = Game::payloadAs<Payload>(payload)) {
        tabsGroup->SetDefaultTab(int(wanted->Type));
        openTab(wanted->Type);
    }
}

// The answer is published; the badge of the activity tab shows it.
void DashboardScreenCanvas::OnEnter(const Game::ScreenPayloadPtr& payload)
{
    ScreenCanvas::OnEnter(payload);
    service<Game::IOffersService>()->GetOffers(CTS().token());
}

// A tab that was asked for is opened once. The next visit begins at home.
void DashboardScreenCanvas::OnExit()
{
    ScreenCanvas::OnExit();
    tabsGroup->SetDefaultTab(int(Game::SubScreenType::PROFILE));
}

void DashboardScreenCanvas::OnReopened(const Game::ScreenPayloadPtr& payload)
{
    if (const auto wanted = Game::payloadAs<Payload>(payload))
        openTab(wanted->Type);
}

// Tabs that are not built yet open their default one by themselves.
void DashboardScreenCanvas::openTab(Game::SubScreenType tab)
{
    if (isLive() && tabsGroup->TabsCount() > 0)
        tabsGroup->OpenTab(int(tab));
}

}  // namespace Dashboard
