/*
 * Serves the chest from a single mirror: GetChest fills it and Chest() exposes it as a stream.
 * CollectReward returns its reward to the caller and does not write the mirror itself; it reports
 * the touched holdings instead.
 */
#pragma once

#include "core/session/mirror.h"
#include "game/changes.h"
#include "game/rewards/chests_service.h"

namespace Rewards {

class ChestsService : public Game::IChestsService {
public:
    ChestsService();
    void HookIntoEvents(Core::ServiceRegistry&) override {}

    Engine::Stream<Game::ChestPtr> Chest() const override { return chest; }
    Engine::Task<ChestResponse> GetChest(Engine::CancellationToken token) override;
    Engine::Task<RewardResponse> CollectReward(QString chestId, QString rewardId, QString claimCost,
                                               Engine::CancellationToken token) override;

private:
    QString CHESTS_URL;
    Core::BackendCalls::Mirror<Game::ChestPtr> chest{&IChestsService::GetChest, Game::Holds::Chest};
};

}  // namespace Rewards
