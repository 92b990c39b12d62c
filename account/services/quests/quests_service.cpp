#include "account/services/quests/quests_service.h"

#include "core/session/backend_calls.h"
#include "core/session/backend_change.h"
#include "core/session/conversion.h"
#include "server/models/quests.h"

namespace Services {
namespace {

namespace Wire = Server::Models::Quests;

std::optional<Models::Quests::Prize> ToPrize(const std::optional<Wire::Prize>& prize)
{
    if (!prize)
        return Conversion::failed("Content is null!");
    return prize;
}

// What is missing from a quest counts as nothing to do, nothing done and nothing to win.
std::optional<Models::Quests::BeginnerTask> ToTasks(const std::optional<Wire::Tasks>& tasks)
{
    if (!tasks)
        return Conversion::failed("Content is null!");
    Models::Quests::BeginnerTask made;
    if (!tasks->Beginner)
        return made;
    const Wire::Quest quest = tasks->Beginner->Quest.value_or(Wire::Quest());
    const Wire::State state = tasks->Beginner->State.value_or(Wire::State());
    made.Beginner = {{quest, quest.Prize.value_or(Wire::Prize())}, {state, state.Finished, state.Claimed}};
    return made;
}

}  // namespace

QuestsService::QuestsService() : QUESTS_URL(BackendCalls::address(&Config::ServerConnectionConfig::QUESTS_URL)) {}

Engine::Task<IQuestsService::TasksResponse> QuestsService::GetBeginnerTasks(Engine::CancellationToken token)
{
    return quests.keep(BackendCalls::get<TasksResponse>(QUESTS_URL + QStringLiteral("/beginner"), token, ToTasks));
}

Engine::Task<IQuestsService::PrizeResponse> QuestsService::PostClaimPrize(Engine::CancellationToken token)
{
    const auto send = [&](auto sure) {
        return BackendCalls::post<PrizeResponse>(QUESTS_URL + QStringLiteral("/beginner"), std::nullopt, sure, ToPrize);
    };
    return BackendCalls::change(
        {"beginner's prize"}, token, send,
        {.Steps = {{&IQuestsService::GetBeginnerTasks}}, .Touched = Touches::ClaimBeginnersPrize});
}

}  // namespace Services
