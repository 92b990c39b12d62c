#pragma once
#include "core/services/game.h"

namespace Initializer {

// All services of the game, new on every call, in the order in which they are registered and hooked.
Game::ServiceList MakeServices();

}  // namespace Initializer
