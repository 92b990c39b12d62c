#pragma once
#include "core/services/service.h"
#include "engine/async/cancellation.h"
#include "engine/async/task.h"
#include "engine/reactive/stream.h"
#include "game/account/activity.h"
#include "server/response/service_response.h"

namespace Game {

// The feed of what happened to the player's empire.
class IActivitiesService : public virtual Core::IService {
public:
    using ActivityList = QList<Activity>;
    using ActivitiesResponse = Server::HttpResponseWithContent<ActivityList>;

    // Every feed that was fetched without an error, the last one at once. Absent for an answer without a list.
    virtual Engine::Stream<std::optional<ActivityList>> Activities() const = 0;
    virtual Engine::Task<ActivitiesResponse> GetActivities(Engine::DateTime since, Engine::CancellationToken token) = 0;
};

}  // namespace Game
