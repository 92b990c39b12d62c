/*
 * Pairs the screen to return to with that screen's payload, which is moved in. Replace both
 * together, or a screen would be opened with the payload of another.
 */
#pragma once
#include "game/navigation/identifiers.h"
#include "game/navigation/payload.h"

namespace Game {

// Where the marketplace's close button leads.
struct MarketplaceScreenPayload : IScreenPayload {
    MarketplaceScreenPayload(ScreenIdentifier previousScreen, ScreenPayloadPtr previousPayload)
        : PreviousScreenIdentifier(previousScreen), PreviousScreenPayload(std::move(previousPayload))
    {
    }

    ScreenIdentifier PreviousScreenIdentifier;
    ScreenPayloadPtr PreviousScreenPayload;
};

}  // namespace Game
