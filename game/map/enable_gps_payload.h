#pragma once
#include "game/navigation/payload.h"

namespace Game {

// What the question for the position is opened with: a new player goes on to the tutorial, others to the log-in.
struct EnableGPSPayload : IScreenPayload {
    explicit EnableGPSPayload(bool isNewPlayer) : IsNewPlayer(isNewPlayer) {}
    bool IsNewPlayer = false;
};

}  // namespace Game
