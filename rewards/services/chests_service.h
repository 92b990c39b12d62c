#pragma once

#include "game/rewards/chests_service.h"

namespace Services {

class ChestsService : public IChestsService {
public:
    ChestsService();
    void HookIntoEvents(Game&) override {}

    Engine::Stream<Models::Chests::ChestPtr> Chest() const override { return chestModel; }
    Engine::Task<ChestResponse> GetChest(Engine::CancellationToken token) override;
    Engine::Task<RewardResponse> CollectReward(QString chestId, QString rewardId, QString claimCost,
                                               Engine::CancellationToken token) override;

private:
    QString CHESTS_URL;
    Engine::Property<Models::Chests::ChestPtr> chestModel{nullptr};
};

}  // namespace Services
