#include "account/services/achievements/achievement_service.h"

#include "core/services/current_player.h"
#include "core/session/backend_calls.h"
#include "core/session/conversion.h"
#include "engine/text/addresses.h"
#include "server/models/achievements.h"

namespace Services {
namespace {

namespace Wire = Server::Models::Achievement;

std::optional<Models::Achievement::Achievements> ToAchievements(const std::optional<Wire::Achievements>& achievements)
{
    if (!achievements)
        return Conversion::failed("Achievements content is null");
    Models::Achievement::Achievements made{achievements->AchievementsCompleted,
                                           achievements->AchievementsTotal,
                                           achievements->StarsAcquired,
                                           achievements->StarsTotal,
                                           {}};
    for (const Wire::Achievement& w : achievements->List.value_or(QList<Wire::Achievement>())) {
        made.List +=
            Models::Achievement::Achievement{w.ID, w.Level, w.Completed, w.Start, w.Goal, w.Current, w.TotalLevels};
    }
    return made;
}

bool isSignedIn(const QString& playerID)
{
    const auto* const player = GameSession::Game->findService<ICurrentPlayer>();
    return player && player->CurrentPlayerID() == playerID;
}

}  // namespace

AchievementService::AchievementService()
    : ACHIEVEMENT_URL(BackendCalls::address(&Config::ServerConnectionConfig::ACHIEVEMENT_URL))
{
}

Engine::Task<IAchievementService::AchievementsResponse>
AchievementService::GetAchievements(QString playerID, Engine::CancellationToken token)
{
    const AchievementsResponse response = co_await BackendCalls::get<AchievementsResponse>(
        ACHIEVEMENT_URL + QStringLiteral("/?player_id=") + Engine::percentEncoded(playerID), token, ToAchievements);
    if (response.Content && isSignedIn(playerID))
        achievements.publish(*response.Content);
    co_return response;
}

}  // namespace Services
