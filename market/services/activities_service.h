#pragma once
#include "core/session/mirror.h"
#include "game/changes.h"
#include "game/market/activities_service.h"

namespace Services::Activities {

class ActivitiesService : public IActivitiesService, public Engine::Owner {
public:
    ActivitiesService();

    Engine::Stream<std::optional<ActivityList>> Activities() const override { return activities; }
    Engine::Task<ActivitiesResponse> GetActivities(Engine::DateTime since, Engine::CancellationToken token) override;
    void HookIntoEvents(Game&) override {}

private:
    QString ACTIVITIES_URL;
    Engine::Task<> reload();

    BackendCalls::Mirror<std::optional<ActivityList>> activities{[this] { return reload(); },
                                                                 Holds::Shares | Holds::Offers | Holds::Auctions};
};

}  // namespace Services::Activities
