#pragma once

#include "core/services/service.h"
#include "engine/async/task.h"
#include "engine/reactive/stream.h"
#include "game/rewards/chest.h"
#include "server/response/service_response.h"

namespace Services {

// The player's one chest on the map.
class IChestsService : public virtual IService {
public:
    using ChestResponse = HttpResponseWithContent<Models::Chests::ChestPtr>;
    using RewardResponse = HttpResponseWithContent<Models::Chests::Rewards::RewardPtr>;

    // The current chest at once, then each that is fetched. Null before the first fetch and after a failed one.
    virtual Engine::Stream<Models::Chests::ChestPtr> Chest() const = 0;

    virtual Engine::Task<ChestResponse> GetChest(Engine::CancellationToken token) = 0;
    // Refreshes nothing. A reward of an unknown kind gives a success without content.
    virtual Engine::Task<RewardResponse> CollectReward(QString chestId, QString rewardId, QString claimCost,
                                                       Engine::CancellationToken token) = 0;
};

}  // namespace Services
