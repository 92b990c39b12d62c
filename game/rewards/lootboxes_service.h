#pragma once

#include "core/services/service.h"
#include "engine/async/task.h"
#include "engine/reactive/stream.h"
#include "game/rewards/lootbox.h"
#include "server/response/service_response.h"

namespace Server::Lootboxes {
struct LootboxReward;
}

namespace Game {

// The cases on offer. Buying them is the store's business.
class ILootboxesService : public virtual Core::IService {
public:
    using Promotions = QList<Lootboxes::PromotedLootboxData>;
    using ConfigResponse = Server::HttpResponseWithContent<Lootboxes::LootboxConfigData>;
    using PromotedResponse = Server::HttpResponseWithContent<Promotions>;
    using BundlesResponse = Server::HttpResponseWithContent<QList<Lootboxes::LootboxBundle>>;

    virtual Engine::Stream<Promotions> PromotedLootboxes() const = 0;
    virtual std::optional<Lootboxes::LootboxConfigData> LootboxesConfig() const = 0;
    virtual Engine::Stream<Lootboxes::LootboxConfigData> LootboxesConfigModel() const = 0;

    virtual Engine::Task<ConfigResponse> GetLootboxesConfig(Engine::CancellationToken token) = 0;
    // These two also fetch the configuration while there is none.
    virtual Engine::Task<PromotedResponse> GetPromotedLootboxes(Engine::CancellationToken token) = 0;
    virtual Engine::Task<BundlesResponse> GetLootboxForVenue(QString venueId, Engine::CancellationToken token) = 0;

    // What a purchase has yielded, from the store's answer.
    virtual std::optional<Lootboxes::LootboxReward>
    ToLootboxReward(const std::optional<Server::Lootboxes::LootboxReward>& answer) const = 0;
};

}  // namespace Game
