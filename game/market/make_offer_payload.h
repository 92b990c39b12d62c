#pragma once
#include "game/market/offer_payload.h"
#include "game/property/shareholders.h"

namespace Game {

// Opens the popup in which the player asks for shares of this shareholder.
struct MakeOfferPayload : OfferBasePayload {
    // Whoever opens it names the venue's members.
    MakeOfferPayload(qint64 shareValue, const std::optional<Portfolio::ShareHolder>& shareHolder);

    std::optional<Portfolio::ShareHolder> ShareHolder;
    qint64 ShareValue = 0;  // of one share
    qint64 AvailableShares = 0;
};

}  // namespace Game
