#include "game/market/offer_locks.h"

namespace Models::Offers {

OfferLocks OfferLocks::under(const PropertyOffers& rules, const QString& collectionID, int playerLevel)
{
    return {.UnlockLevel = rules.PlayerLevel,
            .IsBlockedByCollection = rules.BlockedCollections.contains(collectionID),
            .IsBlockedByLevel = playerLevel < rules.PlayerLevel};
}

QString OfferLocks::tipKey(QLatin1String levelKey) const
{
    if (IsGuest)
        return GUEST_TIP_KEY;
    if (IsBlockedByLevel)
        return IsBlockedByCollection ? BOTH_TIP_KEY : levelKey;
    return IsBlockedByCollection ? COLLECTION_TIP_KEY : QString();
}

}  // namespace Models::Offers
