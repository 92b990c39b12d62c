/*
 * Fetches the chest and collects rewards from it, turning the backend's wire models into the
 * client's shared, polymorphic ones. A fetched chest passes through ToChests into the mirror,
 * which feeds the stream that the interface hands out. A collected reward goes through
 * ToCollectChest straight to the caller, and the holdings it touches are named for the session
 * layer.
 */
#include "rewards/services/chests_service.h"

#include "core/session/backend_calls.h"
#include "core/session/conversion.h"
#include "engine/text/addresses.h"
#include "server/models/chests.h"

namespace Rewards {

namespace {

std::optional<Game::ChestPtr> ToChests(const std::optional<Server::Chests::Chest>& wire)
{
    if (!wire)
        return Core::Conversion::failed("Chests content is null!");
    return std::make_shared<const Game::Chest>(Game::Chest{*wire});
}

// The answer can be absent or hold a null pointer, and both count as a failed conversion. The
// concrete wire class decides which reward is built; a class that matches none of the casts gives
// an empty result without a log entry.
std::optional<Game::RewardPtr>
ToCollectChest(const std::optional<std::shared_ptr<Server::Chests::Rewards::Reward>>& answer)
{
    const Server::Chests::Rewards::Reward* const wire = answer ? answer->get() : nullptr;
    if (!wire)
        return Core::Conversion::failed("Collect chest content is null!");
    // Only a currency reward uses this kind. A Type that find does not know falls back to COINS,
    // so a Currency of 50 with such a Type becomes 50 coins.
    const auto kind = Server::CardsTypes::find(wire->Type).value_or(Server::CardType::COINS);
    if (const auto* const currency = dynamic_cast<const Server::Chests::Rewards::Currency*>(wire))
        return std::make_shared<Game::Currency>(kind, currency->Value);
    if (const auto* const travel = dynamic_cast<const Server::Chests::Rewards::AgentInstantTravel*>(wire))
        return std::make_shared<Game::AgentInstantTravel>(travel->Travels, travel->Duration);
    if (const auto* const upgrade = dynamic_cast<const Server::Chests::Rewards::FreeUpgrade*>(wire))
        return std::make_shared<Game::FreeUpgrade>(upgrade->Upgrades, upgrade->Duration);
    if (const auto* const printing = dynamic_cast<const Server::Chests::Rewards::Printing*>(wire))
        return std::make_shared<Game::Printing>(printing->Uses, printing->Shares, printing->Duration);
    if (const auto* const expiry = dynamic_cast<const Server::Chests::Rewards::ChestExpiry*>(wire))
        return std::make_shared<Game::ChestExpiry>(expiry->Duration);
    return std::nullopt;
}

}  // namespace

ChestsService::ChestsService() : CHESTS_URL(Core::BackendCalls::address(&Server::ServerConnectionConfig::CHESTS_URL))
{
    // The mirror takes the end of its content from the chest itself. ToChests makes no null
    // pointer, so known can be read directly.
    chest.EndsAt([](const Game::ChestPtr& known) { return std::optional(known->ExpiresAt); });
}

Engine::Task<Game::IChestsService::ChestResponse> ChestsService::GetChest(Engine::CancellationToken token)
{
    return chest.Keep(Core::BackendCalls::get<ChestResponse>(CHESTS_URL + QStringLiteral("/multi"), token, ToChests));
}

Engine::Task<Game::IChestsService::RewardResponse>
ChestsService::CollectReward(QString chestId, QString rewardId, QString claimCost, Engine::CancellationToken token)
{
    // The chest id is a segment of the path and has to be encoded; the reward id and the cost
    // travel in the JSON body and need no encoding.
    const QString address = CHESTS_URL + QStringLiteral("/multi/") + Engine::percentEncoded(chestId);
    const QByteArray body = Engine::writeJson(Server::Chests::Rewards::CollectReward{rewardId, claimCost});
    // The post runs under the token that change hands in as sure, not under the caller's own.
    return Core::BackendCalls::change(
        {"chest", chestId, rewardId}, token,
        [&](auto sure) { return Core::BackendCalls::post<RewardResponse>(address, body, sure, ToCollectChest); },
        {.Wait = 0, .Touched = Game::Touches::CollectChest});
}

}  // namespace Rewards
