/*
 * Maps the words of the reload order to the service calls that fetch those parts of the player's
 * data again, and hands them to the backend's refresh one word at a time. It needs a running game
 * session.
 */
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

namespace App {

// The reward of a level is offered once.
static Engine::Task<> forgetLevelReward()
{
    Core::SettingsKey::LEVEL_UP_LEVEL_RECEIVED_REWARD.SetValue(0);
    co_return;
}

static Engine::Task<> reloadRent()
{
    auto* const profit = service<Game::IProfitService>();
    // One after the other: the rent is not asked for until the call for the collection date has
    // ended. Both results are dropped, as the calls are made for what the service keeps.
    std::ignore = co_await profit->GetRentCollectionDate(Core::BackendCalls::callingPlayer().value(), {});
    std::ignore = co_await profit->GetRent({});
}

QString reloadPlayer(const QStringList& words)
{
    static const QHash<QString, std::vector<Core::BackendCalls::Refresh>> PARTS{
        {"player", {&Game::IPlayerService::UpdateBalance, &Game::IPlayerService::UpdateProfile}},
        {"portfolio", {&Game::IPortfolioService::UpdatePortfolio}},
        {"rent", {[] { return reloadRent(); }}},
        {"employees", {&Game::IProfitService::GetRentExtensions}},
        {"cards", {&Game::IInventoryService::GetCards}},
        {"agent", {&Game::IAgentService::UpdateAgentState}},
        {"trends", {&Game::ICategoriesService::GetCurrentTrend}},
        {"chest", {&Game::IChestsService::GetChest}},
        {"quest", {&Game::IQuestsService::GetBeginnerTasks}},
        {"level", {[] { return forgetLevelReward(); }}},
        {"packs", {&Game::IStarterPackService::GetPlayerState}},
    };
    if (!Core::GameSession::Game)
        return "there is no session yet";
    // Words are taken in order, so those before an unknown one have already been handed over when
    // the list of parts is returned. An empty answer means that every word was known, not that the
    // data has arrived.
    for (const QString& word : words) {
        if (!PARTS.contains(word))
            return "there are " + QStringList(PARTS.keys()).join(", ");
        Core::BackendCalls::refresh({.Wait = 0, .Steps = {PARTS[word]}});
    }
    return {};
}

}  // namespace App
