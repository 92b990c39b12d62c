#pragma once
#include "core/services/service.h"
#include "engine/async/task.h"
#include "engine/reactive/stream.h"
#include "game/account/beginner_quest.h"
#include "server/response/service_response.h"

namespace Game {

// The seven tasks of a beginner and their one prize.
class IQuestsService : public virtual Core::IService {
public:
    using TasksResponse = Server::HttpResponseWithContent<BeginnerTask>;
    using PrizeResponse = Server::HttpResponseWithContent<Prize>;

    // The last successful answer and every later one.
    virtual Engine::Stream<BeginnerTask> Quests() const = 0;
    virtual Engine::Task<TasksResponse> GetBeginnerTasks(Engine::CancellationToken token) = 0;
    // Runs to its end once it was sent, and refreshes the tasks before it returns.
    virtual Engine::Task<PrizeResponse> PostClaimPrize(Engine::CancellationToken token) = 0;
};

}  // namespace Game
