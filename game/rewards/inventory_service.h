#pragma once

#include "core/services/service.h"
#include "engine/async/task.h"
#include "engine/reactive/stream.h"
#include "game/rewards/usable_data.h"

#include <QList>

#include <optional>

namespace Game {

// The card that the player has chosen in the inventory, on its way to the screen that takes it.
struct Pick {
    UsableDataPtr Data;
    Server::CardType Type = Server::CardType::COINS;
};

// The player's usable cards as one list. A kind that could never be fetched is missing from it; expired cards are not
// left out.
class IInventoryService : public virtual Core::IService {
public:
    using CardList = QList<UsableDataPtr>;

    // The earliest expiry first.
    virtual Engine::Stream<CardList> Cards() const = 0;
    // Whether a kind is missing.
    virtual Engine::Stream<bool> HasFailed() const = 0;
    virtual std::optional<Pick> Card() const = 0;

    virtual Engine::Task<> GetCards(Engine::CancellationToken token) = 0;
    // One kind.
    virtual Engine::Task<> GetUpgrades(Engine::CancellationToken token) = 0;
    virtual Engine::Task<> GetAgentTravels(Engine::CancellationToken token) = 0;
    virtual Engine::Task<> GetFreePrinting(Engine::CancellationToken token) = 0;

    virtual void PickCard(std::optional<Pick> card) = 0;
    virtual void ReleaseCard() = 0;
};

}  // namespace Game
