/*
 * Reads the summary of the quest challenges and claims finished tasks and checkpoints from the
 * backend. Each answer passes through a converter from the server's types to the game's, and
 * unlessFailed then reduces a failed call to an empty optional. Both claims share one path through
 * claim(), while the summary also goes through the member summary, which the constructor gives
 * firstEnd.
 */
#include "dashboard/services/quests_challenges_service.h"

#include "core/session/backend_calls.h"
#include "core/session/conversion.h"
#include "server/models/quests_challenges.h"

namespace Dashboard {
namespace {

// Extras stay empty when the server sent none, so a reader has to check them before use.
Game::QuestsChallenges::CheckPointRewards ToCheckPointReward(const Server::QuestsChallenges::CheckPointRewards& reward)
{
    Game::QuestsChallenges::CheckPointRewards made{reward.Name, std::nullopt};
    if (const auto& w = reward.Extras)
        made.Extras = {.Description = w->Description,
                       .Amount = w->Amount,
                       .Type = w->Type,
                       .Currency = w->Currency,
                       .SideNote = w->SideNote,
                       .Shares = w->Shares,
                       .VenueId = w->VenueId,
                       .Duration = w->Duration,
                       .Upgrades = w->Upgrades,
                       .Travels = w->Travels,
                       .Uses = w->Uses,
                       .TransactionId = w->TransactionId,
                       .CardId = w->CardId,
                       .Id = w->Id};
    return made;
}

Game::QuestsChallenges::ChallengeCheckpoint ToCheckpoint(const Server::QuestsChallenges::ChallengeCheckpoint& w)
{
    return {.CheckpointId = w.CheckPointId,
            .PointsRequired = w.PointsRequired,
            .CheckPointRewards = Core::Conversion::each(w.CheckpointRewards, ToCheckPointReward),
            .Achieved = w.Achieved,
            .Claimed = w.Claimed};
}

// A missing list of tasks becomes an empty one, so callers need not tell the two apart.
Game::QuestsChallenges::QuestsChallenges ToChallenge(const Server::QuestsChallenges::QuestsChallenges& w)
{
    return {.ChallengeId = w.ChallengeId,
            .StartDate = w.StartDate,
            .EndDate = w.EndDate,
            .TimeToEnd = w.TimeToEnd,
            .PlayerPoints = w.PlayerPoints,
            .Tasks = w.Challenges.value_or(QList<Game::QuestsChallenges::Challenges>()),
            .Rewards = Core::Conversion::each(w.Rewards, ToCheckpoint)};
}

// Only missing content counts as a failure. An empty list is a valid answer and converts to an
// empty list.
std::optional<QList<Game::QuestsChallenges::QuestsChallenges>>
ToQuestsChallengs(const std::optional<QList<Server::QuestsChallenges::QuestsChallenges>>& challenges)
{
    if (!challenges)
        return Core::Conversion::failed("Content is null for quest challenges");
    return Core::Conversion::each(challenges, ToChallenge);
}

// Missing content fails the conversion, but missing lists of finished or claimed tasks merely
// become empty.
std::optional<Game::QuestsChallenges::ClaimQuestChallenge>
ToClaimQuestResponse(const std::optional<Server::QuestsChallenges::ClaimQuestChallenge>& w)
{
    if (!w)
        return Core::Conversion::failed("Content is null for claim quest");
    return Game::QuestsChallenges::ClaimQuestChallenge{.PlayerId = w->PlayerId,
                                                       .FinishedTasks = w->FinishedTasks.value_or(QStringList()),
                                                       .ClaimedTasks = w->ClaimedTasks.value_or(QStringList()),
                                                       .Points = w->Points,
                                                       .ExpiresIn = w->ExpiresIn,
                                                       .ExpiresAt = w->ExpiresAt};
}

std::optional<Game::QuestsChallenges::ClaimReward>
ToClaimReward(const std::optional<Server::QuestsChallenges::ClaimedChallengeReward>& w)
{
    if (!w)
        return Core::Conversion::failed("Response content is null for claiming reward");
    return Game::QuestsChallenges::ClaimReward{.PlayerId = w->PlayerId,
                                               .ChallengeId = w->ChallengeId,
                                               .CheckpointId = w->CheckPointId,
                                               .PointsRequired = w->PointsRequired,
                                               .CheckPointRewards =
                                                   Core::Conversion::each(w->CheckpointRewards, ToCheckPointReward)};
}

// Finds the earliest end among the challenges, compared in UTC. An end that can't be parsed is
// skipped, so the result is empty when the list is empty or has no readable date.
std::optional<Engine::DateTime> firstEnd(const QList<Game::QuestsChallenges::QuestsChallenges>& challenges)
{
    std::optional<Engine::DateTime> first;
    for (const auto& challenge : challenges) {
        const auto end = Engine::DateTime::parse(challenge.EndDate);
        if (!end)
            continue;
        // A date without a zone is the backend's.
        const auto utc = end->kind() == Engine::DateKind::Unspecified ? end->as(Engine::DateKind::Utc) : end->toUtc();
        // Both kinds of date are in UTC by now and can be compared. An end of 18:00 without a zone
        // counts as 18:00 UTC, while 19:30 at two hours ahead of UTC becomes 17:30 and is
        // therefore the first.
        if (!first || utc < *first)
            first = utc;
    }
    return first;
}

// Awaits the call and keeps its result only when HasNoErrors() holds. The details of a failure are
// dropped here, so callers learn that it failed but not why.
template <class Result>
Engine::Task<std::optional<Result>> unlessFailed(Engine::Task<Result> call)
{
    const Result result = co_await call;
    co_return result.HasNoErrors() ? std::optional(result) : std::nullopt;
}

// Callers name only Result; Content and Answer are deduced from the converter, which thereby also
// settles the type the PUT request is created for.
template <class Result, class Content, class Answer>
Engine::Task<std::optional<Result>>
claim(const QString& address, const QByteArray& body, const Engine::CancellationToken& token,
      Core::BackendCalls::Convert<Content, Answer> convert, Core::BackendCalls::Holdings touched)
{
    // Builds the request when change() calls it, and passes on the value of sure that it is given.
    const auto send = [&](auto sure) {
        return Core::BackendCalls::send<Result>(
            Core::GameSession::ServerConnection->CreatePut<Answer>(address, body, sure), convert);
    };
    // The address and the body together identify the claim: two tasks share an address but differ
    // in the ids in the body. touched is handed on as the caller chose it.
    return unlessFailed(Core::BackendCalls::change({"challenge", address, QString::fromUtf8(body)}, token, send,
                                                   {.Wait = 0, .Touched = touched}));
}

}  // namespace

QuestsChallengesService::QuestsChallengesService()
    : QUESTSCHALLENGES(Core::BackendCalls::address(&Server::ServerConnectionConfig::QUESTS_CHALLENGES_URL))
{
    // Lets summary work out from a list of challenges when the first of them ends.
    summary.EndsAt(firstEnd);
}

Engine::Task<std::optional<Game::IQuestsChallengesService::ChallengesResponse>>
QuestsChallengesService::GetQuestChallenges(Engine::CancellationToken token)
{
    // Keep stands inside unlessFailed, so it is given the call with its full response, before a
    // failure is reduced to an empty optional.
    return unlessFailed(summary.Keep(Core::BackendCalls::get<ChallengesResponse>(
        QUESTSCHALLENGES + QStringLiteral("/summary"), token, ToQuestsChallengs)));
}

Engine::Task<std::optional<Game::IQuestsChallengesService::ClaimQuestResponse>>
QuestsChallengesService::PutClaimQuest(QString taskId, QString challengeId, Engine::CancellationToken token)
{
    // The body takes the challenge first and the task second, the reverse of this method's
    // parameters. Both are strings, so the compiler would not notice a swap.
    return claim<ClaimQuestResponse>(QUESTSCHALLENGES + QStringLiteral("/claim/task"),
                                     Engine::writeJson(Server::QuestsChallenges::PutClaimQuest{challengeId, taskId}),
                                     token, ToClaimQuestResponse, Game::Touches::ClaimChallenge);
}

Engine::Task<std::optional<Game::IQuestsChallengesService::ClaimRewardResponse>>
QuestsChallengesService::PutClaimReward(QString challengeId, QString checkpointId, Engine::CancellationToken token)
{
    // Here the body follows the order of the parameters. The address, the converter and the
    // touched holdings differ from those of a task's claim, and have to be changed together when a
    // claim of another kind is added.
    return claim<ClaimRewardResponse>(
        QUESTSCHALLENGES + QStringLiteral("/claim/challenge-checkpoint"),
        Engine::writeJson(Server::QuestsChallenges::PutClaimReward{challengeId, checkpointId}), token, ToClaimReward,
        Game::Touches::ClaimCheckpoint);
}

}  // namespace Dashboard
