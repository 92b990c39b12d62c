/*
 * Declares the service that fetches leaderboards by type; it holds the base address and keeps no
 * results between calls.
 */
#pragma once
#include "game/account/leaderboard_service.h"

namespace Account {

class LeaderboardService : public Game::ILeaderboardService {
public:
    LeaderboardService();
    Engine::Task<LeaderboardResponse> GetLeaderboard(TypeParameter type, Engine::CancellationToken token) override;
    void HookIntoEvents(Core::ServiceRegistry&) override {}

private:
    QString LEADERBOARDS;
};

}  // namespace Account
