#include "rewards/services/lootboxes_service.h"

#include "core/session/backend_calls.h"
#include "engine/text/addresses.h"
#include "rewards/services/lootbox_transformations.h"

namespace Services {

LootboxesService::LootboxesService()
    : LOOTBOXES_URL(BackendCalls::address(&Config::ServerConnectionConfig::LOOTBOXES_URL))
{
}

Engine::Task<ILootboxesService::ConfigResponse> LootboxesService::GetLootboxesConfig(Engine::CancellationToken token)
{
    return config.keep(BackendCalls::get<ConfigResponse>(LOOTBOXES_URL + QStringLiteral("/config"), token,
                                                         Lootboxes::ModelTransformations::ToLootboxConfigData));
}

Engine::Task<ILootboxesService::PromotedResponse>
LootboxesService::GetPromotedLootboxes(Engine::CancellationToken token)
{
    const auto response = co_await promoted.keep(
        BackendCalls::get<PromotedResponse>(LOOTBOXES_URL + QStringLiteral("/promoted"), token,
                                            Lootboxes::ModelTransformations::ToPromotedLootboxDataArray));
    if (!config.hasValue())
        std::ignore = co_await GetLootboxesConfig(token);
    co_return response;
}

Engine::Task<ILootboxesService::BundlesResponse> LootboxesService::GetLootboxForVenue(QString venueId,
                                                                                      Engine::CancellationToken token)
{
    const auto response =
        co_await BackendCalls::get<BundlesResponse>(LOOTBOXES_URL + u'/' + Engine::percentEncoded(venueId), token,
                                                    Lootboxes::ModelTransformations::ToLootboxBundles);
    if (!config.hasValue())
        std::ignore = co_await GetLootboxesConfig(token);
    co_return response;
}

std::optional<Models::Lootboxes::LootboxReward>
LootboxesService::ToLootboxReward(const std::optional<Server::Models::Lootboxes::LootboxReward>& answer) const
{
    return Lootboxes::ModelTransformations::ToLootboxReward(answer);
}

}  // namespace Services
