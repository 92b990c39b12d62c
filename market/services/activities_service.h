/*
 * Serves the player's activity feed: GetActivities passes each answer through a mirror, and
 * Activities streams what that mirror holds.
 */
#pragma once
#include "core/session/mirror.h"
#include "game/changes.h"
#include "game/market/activities_service.h"

namespace Market {

class ActivitiesService : public Game::IActivitiesService, public Engine::Owner {
public:
    ActivitiesService();

    Engine::Stream<std::optional<ActivityList>> Activities() const override { return activities; }
    Engine::Task<ActivitiesResponse> GetActivities(Engine::DateTime since, Engine::CancellationToken token) override;
    void HookIntoEvents(Core::ServiceRegistry&) override {}

private:
    QString ACTIVITIES_URL;
    Engine::Task<> reload();

    // GetActivities needs a start date, so the mirror cannot be given it directly; reload fills
    // one in.
    Core::BackendCalls::Mirror<std::optional<ActivityList>> activities{
        [this] { return reload(); }, Game::Holds::Shares | Game::Holds::Offers | Game::Holds::Auctions};
};

}  // namespace Market
