/*
 * Decides what keeps a player from making offers in a collection and which tip explains it.
 * Under() compares the rules with one level, OfVenuesIn() repeats that as rules and profile arrive
 * and adds the guest flag, and TipKey() reduces the flags to one key.
 */
#include "game/market/offer_locks.h"

#include "core/session/game_session.h"
#include "engine/reactive/operators.h"
#include "game/account/player_service.h"
#include "game/market/offers_service.h"

namespace Game::Offers {

// Does not set IsGuest. The required level itself is enough: with 5 required, 4 is blocked and 5
// is not.
OfferLocks OfferLocks::Under(const PropertyOffers& rules, const QString& collectionID, int playerLevel)
{
    return {.UnlockLevel = rules.PlayerLevel,
            .IsBlockedByCollection = rules.BlockedCollections.contains(collectionID),
            .IsBlockedByLevel = playerLevel < rules.PlayerLevel};
}

Engine::Stream<OfferLocks> OfferLocks::OfVenuesIn(const QString& collectionID)
{
    const auto* const player = service<IPlayerService>();
    // The lambda copies collectionID, since the stream can outlive the caller's string.
    return Engine::map(Engine::combineLatest(service<IOffersService>()->Rules(), player->PlayerProfileModel()),
                       [player, collectionID](const auto& known) {
                           const auto& [rules, profile] = known;
                           // The level is asked of the service at this moment, not read from the
                           // profile that arrived.
                           OfferLocks locks = Under(rules, collectionID, player->CurrentPlayerLevel());
                           locks.IsGuest = profile.IsGuest;
                           return locks;
                       });
}

QString OfferLocks::TipKey(QLatin1String levelKey) const
{
    // Being a guest outranks the other locks. After it, levelKey is used only if the level alone
    // blocks, and an empty key means that nothing does.
    if (IsGuest)
        return GUEST_TIP_KEY;
    if (IsBlockedByLevel)
        return IsBlockedByCollection ? BOTH_TIP_KEY : levelKey;
    return IsBlockedByCollection ? COLLECTION_TIP_KEY : QString();
}

}  // namespace Game::Offers
