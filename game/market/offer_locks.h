#pragma once
#include "engine/reactive/stream.h"
#include "game/market/offer.h"

namespace Game::Offers {

// What keeps the player from making offers for shares of a venue.
struct OfferLocks {
    static constexpr QLatin1String GUEST_TIP_KEY{"registration_marketplace_reminder"};
    static constexpr QLatin1String COLLECTION_TIP_KEY{"collection_offer_locked_label"};
    static constexpr QLatin1String BOTH_TIP_KEY{"both_offer_locked_label"};

    qint64 UnlockLevel = 0;
    bool IsGuest = false;
    bool IsBlockedByCollection = false;
    bool IsBlockedByLevel = false;

    static OfferLocks Under(const PropertyOffers& rules, const QString& collectionID, int playerLevel);
    // The signed-in player's. Silent until they are known.
    static Engine::Stream<OfferLocks> OfVenuesIn(const QString& collectionID);

    // The key of the text that explains it; empty when offers are open. Each list names the level in its own words.
    QString TipKey(QLatin1String levelKey) const;
};

}  // namespace Game::Offers
