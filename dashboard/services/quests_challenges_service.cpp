#include "dashboard/services/quests_challenges_service.h"

#include "core/session/backend_calls.h"
#include "core/session/conversion.h"
#include "server/models/quests_challenges.h"

namespace Services::QuestsChallenges {
namespace {

namespace Wire = Server::Models::QuestsChallenges;
namespace Client = Models::QuestsChallenges;

Client::CheckPointRewards ToCheckPointReward(const Wire::CheckPointRewards& reward)
{
    Client::CheckPointRewards made{reward.Name, std::nullopt};
    if (const auto& w = reward.Extras)
        made.Extras = {w->Description, w->Amount,   w->Type,    w->Currency, w->SideNote,      w->Shares, w->VenueId,
                       w->Duration,    w->Upgrades, w->Travels, w->Uses,     w->TransactionId, w->CardId, w->Id};
    return made;
}

Client::ChallengeCheckpoint ToCheckpoint(const Wire::ChallengeCheckpoint& w)
{
    return {w.CheckPointId, w.PointsRequired, Conversion::each(w.CheckpointRewards, ToCheckPointReward), w.Achieved,
            w.Claimed};
}

Client::QuestsChallenges ToChallenge(const Wire::QuestsChallenges& w)
{
    return {w.ChallengeId,
            w.StartDate,
            w.EndDate,
            w.TimeToEnd,
            w.PlayerPoints,
            w.Challenges.value_or(QList<Client::Challenges>()),
            Conversion::each(w.Rewards, ToCheckpoint)};
}

std::optional<QList<Client::QuestsChallenges>>
ToQuestsChallengs(const std::optional<QList<Wire::QuestsChallenges>>& challenges)
{
    if (!challenges)
        return Conversion::failed("Content is null for quest challenges");
    return Conversion::each(challenges, ToChallenge);
}

std::optional<Client::ClaimQuestChallenge> ToClaimQuestResponse(const std::optional<Wire::ClaimQuestChallenge>& w)
{
    if (!w)
        return Conversion::failed("Content is null for claim quest");
    return Client::ClaimQuestChallenge{w->PlayerId,
                                       w->FinishedTasks.value_or(QStringList()),
                                       w->ClaimedTasks.value_or(QStringList()),
                                       w->Points,
                                       w->ExpiresIn,
                                       w->ExpiresAt};
}

std::optional<Client::ClaimReward> ToClaimReward(const std::optional<Wire::ClaimedChallengeReward>& w)
{
    if (!w)
        return Conversion::failed("Response content is null for claiming reward");
    return Client::ClaimReward{w->PlayerId, w->ChallengeId, w->CheckPointId, w->PointsRequired,
                               Conversion::each(w->CheckpointRewards, ToCheckPointReward)};
}

template <class Result>
Engine::Task<std::optional<Result>> unlessFailed(Engine::Task<Result> call)
{
    const Result result = co_await call;
    co_return result.HasNoErrors() ? std::optional(result) : std::nullopt;
}

template <class Result, class Content, class Answer>
Engine::Task<std::optional<Result>>
claim(const QString& address, const QByteArray& body, const Engine::CancellationToken& token,
      BackendCalls::Convert<Content, Answer> convert, BackendCalls::Holdings touched)
{
    const auto send = [&](auto sure) {
        return BackendCalls::send<Result>(GameSession::ServerConnection->CreatePut<Answer>(address, body, sure),
                                          convert);
    };
    return unlessFailed(BackendCalls::change({"challenge", address, QString::fromUtf8(body)}, token, send,
                                             {.Wait = 0, .Touched = touched}));
}

}  // namespace

QuestsChallengesService::QuestsChallengesService()
    : QUESTSCHALLENGES(BackendCalls::address(&Config::ServerConnectionConfig::QUESTS_CHALLENGES_URL))
{
}

Engine::Task<std::optional<IQuestsChallengesService::ChallengesResponse>>
QuestsChallengesService::GetQuestChallenges(Engine::CancellationToken token)
{
    return unlessFailed(summary.keep(BackendCalls::get<ChallengesResponse>(
        QUESTSCHALLENGES + QStringLiteral("/summary"), token, ToQuestsChallengs)));
}

Engine::Task<std::optional<IQuestsChallengesService::ClaimQuestResponse>>
QuestsChallengesService::PutClaimQuest(QString taskId, QString challengeId, Engine::CancellationToken token)
{
    return claim<ClaimQuestResponse>(QUESTSCHALLENGES + QStringLiteral("/claim/task"),
                                     Engine::writeJson(Wire::PutClaimQuest{challengeId, taskId}), token,
                                     ToClaimQuestResponse, Touches::ClaimChallenge);
}

Engine::Task<std::optional<IQuestsChallengesService::ClaimRewardResponse>>
QuestsChallengesService::PutClaimReward(QString challengeId, QString checkpointId, Engine::CancellationToken token)
{
    return claim<ClaimRewardResponse>(QUESTSCHALLENGES + QStringLiteral("/claim/challenge-checkpoint"),
                                      Engine::writeJson(Wire::PutClaimReward{challengeId, checkpointId}), token,
                                      ToClaimReward, Touches::ClaimCheckpoint);
}

}  // namespace Services::QuestsChallenges
