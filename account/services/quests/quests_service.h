#pragma once
#include "beginner_quest.h"
#include "service.h"
#include "service_response.h"
#include "stream.h"
#include "task.h"

namespace Services {

namespace Quests {
enum class GetQuestsError { Unspecified = 0 };
enum class PostFinishTasksError { Unspecified = 0 };
}  // namespace Quests

// The seven tasks of a beginner and their one prize.
class IQuestsService : public virtual IService {
public:
    using TasksResponse = HttpResponseWithContent<Models::Quests::BeginnerTask, Quests::GetQuestsError>;
    using PrizeResponse = HttpResponseWithContent<Models::Quests::Prize, Quests::PostFinishTasksError>;

    // The last successful answer and every later one.
    virtual Engine::Stream<Models::Quests::BeginnerTask> Quests() const = 0;
    virtual Engine::Task<TasksResponse> GetBeginnerTasks(Engine::CancellationToken token) = 0;
    // Runs to its end once it was sent, and refreshes the tasks before it returns.
    virtual Engine::Task<PrizeResponse> PostClaimPrize(Engine::CancellationToken token) = 0;
};

class QuestsService : public IQuestsService {
public:
    QuestsService();
    Engine::Stream<Models::Quests::BeginnerTask> Quests() const override { return quests; }
    Engine::Task<TasksResponse> GetBeginnerTasks(Engine::CancellationToken token) override;
    Engine::Task<PrizeResponse> PostClaimPrize(Engine::CancellationToken token) override;
    void HookIntoEvents(Game&) override {}

private:
    QString QUESTS_URL;
    Engine::Replay<Models::Quests::BeginnerTask> quests;
};

}  // namespace Services
