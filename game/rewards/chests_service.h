#pragma once

#include "core/services/service.h"
#include "engine/async/task.h"
#include "engine/reactive/stream.h"
#include "game/rewards/chest.h"
#include "server/response/service_response.h"

namespace Game {

// The player's one chest on the map.
class IChestsService : public virtual Core::IService {
public:
    using ChestResponse = Server::HttpResponseWithContent<ChestPtr>;
    using RewardResponse = Server::HttpResponseWithContent<RewardPtr>;

    // The current chest at once, then each that is fetched. Nothing before the first one; a failure takes nothing away.
    virtual Engine::Stream<ChestPtr> Chest() const = 0;

    virtual Engine::Task<ChestResponse> GetChest(Engine::CancellationToken token) = 0;
    // Refreshes nothing. A reward of an unknown kind gives a success without content.
    virtual Engine::Task<RewardResponse> CollectReward(QString chestId, QString rewardId, QString claimCost,
                                                       Engine::CancellationToken token) = 0;
};

}  // namespace Game
