#include "account/services/quests/quests_service.h"

#include "core/session/backend_calls.h"
#include "core/session/backend_change.h"
#include "core/session/conversion.h"
#include "server/models/quests.h"

namespace Account {
namespace {

std::optional<Game::Prize> ToPrize(const std::optional<Server::Prize>& prize)
{
    if (!prize)
        return Core::Conversion::failed("Content is null!");
    return prize;
}

// What is missing from a quest counts as nothing to do, nothing done and nothing to win.
std::optional<Game::BeginnerTask> ToTasks(const std::optional<Server::Tasks>& tasks)
{
    if (!tasks)
        return Core::Conversion::failed("Content is null!");
    Game::BeginnerTask made;
    if (!tasks->Beginner)
        return made;
    const Server::Quest quest = tasks->Beginner->Quest.value_or(Server::Quest());
    const Server::State state = tasks->Beginner->State.value_or(Server::State());
    made.Beginner = {{quest, quest.Prize.value_or(Server::Prize())}, state};
    return made;
}

}  // namespace

QuestsService::QuestsService() : QUESTS_URL(Core::BackendCalls::address(&Server::ServerConnectionConfig::QUESTS_URL)) {}

Engine::Task<Game::IQuestsService::TasksResponse> QuestsService::GetBeginnerTasks(Engine::CancellationToken token)
{
    return quests.Keep(
        Core::BackendCalls::get<TasksResponse>(QUESTS_URL + QStringLiteral("/beginner"), token, ToTasks));
}

Engine::Task<Game::IQuestsService::PrizeResponse> QuestsService::PostClaimPrize(Engine::CancellationToken token)
{
    const auto send = [&](auto sure) {
        return Core::BackendCalls::post<PrizeResponse>(QUESTS_URL + QStringLiteral("/beginner"), std::nullopt, sure,
                                                       ToPrize);
    };
    return Core::BackendCalls::change(
        {"beginner's prize"}, token, send,
        {.Steps = {{&IQuestsService::GetBeginnerTasks}}, .Touched = Game::Touches::ClaimBeginnersPrize});
}

}  // namespace Account
