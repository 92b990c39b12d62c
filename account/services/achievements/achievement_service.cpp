#include "account/services/achievements/achievement_service.h"

#include "core/session/backend_calls.h"
#include "core/session/calling_player.h"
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
    return Models::Achievement::Achievements{achievements->AchievementsCompleted, achievements->AchievementsTotal,
                                             achievements->StarsAcquired, achievements->StarsTotal,
                                             achievements->List.value_or(QList<Wire::Achievement>())};
}

}  // namespace

AchievementService::AchievementService()
    : ACHIEVEMENT_URL(BackendCalls::address(&Config::ServerConnectionConfig::ACHIEVEMENT_URL))
{
}

Engine::Task<IAchievementService::AchievementsResponse>
AchievementService::GetAchievements(QString playerID, Engine::CancellationToken token)
{
    const auto answer = BackendCalls::get<AchievementsResponse>(
        ACHIEVEMENT_URL + QStringLiteral("/?player_id=") + Engine::percentEncoded(playerID), token, ToAchievements);
    return playerID == BackendCalls::CallingPlayer().value() ? achievements.keep(answer) : answer;
}

Engine::Task<> AchievementService::reload()
{
    std::ignore = co_await GetAchievements(BackendCalls::CallingPlayer().value(), {});
}

}  // namespace Services
