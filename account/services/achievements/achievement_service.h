#pragma once
#include "achievement.h"
#include "service.h"
#include "service_response.h"
#include "stream.h"
#include "task.h"

namespace Services {

namespace Achievements { enum class GetAchievementsError { Unspecified = 0 }; }

class IAchievementService : public virtual IService {
public:
    using AchievementsResponse =
        HttpResponseWithContent<Models::Achievement::Achievements, Achievements::GetAchievementsError>;

    // The signed-in player's own: the last successful answer and every later one.
    virtual Engine::Stream<Models::Achievement::Achievements> AchievementsModel() const = 0;
    virtual Engine::Task<AchievementsResponse> GetAchievements(QString playerID, Engine::CancellationToken token) = 0;
};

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
