#pragma once
#include "game/account/leaderboard_service.h"

namespace Services {

class LeaderboardService : public ILeaderboardService {
public:
    LeaderboardService();
    Engine::Task<LeaderboardResponse> GetLeaderboard(TypeParameter type, Engine::CancellationToken token) override;
    void HookIntoEvents(Game&) override {}

private:
    QString LEADERBOARDS;
};

}  // namespace Services
