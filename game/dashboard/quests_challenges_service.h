#pragma once
#include "core/services/service.h"
#include "engine/async/task.h"
#include "engine/reactive/stream.h"
#include "game/account/challenges.h"
#include "server/response/service_response.h"

namespace Game {

// The daily, weekly and monthly challenges. A call that fails gives no result at all; a claim runs to its end once it
// was sent.
class IQuestsChallengesService : public virtual Core::IService {
public:
    using ChallengesResponse = Server::HttpResponseWithContent<QList<QuestsChallenges::QuestsChallenges>>;
    using ClaimQuestResponse = Server::HttpResponseWithContent<QuestsChallenges::ClaimQuestChallenge>;
    using ClaimRewardResponse = Server::HttpResponseWithContent<QuestsChallenges::ClaimReward>;

    virtual Engine::Stream<QList<QuestsChallenges::QuestsChallenges>> Challenges() const = 0;
    virtual Engine::Task<std::optional<ChallengesResponse>> GetQuestChallenges(Engine::CancellationToken token) = 0;
    virtual Engine::Task<std::optional<ClaimQuestResponse>> PutClaimQuest(QString taskId, QString challengeId,
                                                                          Engine::CancellationToken token) = 0;
    virtual Engine::Task<std::optional<ClaimRewardResponse>> PutClaimReward(QString challengeId, QString checkpointId,
                                                                            Engine::CancellationToken token) = 0;
};

}  // namespace Game
