#include "app/desktop/remote_control/reload.h"

#include "core/session/backend_change.h"
#include "core/session/calling_player.h"
#include "core/settings/settings_service.h"
#include "game/account/player_service.h"
#include "game/account/quests_service.h"
#include "game/bank/starter_pack_service.h"
#include "game/map/agent_service.h"
#include "game/nearby/categories_service.h"
#include "game/portfolio/profit_service.h"
#include "game/property/portfolio_service.h"
#include "game/rewards/chests_service.h"
#include "game/rewards/inventory_service.h"

// The reward of a level is offered once.
static Engine::Task<> forgetLevelReward()
{
    Services::SettingsService::SettingsKey::LEVEL_UP_LEVEL_RECEIVED_REWARD.SetValue(0);
    co_return;
}

static Engine::Task<> reloadRent()
{
    auto* const profit = service<Services::IProfitService>();
    std::ignore = co_await profit->GetRentCollectionDate(BackendCalls::CallingPlayer().value(), {});
    std::ignore = co_await profit->GetRent({});
}

QString reloadPlayer(const QStringList& words)
{
    using namespace Services;
    static const QHash<QString, std::vector<BackendCalls::Refresh>> PARTS{
        {"player", {&IPlayerService::UpdateBalance, &IPlayerService::UpdateProfile}},
        {"portfolio", {&IPortfolioService::UpdatePortfolio}},
        {"rent", {[] { return reloadRent(); }}},
        {"employees", {&IProfitService::GetRentExtensions}},
        {"cards", {&IInventoryService::GetCards}},
        {"agent", {&IAgentService::UpdateAgentState}},
        {"trends", {&ICategoriesService::GetCurrentTrend}},
        {"chest", {&IChestsService::GetChest}},
        {"quest", {&IQuestsService::GetBeginnerTasks}},
        {"level", {[] { return forgetLevelReward(); }}},
        {"packs", {&IStarterPackService::GetPlayerState}},
    };
    if (!GameSession::Game)
        return "there is no session yet";
    for (const QString& word : words) {
        if (!PARTS.contains(word))
            return "there are " + QStringList(PARTS.keys()).join(", ");
        BackendCalls::refresh({.Wait = 0, .Steps = {PARTS[word]}});
    }
    return {};
}
