#pragma once

#include "engine/async/cancellation.h"
#include "game/rewards/card.h"

#include <QSizeF>

#include <optional>

namespace Engine {
class Behaviour;
}

namespace Game {

// What a screen says about the cards that it takes.
struct InventoryControllerPayload {
    Server::CardType Type = Server::CardType::COINS;
    Engine::CancellationToken Token;         // the screen's
    Engine::Behaviour* Transform = nullptr;  // the panel covers it; hiding it ends the offer
    // Uses the card, reports a failure itself, and answers whether it worked. Call a member coroutine from it.
    std::function<Engine::Task<bool>(CardPtr)> ClaimedCallback;
    std::function<QString(const QString&)> Transformation;  // of the text of the popup that follows
    std::function<void()> OnConfirmed;                      // that popup's buttons
    std::function<void()> OnClosed;
    std::optional<QPointF> Position;  // of the panel, from the middle of Transform
    std::optional<QSizeF> Size;       // added to the size of Transform
};

// Offers a card of the inventory on a screen. Screens hold a Rewards::InventoryController as a member.
class IInventoryController {
public:
    using Payload = InventoryControllerPayload;

    virtual ~IInventoryController() = default;
    // Shows the panel, if the player has a card of the kind.
    virtual void Set(const Payload& payload) = 0;
    virtual void Close() = 0;
};

// A screen on which something is free with a card.
class IFreeClaimable {
public:
    virtual ~IFreeClaimable() = default;
    virtual Server::CardType FreeClaimType() const = 0;
    virtual IInventoryController& InventoryController() = 0;
};

}  // namespace Game
