#include "bank/starter/starter_pack_group.h"

#include "bank/starter/starter_pack_item.h"
#include "core/services/time_service.h"
#include "core/session/game_session.h"
#include "engine/text/logging.h"
#include "game/bank/in_app_purchase_listener.h"
#include "game/bank/starter_pack_service.h"
#include "platform/analytics/analytics_logger.h"

namespace Bank {

using Game::StarterPackConfig;

Engine::Task<> StarterPackGroup::Initialize(Game::SellableStarterPacks starterPacks)
{
    // After a purchase elsewhere it is asked again whether there are any. Until then none push the other shelves down.
    const Engine::CancellationToken token = beginLoad(isActive());
    timerText->parentObject()->setActive(false);
    if (!starterPacks || starterPacks->isEmpty()) {
        Engine::Log::error(starterPacks ? QStringLiteral("Starter packs are empty!")
                                        : QStringLiteral("Starter packs are null!"));
        co_return hide();
    }

    auto* const starterPack = service<Game::IStarterPackService>();
    const auto askedState = starterPack->GetPlayerState(token);
    const auto configs = co_await starterPack->GetStarterPackConfigs(token);
    const auto state = co_await askedState;
    if (token.isCancelled())
        co_return;
    if (!configs.HasNoErrors() || !state.HasNoErrors())
        co_return fail(configs.HasNoErrors() ? state.Error : configs.Error,
                       [this, starterPacks] { return Initialize(starterPacks); });
    if (!state.Content || !state.Content->IsOfferedAt(Core::TimeService::UtcNow()))
        co_return hide();

    setActive(true);
    const Engine::DateTime expiresAt = state.Content->ExpiresAt.toUtc();
    for (const Game::SellableStarterPack& pack : std::as_const(*starterPacks))
        spawnPack(pack, configs.Content.value_or(QList<StarterPackConfig>()), expiresAt);
    if (isEmpty())
        co_return hide();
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
    card->setObjectName(id.section(u'.', -1));
    card->Initialize(
        {purchase, config->Reward, pack.OfferData.Name, id, pack.ProductData.LocalizedPriceString, expiresAt});

    using Platform::AnalyticsLogger;
    const QString skills = config->Reward->SkillNames.join(u',');
    AnalyticsLogger::LogEvent(
        AnalyticsLogger::Events::STARTER_PACK_SCREEN,
        {{AnalyticsLogger::EventParams::BUNDLE_ID, id},
         {AnalyticsLogger::EventParams::CASH_OFFERED, config->Reward->Cash},
         {AnalyticsLogger::EventParams::COIN_OFFERED, config->Reward->Coin},
         {AnalyticsLogger::EventParams::SKILL_OFFERED, skills.isNull() ? QStringLiteral("") : skills}});
}

}  // namespace Bank
