/*
 * Keeps the state by which PromoService chooses a promotion. Instance() builds the one cache from
 * the settings at first use, and changes to the active promotion or the locks are written back at
 * once. Coin changes and bought skills are gathered in memory until a Check method uses them up.
 * ExpireActivePromoData turns the active promotion into a lock.
 */
#include "bank/offers/promo_cache.h"

#include "core/services/time_service.h"
#include "core/session/game_session.h"
#include "core/settings/settings_service.h"
#include "engine/text/logging.h"
#include "game/bank/promo_events.h"

namespace Bank {

using Game::PromoOffer;
using Core::SettingsKey;

namespace {

struct PromoSettingsKey : SettingsKey {
    explicit PromoSettingsKey(const PromoOffer& offer) : SettingsKey(QStringLiteral("promo_seen_") + offer.UUID, false)
    {
    }
};

// Forget empties this, so a pointer from an earlier Instance() must not be kept across it.
std::optional<PromoCache>& theCache()
{
    static std::optional<PromoCache> cache;
    return cache;
}

}  // namespace

PromoCache* PromoCache::Instance()
{
    if (theCache())
        return &*theCache();
    // Nothing is stored in this case, so the next call tries again. Callers have to expect null.
    if (!Core::GameSession::Game || !Core::GameSession::Game->FindService<Core::ISettingsService>()) {
        Engine::Log::error("Failed to instantiate PromoCache due to SettingsService is not initialised yet");
        return nullptr;
    }
    PromoCache& cache = theCache().emplace();
    cache.lockedPromo = SettingsKey::LOCKED_PROMOS_DATA.GetValue(QList<LockedPromoData>());
    cache.activePromo = SettingsKey::ACTIVE_PROMO_DATA.GetValue(std::optional<Bank::ActivePromoData>());
    return &cache;
}

void PromoCache::Forget() { theCache().reset(); }

void PromoCache::ActivatePromo(const std::optional<PromoOffer>& offer)
{
    if (!offer) {
        // Only a promotion that was there needs saving; activePromo is empty by then, so the save
        // deletes the key.
        if (std::exchange(activePromo, std::nullopt))
            saveActivePromoData();
        return;
    }
    // The running promotion keeps its end and its seen flag, so choosing it again does not prolong
    // it.
    if (activePromo && activePromo->UUID == offer->UUID)
        return;
    // The promotion runs for Time seconds, but not past its own end. Activated at 12:00 with 7200
    // it ends at 14:00, or at 13:00 if EndDateTime says so.
    const Engine::DateTime end = Core::TimeService::UtcNow() + Engine::TimeSpan::fromSeconds(double(offer->Time));
    activePromo = {offer->UUID, offer->ID, std::min(end, offer->EndDateTime.value_or(end))};
    saveActivePromoData();
    // A promotion that returns after its lock has to count as new, or GetPromoAvailableToSpawn
    // would hold it back.
    UnseeOffer(*offer);
}

void PromoCache::ExpireActivePromoData()
{
    if (!activePromo)
        return;
    // The lock is made first, because the next call clears the data that it is made from.
    AddLockedPromoData({activePromo->UUID, activePromo->ProductId, activePromo->ActiveTillDateTime});
    ActivatePromo(std::nullopt);
}

void PromoCache::AddLockedPromoData(const LockedPromoData& lock)
{
    lockedPromo.append(lock);
    saveLockedPromosData();
}

void PromoCache::RemoveLockedPromoData(const LockedPromoData& lock)
{
    if (lockedPromo.removeOne(lock))
        saveLockedPromosData();
}

void PromoCache::MarkOfferAsSeen(const PromoOffer& offer)
{
    // Reports the offer once per activation, as ActivatePromo takes the flag back.
    if (HasSeenOffer(offer))
        return;
    Game::PromoEvents::triggered(offer);
    PromoSettingsKey(offer).SetValue(true);
}

bool PromoCache::HasSeenOffer(const PromoOffer& offer) const { return PromoSettingsKey(offer).GetValue(false); }

void PromoCache::UnseeOffer(const PromoOffer& offer) { PromoSettingsKey(offer).SetValue(false); }

void PromoCache::CoinsBalanceDidChange(qint64 diff)
{
    // Both start at 0, so a gain leaves the loss alone and the other way round. Changes are not
    // summed: losses of 30 and 50 leave coinsLoss at -50, not -80.
    coinsGain = std::max(coinsGain, diff);
    coinsLoss = std::min(coinsLoss, diff);
}

bool PromoCache::CheckCoinsChangeAndReset(qint64 change)
{
    // The sign of change picks the side. With a gain of 250, a change of 100 is reached and the
    // gain returns to 0; with a loss of 40, a change of -100 is not, as -40 is above -100.
    // PromoService does not call this with 0.
    const bool isReached = change > 0 ? coinsGain >= change : coinsLoss <= change;
    if (isReached)
        (change > 0 ? coinsGain : coinsLoss) = 0;
    return isReached;
}

void PromoCache::BoughtSkill(const QString& name)
{
    // A name is held once, so buying the skill twice before a check still fires one time.
    if (!name.isEmpty() && !skillsBought.contains(name))
        skillsBought.append(name);
}

bool PromoCache::CheckSkillAndRemove(const QString& name) { return skillsBought.removeOne(name); }

void PromoCache::saveActivePromoData() const
{
    // With no active promotion the key is removed, so that the next Instance() reads none.
    if (activePromo)
        SettingsKey::ACTIVE_PROMO_DATA.SetValue(*activePromo);
    else
        Core::registeredSettings()->DeleteKey(SettingsKey::ACTIVE_PROMO_DATA);
}

void PromoCache::saveLockedPromosData() const { SettingsKey::LOCKED_PROMOS_DATA.SetValue(lockedPromo); }

}  // namespace Bank
