#pragma once
#include "core/services/service.h"
#include "engine/async/task.h"
#include "game/account/leaderboard.h"
#include "server/response/service_response.h"

namespace Game {

// The rankings of players, cities and countries, each around the player's own place.
class ILeaderboardService : public virtual Core::IService {
public:
    struct TypeParameter {
        QString Value;
        static TypeParameter All() { return {QStringLiteral("all")}; }
        static TypeParameter Cities() { return {QStringLiteral("cities")}; }
        static TypeParameter Countries() { return {QStringLiteral("countries")}; }
    };
    using LeaderboardResponse = Server::HttpResponseWithContent<Leaderboards::Leaderboard>;

    // Whether a tab's number names a ranking.
    static bool IsType(int index) { return index >= 0 && index <= 2; }
    // A refusal comes with HasNoErrors() and an Error: a result is good only without both.
    virtual Engine::Task<LeaderboardResponse> GetLeaderboard(TypeParameter type, Engine::CancellationToken token) = 0;
};

}  // namespace Game
