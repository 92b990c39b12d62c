#pragma once
#include "game/property/property_payload.h"

namespace Game {

// Nothing is bought on the card of a premium venue, so it has no purchase context.
struct PremiumPayload : PropertyPayload {
    explicit PremiumPayload(const PropertyPayload& venue) : PropertyPayload(venue)
    {
        PurchaseContext = Game::PurchaseContext::Undefined;
    }
};

// Of a venue that has a record at the premium service.
struct PremiumNftPayload : PremiumPayload {
    PremiumNftPayload(qint32 nftTier, const PropertyPayload& venue) : PremiumPayload(venue), NftTier(nftTier) {}
    qint32 NftTier;  // 0 when the venue has none
};

// Of a venue of the premium collection.
struct PremiumNonNftPayload : PremiumPayload {
    PremiumNonNftPayload(const QString& cardUrl, const PropertyPayload& venue) : PremiumPayload(venue), CardUrl(cardUrl)
    {
    }
    QString CardUrl;  // may be empty
};

// A venue is described alike whether the player owns shares of it or not.
using BuyPremiumPropertyPayload = PremiumNftPayload;
using PortfolioPremiumPropertyPayload = PremiumNftPayload;
using BuyPremiumNonNftPayload = PremiumNonNftPayload;
using PortfolioPremiumNonNftPayload = PremiumNonNftPayload;

}  // namespace Game
