#pragma once
#include "core/services/service.h"
#include "engine/async/task.h"
#include "engine/reactive/stream.h"
#include "game/account/achievement.h"
#include "server/response/service_response.h"

namespace Game {

class IAchievementService : public virtual Core::IService {
public:
    using AchievementsResponse = Server::HttpResponseWithContent<Achievements>;

    // The signed-in player's own: the last successful answer and every later one.
    virtual Engine::Stream<Achievements> AchievementsModel() const = 0;
    virtual Engine::Task<AchievementsResponse> GetAchievements(QString playerID, Engine::CancellationToken token) = 0;
};

}  // namespace Game
