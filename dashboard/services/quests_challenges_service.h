/*
 * Offers the quest challenges to the rest of the program as a stream kept by a mirror, next to
 * awaitable calls that fetch them and claim quests and rewards. Each call yields an optional, so
 * callers must handle an empty result.
 */
#pragma once
#include "core/session/mirror.h"
#include "game/changes.h"
#include "game/dashboard/quests_challenges_service.h"

namespace Dashboard {

class QuestsChallengesService : public Game::IQuestsChallengesService {
public:
    QuestsChallengesService();
    void HookIntoEvents(Core::ServiceRegistry&) override {}

    Engine::Stream<QList<Game::QuestsChallenges::QuestsChallenges>> Challenges() const override { return summary; }
    Engine::Task<std::optional<ChallengesResponse>> GetQuestChallenges(Engine::CancellationToken token) override;
    Engine::Task<std::optional<ClaimQuestResponse>> PutClaimQuest(QString taskId, QString challengeId,
                                                                  Engine::CancellationToken token) override;
    Engine::Task<std::optional<ClaimRewardResponse>> PutClaimReward(QString challengeId, QString checkpointId,
                                                                    Engine::CancellationToken token) override;

private:
    QString QUESTSCHALLENGES;
    // The mirror is given the interface's virtual GetQuestChallenges, so a call through that
    // pointer reaches the override in this class.
    Core::BackendCalls::Mirror<QList<Game::QuestsChallenges::QuestsChallenges>> summary{
        &IQuestsChallengesService::GetQuestChallenges, Game::Holds::Tasks};
};

}  // namespace Dashboard
