#pragma once
#include "game/market/offer_payload.h"
#include "game/property/shareholders.h"

namespace Game {

// Opens the popup in which the player asks for shares of this shareholder.
struct MakeOfferPayload : OfferBasePayload {
    MakeOfferPayload(const QString& venueID, const QString& collectionID, const QString& categoryNameID,
                     const QString& categoryID, const QString& name, std::optional<Offers::Address> address,
                     std::optional<qint32> valuation, std::optional<qint64> level, qint64 shareValue,
                     std::optional<Portfolio::ShareHolder> shareHolder);

    std::optional<Portfolio::ShareHolder> ShareHolder;
    qint64 ShareValue = 0;  // of one share
    qint64 AvailableShares = 0;
};

}  // namespace Game
