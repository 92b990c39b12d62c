#pragma once
#include "engine/reactive/stream.h"

#include <QString>

namespace Core::BackendCalls {

// For whom the backend answers from now on: the id of the player whose token goes with every request. Empty when nobody
// is signed in.
const Engine::Property<QString>& callingPlayer();

}  // namespace Core::BackendCalls
