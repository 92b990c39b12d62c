#include "rewards/services/chests_service.h"

#include "core/session/backend_calls.h"
#include "core/session/conversion.h"
#include "engine/text/addresses.h"
#include "server/models/chests.h"

namespace Services {

namespace {

namespace ChestWire = Server::Models::Chests;
namespace Picked = Models::Chests::Rewards;

std::optional<Models::Chests::ChestPtr> ToChests(const std::optional<ChestWire::Chest>& wire)
{
    if (!wire)
        return Conversion::failed("Chests content is null!");
    Models::Chests::Chest chest{.Id = wire->Id,
                                .HiddenRewards = wire->HiddenRewards,
                                .ClaimedRewards = wire->ClaimedRewards,
                                .ExpiresAt = wire->ExpiresAt};
    if (wire->ClaimCost) {
        chest.Cost.emplace();
        for (const ChestWire::ClaimCost& cost : *wire->ClaimCost)
            chest.Cost->append({cost.Amount, cost.Type});
    }
    return std::make_shared<const Models::Chests::Chest>(std::move(chest));
}

std::optional<Picked::RewardPtr>
ToCollectChest(const std::optional<std::shared_ptr<ChestWire::Rewards::Reward>>& answer)
{
    const ChestWire::Rewards::Reward* const wire = answer ? answer->get() : nullptr;
    if (!wire)
        return Conversion::failed("Collect chest content is null!");
    const auto kind = Config::ServerTypes::CardsTypes::find(wire->Type).value_or(Config::CardType::COINS);
    if (const auto* const currency = dynamic_cast<const ChestWire::Rewards::Currency*>(wire))
        return std::make_shared<Picked::Currency>(kind, currency->Value);
    if (const auto* const travel = dynamic_cast<const ChestWire::Rewards::AgentInstantTravel*>(wire))
        return std::make_shared<Picked::AgentInstantTravel>(travel->Travels, travel->Duration);
    if (const auto* const upgrade = dynamic_cast<const ChestWire::Rewards::FreeUpgrade*>(wire))
        return std::make_shared<Picked::FreeUpgrade>(upgrade->Upgrades, upgrade->Duration);
    if (const auto* const printing = dynamic_cast<const ChestWire::Rewards::Printing*>(wire))
        return std::make_shared<Picked::Printing>(printing->Uses, printing->Shares, printing->Duration);
    if (const auto* const expiry = dynamic_cast<const ChestWire::Rewards::ChestExpiry*>(wire))
        return std::make_shared<Picked::ChestExpiry>(expiry->Duration);
    return std::nullopt;
}

}  // namespace

ChestsService::ChestsService() : CHESTS_URL(BackendCalls::address(&Config::ServerConnectionConfig::CHESTS_URL))
{
    chest.endsAt([](const Models::Chests::ChestPtr& known) { return std::optional(known->ExpiresAt); });
}

Engine::Task<IChestsService::ChestResponse> ChestsService::GetChest(Engine::CancellationToken token)
{
    return chest.keep(BackendCalls::get<ChestResponse>(CHESTS_URL + QStringLiteral("/multi"), token, ToChests));
}

Engine::Task<IChestsService::RewardResponse>
ChestsService::CollectReward(QString chestId, QString rewardId, QString claimCost, Engine::CancellationToken token)
{
    const QString address = CHESTS_URL + QStringLiteral("/multi/") + Engine::percentEncoded(chestId);
    const QByteArray body = Engine::writeJson(ChestWire::Rewards::CollectReward{rewardId, claimCost});
    return BackendCalls::change(
        {"chest", chestId, rewardId}, token,
        [&](auto sure) { return BackendCalls::post<RewardResponse>(address, body, sure, ToCollectChest); },
        {.Wait = 0, .Touched = Touches::CollectChest});
}

}  // namespace Services
