/*
 * Holds two mirrors, one for the promoted groups and one for the config, and exposes both as
 * streams. The fetching methods keep them filled, and lootboxes for a single venue pass through
 * without being stored.
 */
#pragma once

#include "core/session/mirror.h"
#include "game/changes.h"
#include "game/rewards/lootboxes_service.h"

namespace Rewards {

class LootboxesService : public Game::ILootboxesService {
public:
    LootboxesService();
    void HookIntoEvents(Core::ServiceRegistry&) override {}

    Engine::Stream<Promotions> PromotedLootboxes() const override { return promoted; }
    // The config as it stands now, for callers that cannot wait on the stream; empty until the
    // mirror has a value.
    std::optional<Game::Lootboxes::LootboxConfigData> LootboxesConfig() const override
    {
        return config.HasValue() ? std::optional(config.Value()) : std::nullopt;
    }
    Engine::Stream<Game::Lootboxes::LootboxConfigData> LootboxesConfigModel() const override { return config; }

    Engine::Task<ConfigResponse> GetLootboxesConfig(Engine::CancellationToken token) override;
    Engine::Task<PromotedResponse> GetPromotedLootboxes(Engine::CancellationToken token) override;
    Engine::Task<BundlesResponse> GetLootboxForVenue(QString venueId, Engine::CancellationToken token) override;
    std::optional<Game::Lootboxes::LootboxReward>
    ToLootboxReward(const std::optional<Server::Lootboxes::LootboxReward>& answer) const override;

private:
    QString LOOTBOXES_URL;
    Core::BackendCalls::Mirror<Promotions> promoted{&ILootboxesService::GetPromotedLootboxes, Game::Holds::Shop};
    // Declared without a Holds entry, unlike promoted; doubt is cast on it by the lootbox requests
    // instead.
    Core::BackendCalls::Mirror<Game::Lootboxes::LootboxConfigData> config{&ILootboxesService::GetLootboxesConfig};
};

}  // namespace Rewards
