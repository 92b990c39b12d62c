/*
 * Keeps a screen's identifier together with the payload that belongs to it.
 */
#pragma once
#include "game/navigation/identifiers.h"
#include "game/navigation/payload.h"

namespace Game {

// Where closing the rankings leads.
struct RankingScreenPayload : IScreenPayload {
    RankingScreenPayload(ScreenIdentifier screen, ScreenPayloadPtr payload)
        : PrevScreenIdentifier(screen), PrevScreenPayload(std::move(payload))
    {
    }
    ScreenIdentifier PrevScreenIdentifier;
    // Has no default: a caller without a payload passes an empty one itself.
    ScreenPayloadPtr PrevScreenPayload;
};

}  // namespace Game
