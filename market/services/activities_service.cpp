#include "market/services/activities_service.h"

#include "core/session/backend_calls.h"
#include "market/services/market_transformations.h"

namespace Services::Activities {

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
    const auto response = co_await BackendCalls::get<ActivitiesResponse>(ACTIVITIES_URL + query, token, ToActivities);
    if (response.HasNoErrors())
        activities.publish(response.Content);
    co_return response;
}

}  // namespace Services::Activities
