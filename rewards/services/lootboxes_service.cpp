#include "rewards/services/lootboxes_service.h"

#include "core/services/time_service.h"
#include "core/session/backend_calls.h"
#include "engine/text/addresses.h"
#include "rewards/services/lootbox_transformations.h"

namespace Services {

namespace {

// When a promotion ended last, or the first of them will: other cases may be promoted from then on.
std::optional<Engine::DateTime> lastTurn(const ILootboxesService::Promotions& groups)
{
    std::optional<Engine::DateTime> past;
    std::optional<Engine::DateTime> next;
    for (const Models::Lootboxes::PromotedLootboxData& group : groups) {
        for (const Models::Lootboxes::LootboxBundle& lootbox : group.Bundles) {
            if (!lootbox.PromotedInfo)
                continue;
            const Engine::DateTime end = lootbox.PromotedInfo->End.toUtc();
            if (end <= TimeService::UtcNow())
                past = std::max(past.value_or(end), end);
            else
                next = std::min(next.value_or(end), end);
        }
    }
    return past ? past : next;
}

}  // namespace

LootboxesService::LootboxesService()
    : LOOTBOXES_URL(BackendCalls::address(&Config::ServerConnectionConfig::LOOTBOXES_URL))
{
    promoted.endsAt(lastTurn);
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
