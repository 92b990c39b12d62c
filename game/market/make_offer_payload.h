#pragma once
#include "game/market/offer_payload.h"
#include "game/property/shareholders.h"

namespace Game {

// Opens the popup in which the player asks for shares of this shareholder.
struct MakeOfferPayload : OfferBasePayload {
    struct Asked {
        QString VenueID;
        QString CollectionID;
        QString CategoryNameID;
        QString CategoryID;
        QString VenueName;
        std::optional<Offers::Address> Address;
        std::optional<qint32> Valuation;
        std::optional<qint64> Level;
        qint64 ShareValue = 0;
        std::optional<Portfolio::ShareHolder> ShareHolder;
    };
    explicit MakeOfferPayload(const Asked& asked);

    std::optional<Portfolio::ShareHolder> ShareHolder;
    qint64 ShareValue = 0;  // of one share
    qint64 AvailableShares = 0;
};

}  // namespace Game
