/*
 * Fetches the player's starter pack state and the pack configurations from the backend and turns
 * the server's models into the game's. Both requests extend the base address read in the
 * constructor and hand a converter to the shared GET helper. A converter that is given no content
 * answers with a failure, not with an empty value.
 */
#include "bank/services/starter_pack_service.h"

#include "core/session/backend_calls.h"
#include "core/session/conversion.h"
#include "server/models/starter_packs.h"

namespace Bank {
namespace {

using Game::StarterPackConfig;

std::optional<Game::PlayerState> ToPlayerState(const std::optional<Server::PlayerState>& state)
{
    if (!state)
        return Core::Conversion::failed("Starter pack player state content is null!");
    // A date that cannot be parsed becomes a default DateTime, so it does not fail the whole
    // state.
    const auto date = [](const QString& text) { return Engine::DateTime::parse(text).value_or(Engine::DateTime()); };
    return {{state->PlayerID, date(state->ExpiresAt), date(state->BoughtDate)}};
}

// A later reward replaces the amounts that it names.
StarterPackConfig ToStarterPack(const Server::StarterPackConfig& config)
{
    // Parts with Coin 100, then Cash 5, then Coin 200 end as Coin 200 and Cash 5: a part without
    // an amount leaves the earlier one alone.
    const auto overwrite = [](std::optional<qint64>& amount, const std::optional<qint64>& later) {
        if (later)
            amount = later;
    };
    Game::StarterPackReward reward;
    for (const Server::StarterPackReward& part : config.Rewards.value_or(QList<Server::StarterPackReward>())) {
        overwrite(reward.Coin, part.Coin);
        overwrite(reward.Cash, part.Cash);
        overwrite(reward.SkillLevels, part.Levels);
        overwrite(reward.AllSKillByLevels, part.AllSkillsByLevels);
        // Names add up over the parts, unlike the amounts, and duplicates stay.
        if (!part.SkillName.isEmpty())
            reward.SkillNames.append(part.SkillName);
    }
    // A pack may hold only kinds of rewards that this version doesn't know.
    const bool hasSkills = reward.SkillLevels && !reward.SkillNames.isEmpty();
    // Presence counts, not size, so a Coin of 0 is still known. Levels without names, or names
    // without levels, are not. An unknown pack keeps its Id but gets no reward, and
    // StarterPackGroup then spawns no card for it.
    const bool isKnown = reward.Coin || reward.Cash || reward.AllSKillByLevels || hasSkills;
    return {config.Id, isKnown ? std::optional(reward) : std::nullopt};
}

std::optional<QList<StarterPackConfig>> ToStarterPacks(const std::optional<QList<Server::StarterPackConfig>>& configs)
{
    if (!configs)
        return Core::Conversion::failed("Starter pack content is null!");
    return Core::Conversion::each(*configs, ToStarterPack);
}

}  // namespace

StarterPackService::StarterPackService()
    : STARTER_PACK_URL(Core::BackendCalls::address(&Server::ServerConnectionConfig::STARTER_PACK_URL))
{
}

Engine::Task<Game::IStarterPackService::StateResponse>
StarterPackService::GetPlayerState(Engine::CancellationToken token)
{
    return Core::BackendCalls::get<StateResponse>(STARTER_PACK_URL + QStringLiteral("/player-state"), token,
                                                  ToPlayerState);
}

Engine::Task<Game::IStarterPackService::ConfigsResponse>
StarterPackService::GetStarterPackConfigs(Engine::CancellationToken token)
{
    return Core::BackendCalls::get<ConfigsResponse>(STARTER_PACK_URL + QStringLiteral("/config"), token,
                                                    ToStarterPacks);
}

}  // namespace Bank
