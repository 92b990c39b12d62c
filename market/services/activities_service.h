#pragma once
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
    Engine::Replay<std::optional<ActivityList>> activities;
};

}  // namespace Services::Activities
