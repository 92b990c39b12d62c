#pragma once
#include "game/dashboard/quests_challenges_service.h"

namespace Services::QuestsChallenges {

class QuestsChallengesService : public IQuestsChallengesService {
public:
    QuestsChallengesService();
    void HookIntoEvents(Game&) override {}

    Engine::Task<std::optional<ChallengesResponse>> GetQuestChallenges(Engine::CancellationToken token) override;
    Engine::Task<std::optional<ClaimQuestResponse>> PutClaimQuest(QString taskId, QString challengeId,
                                                                  Engine::CancellationToken token) override;
    Engine::Task<std::optional<ClaimRewardResponse>> PutClaimReward(QString challengeId, QString checkpointId,
                                                                    Engine::CancellationToken token) override;

private:
    QString QUESTSCHALLENGES;
};

}  // namespace Services::QuestsChallenges
