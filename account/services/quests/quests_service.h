#pragma once
#include "core/session/mirror.h"
#include "game/account/quests_service.h"
#include "game/changes.h"

namespace Services {

class QuestsService : public IQuestsService {
public:
    QuestsService();
    Engine::Stream<Models::Quests::BeginnerTask> Quests() const override { return quests; }
    Engine::Task<TasksResponse> GetBeginnerTasks(Engine::CancellationToken token) override;
    Engine::Task<PrizeResponse> PostClaimPrize(Engine::CancellationToken token) override;
    void HookIntoEvents(Game&) override {}

private:
    QString QUESTS_URL;
    BackendCalls::Mirror<Models::Quests::BeginnerTask> quests{&IQuestsService::GetBeginnerTasks, Holds::Tasks};
};

}  // namespace Services
