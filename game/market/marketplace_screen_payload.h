#pragma once
#include "game/navigation/identifiers.h"
#include "game/navigation/payload.h"

namespace UI::Screens::Marketplace {

// Where the marketplace's close button leads.
struct MarketplaceScreenPayload : IScreenPayload {
    MarketplaceScreenPayload(UI::ScreenIdentifier previousScreen, ScreenPayloadPtr previousPayload)
        : PreviousScreenIdentifier(previousScreen), PreviousScreenPayload(std::move(previousPayload))
    {
    }

    UI::ScreenIdentifier PreviousScreenIdentifier;
    ScreenPayloadPtr PreviousScreenPayload;
};

}  // namespace UI::Screens::Marketplace
