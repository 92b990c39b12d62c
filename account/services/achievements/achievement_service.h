#pragma once
#include "game/account/achievement_service.h"

namespace Services {

class AchievementService : public IAchievementService {
public:
    AchievementService();
    Engine::Stream<Models::Achievement::Achievements> AchievementsModel() const override { return achievements; }
    Engine::Task<AchievementsResponse> GetAchievements(QString playerID, Engine::CancellationToken token) override;
    void HookIntoEvents(Game&) override {}

private:
    QString ACHIEVEMENT_URL;
    Engine::Replay<Models::Achievement::Achievements> achievements;
};

}  // namespace Services
