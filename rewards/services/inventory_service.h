#pragma once

#include "game/rewards/inventory_service.h"

namespace Services {

// Has no address of its own: each kind of card is asked for at the service that takes it.
class InventoryService : public IInventoryService {
public:
    void HookIntoEvents(Game&) override {}

    Engine::Stream<CardList> Cards() const override { return cardsModel; }
    std::optional<Inventory::Pick> Card() const override { return pick; }

    Engine::Task<> GetCards(Engine::CancellationToken token) override;
    Engine::Task<> GetUpgrades(Engine::CancellationToken token) override
    {
        return reload(Config::CardType::FREE_UPGRADE, token);
    }
    Engine::Task<> GetAgentTravels(Engine::CancellationToken token) override
    {
        return reload(Config::CardType::AGENT_INSTANT_TRAVEL, token);
    }
    Engine::Task<> GetFreePinting(Engine::CancellationToken token) override
    {
        return reload(Config::CardType::FREE_PRINTING, token);
    }

    void PickCard(std::optional<Inventory::Pick> card) override { pick = std::move(card); }
    void ReleaseCard() override { pick.reset(); }

private:
    Engine::Task<> reload(Config::CardType kind, Engine::CancellationToken token);

    std::optional<Inventory::Pick> pick;
    Engine::Replay<CardList> cardsModel;
};

}  // namespace Services
