#pragma once

#include "game/rewards/lootboxes_service.h"

namespace Services {

class LootboxesService : public ILootboxesService {
public:
    LootboxesService();
    void HookIntoEvents(Game&) override {}

    const Engine::Property<std::optional<Promotions>>& PromotedLootboxes() const override { return promoted; }
    const Engine::Property<std::optional<Models::Lootboxes::LootboxConfigData>>& LootboxesConfig() const override
    {
        return config;
    }

    Engine::Task<ConfigResponse> GetLootboxesConfig(Engine::CancellationToken token) override;
    Engine::Task<PromotedResponse> GetPromotedLootboxes(Engine::CancellationToken token) override;
    Engine::Task<BundlesResponse> GetLootboxForVenue(QString venueId, Engine::CancellationToken token) override;
    std::optional<Models::Lootboxes::LootboxReward>
    ToLootboxReward(const std::optional<Server::Models::Lootboxes::LootboxReward>& answer) const override;

private:
    QString LOOTBOXES_URL;
    Engine::Property<std::optional<Promotions>> promoted;
    Engine::Property<std::optional<Models::Lootboxes::LootboxConfigData>> config;
};

}  // namespace Services
