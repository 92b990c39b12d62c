/*
 * Fetches a player's achievements from the backend and converts them into the game's type. Answers
 * for the calling player also go through the kept achievements record, which reload refreshes by
 * the same path.
 */
#include "account/services/achievements/achievement_service.h"

#include "core/session/backend_calls.h"
#include "core/session/calling_player.h"
#include "core/session/conversion.h"
#include "engine/text/addresses.h"
#include "server/models/achievements.h"

namespace Account {
namespace {

std::optional<Game::Achievements> ToAchievements(const std::optional<Server::Achievements>& achievements)
{
    // Missing content is a failed conversion, whereas a missing list inside it just becomes an
    // empty one.
    if (!achievements)
        return Core::Conversion::failed("Achievements content is null");
    return Game::Achievements{achievements->AchievementsCompleted, achievements->AchievementsTotal,
                              achievements->StarsAcquired, achievements->StarsTotal,
                              achievements->List.value_or(QList<Server::Achievement>())};
}

}  // namespace

AchievementService::AchievementService()
    : ACHIEVEMENT_URL(Core::BackendCalls::address(&Server::ServerConnectionConfig::ACHIEVEMENT_URL))
{
}

Engine::Task<Game::IAchievementService::AchievementsResponse>
AchievementService::GetAchievements(QString playerID, Engine::CancellationToken token)
{
    const auto answer = Core::BackendCalls::get<AchievementsResponse>(
        ACHIEVEMENT_URL + QStringLiteral("/?player_id=") + Engine::percentEncoded(playerID), token, ToAchievements);
    // Only the calling player's own answer is kept, so looking at someone else's profile does not
    // overwrite his record.
    return playerID == Core::BackendCalls::callingPlayer().value() ? achievements.Keep(answer) : answer;
}

Engine::Task<> AchievementService::reload()
{
    // The answer can be dropped here because GetAchievements has already handed it to Keep.
    std::ignore = co_await GetAchievements(Core::BackendCalls::callingPlayer().value(), {});
}

}  // namespace Account
