/*
 * Checks the JSON of quests, challenges, leaderboards, referral links, achievements and
 * collections. Sample answers are kept in a constant table with the type meant to read them, and
 * the first test sends them through expectReadable. The second test covers the opposite direction,
 * comparing what Engine::writeJson makes of claim and referral requests with literal text. Neither
 * test depends on the other having run.
 */
#include "server/models/achievements.h"
#include "server/models/collections.h"
#include "server/models/leaderboards.h"
#include "server/models/quests.h"
#include "server/models/quests_challenges.h"
#include "server/models/referral.h"
#include "tests/server/models/wire_case.h"

using namespace Server;
using namespace WireTest;

namespace {

// In the beginner tasks, quest and state repeat the same names with different numbers, 3 to 9
// against 14 to 20, so goals and progress cannot be confused unnoticed. Leaderboard scores such as
// 1000000000000000000016 do not fit in 64 bits. Spellings like transactionid and
// last_lb_count_time differ from the camel case around them and have to stay. The time left is
// free text, "5 days", next to ISO 8601 dates, and durations such as PT25H may exceed a day.
// Reward params fill all their members at once, so one document exercises the whole set.
const Answer answers[] = {
    answer<Server::Tasks>(
        R"({"beginner":{"quest":{"buyPropertyOnNearby":3,"collectIncome":4,"useBoost":5,"collectChestsRewards":6,)"
        R"("watchVideoToEarnCoins":7,"buyPropertyWithAgent":8,"refillCash":9,"prize":{"cash":5000000011,)"
        R"("coin":5000000012}},"state":{"buyPropertyOnNearby":14,"collectIncome":15,"useBoost":16,)"
        R"("collectChestsRewards":17,"watchVideoToEarnCoins":18,"buyPropertyWithAgent":19,"refillCash":20,)"
        R"("finished":true,"claimed":true}}})"),
    answer<QList<Server::QuestsChallenges::QuestsChallenges>>(
        R"([{"challengeId":"challenge-1","startDate":"2024-05-01T10:02:00Z","endDate":"2024-05-01T10:03:00Z",)"
        R"("timeToEnd":"5 days","playerPoints":5000000005,"tasks":[{"taskId":"task-7","category":"food",)"
        R"("points":5000000009,"finished":true,"claimed":true}],)"
        R"("challengeCheckpoints":[{"checkpointId":"checkpoint-13","pointsRequired":5000000014,)"
        R"("challengeCheckpointRewards":[{"name":"Cafe Aurora","params":{"description":"Text","amount":5000000019,)"
        R"("type":"all","currency":"coin","sideNote":"once","shares":5000000023,"venueId":"venue-24",)"
        R"("duration":"PT25H","upgrades":26,"travels":27,"uses":28,"cardId":"card-29",)"
        R"("transactionid":"transaction-30","id":"id-31"}}],"achieved":true,"claimed":true}]}])",
        "startDate endDate shares upgrades travels uses"),
    answer<Server::QuestsChallenges::ClaimQuestChallenge>(
        R"({"playerId":"player-1","finishedTasks":["t1","t2"],"claimedTasks":["t1"],"points":5000000004,)"
        R"("expiresIn":"5 days","expiresAt":"2024-05-01T10:06:00Z"})",
        "expiresAt"),
    answer<Server::QuestsChallenges::ClaimedChallengeReward>(
        R"({"playerId":"player-1","challengeId":"challenge-2","checkpointId":"checkpoint-3",)"
        R"("pointsRequired":5000000004,"challengeCheckpointRewards":[{"name":"Cafe Aurora",)"
        R"("params":{"description":"Text","amount":5000000009,"type":"all","currency":"coin","sideNote":"once",)"
        R"("shares":5000000013,"venueId":"venue-14","duration":"PT15H","upgrades":16,"travels":17,"uses":18,)"
        R"("cardId":"card-19","transactionid":"transaction-20","id":"id-21"}}]})",
        "shares upgrades travels uses"),
    answer<Server::Leaderboards::Leaderboard>(
        R"({"msg":"fine","request":{"type":"all"},"result":"refused","last_lb_count_time":"2024-05-01T10:05:00Z",)"
        R"("next_lb_expected_time":"2024-05-01T10:06:00Z",)"
        R"("playerPosition":{"player":{"avatar":"https://a.example/avatars/7","id":"id-10","level":11,)"
        R"("name":"Cafe Aurora","photo":"https://a.example/p.jpg"},"previousRank":14,"rank":15,)"
        R"("score":1000000000000000000016},"ranking":[{"player":{"avatar":"https://a.example/avatars/7",)"
        R"("id":"id-20","level":21,"name":"Cafe Aurora","photo":"https://a.example/p.jpg"},"previousRank":24,)"
        R"("rank":25,"score":1000000000000000000026}],"type":"all","unit":"cash"})",
        "previousRank score"),
    answer<Server::LinkConfirmation>(
        R"({"campaignID":"campaign-1","rewards":[{"currency":"coin","amount":4,)"
        R"("avatar":"https://a.example/avatars/7","skill":"lawyer","levels":7,"upgrades":8,"duration":"PT9H",)"
        R"("shares":10,"uses":11}],"referrerPlayer":{"playerID":"player-13","name":"Cafe Aurora",)"
        R"("photo":"https://a.example/p.jpg","photo_small":"https://a.example/s.jpg",)"
        R"("avatar":"https://a.example/avatars/7","level":18,"joinDate":"2024-05-01T10:19:00Z"}})",
        "amount levels upgrades shares uses"),
    answer<Server::Achievements>(
        R"({"achievementsCompleted":1,"achievementsTotal":2,"starsAcquired":3,"starsTotal":4,"list":[{"id":"id-6",)"
        R"("level":7,"completed":true,"start":5000000009,"goal":5000000010,"current":5000000011,"totalLevels":12}]})"),
    answer<QList<Server::Collection>>(
        R"([{"id":"id-1","levelCurrent":2,"levelMax":3,"rentBonusCurrent":5000000004,"rentBonusNext":5000000005,)"
        R"("progressCurrent":5000000006,"progressMax":5000000007,"progressPreviousThreshold":5000000008,)"
        R"("progressNextThreshold":5000000009}])",
        "rentBonusNext progressCurrent progressMax progressPreviousThreshold progressNextThreshold"),
};

TEST(ProgressModels, ReadTheirAnswers)
{
    // The type to read was fixed when the row was built, so the loop needs no knowledge of the
    // models.
    for (const Answer& answer : answers)
        expectReadable(answer);
}

TEST(ProgressModels, WriteTheirBodies)
{
    // Claiming a task and claiming a reward both start with challengeId, but the second member is
    // taskId in one and challengeCheckpointId in the other. The answers above call that same kind
    // of id checkpointId, so the request name cannot be reused for reading. ReferralLinkOpen takes
    // two plain strings and nests them itself: "spring" lands in campaignID and "p-1" in
    // referrerPlayerID, both inside linkPayload.
    const Body bodies[] = {
        {Engine::writeJson(Server::QuestsChallenges::PutClaimQuest{"Daily", "buy"}),
         R"({"challengeId":"Daily","taskId":"buy"})"},
        {Engine::writeJson(Server::QuestsChallenges::PutClaimReward{"Daily", "c-1"}),
         R"({"challengeId":"Daily","challengeCheckpointId":"c-1"})"},
        {Engine::writeJson(Server::ReferralLinkOpen("spring", "p-1")),
         R"({"linkPayload":{"campaignID":"spring","referrerPlayerID":"p-1"}})"},
    };
    // A body that differs is reported and the loop goes on, so one run shows all the mismatches.
    for (const auto& [written, text] : bodies)
        EXPECT_EQ(written, text);
}

}  // namespace
