// What players are given: chests, adverts, levels, quests and invitations.
#include "tests/sandbox/sandbox_world.h"

#include <map>
#include <set>

using Sandbox::Json;
using Sandbox::record;

namespace {

// Adds nothing to SandboxWorld; it only gives these tests a suite name of their own.
class SandboxRewards : public SandboxWorld {};

TEST_F(SandboxRewards, TwoChestsOfThreeCardsHoldEveryKindOfReward)
{
    // Pays for the one card in each chest that is taken for coins.
    order("set player/balance/coins 1000");
    std::set<QString> kinds;
    // Two chests of three cards are six draws for six kinds, so the final comparison holds only if
    // no kind comes twice.
    for (int round = 0; round < 2; ++round) {
        const Json chest = client.get("CHESTS_URL", "/multi").json();
        const QString path = "/multi/" + chest["id"].toText();
        // Tries to take one card in the given way. The chest's id is fixed in the path, so the
        // same helper can still address the old chest after the next one has come.
        const auto take = [&](const Json& reward, const char* cost) {
            return client.post("CHESTS_URL", path, record({{"rewardId", reward}, {"claimCost", cost}}));
        };
        const auto rewards = chest["hiddenRewards"].elements();
        ASSERT_EQ(int(rewards.size()), 3);
        EXPECT_EQ(take(rewards[0], "coins-cost").status, 409);  // the first is free
        kinds.insert(take(rewards[0], "free-cost").json()["type"].toText());
        // A card that is gone answers 404, unlike the 409 for a card that is there but offered the
        // wrong payment.
        EXPECT_EQ(take(rewards[0], "coins-cost").status, 404);
        EXPECT_EQ(take(rewards[1], "free-cost").status, 409);
        // The second and third cards are paid in different ways, which shows that coins and
        // adverts are both accepted once the free card is used.
        kinds.insert(take(rewards[1], "coins-cost").json()["type"].toText());
        kinds.insert(take(rewards[2], "watch-ad-cost").json()["type"].toText());
        // The emptied chest is still the current one. The next comes only when the four hours
        // below have passed.
        EXPECT_EQ(client.get("CHESTS_URL", "/multi").json()["hiddenRewards"], Json::list());
        server.advance(4 * 3600);
        EXPECT_EQ(take(rewards[0], "free-cost").status, 404);  // the old chest
    }
    EXPECT_EQ(kinds, (std::set<QString>{"coins", "cash", "influence", "agent-instant-travel-card", "free-upgrade-card",
                                        "printing-card"}));
}

TEST_F(SandboxRewards, AdvertsPayOnceEachAndRunOut)
{
    const qint64 coins = balance("coins");
    // Declared outside the loop so that the last token, already used, can be tried again after it.
    Json claim;
    // Five adverts a day: the first claim leaves 4, the fifth leaves 0.
    for (int left = 4; left >= 0; --left) {
        claim = record({{"token", client.get("REWARDS_URL", "/free-coins/ad-reward-token").json()["token"]}});
        EXPECT_EQ(client.post("REWARDS_URL", "/free-coins/ad-reward-token/claim", claim).json()["leftToWatch"],
                  Json(left));
    }
    EXPECT_EQ(client.post("REWARDS_URL", "/free-coins/ad-reward-token/claim", claim).json()["code"], Json(422));
    // With no advert left, not even a new token is given out.
    EXPECT_EQ(client.get("REWARDS_URL", "/free-coins/ad-reward-token").json()["code"], Json(422));
    // Five adverts at 3 coins each make 15. The refused sixth claim must not have added anything.
    EXPECT_EQ(balance("coins"), coins + 5 * 3);
    server.advance(24 * 3600);
    EXPECT_EQ(client.get("REWARDS_URL", "/free-coins").json()["leftToWatch"], Json(5));
    EXPECT_EQ(client.post("REWARDS_URL", "/free-boost/claim").status, 200);
    EXPECT_EQ(client.post("REWARDS_URL", "/free-boost/claim").json()["code"], Json(422));
}

TEST_F(SandboxRewards, PromotionsEndWhenTheySaidAndOthersFollow)
{
    order("set player/leastLevel 2");
    const auto lootbox = [&] { return client.get("LOOTBOXES_URL", "/promoted").list()[0]["bundles"].elements()[0]; };
    const auto offers = [&] { return client.get("PERSONALIZED_OFFERS_URL", "/nomination?platform=ios").json(); };
    const Json first = lootbox(), firstOffers = offers();
    server.advance(47 * 3600);
    // The whole records are compared, so nothing in them may count down with the clock.
    EXPECT_EQ(lootbox(), first);
    EXPECT_EQ(offers(), firstOffers);
    server.advance(3600);
    // 47 + 1 hours have passed, and exactly at 48 the successor must already be there. It starts
    // when the first one ended, which leaves no gap and no overlap between them.
    EXPECT_NE(lootbox()["venueId"], first["venueId"]);
    EXPECT_EQ(lootbox()["promotedInfo"]["start"], first["promotedInfo"]["end"]);
    EXPECT_EQ(offers()["offers"]["1"]["startDate"], firstOffers["offers"]["1"]["endDate"]);
}

TEST_F(SandboxRewards, NewLevelsAreRewarded)
{
    order("set player/balance/cash 1000000");
    // No level is due yet, so all that is found further down comes from the purchase.
    EXPECT_EQ(client.get("REWARDS_URL", "/levelup").json()["levelUps"], Json::list());
    ASSERT_EQ(buy(venueWith(300), 300).status, 200);
    // One purchase can bring several levels, so their coins are summed: levels worth 5 and 10 make
    // 15, and the doubled claim pays 30.
    qint64 expected = 0;
    const Json levelUps = client.get("REWARDS_URL", "/levelup").json()["levelUps"];
    for (const Json& levelUp : levelUps.elements())
        expected += *levelUp["coins"].toInt64();
    // With a sum of zero the doubled amount would match without showing anything.
    ASSERT_GT(expected, 0);
    const qint64 coins = balance("coins");
    EXPECT_EQ(client.post("REWARDS_URL", "/levelup/double").json()["coins"], Json(2 * expected));
    EXPECT_EQ(balance("coins"), coins + 2 * expected);
    // Doubling is paid for with an advert and so also counts for the quest about watching videos.
    EXPECT_EQ(client.get("QUESTS_URL", "/beginner").json()["beginner"]["state"]["watchVideoToEarnCoins"], Json(1));
    // The doubled claim has used up the levels; a plain claim on top would pay them twice.
    EXPECT_EQ(client.post("REWARDS_URL", "/levelup/claim").status, 409);
}

TEST_F(SandboxRewards, QuestsFollowWhatThePlayerDoes)
{
    EXPECT_EQ(client.post("QUESTS_URL", "/beginner").status, 409);
    // The third argument tells the server that the agent made the purchase.
    ASSERT_EQ(buy(venueWith(10), 10, QString("agent")).status, 200);
    const Json quest = client.get("QUESTS_URL", "/beginner").json()["beginner"];
    EXPECT_EQ(quest["state"]["buyPropertyWithAgent"], quest["quest"]["buyPropertyWithAgent"]);
    EXPECT_EQ(quest["state"]["finished"], Json(false));

    // Ten minutes are enough for a collection, which the daily task needs before it can be
    // claimed.
    server.advance(600);
    ASSERT_EQ(client.post("PROFIT_URL", "/rent").status, 200);
    const Json task = record({{"challengeId", "Daily"}, {"taskId", "collect_rent"}});
    EXPECT_EQ(client.put("QUESTS_CHALLENGES_URL", "/claim/task", task).json()["points"], Json(10));
    EXPECT_EQ(client.put("QUESTS_CHALLENGES_URL", "/claim/task", task).status, 409);
    const Json checkpoint = record({{"challengeId", "Daily"}, {"challengeCheckpointId", "bronze"}});
    EXPECT_EQ(client.put("QUESTS_CHALLENGES_URL", "/claim/challenge-checkpoint", checkpoint).status, 409);  // 11 points
    // A day later the daily points and tasks start again from nothing.
    server.advance(24 * 3600);
    const Json daily = client.get("QUESTS_CHALLENGES_URL", "/summary").list().first();
    EXPECT_EQ(daily["playerPoints"], Json(0));
    EXPECT_EQ(daily["tasks"].elements().first()["finished"], Json(false));
}

// The order tells of no agent where the player could have walked himself.
TEST_F(SandboxRewards, BuyingBesideTheAgentIsBuyingWithIt)
{
    // The current count for one quest task, asked anew on each call.
    const auto bought = [&](const char* task) {
        return client.get("QUESTS_URL", "/beginner").json()["beginner"]["state"][task];
    };
    ASSERT_EQ(buy(venueWith(10), 10).status, 200);
    EXPECT_EQ(bought("buyPropertyOnNearby"), Json(1));
    EXPECT_EQ(bought("buyPropertyWithAgent"), Json(0));
    // The game places the agent beside the player, who has not sent him anywhere by that.
    const auto send = [&](double latitude) {
        const auto at = [](double north) { return record({{"latitude", north}, {"longitude", -0.1246}}); };
        // The player stays at 51.5007 whatever the destination, so the argument alone decides
        // whether the agent was really sent away. The hour after it lets any trip end.
        client.post("AGENT_V2_URL", "/travel",
                    record({{"destination", at(latitude)}, {"playerLocation", at(51.5007)}}));
        server.advance(3600);
    };
    send(51.5007);
    ASSERT_EQ(buy(venueWith(10), 10).status, 200);
    EXPECT_EQ(bought("buyPropertyWithAgent"), Json(0));
    // 0.0001 degrees is about 11 metres. This small distance is enough to count as sending the
    // agent, although the purchase itself does not mention him.
    send(51.5008);
    ASSERT_EQ(buy(venueWith(10), 10).status, 200);
    EXPECT_EQ(bought("buyPropertyWithAgent"), Json(1));
}

TEST_F(SandboxRewards, TheAgentTravelsWithTheClock)
{
    // Before the first journey there is no agent to tell of, and the answer is an empty record.
    EXPECT_EQ(client.get("AGENT_V2_URL").json(), Json::record());
    const auto place = [](double latitude) { return record({{"latitude", latitude}, {"longitude", -0.1246}}); };
    client.post("AGENT_V2_URL", "/travel", record({{"destination", place(51.5)}, {"playerLocation", place(51.5)}}));
    server.advance(10);
    EXPECT_EQ(client.get("AGENT_V2_URL").json()["location"], place(51.5));
    // The player's location is null here, so the agent sets out from where he stands, at 51.5.
    client.post("AGENT_V2_URL", "/travel", record({{"destination", place(51.6)}, {"playerLocation", Json()}}));
    server.advance(60);
    const Json trip = client.get("AGENT_V2_URL").json();
    // On the way there is no "location" at all, only "currentLocation", which must lie strictly
    // between start and destination. The 11 km are not covered in 60 seconds.
    EXPECT_EQ(trip.find("location"), nullptr);
    EXPECT_GT(*trip["currentLocation"]["latitude"].toDouble(), 51.5);
    EXPECT_LT(*trip["currentLocation"]["latitude"].toDouble(), 51.6);
    EXPECT_EQ(client.post("AGENT_V2_URL", "/speed-up/coin").json()["afterSpeedUp"]["Location"], place(51.6));
    EXPECT_EQ(client.get("AGENT_V2_URL").json()["location"], place(51.6));
    // A latitude ends at 90 degrees, so 151 is no place.
    EXPECT_EQ(client.post("AGENT_V2_URL", "/travel", record({{"destination", place(151)}})).status, 400);
}

TEST_F(SandboxRewards, InvitationsCountOnceAndTheirCardsLastAsLongAsTheySay)
{
    const auto open = [&](const char* campaign) {
        return client.put(
            "REFERRAL_URL", "/link/open",
            record({{"linkPayload", record({{"campaignID", campaign}, {"referrerPlayerID", "person-03"}})}}));
    };
    // A refused link must leave the player free to open another, as the one below shows.
    EXPECT_EQ(open("expired").subcode(), "LINK_EXPIRED");
    const auto cards = [&] { return client.get("SHARES_URL", "/cards/printing").list().size(); };
    server.advance(24 * 3600);
    const Json reward = open("spring").json();
    EXPECT_EQ(reward["referrerPlayer"]["name"].toText(), "Yara Haddad");
    // P7D is the ISO 8601 form of seven days, which the last checks measure to the minute.
    EXPECT_EQ(reward["rewards"].elements().last()["duration"], Json(QString("P7D")));
    EXPECT_EQ(open("spring").subcode(), "LINK_EXPIRED");
    // One minute before the seven days are over the card from the invitation is the only one left;
    // at the full seven days it is gone as well.
    server.advance(7 * 24 * 3600 - 60);  // the cards of the first day are over
    EXPECT_EQ(cards(), 1);
    server.advance(60);
    EXPECT_EQ(cards(), 0);
}

TEST_F(SandboxRewards, WhoInvitesIsPaidForEachFriend)
{
    // Kept before signIn(), which makes client another player.
    const QString host = client.playerId;
    const auto open = [&] {
        return client.put(
            "REFERRAL_URL", "/link/open",
            record({{"linkPayload", record({{"campaignID", "invite_link"}, {"referrerPlayerID", host}})}}));
    };
    const qint64 coins = balance("coins");
    const QString token = client.token;
    // The friend has to be a different player from the one who invited him. He can open the link
    // once; the second time it is gone.
    client.signIn();
    EXPECT_EQ(open().status, 200);
    EXPECT_EQ(open().status, 410);
    // With the old token the client speaks for the host again, so the balance read next is his.
    // The friend's refused second attempt must not have paid him another 50.
    client.token = token;
    EXPECT_EQ(balance("coins"), coins + 50);
}

TEST_F(SandboxRewards, EveryGoalCanBeReached)
{
    order("set player/skills/Zantho 40");  // its highest level
    // Read after the skill was raised, so this is the most room a portfolio can have. A goal above
    // it would be out of reach for everyone.
    const Json room = client.get("PLAYER_URL", "/profile/" + client.playerId).json()["portfolioCapacity"];
    server.command("own 200");  // some of every everyday kind
    const Json achievements = client.get("ACHIEVEMENT_URL", "/").json();
    // Indexed by id, so that single achievements can be looked up whatever their order in the
    // answer.
    std::map<QString, Json> goals;
    for (const Json& one : achievements["list"].elements())
        goals[one["id"].toText()] = one;
    EXPECT_EQ(goals["explorer"]["completed"], Json(true));
    // The right side is an optional. If the capacity were missing, the comparison would fail, as
    // an empty optional ranks below every number.
    EXPECT_LE(goals["landlord"]["goal"].toInt64().value(), room.toInt64());
    for (const Json& one : client.get("COLLECTION_URL", "/player/" + client.playerId).list())
        EXPECT_LE(one["progressMax"].toInt64(), room.toInt64());

    // Stars outlast the shares that brought them.
    order("set player/holdings []");
    // Compared with the stars read while the player still held the shares.
    EXPECT_EQ(client.get("ACHIEVEMENT_URL", "/").json()["starsAcquired"], achievements["starsAcquired"]);
}

}  // namespace
