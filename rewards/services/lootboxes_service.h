#pragma once

#include "core/session/mirror.h"
#include "game/changes.h"
#include "game/rewards/lootboxes_service.h"

namespace Services {

class LootboxesService : public ILootboxesService {
public:
    LootboxesService();
    void HookIntoEvents(Game&) override {}

    Engine::Stream<Promotions> PromotedLootboxes() const override { return promoted; }
    std::optional<Models::Lootboxes::LootboxConfigData> LootboxesConfig() const override
    {
        return config.hasValue() ? std::optional(config.value()) : std::nullopt;
    }
    Engine::Stream<Models::Lootboxes::LootboxConfigData> LootboxesConfigModel() const override { return config; }

    Engine::Task<ConfigResponse> GetLootboxesConfig(Engine::CancellationToken token) override;
    Engine::Task<PromotedResponse> GetPromotedLootboxes(Engine::CancellationToken token) override;
    Engine::Task<BundlesResponse> GetLootboxForVenue(QString venueId, Engine::CancellationToken token) override;
    std::optional<Models::Lootboxes::LootboxReward>
    ToLootboxReward(const std::optional<Server::Models::Lootboxes::LootboxReward>& answer) const override;

private:
    QString LOOTBOXES_URL;
    BackendCalls::Mirror<Promotions> promoted{&ILootboxesService::GetPromotedLootboxes, Holds::Shop};
    BackendCalls::Mirror<Models::Lootboxes::LootboxConfigData> config{&ILootboxesService::GetLootboxesConfig};
};

}  // namespace Services
