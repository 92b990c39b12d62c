#pragma once
#include "game/navigation/payload.h"

namespace Game {

// What the terms are opened with: a new player goes on to the tutorial, one who was here before to the log-in.
struct ReadTOSPayload : IScreenPayload {
    explicit ReadTOSPayload(bool isNewPlayer) : IsNewPlayer(isNewPlayer) {}
    bool IsNewPlayer = false;
};

}  // namespace Game
