/*
 * Fetches the lootbox config, the promoted groups and the lootboxes for a venue, and keeps the
 * first two in mirrors. The config lists the known SKUs, so both lootbox requests check their
 * answer against it: they load the config if there is none yet, and cast doubt on it when a case
 * with an unlisted SKU turns up.
 */
#include "rewards/services/lootboxes_service.h"

#include "core/services/time_service.h"
#include "core/session/backend_calls.h"
#include "engine/text/addresses.h"
#include "rewards/services/lootbox_transformations.h"

namespace Rewards {

namespace {

// When a promotion ended last, or the first of them will: other cases may be promoted from then on.
std::optional<Engine::DateTime> lastTurn(const Game::ILootboxesService::Promotions& groups)
{
    std::optional<Engine::DateTime> past;
    std::optional<Engine::DateTime> next;
    for (const Game::Lootboxes::PromotedLootboxData& group : groups) {
        for (const Game::Lootboxes::LootboxBundle& lootbox : group.Bundles) {
            if (!lootbox.PromotedInfo)
                continue;
            const Engine::DateTime end = lootbox.PromotedInfo->End.toUtc();
            // A promotion that ends at this very moment already counts as over.
            if (end <= Core::TimeService::UtcNow())
                past = std::max(past.value_or(end), end);
            else
                next = std::min(next.value_or(end), end);
        }
    }
    // A past end wins over a coming one. With ends at 10:00, 12:00 and 15:00, the result at 13:00
    // is 12:00, the latest past end; at 9:00 it is 10:00, the earliest to come.
    return past ? past : next;
}

// True if at least one case has a SKU outside the list; no cases at all give false.
bool isAnyNew(const QList<Game::Lootboxes::LootboxBundle>& cases, const QStringList& skus)
{
    return !std::ranges::all_of(cases, [&](const auto& lootbox) { return skus.contains(lootbox.Sku); });
}

bool isAnyNew(const Game::ILootboxesService::Promotions& groups, const QStringList& skus)
{
    return std::ranges::any_of(groups, [&](const auto& group) { return isAnyNew(group.Bundles, skus); });
}

}  // namespace

LootboxesService::LootboxesService()
    : LOOTBOXES_URL(Core::BackendCalls::address(&Server::ServerConnectionConfig::LOOTBOXES_URL))
{
    promoted.EndsAt(lastTurn);
}

Engine::Task<Game::ILootboxesService::ConfigResponse>
LootboxesService::GetLootboxesConfig(Engine::CancellationToken token)
{
    return config.Keep(
        Core::BackendCalls::get<ConfigResponse>(LOOTBOXES_URL + QStringLiteral("/config"), token, toLootboxConfigData));
}

Engine::Task<Game::ILootboxesService::PromotedResponse>
LootboxesService::GetPromotedLootboxes(Engine::CancellationToken token)
{
    const auto response = co_await promoted.Keep(Core::BackendCalls::get<PromotedResponse>(
        LOOTBOXES_URL + QStringLiteral("/promoted"), token, toPromotedLootboxDataArray));
    // The config is loaded before the answer is returned, but its outcome is ignored: a failed
    // config does not spoil the promotions. With known SKUs a and b, an answer holding c makes the
    // config doubtful.
    if (!config.HasValue())
        std::ignore = co_await GetLootboxesConfig(token);
    else if (response.Content && isAnyNew(*response.Content, config.Value().Skus))
        config.Doubt();
    co_return response;
}

// Unlike the promotions, the answer is not kept in a mirror; it goes only to the caller.
Engine::Task<Game::ILootboxesService::BundlesResponse>
LootboxesService::GetLootboxForVenue(QString venueId, Engine::CancellationToken token)
{
    const auto response = co_await Core::BackendCalls::get<BundlesResponse>(
        LOOTBOXES_URL + u'/' + Engine::percentEncoded(venueId), token, toLootboxBundles);
    if (!config.HasValue())
        std::ignore = co_await GetLootboxesConfig(token);
    else if (response.Content && isAnyNew(*response.Content, config.Value().Skus))
        config.Doubt();
    co_return response;
}

std::optional<Game::Lootboxes::LootboxReward>
LootboxesService::ToLootboxReward(const std::optional<Server::Lootboxes::LootboxReward>& answer) const
{
    return toLootboxReward(answer);
}

}  // namespace Rewards
