/*
 * Fills a shelf of the bank with the starter packs that the player can still buy. Initialize takes
 * the packs of the shop and sets up a mirror that loads the backend's side through ask. Each offer
 * it delivers goes to show, which spawns the cards and starts the countdown. The shelf hides when
 * there are no packs, when loading fails, when the offer is over, when no card could be made, or
 * when the countdown ends.
 */
#include "bank/starter/starter_pack_group.h"

#include "bank/starter/starter_pack_item.h"
#include "core/services/time_service.h"
#include "core/session/game_session.h"
#include "engine/text/logging.h"
#include "game/bank/in_app_purchase_listener.h"
#include "platform/analytics/analytics_logger.h"

namespace Bank {

using Game::StarterPackConfig;

void StarterPackGroup::Initialize(const Game::SellableStarterPacks& starterPacks)
{
    // After a purchase elsewhere it is asked again whether there are any. Until that is known none push the other
    // shelves down.
    beginLoad(isActive());
    timerText->parentObject()->setActive(false);
    // Dropped before the checks, so a shelf that hides below keeps no offer from an earlier call.
    offer.reset();
    if (!starterPacks || starterPacks->isEmpty()) {
        Engine::Log::error(starterPacks ? QStringLiteral("Starter packs are empty!")
                                        : QStringLiteral("Starter packs are null!"));
        return hide();
    }
    offer.emplace(ask);
    // The packs are copied, because the offer arrives after this call and the reference may be
    // gone by then.
    offer->Subscribe([this, packs = *starterPacks](const Offer& told) { show(packs, told); }).until(this);
    offer->HasFailed()
        .subscribe([this](bool hasFailed) {
            if (hasFailed)
                hide();
        })
        .until(this);
}

Engine::Task<Server::HttpResponseWithContent<StarterPackGroup::Offer>> StarterPackGroup::ask()
{
    auto* const packs = service<Game::IStarterPackService>();
    // Asked before the configurations are awaited, so the two requests run side by side.
    const auto askedState = packs->GetPlayerState({});
    const auto configs = co_await packs->GetStarterPackConfigs({});
    const auto state = co_await askedState;
    // Without configurations their response is passed on with no Offer in it; otherwise the
    // response for the state decides.
    if (!configs.Content)
        co_return UI::partOf<Offer>(configs, [](const auto&) { return std::optional<Offer>(); });
    co_return UI::partOf<Offer>(state, [&](const auto& told) { return Offer{told, *configs.Content}; });
}

void StarterPackGroup::show(const QList<Game::SellableStarterPack>& starterPacks, const Offer& told)
{
    if (!told.State.IsOfferedAt(Core::TimeService::UtcNow()))
        return hide();
    setActive(true);
    const Engine::DateTime expiresAt = told.State.ExpiresAt.toUtc();
    for (const Game::SellableStarterPack& pack : starterPacks)
        spawnPack(pack, told.Configs, expiresAt);
    // spawnPack skips packs without content, so the shelf can end up empty although the shop had
    // packs.
    if (isEmpty())
        return hide();
    ToggleLoading(false);
    timerText->parentObject()->setActive(true);
    timer.Start(this, expiresAt, {.label = timerText, .atZero = [this] { hide(); }});
}

void StarterPackGroup::spawnPack(const Game::SellableStarterPack& pack, const QList<StarterPackConfig>& configs,
                                 const Engine::DateTime& expiresAt)
{
    const QString& id = pack.OfferData.ID;
    const auto config = std::ranges::find(configs, id, &StarterPackConfig::BundleID);
    // Nobody is asked to pay without knowing for what.
    if (config == configs.end() || !config->Reward)
        return Engine::Log::error("The starter pack {0} has no content", id);

    const auto purchase = [](const QString& bundleID) {
        return Game::InAppPurchaseListener::GetService<Game::IAPStarterPackService>()->Purchase(bundleID);
    };
    auto* const card = spawn<StarterPackItem>(starterPackPrefab);
    // The object is named by what follows the last dot: an id of a.b.gold gives gold, and an id
    // without dots is used whole.
    card->setObjectName(id.section(u'.', -1));
    card->Initialize(
        {purchase, config->Reward, pack.OfferData.Name, id, pack.ProductData.LocalizedPriceString, expiresAt});

    using Platform::AnalyticsLogger;
    // The names are logged as one parameter, A and B as A,B.
    const QString skills = config->Reward->SkillNames.join(u',');
    AnalyticsLogger::LogEvent(
        AnalyticsLogger::Events::STARTER_PACK_SCREEN,
        {{AnalyticsLogger::EventParams::BUNDLE_ID, id},
         {AnalyticsLogger::EventParams::CASH_OFFERED, config->Reward->Cash},
         {AnalyticsLogger::EventParams::COIN_OFFERED, config->Reward->Coin},
         {AnalyticsLogger::EventParams::SKILL_OFFERED, skills.isNull() ? QStringLiteral("") : skills}});
}

}  // namespace Bank
