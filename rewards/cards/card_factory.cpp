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

namespace Inventory {

namespace {

using UI::Screens::Map::FocusTarget;
using UI::Screens::Map::MapContext;
using UI::Screens::Map::MapScreenPayload;

void openMap(const ScreenPayloadPtr& payload)
{
    ScreensController::Instance()->OpenScreen(UI::ScreenIdentifier::MapScreen, payload);
}

void openPortfolio() { openMap(std::make_shared<MapScreenPayload>(MapContext::Portfolio, std::nullopt)); }

// The player has not waited for a late answer, and is not taken from what he does now.
bool isElsewhere()
{
    const ScreensController* const navigator = ScreensController::Instance();
    const auto screen = navigator->CurrentScreenReference().ID();
    return (screen != UI::ScreenIdentifier::InventoryScreen && screen != UI::ScreenIdentifier::MapScreen)
           || navigator->CurrentFlyoutReference().Object;
}

// Ends a running travel; otherwise the card is offered while the player picks a destination.
Engine::Task<> useTravelCard(QString cardId)
{
    // The card's popup has closed, and can be opened again before the answers come.
    static bool isUnderWay = false;
    if (std::exchange(isUnderWay, true))
        co_return;
    const auto answered = qScopeGuard([] { isUnderWay = false; });
    auto* const agent = service<Services::IAgentService>();
    Services::AgentStatePtr state = agent->AgentState().value();
    if (state && state->isOutdated()) {
        co_await agent->UpdateAgentState({});
        if (isElsewhere())
            co_return;
        state = agent->AgentState().value();
    }
    if (!state || !state->isTraveling() || !state->TravellingToLocation || state->isOutdated()) {
        openMap(std::make_shared<UI::Screens::Map::SetRelocationPayload>());
        co_return;
    }
    // No panel follows that would take the pick.
    service<Services::IInventoryService>()->ReleaseCard();
    const auto response = co_await agent->PostUseFreeTravelCard(cardId, *state->TravellingToLocation, {});
    if (!response.HasNoErrors())
        UI::showFailure(response.Error);
    else if (isElsewhere())
        UI::showToastOfKey(QStringLiteral("agent_arrived"));
    else
        openMap(std::make_shared<MapScreenPayload>(MapContext::None, FocusTarget::Agent));
}

template <class TCard, class TReward>
Models::CardPtr cardOf(const QString& id, const ::Models::Chests::Rewards::Reward& reward)
{
    const auto* const data = dynamic_cast<const TReward*>(&reward);
    return data ? std::make_shared<TCard>(id, *data) : nullptr;
}

}  // namespace

Models::CardPtr CardFactory::CreateRewardCard(const QString& id, const ::Models::Chests::Rewards::Reward& reward)
{
    namespace Cards = Models::Rewards;
    namespace Data = ::Models::Chests::Rewards;
    using enum Config::CardType;
    switch (reward.Type) {
    case COINS:
        return cardOf<Cards::CoinCard, Data::Currency>(id, reward);
    case CASH:
        return cardOf<Cards::CashCard, Data::Currency>(id, reward);
    case INFLUENCE:
        return cardOf<Cards::InfluenceCard, Data::Currency>(id, reward);
    case AGENT_INSTANT_TRAVEL:
        return cardOf<Cards::AgentFreeCard, Data::AgentInstantTravel>(id, reward);
    case FREE_UPGRADE:
        return cardOf<Cards::UpgradeFreeCard, Data::FreeUpgrade>(id, reward);
    case FREE_PRINTING:
        return cardOf<Cards::PrintingFreeCard, Data::Printing>(id, reward);
    case CHEST_EXPIRY:
        return cardOf<Cards::ChestExpiryCard, Data::ChestExpiry>(id, reward);
    }
    return nullptr;
}

Models::CardPtr CardFactory::CreateUsableCard(const QString& id, const UsableDataPtr& item)
{
    namespace Cards = Models::Usable;
    using enum Config::CardType;
    switch (item->Type()) {
    case FREE_UPGRADE:
        return std::make_shared<Cards::UpgradeFreeCard>(id, item, openPortfolio);
    case FREE_PRINTING:
        return std::make_shared<Cards::PrintingFreeCard>(id, item, openPortfolio);
    case AGENT_INSTANT_TRAVEL:
        return std::make_shared<Cards::AgentFreeCard>(id, item, [item] { useTravelCard(item->Id); });
    default:
        return nullptr;
    }
}

}  // namespace Inventory
