#include "market/services/activities_service.h"

#include "core/services/time_service.h"
#include "core/session/backend_calls.h"
#include "market/services/market_transformations.h"

namespace Services::Activities {

namespace {

Engine::DateTime newestIn(const std::optional<IActivitiesService::ActivityList>& feed)
{
    Engine::DateTime newest;
    for (const Models::Activities::Activity& activity : feed.value_or(IActivitiesService::ActivityList()))
        newest = std::max(newest, activity.Date);
    return newest;
}

}  // namespace

ActivitiesService::ActivitiesService()
    : ACTIVITIES_URL(BackendCalls::address(&Config::ServerConnectionConfig::ACTIVITIES_URL))
{
}

Engine::Task<IActivitiesService::ActivitiesResponse> ActivitiesService::GetActivities(Engine::DateTime since,
                                                                                      Engine::CancellationToken token)
{
    // The backend reads exactly four places of a second.
    const int fraction = int(since.ticks() % Engine::TimeSpan::TicksPerSecond / 1000);
    const QString query = QString::asprintf("/?since=%04d-%02d-%02dT%02d:%02d:%02d.%04dZ", since.year(), since.month(),
                                            since.day(), since.hour(), since.minute(), since.second(), fraction);
    const bool isKnown = activities.hasValue();
    const Engine::DateTime before = isKnown ? newestIn(activities.value()) : Engine::DateTime();
    const auto response =
        co_await activities.keep(BackendCalls::get<ActivitiesResponse>(ACTIVITIES_URL + query, token, ToActivities));
    // An auction or offer that ended meanwhile has moved cash.
    if (isKnown && newestIn(response.Content) > before)
        BackendCalls::touch(Holds::Money);
    co_return response;
}

// The feed that is shown is that of a month.
Engine::Task<> ActivitiesService::reload()
{
    std::ignore = co_await GetActivities(TimeService::UtcNow().addMonths(-1), {});
}

}  // namespace Services::Activities
