/*
 * Makes the cards of the player from server data. CreateRewardCard wraps a reward from a chest,
 * choosing the class by its type, and CreateUsableCard makes an inventory card together with the
 * action that using it starts. Upgrade and printing cards open the portfolio on the map. The
 * travel card runs a coroutine that checks the agent first, and either ends his travel or lets the
 * player pick a destination.
 */
#include "rewards/cards/card_factory.h"

#include "core/session/game_session.h"
#include "game/map/agent_service.h"
#include "game/map/map_screen_payload.h"
#include "game/navigation/screen_identifiers.h"
#include "game/rewards/inventory_service.h"
#include "game/rewards/usable_cards.h"
#include "rewards/cards/reward_cards.h"
#include "ui/navigation/popup/failure.h"
#include "ui/navigation/popup/notices.h"
#include "ui/navigation/screens_controller.h"

#include <QScopeGuard>

namespace Rewards {

namespace {

using Game::FocusTarget;
using Game::MapContext;
using Game::MapScreenPayload;

void openMap(const Game::ScreenPayloadPtr& payload)
{
    UI::ScreensController::Instance()->OpenScreen(Game::ScreenIdentifier::MapScreen, payload);
}

void openPortfolio() { openMap(std::make_shared<MapScreenPayload>(MapContext::Portfolio, std::nullopt)); }

// The player has not waited for a late answer, and is not taken from what he does now.
bool isElsewhere()
{
    const UI::ScreensController* const navigator = UI::ScreensController::Instance();
    const auto screen = navigator->CurrentScreenReference().ID();
    // An open flyout counts as being elsewhere, even over the inventory or the map.
    return (screen != Game::ScreenIdentifier::InventoryScreen && screen != Game::ScreenIdentifier::MapScreen)
           || navigator->CurrentFlyoutReference().Object;
}

// Ends a running travel; otherwise the card is offered while the player picks a destination.
Engine::Task<> useTravelCard(QString cardId)
{
    // The card's popup has closed, and can be opened again before the answers come.
    static bool isUnderWay = false;
    // The flag is static, so it is shared by all travel cards: while one call waits for the
    // server, a second one ends here.
    if (std::exchange(isUnderWay, true))
        co_return;
    // Clears the flag on every way out, early returns included. It is set up after the test above,
    // so that a refused call does not clear the flag of the running one.
    const auto answered = qScopeGuard([] { isUnderWay = false; });
    auto* const agent = service<Game::IAgentService>();
    Game::AgentStatePtr state = agent->AgentState().value();
    // An outdated state may show a travel that is already over, so it is refreshed before anything
    // is decided from it.
    if (state && state->IsOutdated()) {
        co_await agent->UpdateAgentState({});
        if (isElsewhere())
            co_return;
        // Read again, because the pointer taken before the wait still holds the old state.
        state = agent->AgentState().value();
    }
    // Only a current travel with a known destination can be ended. A state that is still outdated
    // after the refresh is treated like no travel, so the card is not spent on it.
    if (!state || !state->IsTraveling() || !state->TravellingToLocation || state->IsOutdated()) {
        openMap(std::make_shared<Game::SetRelocationPayload>());
        co_return;
    }
    // No panel follows that would take the pick.
    service<Game::IInventoryService>()->ReleaseCard();
    // The destination was tested above. The id is a parameter by value, so it outlives the caller
    // while this waits.
    const auto response = co_await agent->PostUseFreeTravelCard(cardId, *state->TravellingToLocation, {});
    // A failure is shown wherever the player is; on success he is taken to the agent only if he is
    // still on the inventory or the map, and otherwise gets a toast.
    if (!response.HasNoErrors())
        UI::showFailure(response.Error);
    else if (isElsewhere())
        UI::showToastOfKey(QStringLiteral("agent_arrived"));
    else
        openMap(std::make_shared<MapScreenPayload>(MapContext::None, FocusTarget::Agent));
}

// The type tag and the class of the reward come separately. If they do not match, the cast gives
// null and so does this, instead of a card with wrong data.
template <class TCard, class TReward>
Game::CardPtr cardOf(const QString& id, const Game::Reward& reward)
{
    const auto* const data = dynamic_cast<const TReward*>(&reward);
    return data ? std::make_shared<TCard>(id, *data) : nullptr;
}

}  // namespace

Game::CardPtr CardFactory::CreateRewardCard(const QString& id, const Game::Reward& reward)
{
    using enum Server::CardType;
    // The three currencies share one data class and differ only in the card made for them. There
    // is no default, so other types fall through to the null at the end.
    switch (reward.Type) {
    case COINS:
        return cardOf<CoinCard, Game::Currency>(id, reward);
    case CASH:
        return cardOf<CashCard, Game::Currency>(id, reward);
    case INFLUENCE:
        return cardOf<InfluenceCard, Game::Currency>(id, reward);
    case AGENT_INSTANT_TRAVEL:
        return cardOf<AgentFreeCard, Game::AgentInstantTravel>(id, reward);
    case FREE_UPGRADE:
        return cardOf<UpgradeFreeCard, Game::FreeUpgrade>(id, reward);
    case FREE_PRINTING:
        return cardOf<PrintingFreeCard, Game::Printing>(id, reward);
    case CHEST_EXPIRY:
        return cardOf<ChestExpiryCard, Game::ChestExpiry>(id, reward);
    }
    return nullptr;
}

Game::CardPtr CardFactory::CreateUsableCard(const QString& id, const Game::UsableDataPtr& item)
{
    using enum Server::CardType;
    // The item must not be null. The cards made here are those of the Game namespace, not the ones
    // of the same name in Rewards.
    switch (item->Type()) {
    case FREE_UPGRADE:
        return std::make_shared<Game::UpgradeFreeCard>(id, item, openPortfolio);
    case FREE_PRINTING:
        return std::make_shared<Game::PrintingFreeCard>(id, item, openPortfolio);
    case AGENT_INSTANT_TRAVEL:
        // The lambda holds the item, so its id is still there when the card is used.
        return std::make_shared<Game::AgentFreeCard>(id, item, [item] { useTravelCard(item->Id); });
    default:
        return nullptr;
    }
}

}  // namespace Rewards
