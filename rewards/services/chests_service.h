#pragma once

#include "core/session/mirror.h"
#include "game/changes.h"
#include "game/rewards/chests_service.h"

namespace Services {

class ChestsService : public IChestsService {
public:
    ChestsService();
    void HookIntoEvents(Game&) override {}

    Engine::Stream<Models::Chests::ChestPtr> Chest() const override { return chest; }
    Engine::Task<ChestResponse> GetChest(Engine::CancellationToken token) override;
    Engine::Task<RewardResponse> CollectReward(QString chestId, QString rewardId, QString claimCost,
                                               Engine::CancellationToken token) override;

private:
    QString CHESTS_URL;
    BackendCalls::Mirror<Models::Chests::ChestPtr> chest{&IChestsService::GetChest, Holds::Chest};
};

}  // namespace Services
