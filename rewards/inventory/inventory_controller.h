#pragma once

#include "engine/object/behaviour.h"
#include "engine/reactive/subscription.h"
#include "game/rewards/free_claimable.h"

namespace Rewards {

// Offers the picked card of a kind, or else the first, in a panel on its owner's screen:
//
//     inventory.Set({.Type = Server::CardType::FREE_UPGRADE, .Token = CTS().token(), .Transform = cardSlot,
//                    .ClaimedCallback = [this](Game::CardPtr card) { return claimWith(card); }});
//
// The panel covers a plain Transform. In a group it is a row, so an empty group takes no room while there is no card.
class InventoryController : public Game::IInventoryController, public Engine::Owner {
public:
    void Set(const Payload& payload) override;
    void Close() override;

    bool IsOpened() const { return bool(ClaimablePopup); }

private:
    void onCards(const QList<Game::UsableDataPtr>& cards);
    void open(const Game::UsableDataPtr& item);
    Engine::Task<bool> refresh();

    Engine::Ref<Engine::Behaviour> ClaimablePopup;
    std::optional<Payload> payload;
    Game::UsableDataPtr offered;
    Engine::Slot disposable;
};

}  // namespace Rewards
