#pragma once
#include "core/session/mirror.h"
#include "game/changes.h"
#include "game/dashboard/quests_challenges_service.h"

namespace Services::QuestsChallenges {

class QuestsChallengesService : public IQuestsChallengesService {
public:
    QuestsChallengesService();
    void HookIntoEvents(Game&) override {}

    Engine::Stream<QList<Models::QuestsChallenges::QuestsChallenges>> Challenges() const override { return summary; }
    Engine::Task<std::optional<ChallengesResponse>> GetQuestChallenges(Engine::CancellationToken token) override;
    Engine::Task<std::optional<ClaimQuestResponse>> PutClaimQuest(QString taskId, QString challengeId,
                                                                  Engine::CancellationToken token) override;
    Engine::Task<std::optional<ClaimRewardResponse>> PutClaimReward(QString challengeId, QString checkpointId,
                                                                    Engine::CancellationToken token) override;

private:
    QString QUESTSCHALLENGES;
    BackendCalls::Mirror<QList<Models::QuestsChallenges::QuestsChallenges>> summary{
        &IQuestsChallengesService::GetQuestChallenges, Holds::Tasks};
};

}  // namespace Services::QuestsChallenges
