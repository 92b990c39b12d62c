/*
 * Checks the quest service against prepared backend answers: how it reads the summary, when it
 * asks again by itself, and what it sends for a claim. The fixture signs in first. The tests wait
 * for a call with resultOf or let time pass, then look at the result or at the requests that
 * arrived.
 */
#include "core/services/time_service.h"
#include "game/dashboard/quests_challenges_service.h"
#include "tests/support/game.h"

namespace {

class ChallengesService : public TestSupport::GameTest {
protected:
    ChallengesService() { signIn(); }
    // Needs at least one request to have arrived, as last() must not be called on an empty list.
    QByteArray lastBody() const { return backend.arrivals("QUESTS_CHALLENGES_URL").last().request.body; }

    Game::IQuestsChallengesService* challenges = service<Game::IQuestsChallengesService>();
};

TEST_F(ChallengesService, TheSummaryKeepsItsOrderAndAFailureGivesNoResultAtAll)
{
    answer("GET", "QUESTS_CHALLENGES_URL", "/summary",
           R"([{"challengeId": "Weekly"}, {"challengeId": "Daily", "tasks": [{"taskId": "b"}, {"taskId": "a"}],
        "challengeCheckpoints": [{"checkpointId": "c", "challengeCheckpointRewards": [{"params": {"transactionid": "t", "cardId": "k"}}, {}]}]}])");
    const auto summary = *resultOf(challenges->GetQuestChallenges({}))->Content;
    ASSERT_EQ(summary.size(), 2);
    EXPECT_TRUE(summary[0].Tasks.isEmpty());
    // The tasks keep the order b, a in which they arrived and are not sorted.
    EXPECT_EQ(summary[1].Tasks.first().TaskId, "b");
    const auto rewards = summary[1].Rewards.first().CheckPointRewards;
    // An amount that is absent reads as 0, and the lower-case "transactionid" is still recognised.
    EXPECT_EQ(rewards[0].Extras->Amount, 0);
    EXPECT_EQ(rewards[0].Extras->TransactionId, "t");
    EXPECT_EQ(rewards[0].Extras->CardId, "k");
    // A reward without params has no extras at all, rather than empty ones.
    EXPECT_FALSE(rewards[1].Extras);

    fail("QUESTS_CHALLENGES_URL/summary");
    EXPECT_FALSE(resultOf(challenges->GetQuestChallenges({})));
}

TEST_F(ChallengesService, APeriodWhoseEndHasNoZoneEndsByTheBackendsTime)
{
    const QByteArray zone = qgetenv("TZ");
    // This zone is five hours behind UTC. An end read as local time would fall five hours later,
    // and no reload would come within this test.
    qputenv("TZ", "EST5");
    tzset();
    // The unspecified kind leaves the zone out of the written text.
    const auto end = Core::TimeService::UtcNow().as(Engine::DateKind::Unspecified) + Engine::TimeSpan::fromSeconds(60);
    answer("GET", "QUESTS_CHALLENGES_URL", "/summary", R"([{"endDate": ")" + end.toString().toUtf8() + R"("}])");
    const Engine::Subscription view = challenges->Challenges().subscribe([](const auto&) {});
    const auto asked = [&] { return backend.countRequests("GET", "QUESTS_CHALLENGES_URL", "/summary"); };
    // 50 seconds stay short of the end after 60, and the 20 that follow pass it, so a new request
    // must come in between.
    pass(50);
    const int before = asked();
    pass(20);
    EXPECT_GT(asked(), before);
    // A null value means that the variable was not set, which differs from an empty one, so it is
    // removed again.
    zone.isNull() ? qunsetenv("TZ") : qputenv("TZ", zone);
    tzset();
}

TEST_F(ChallengesService, ClaimsNameTheChallengeFirstAndOutliveTheirView)
{
    answer("PUT", "QUESTS_CHALLENGES_URL", "/claim/task", R"({"finishedTasks": ["a", "b"], "claimedTasks": ["a"]})");
    Engine::CancellationSource view;
    const auto claim = challenges->PutClaimQuest("a", "Daily", view.token());
    // Cancelled before the answer is awaited, yet the claim still has to bring its result.
    view.cancel();
    EXPECT_EQ(resultOf(claim)->Content->FinishedTasks, (QStringList{"a", "b"}));
    // The body is compared as text, so the order of the fields counts: the challenge comes first,
    // although the call names the task first.
    EXPECT_EQ(lastBody(), R"({"challengeId":"Daily","taskId":"a"})");

    expectRefusal();
    EXPECT_FALSE(resultOf(challenges->PutClaimReward("Daily", "none", {})));
    EXPECT_EQ(lastBody(), R"({"challengeId":"Daily","challengeCheckpointId":"none"})");
}

}  // namespace
