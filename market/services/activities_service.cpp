#include "market/services/activities_service.h"

#include "core/services/time_service.h"
#include "core/session/backend_calls.h"
#include "market/services/market_transformations.h"

namespace Market {

namespace {

Engine::DateTime newestIn(const std::optional<Game::IActivitiesService::ActivityList>& feed)
{
    Engine::DateTime newest;
    for (const Game::Activity& activity : feed.value_or(Game::IActivitiesService::ActivityList()))
        newest = std::max(newest, activity.Date);
    return newest;
}

}  // namespace

ActivitiesService::ActivitiesService()
    : ACTIVITIES_URL(Core::BackendCalls::address(&Server::ServerConnectionConfig::ACTIVITIES_URL))
{
}

Engine::Task<Game::IActivitiesService::ActivitiesResponse>
ActivitiesService::GetActivities(Engine::DateTime since, Engine::CancellationToken token)
{
    // The backend reads exactly four places of a second.
    const int fraction = int(since.ticks() % Engine::TimeSpan::TicksPerSecond / 1000);
    const QString query = QString::asprintf("/?since=%04d-%02d-%02dT%02d:%02d:%02d.%04dZ", since.year(), since.month(),
                                            since.day(), since.hour(), since.minute(), since.second(), fraction);
    const bool isKnown = activities.HasValue();
    const Engine::DateTime before = isKnown ? newestIn(activities.Value()) : Engine::DateTime();
    const auto response = co_await activities.Keep(
        Core::BackendCalls::get<ActivitiesResponse>(ACTIVITIES_URL + query, token, toActivities));
    // An auction or offer that ended meanwhile has moved cash and shares.
    if (isKnown && newestIn(response.Content) > before)
        Core::BackendCalls::touch(Game::Touches::ByOthers);
    co_return response;
}

// The feed that is shown is that of a month.
Engine::Task<> ActivitiesService::reload()
{
    std::ignore = co_await GetActivities(Core::TimeService::UtcNow().addMonths(-1), {});
}

}  // namespace Market
