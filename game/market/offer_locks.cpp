#include "game/market/offer_locks.h"

#include "core/session/game_session.h"
#include "engine/reactive/operators.h"
#include "game/account/player_service.h"
#include "game/market/offers_service.h"

namespace Models::Offers {

OfferLocks OfferLocks::under(const PropertyOffers& rules, const QString& collectionID, int playerLevel)
{
    return {.UnlockLevel = rules.PlayerLevel,
            .IsBlockedByCollection = rules.BlockedCollections.contains(collectionID),
            .IsBlockedByLevel = playerLevel < rules.PlayerLevel};
}

Engine::Stream<OfferLocks> OfferLocks::ofVenuesIn(const QString& collectionID)
{
    const auto* const player = service<Services::IPlayerService>();
    return Engine::map(
        Engine::combineLatest(service<Services::IOffersService>()->Rules(), player->PlayerProfileModel()),
        [player, collectionID](const auto& known) {
            const auto& [rules, profile] = known;
            OfferLocks locks = under(rules, collectionID, player->CurrentPlayerLevel());
            locks.IsGuest = profile.IsGuest;
            return locks;
        });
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
