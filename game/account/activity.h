#pragma once
#include "server/models/activities.h"

namespace Game {

// One entry of the feed of what happened to the player.
using Server::Activity;

}  // namespace Game
