#pragma once
#include "game/navigation/identifiers.h"
#include "game/navigation/payload.h"

namespace Game {

// Where closing the beginner quests or the challenges leads.
struct QuestsScreenPayload : IScreenPayload {
    explicit QuestsScreenPayload(ScreenIdentifier source, ScreenPayloadPtr payload = {})
        : SourceScreen(source), BackScreenPayload(std::move(payload))
    {
    }
    ScreenIdentifier SourceScreen;
    ScreenPayloadPtr BackScreenPayload;
};

}  // namespace Game
