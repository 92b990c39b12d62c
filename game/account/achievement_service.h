#pragma once
#include "core/services/service.h"
#include "engine/async/task.h"
#include "engine/reactive/stream.h"
#include "game/account/achievement.h"
#include "server/response/service_response.h"

namespace Services {

class IAchievementService : public virtual IService {
public:
    using AchievementsResponse = HttpResponseWithContent<Models::Achievement::Achievements>;

    // The signed-in player's own: the last successful answer and every later one.
    virtual Engine::Stream<Models::Achievement::Achievements> AchievementsModel() const = 0;
    virtual Engine::Task<AchievementsResponse> GetAchievements(QString playerID, Engine::CancellationToken token) = 0;
};

}  // namespace Services
