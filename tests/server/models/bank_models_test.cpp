/*
 * Checks that the models of the bank, ads, banners and offers match the JSON exchanged with the
 * backend. Sample answers stand in a table, each tied to the type that has to read it, and one
 * loop hands them to the shared check. Bodies go the other way and are compared as text. Two
 * pieces of behaviour beyond plain reading have tests of their own: how a blueprint writes itself
 * out, and how a starter pack reward becomes a pair of name and value.
 */
#include "server/models/ads.h"
#include "server/models/bank.h"
#include "server/models/banners.h"
#include "server/models/personalized_offers.h"
#include "server/models/promo_offers.h"
#include "server/models/starter_pack_reward_converter.h"
#include "server/models/starter_packs.h"
#include "tests/server/models/wire_case.h"

using namespace Server;
using namespace WireTest;

namespace {

// Adjacent literals are joined without anything between them, so a split may fall at any place in
// the JSON, and the commas must stand inside the pieces. Many numbers begin at 5000000000, above
// the 4294967295 that 32 bits can hold: a field of such a type could not keep them. The names
// after a text are fields in their spelling on the wire, separated by spaces, and nested ones
// stand without their path, as coin and cash do for the rewards. A new model needs an entry here
// to be covered by the loop.
const Answer answers[] = {
    answer<Server::Bank::RewardConfig>(
        R"({"leftToWatch":1,"dailyLimit":2,"reward":3,"resetDate":"2024-05-01T10:04:00Z"})", "resetDate"),
    answer<Server::Bank::AdToken>(
        R"({"claims":{"id":"id-2","version":"1","data":{"leftToWatch":5,"amount":6},"playerId":"player-7",)"
        R"("secret":"xyz"},"token":"t.o-k=en"})"),
    answer<Server::Bank::ClaimReward>(R"({"leftToWatch":1,"firstWatchedAt":"2024-05-01T10:02:00Z"})", "firstWatchedAt"),
    answer<Server::FreeBoost>(R"({"leftToWatch":1,"dailyLimit":2,"period":"PT3H","resetDate":"2024-05-01T10:04:00Z"})",
                              "resetDate"),
    answer<QList<Server::Bank::ContractBundles>>(
        R"([{"id":"id-1","price":5000000002,"bundle":[{"tier":4,"amount":5000000005}]}])"),
    answer<QList<Server::Bank::ContractsRemoteConfig>>(
        R"([{"sectionName":"Contracts","bundles":[{"UUID":"5f3c","name":"Cafe Aurora",)"
        R"("imageUrl":"https://a.example/b.png","tag":"new"}]}])"),
    answer<QList<Server::PromoOffer>>(
        R"([{"UUID":"5f3c","bundleId":"bundle-2","promoBitmap":"https://a.example/p.png",)"
        R"("iconURL":"https://a.example/i.png","levelMin":5,"levelMinP":6.25,"levelMax":7,"levelMaxP":8.25,)"
        R"("time":5000000009,"rewardCoins":5000000010,"rewardCash":5000000011,"rewardSkills":"lawyer",)"
        R"("startDateTime":"2024-05-01T10:13:00Z","endDateTime":"2024-05-01T10:14:00Z","intervalTime":5000000015,)"
        R"("coinsBalanceChange":5000000016,"skillsBought":["lawyer","zantho"],"campaignID":["c1","c2"]}])",
        "startDateTime endDateTime"),
    answer<QList<Server::RCBanner>>(
        R"([{"UUID":"5f3c","promoBitmap":"https://a.example/p.png","startDateTime":"2024-05-01T10:03:00Z",)"
        R"("endDateTime":"2024-05-01T10:04:00Z","bannerImageUrl":"https://a.example/b.png","bannerText":"Look",)"
        R"("buttonText":"Go","action":"url","actionParam":"https://a.example/",)"
        R"("actionBundleParam":{"bundleId":"bundle-11","UUID":"5f3c","permanent":true}}])",
        "startDateTime endDateTime permanent"),
    answer<Server::InterstitialAdsConfig>(
        R"({"interstitial_enabled":true,"interstitial_min_session":5000000002,"interstitial_min_level":5000000003,)"
        R"("interstitial_max_rv_session":5000000004,"interstitial_pacing":5000000005,)"
        R"("interstitial_hour_cap":5000000006,"interstitial_daily_cap":5000000007,)"
        R"("interstitial_session_cap":5000000008,"placement":[{"name":"Cafe Aurora",)"
        R"("interstitial_purchased_enabled":true,"interstitial_purchased_pacing_sec":5000000012,)"
        R"("interstitial_purchased_pacing_number":5000000013,"interstitial_purchased_first_ad":5000000014}]})",
        "interstitial_purchased_pacing_sec interstitial_purchased_pacing_number interstitial_purchased_first_ad"),
    answer<Server::StarterPacks>(
        R"({"iconUrl":"https://a.example/i.png","starting_offers":[{"bundleId":"bundle-3","name":"Cafe Aurora"}]})"),
    answer<QList<Server::StarterPackConfig>>(
        R"([{"id":"id-1","rewards":[{"coin":5000000003,"cash":5000000004,"levels":5000000005,)"
        R"("allSkillsByLevels":5000000006,"skillName":"lawyer"}]}])",
        "coin cash levels allSkillsByLevels"),
    answer<Server::PlayerState>(
        R"({"playerID":"player-1","expiresAt":"2024-05-01T10:02:00Z","boughtDate":"2024-05-01T10:03:00Z"})",
        "expiresAt boughtDate"),
    answer<Server::PersonalizedOffers::Nominations>(
        R"({"nominationId":"n-1","offers":{"x":{"id":"o-1","name":"Welcome","startDate":"2024-05-01T10:00:00Z",)"
        R"("endDate":"2024-05-02T10:00:00Z","blueprint":{"id":"b-1","name":"Two rewards","code":"double",)"
        R"("createdAt":"2024-04-01T10:00:00Z","isActive":true,"config":{"slots":[{"id":"s-1","type":"currency",)"
        R"("reward":"coins"}],"images":[{"value":"sky","placement":"back"}],)"
        R"("translations":[{"value":"Hello","placement":"title"}]}},"minimalDiscount":0.1,)"
        R"("priority":{"id":"p-1","code":"high","name":"High","grouping":"all"},)"
        R"("triggers":[{"id":"t-1","name":"login"}],"images":[{"id":"i-1","placement":"back","value":"sky"}],)"
        R"("translations":[{"id":"l-1","placement":"title","value":"Hello"}],"criteria":[{"level":5},"any"],)"
        R"("rewards":[{"id":"r-1","quantity":500,"slotType":{"id":"k-1","code":"currency","name":"Currency",)"
        R"("grouping":"currency"},"slotId":"s-1","reward":{"id":"c-1","code":"coins","name":"Coins",)"
        R"("grouping":"currency"},"isActive":true,"coinsEquivalent":501}],"hasRedemptionLimit":true,)"
        R"("redemptionLimit":1,"isActive":true,"pricing":{"value":{"inCoins":700,"inGBP":7.99},)"
        R"("price":{"inGBP":3.99,"inUSD":4.99,"product":"offer.4"},)"
        R"("discount":{"offer":0.5,"player":0.1,"product":0.2,"final":0.6}},"rank":3}}})",
        "redemptionLimit rank"),
};

TEST(BankModels, ReadTheirAnswers)
{
    for (const Answer& answer : answers)
        expectReadable(answer);
}

TEST(BankModels, WriteTheirBodies)
{
    const Body bodies[] = {
        {Engine::writeJson(Server::Bank::PostClaimRewardForAdsBody{"t.o-k=en"}), R"({"token":"t.o-k=en"})"},
    };
    // The text is compared letter by letter, so the names, their order and the absence of spaces
    // are all part of the check.
    for (const auto& [written, text] : bodies)
        EXPECT_EQ(written, text);
}

TEST(BankModels, BlueprintsDescribeThemselves)
{
    using Blueprint = Server::PersonalizedOffers::BlueprintsResponse::Blueprint;
    // The name contains %2, which is a placeholder for QString::arg. Were the text filled in by
    // one arg call after another, a later value would land inside the name. The second slot has a
    // null reward, which must come out as nothing after its label.
    const Blueprint blueprint{
        "b-1",    "50 %2",
        "double", Engine::DateTime(2024, 4, 1, 10),
        true,     Blueprint::Config{{{{"s-1", "currency", "coins"}, {"s-2", "skill", QString()}}}, {}, {}}};
    // Dates are written with the month first, so April 1 is 04/01, flags as True with a capital,
    // and each slot on a line of its own.
    EXPECT_EQ(blueprint.ToString(), "id:b-1, name:50 %2, code:double, createdAt:04/01/2024 10:00:00, isActive:True, "
                                    "config: Slots\nid: s-1, type: currency, reward: coins"
                                    "\nid: s-2, type: skill, reward: ");
    // Without slots the heading remains, with no line break after it.
    EXPECT_EQ(Blueprint::Config().ToString(), "Slots");
    // The value is given first but written last.
    EXPECT_EQ((Blueprint::Config::BlueprintImage{"sky", "back"}).ToString(), "placement: back, value: sky");
}

// A target with a text and a number, into which the converter puts the name of a property and its
// value.
struct Grant {
    QString What;
    qint64 HowMuch = 0;
    static void Fields(auto& model, auto& field)
    {
        field("what", model.What);
        field("howMuch", model.HowMuch);
    }
};

TEST(BankModels, StarterPackRewardsReadAsNameAndValue)
{
    const auto read = [](const char* text) { return Server::StarterPackRewardConverter::Read<Grant>(text); };
    const auto reward = read(R"({"levels":2,"what":"x","coin":5})").value;
    ASSERT_TRUE(reward);
    // It is the property's name that lands here, not the "x" given for "what", although Grant has
    // a field of that name. The levels, first in the text, are not taken either.
    EXPECT_EQ(reward->What, "coin");
    EXPECT_EQ(reward->HowMuch, 5);
    // An unknown property is no error: a value comes back, with its name left null. Callers have
    // to expect such a reward.
    EXPECT_TRUE(read(R"({"other":2})").value->What.isNull());
    // The value here is a text, while HowMuch is a number, so the reading fails instead of giving
    // a zero.
    EXPECT_TRUE(read(R"({"skillName":"lawyer"})").error);
    EXPECT_TRUE(read("[]").error);
    // The target matters as well: the coin that Grant can take is an error for StarterPackReward,
    // which has to be read in the ordinary way, as in the table above.
    EXPECT_TRUE(Server::StarterPackRewardConverter::Read<Server::StarterPackReward>(R"({"coin":5})").error);
}

}  // namespace
