/*
 * Chooses the one special offer that the player gets and publishes it when it changes. A timer and
 * the remote config's fetch call ReloadCurrentOffer, which goes through getHighestPriorityPromo:
 * the active promotion stays while it is valid, otherwise it is locked and the best eligible one
 * whose trigger fires is activated. Coin and skill events only fill the triggers in PromoCache;
 * they do not start a choice themselves. GetPromoAvailableToSpawn makes the same choice, so it too
 * can activate or lock a promotion.
 */
#include "bank/offers/promo_service.h"

#include "bank/offers/promo_cache.h"
#include "core/config/remote/remote_config_key.h"
#include "core/services/time_service.h"
#include "core/session/conversion.h"
#include "core/settings/settings_service.h"
#include "engine/reactive/operators.h"
#include "game/account/player_service.h"
#include "game/account/spending_events.h"
#include "game/bank/in_app_purchase_listener.h"
#include "platform/remote/remote_json.h"
#include "server/models/promo_offers.h"

namespace Bank {

using Game::PromoOffer;

namespace {

// Missing skill and campaign lists become empty ones, which fires() and rankOf() read as having no
// such condition.
PromoOffer ToSpecialOffer(const Server::PromoOffer& sent)
{
    return {.UUID = sent.UUID,
            .ID = sent.BundleId,
            .PromoBitmapUrl = sent.PromoBitmap,
            .IconURL = sent.IconURL,
            .LevelMin = sent.LevelMin,
            .LevelMinProgress = sent.LevelMinP,
            .LevelMax = sent.LevelMax,
            .LevelMaxProgress = sent.LevelMaxP,
            .Time = sent.Time,
            .RewardCoins = sent.RewardCoins,
            .RewardCash = sent.RewardCash,
            .RewardSkills = sent.RewardSkills,
            .StartDateTime = Core::Conversion::inUtc(sent.StartDateTime),
            .EndDateTime = Core::Conversion::inUtc(sent.EndDateTime),
            .IntervalTime = sent.IntervalTime,
            .CoinsBalanceChange = sent.CoinsBalanceChange,
            .SkillsBought = sent.SkillsBought.value_or(QStringList()),
            .CampaignID = sent.CampaignID.value_or(QStringList())};
}

// Within its dates, and its newest lock has run out.
bool IsOfferAvailableIfWasBoughtRecently(const PromoOffer& promo, const PromoCache& cache, const Engine::DateTime& now)
{
    // A missing date is replaced by now and so sets no limit.
    if (promo.EndDateTime.value_or(now) < now || promo.StartDateTime.value_or(now) > now)
        return false;
    // Any lock of this promotion that still holds is enough to bar it. With an IntervalTime below
    // 1 a lock holds for good. With 3600, a lock of 12:00 bars it until 13:00, when it is
    // available again.
    return std::ranges::none_of(cache.LockedPromosData(), [&](const LockedPromoData& lock) {
        return lock.UUID == promo.UUID
               && (promo.IntervalTime < 1
                   || lock.LockedDateTime + Engine::TimeSpan::fromSeconds(double(promo.IntervalTime)) > now);
    });
}

// Campaigns first, then coins, then skills, then what ends soonest.
auto rankOf(const PromoOffer& promo)
{
    // Tuples compare from left to right and false comes before true, so each entry is false for
    // what should come first. Offers without an end come after those with one, which is why the
    // date put in for them does not matter.
    return std::tuple(promo.CampaignID.isEmpty(), promo.CoinsBalanceChange == 0, promo.SkillsBought.isEmpty(),
                      !promo.EndDateTime, promo.EndDateTime.value_or(Engine::DateTime()));
}

QStringList GetCampaignIDs()
{
    const auto& key = Core::SettingsKey::PROMO_CAMPAIGNS;
    const auto stored = key.GetValue(std::optional<QStringList>());
    if (!stored)
        key.SetValue(QStringList());
    return stored.value_or(QStringList());
}

// A trigger that fires is used up.
bool fires(const PromoOffer& promo, PromoCache& cache, const QStringList& campaigns)
{
    // The campaign decides alone: coin and skill conditions of the same offer are not looked at,
    // and nothing is used up.
    if (!promo.CampaignID.isEmpty())
        return std::ranges::any_of(promo.CampaignID, [&](const QString& id) { return campaigns.contains(id); });
    if (promo.CoinsBalanceChange != 0)
        return cache.CheckCoinsChangeAndReset(promo.CoinsBalanceChange);
    // An offer without any condition fires at once. For the others one bought skill is enough, but
    // |= still calls the check for each listed skill, so all of them are used up together.
    bool fired = promo.SkillsBought.isEmpty();
    for (const QString& skill : promo.SkillsBought)
        fired |= cache.CheckSkillAndRemove(skill);
    return fired;
}

}  // namespace

// The cache outlives the service unless it is dropped here; the next service then reads the
// settings anew.
PromoService::~PromoService() { PromoCache::Forget(); }

void PromoService::HookIntoEvents(Core::ServiceRegistry& game)
{
    auto* const player = game.GetService<Game::IPlayerService>();
    player->PlayerProfileModel().subscribe([this](const auto& profile) { playerLevel = profile.Level; }).until(this);
    player->PlayerSummaryModel()
        .subscribe([this](const auto& summary) { playerLevelFraction = summary.LevelProgress(); })
        .until(this);
    Game::SpendingEvents::CoinsBalanceDidChange().add({this, &PromoService::coinsBalanceDidChange});
    Game::SpendingEvents::BoughtSkill().add({this, &PromoService::boughtSkill});
    // Taken before the credentials event is hooked, so that its handler has an id to compare with.
    playerId = player->CurrentPlayerID();
    Core::GameSession::OnCredentialsChanged().add({this, &PromoService::onCredentialsChanged});

    Engine::timer(RETRY_TIMER_INTERVAL_SECONDS).subscribe([this](qint64) { ReloadCurrentOffer(); }).until(this);
    const auto follow = [this](bool isFetched) {
        if (isFetched)
            ReloadCurrentOffer();
    };
    Platform::RemoteConfigHandler::IsFetchCompleted().subscribe(follow).until(this);
}

// The next player has a level, locks and triggers of his own.
void PromoService::onCredentialsChanged(const Core::GameSession::CredentialsEventArgs& credentials)
{
    // The exchange stores the new id and gives back the old one. New credentials for the same
    // player leave the promotions as they are.
    if (std::exchange(playerId, credentials.PlayerID) == credentials.PlayerID)
        return;
    PromoCache::Forget();
    // With these empty, getHighestPriorityPromo activates nothing until the new player's level and
    // progress have arrived.
    playerLevel.reset();
    playerLevelFraction.reset();
    offer = std::nullopt;
}

void PromoService::coinsBalanceDidChange(qint64 diff)
{
    // Without a cache the change is lost; it is not kept for later.
    if (auto* const cache = PromoCache::Instance())
        cache->CoinsBalanceDidChange(diff);
}

void PromoService::boughtSkill(const QString& name)
{
    if (auto* const cache = PromoCache::Instance())
        cache->BoughtSkill(name);
}

Game::IPromoService::Promos PromoService::GetSpecialOffers()
{
    Promos promos;
    using Sent = QList<Server::PromoOffer>;
    // An unreadable config leaves promos without a value, which differs from an empty list:
    // getHighestPriorityPromo then leaves the active promotion alone instead of locking it.
    if (const auto sent = Platform::readRemoteJson<Sent>(Core::RemoteConfigKey::SPECIAL_OFFERS()))
        std::ranges::transform(*sent, std::back_inserter(promos.emplace()), ToSpecialOffer);
    // Raised on each call, with or without a list, and so also when a reload or a spawn check
    // makes the choice.
    OnOffersUpdated(promos);
    return promos;
}

Game::IPromoService::Promo PromoService::getHighestPriorityPromo()
{
    // By a wrong clock a running one would count as over, and be locked.
    if (!Game::InAppPurchaseListener::IsInitialized() || !Core::TimeService::isSynchronized)
        return std::nullopt;
    Promos promos = GetSpecialOffers();
    PromoCache* const cache = PromoCache::Instance();
    if (!promos || !cache)
        return std::nullopt;

    const Engine::DateTime now = Core::TimeService::UtcNow();
    // A copy, as the cache's own data is cleared when the promotion expires.
    if (const auto active = cache->ActivePromoData()) {
        const auto listed = std::ranges::find(*promos, active->UUID, &PromoOffer::UUID);
        // The active one also ends early when it is no longer listed or its dates have passed. The
        // level is not checked again, so a player who grows out of the range keeps it.
        if (listed != promos->end() && active->ActiveTillDateTime >= now
            && IsOfferAvailableIfWasBoughtRecently(*listed, *cache, now))
            return *listed;
        // The choice goes on in the same call. The lock made here bars the old promotion, unless
        // its interval has already run out since its end, in which case it may return with a new
        // one.
        cache->ExpireActivePromoData();
    }
    if (!playerLevel || !playerLevelFraction)
        return std::nullopt;

    // Level and progress form one number and both limits are included. Level 7 with progress 0.5
    // is 7.5, which fits a range from 7 + 0.25 to 8 + 0.
    const float level = float(*playerLevel) + *playerLevelFraction;
    promos->removeIf([&](const PromoOffer& promo) {
        return level < float(promo.LevelMin) + promo.LevelMinProgress
               || level > float(promo.LevelMax) + promo.LevelMaxProgress
               || !IsOfferAvailableIfWasBoughtRecently(promo, *cache, now);
    });
    // Offers of equal rank stay in the config's order, so the choice does not jump between them.
    std::stable_sort(promos->begin(), promos->end(),
                     [](const auto& a, const auto& b) { return rankOf(a) < rankOf(b); });

    const QStringList campaigns = GetCampaignIDs();
    // fires() uses up triggers, so the order matters: the loop ends at the first offer that fires
    // and leaves the triggers of lower ones for a later choice.
    for (const PromoOffer& promo : std::as_const(*promos)) {
        if (fires(promo, *cache, campaigns)) {
            cache->ActivatePromo(promo);
            return promo;
        }
    }
    return std::nullopt;
}

std::optional<Engine::DateTime> PromoService::OfferEnd() const
{
    const PromoCache* const cache = PromoCache::Instance();
    return cache && cache->ActivePromoData() ? std::optional(cache->ActivePromoData()->ActiveTillDateTime)
                                             : std::nullopt;
}

Game::IPromoService::Promo PromoService::GetPromoAvailableToSpawn()
{
    const Promo current = getHighestPriorityPromo();
    // A current offer exists only if the choice found a cache, so Instance() is not null here.
    return current && !PromoCache::Instance()->HasSeenOffer(*current) ? current : std::nullopt;
}

void PromoService::ReloadCurrentOffer()
{
    // Offers are compared by UUID, so other changed fields alone do not publish the offer again.
    const auto identity = [](const Promo& promo) { return promo ? std::optional(promo->UUID) : std::nullopt; };
    // Has to come before OfferEnd(), because the choice may activate or end a promotion and so
    // change that end.
    const Promo current = getHighestPriorityPromo();
    // One that comes back while the game lies in a pocket has a new end.
    if (identity(current) == identity(offer.value()) && OfferEnd() == toldEnd)
        return;
    toldEnd = OfferEnd();
    offer.force(current);
}

void PromoService::MarkOfferAsSeen(const PromoOffer& seen)
{
    if (auto* const cache = PromoCache::Instance())
        cache->MarkOfferAsSeen(seen);
}

}  // namespace Bank
