#pragma once
#include "server/models/activities.h"

namespace Models::Activities {

// One entry of the feed of what happened to the player.
using Server::Models::Activities::Activity;

}  // namespace Models::Activities
