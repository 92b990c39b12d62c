#pragma once
#include "server/models/collections.h"

namespace Game {

// How far a player has come in one collection of venues, which the balance knows by the same id. What the highest level
// leaves open is absent.
using Server::Collection;

}  // namespace Game
