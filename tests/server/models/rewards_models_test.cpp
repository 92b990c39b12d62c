/*
 * Checks the reward, lootbox and chest models in both directions, and how a chest reward picks its
 * kind from its type member. Answers go through expectReadable, which rewrites them whole and then
 * stripped of scalars; bodies are only written and compared. The last test uses rewrite directly,
 * because there the expected text may differ from the given one: members get reordered, dropped or
 * filled in.
 */
#include "server/models/chests.h"
#include "server/models/lootboxes.h"
#include "server/models/rewards.h"
#include "tests/server/models/wire_case.h"

using namespace Server;
using namespace WireTest;

namespace {

// An absentable name counts at any depth of its row: shares in the promoted lootboxes covers both
// randomShares.shares and printingCard.shares. The Chest row expects its nested reward back with
// value before type, the opposite of the order in TheTypeChoosesTheChestReward, so neither text
// can be copied into the other.
const Answer answers[] = {
    answer<Server::Reward::LevelUp>(R"({"playerId":"player-1","levelUps":[{"from":3,"to":4,"coins":5,"id":"id-6"}]})"),
    answer<Server::Reward::LevelUpClaimedReward>(R"({"coins":5000000001})"),
    answer<Server::Reward::PaperworkSpeedUp>(
        R"({"leftToWatch":1,"dailyLimit":2,"speedupDuration":"PT3H","speedupPercentage":4.25,)"
        R"("resetDate":"2024-05-01T10:05:00Z"})",
        "resetDate"),
    answer<Server::Lootboxes::LootboxConfigData>(R"({"skus":["case.small","case.big"]})"),
    answer<QList<Server::Lootboxes::PromotedLootboxData>>(
        R"([{"bundles":[{"id":"id-2","sku":"case.small","loadouts":[{"weight":5,"rewards":{"coins":7,"influence":8,)"
        R"("skill":{"name":"Cafe Aurora","levels":11},"premiumShares":12,"randomShares":{"category":"food",)"
        R"("shares":15},"instantTravelCard":{"usages":17,"duration":"PT18H"},"freeUpgradeCard":{"usages":20,)"
        R"("duration":"PT21H"},"printingCard":{"usages":23,"duration":"PT24H","shares":5000000025}}}],"amount":26,)"
        R"("promotedInfo":{"start":"2024-05-01T10:28:00Z","end":"2024-05-01T10:29:00Z","extraAmount":30},)"
        R"("venueId":"venue-31"}],"slot":"bank","bundlePriorities":["b","a"]}])",
        "weight coins influence levels premiumShares shares usages amount extraAmount"),
    answer<Server::Lootboxes::LootboxReward>(
        R"({"bundleId":"bundle-1","rewards":[{"coins":3,"influence":4,"skill":{"name":"Cafe Aurora","levels":7},)"
        R"("premiumShares":8,"randomShares":{"venueId":"venue-10","shares":11},"instantTravelCard":{"usages":13,)"
        R"("duration":"PT14H"},"freeUpgradeCard":{"usages":16,"duration":"PT17H"},"printingCard":{"usages":19,)"
        R"("duration":"PT20H","shares":5000000021}}],"venueId":"venue-22"})",
        "coins influence levels premiumShares shares usages"),
    answer<Server::Chests::Chest>(
        R"({"id":"id-1","hiddenRewards":["r1","r2"],"claimedRewards":[{"id":"id-4","reward":{"value":5000000006,)"
        R"("type":"cash"},"selectedCost":{"type":"free-cost"},"at":"2024-05-01T10:10:00Z"}],)"
        R"("claimCost":[{"amount":5000000012,"type":"coins-cost"}],"expiresAt":"2024-05-01T10:14:00Z"})"),
    answer<Server::Chests::ChestStatus>(
        R"({"collected":1,"maxCollected":2,"generated":3,"maxGenerated":4,"expired":5,"leftToOpen":6,)"
        R"("resetAt":"2024-05-01T10:07:00Z"})",
        "resetAt"),
};

TEST(RewardsModels, ReadTheirAnswers)
{
    for (const Answer& answer : answers)
        expectReadable(answer);
}

TEST(RewardsModels, WriteTheirBodies)
{
    // The two bodies differ in the claim cost alone: a null QString must still leave the member in
    // place, written as null rather than left out or sent as empty text.
    const Body bodies[] = {
        {Engine::writeJson(Server::Chests::Rewards::CollectReward{"r-1", "free-cost"}),
         R"({"rewardId":"r-1","claimCost":"free-cost"})"},
        {Engine::writeJson(Server::Chests::Rewards::CollectReward{"r-1", QString()}),
         R"({"rewardId":"r-1","claimCost":null})"},
    };
    for (const auto& [written, text] : bodies)
        EXPECT_EQ(written, text);
}

TEST(RewardsModels, TheTypeChoosesTheChestReward)
{
    // The text in given is read as a shared pointer to a reward, and kept is what writing it gives
    // back. uses does not survive on coins, influence without a value gets 0, and a
    // free-upgrade-card without a duration has the member written as null. An unknown type, here
    // Printing-card with a capital P, and a missing type both give a null pointer, written as
    // null; a failed read would give the error's text or the word nothing instead.
    const struct {
        const char* given;
        const char* kept;
    } cases[] = {
        {R"({"value":500,"type":"cash"})", R"({"type":"cash","value":500})"},
        {R"({"type":"coins","value":5,"uses":1})", R"({"type":"coins","value":5})"},
        {R"({"type":"influence"})", R"({"type":"influence","value":0})"},
        {R"({"type":"agent-instant-travel-card","travels":2,"duration":"P1D"})",
         R"({"type":"agent-instant-travel-card","travels":2,"duration":"P1D"})"},
        {R"({"type":"free-upgrade-card","upgrades":2})",
         R"({"type":"free-upgrade-card","upgrades":2,"duration":null})"},
        {R"({"type":"printing-card","uses":2,"shares":10,"duration":"P1D"})",
         R"({"type":"printing-card","uses":2,"shares":10,"duration":"P1D"})"},
        {R"({"type":"chest-expiry-card","duration":"P1D"})", R"({"type":"chest-expiry-card","duration":"P1D"})"},
        {R"({"type":"Printing-card","uses":2})", "null"},
        {R"({"value":5})", "null"},
    };
    for (const auto& [given, kept] : cases)
        EXPECT_EQ(rewrite<std::shared_ptr<Server::Chests::Rewards::Reward>>(given), kept) << given;
}

}  // namespace
