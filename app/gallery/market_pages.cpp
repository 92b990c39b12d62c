#include "app/gallery/market_pages.h"

#include "account/sign_in/provider_controller.h"
#include "game/map/venues_service.h"
#include "game/navigation/screen_identifiers.h"
#include "market/shared/trader.h"
#include "ui/buttons/busy_button.h"
#include "ui/navigation/screens_controller.h"

namespace Gallery {

void MarketPageScreen::OnBackButtonPress()
{
    if (ScreensController::Instance()->OpenFlyouts().empty())
        ScreensController::Instance()->OpenScreen(UI::ScreenIdentifier::DashboardScreen);
}

void MarketOpener::onCreated()
{
    Behaviour::onCreated();
    get<Engine::Button>()->onClick.add([this] { open(); });
}

Engine::Task<> MarketOpener::open()
{
    const UI::Buttons::BusyButton busy(get<Engine::Button>());
    if (service<Services::IPlayerService>()->CurrentPlayerID().isEmpty())
        co_await ProviderController::SignIn({}, Config::SignInProvider::GUEST);
    // The sandbox holds its auctions around the place that was last asked about.
    std::ignore = co_await service<Services::IVenuesService>()->SendGetNearby({48.85831, 2.294475}, {});
    ScreensController::Instance()->OpenScreen(opens);
}

}  // namespace Gallery
