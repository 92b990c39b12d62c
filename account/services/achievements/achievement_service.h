#pragma once
#include "core/session/mirror.h"
#include "game/account/achievement_service.h"
#include "game/changes.h"

namespace Services {

class AchievementService : public IAchievementService {
public:
    AchievementService();
    Engine::Stream<Models::Achievement::Achievements> AchievementsModel() const override { return achievements; }
    Engine::Task<AchievementsResponse> GetAchievements(QString playerID, Engine::CancellationToken token) override;
    void HookIntoEvents(Game&) override {}

private:
    QString ACHIEVEMENT_URL;
    Engine::Task<> reload();

    BackendCalls::Mirror<Models::Achievement::Achievements> achievements{[this] { return reload(); },
                                                                         BackendCalls::EVERYTHING};
};

}  // namespace Services
