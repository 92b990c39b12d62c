/*
 * Opens the market pages from a button and leads back from them to the dashboard. MarketOpener
 * makes sure that there is a player, asks for the venues nearby and only then opens the page that
 * its property names.
 */
#include "app/gallery/market_pages.h"

#include "account/sign_in/provider_controller.h"
#include "core/session/game_session.h"
#include "game/account/player_service.h"
#include "game/map/venues_service.h"
#include "game/navigation/screen_identifiers.h"
#include "ui/buttons/busy_button.h"
#include "ui/navigation/screens_controller.h"

namespace App {

void MarketPageScreen::OnBackButtonPress()
{
    // While a flyout is open, the press does not leave the page.
    if (UI::ScreensController::Instance()->OpenFlyouts().empty())
        UI::ScreensController::Instance()->OpenScreen(Game::ScreenIdentifier::DashboardScreen);
}

void MarketOpener::onCreated()
{
    Behaviour::onCreated();
    get<Engine::Button>()->onClick.add([this] { open(); });
}

Engine::Task<> MarketOpener::open()
{
    // Lives as long as the coroutine, so it spans both waits below.
    const UI::BusyButton busy(get<Engine::Button>());
    // A player who is already signed in stays so.
    if (service<Game::IPlayerService>()->CurrentPlayerID().isEmpty())
        co_await Account::ProviderController::SignIn({}, Core::SignInProvider::GUEST);
    // The sandbox holds its auctions around the place that was last asked about.
    std::ignore = co_await service<Game::IVenuesService>()->SendGetNearby({48.85831, 2.294475}, {});
    UI::ScreensController::Instance()->OpenScreen(opens);
}

}  // namespace App
