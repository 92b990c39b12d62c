#include "startup/game_initializer.h"

#include "game/navigation/screen_identifiers.h"
#include "map/map_script.h"
#include "startup/services.h"
#include "ui/ui_setup.h"

namespace Initializer {

Game::ServiceList GameInitializer::Services() const
{
    UI::SetUp();
    addMapToScripts();
    return MakeServices();
}

int GameInitializer::InitialScreen() const { return UI::ScreenIdentifier::LoadingScreen; }

}  // namespace Initializer
