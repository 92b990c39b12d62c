#pragma once
#include "core/session/mirror.h"
#include "game/account/quests_service.h"
#include "game/changes.h"

namespace Account {

class QuestsService : public Game::IQuestsService {
public:
    QuestsService();
    Engine::Stream<Game::BeginnerTask> Quests() const override { return quests; }
    Engine::Task<TasksResponse> GetBeginnerTasks(Engine::CancellationToken token) override;
    Engine::Task<PrizeResponse> PostClaimPrize(Engine::CancellationToken token) override;
    void HookIntoEvents(Core::ServiceRegistry&) override {}

private:
    QString QUESTS_URL;
    Core::BackendCalls::Mirror<Game::BeginnerTask> quests{&IQuestsService::GetBeginnerTasks, Game::Holds::Tasks};
};

}  // namespace Account
