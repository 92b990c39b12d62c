#pragma once

#include "game/navigation/payload.h"

namespace Game {

// Screen InventoryScreen: where its close button leads.
struct InventoryScreenPayload : IScreenPayload {
    InventoryScreenPayload(int backScreenIdentifier, ScreenPayloadPtr backScreenPayload)
        : BackScreenIdentifier(backScreenIdentifier), BackScreenPayload(std::move(backScreenPayload))
    {
    }

    int BackScreenIdentifier;
    ScreenPayloadPtr BackScreenPayload;
};

}  // namespace Game
