/*
 * Gives the boot object the services and the first screen of the game, setting up the UI before it
 * makes a service.
 */
#include "startup/game_initializer.h"

#include "game/navigation/screen_identifiers.h"
#include "startup/services.h"
#include "ui/ui_setup.h"

namespace Startup {

Core::ServiceRegistry::ServiceList GameInitializer::Services() const
{
    UI::setUp();
    return makeServices();
}

int GameInitializer::InitialScreen() const { return Game::ScreenIdentifier::LoadingScreen; }

}  // namespace Startup
