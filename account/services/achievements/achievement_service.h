/*
 * Serves achievements: those of a given player on request through GetAchievements, and a mirrored
 * set as a stream whose loads run through reload.
 */
#pragma once
#include "core/session/mirror.h"
#include "game/account/achievement_service.h"

namespace Account {

class AchievementService : public Game::IAchievementService {
public:
    AchievementService();
    Engine::Stream<Game::Achievements> AchievementsModel() const override { return achievements; }
    Engine::Task<AchievementsResponse> GetAchievements(QString playerID, Engine::CancellationToken token) override;
    void HookIntoEvents(Core::ServiceRegistry&) override {}

private:
    QString ACHIEVEMENT_URL;
    Engine::Task<> reload();

    // The loader captures this, so the service must stay in place for as long as the mirror may
    // call it.
    Core::BackendCalls::Mirror<Game::Achievements> achievements{[this] { return reload(); },
                                                                Core::BackendCalls::EVERYTHING};
};

}  // namespace Account
