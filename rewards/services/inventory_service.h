#pragma once

#include "core/session/mirror.h"
#include "game/changes.h"
#include "game/rewards/inventory_service.h"

namespace Rewards {

// Has no address of its own: each kind of card is asked for at the service that takes it.
class InventoryService : public Game::IInventoryService {
public:
    void HookIntoEvents(Core::ServiceRegistry&) override {}

    Engine::Stream<CardList> Cards() const override;
    Engine::Stream<bool> HasFailed() const override;
    std::optional<Game::Pick> Card() const override { return pick; }

    Engine::Task<> GetCards(Engine::CancellationToken token) override;
    Engine::Task<> GetUpgrades(Engine::CancellationToken token) override;
    Engine::Task<> GetAgentTravels(Engine::CancellationToken token) override;
    Engine::Task<> GetFreePrinting(Engine::CancellationToken token) override;

    void PickCard(std::optional<Game::Pick> card) override { pick = std::move(card); }
    void ReleaseCard() override { pick.reset(); }

private:
    // A kind that is not known is absent.
    using Kinds = std::tuple<std::optional<CardList>, std::optional<CardList>, std::optional<CardList>>;
    Engine::Stream<Kinds> kinds() const;

    std::optional<Game::Pick> pick;
    Core::BackendCalls::Mirror<CardList> upgrades{&IInventoryService::GetUpgrades, Game::Holds::Cards};
    Core::BackendCalls::Mirror<CardList> printings{&IInventoryService::GetFreePrinting, Game::Holds::Cards};
    Core::BackendCalls::Mirror<CardList> travels{&IInventoryService::GetAgentTravels, Game::Holds::Cards};
};

}  // namespace Rewards
