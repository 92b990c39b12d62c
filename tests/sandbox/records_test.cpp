// The answers are what the client's own records expect: each reads into its record, and neither side has a member that
// the other does not know.
#include "tests/sandbox/sandbox_world.h"

#include "sandbox/state/player.h"
#include "server/models/achievements.h"
#include "server/models/activities.h"
#include "server/models/agent.h"
#include "server/models/announcements.h"
#include "server/models/authentication.h"
#include "server/models/bank.h"
#include "server/models/category_trends.h"
#include "server/models/chests.h"
#include "server/models/collections.h"
#include "server/models/configs.h"
#include "server/models/leaderboards.h"
#include "server/models/lootboxes.h"
#include "server/models/marketplace.h"
#include "server/models/offers.h"
#include "server/models/paperwork.h"
#include "server/models/personalized_offers.h"
#include "server/models/player.h"
#include "server/models/portfolio.h"
#include "server/models/portfolio_card.h"
#include "server/models/premium_venues.h"
#include "server/models/profit.h"
#include "server/models/property_level.h"
#include "server/models/quests.h"
#include "server/models/quests_challenges.h"
#include "server/models/referral.h"
#include "server/models/rewards.h"
#include "server/models/server_time.h"
#include "server/models/shares.h"
#include "server/models/starter_packs.h"
#include "server/models/stock_exchange.h"
#include "server/models/translations.h"
#include "server/models/upgrades.h"
#include "server/models/venues.h"

using Sandbox::Json;
using Sandbox::toJson;
using namespace Server;

namespace {

// Texts that were not sent are null, and so is what may be absent. Empty texts differ.
struct Texts {
    // Visits a record that has been read and turns each null text into an empty one. compare()
    // passes over null, so without this step a required text that was not sent would look like one
    // that may be absent. The type picks the branch at compile time, and a type that fits none of
    // them, such as a number, is left alone.
    template <class T>
    void operator()(std::string_view, T& member)
    {
        using namespace Engine;
        if constexpr (std::is_same_v<T, QString>) {
            // Asks for null and not for empty: in Qt an empty text need not be null, and only a
            // null one was not sent.
            if (member.isNull())
                member = QStringLiteral("");
        } else if constexpr (JsonDetail::isOptional<T>) {
            // An empty optional stays empty, so it is still written as absent. One that holds a
            // value is visited like any other member.
            if (member)
                (*this)({}, *member);
        } else if constexpr (JsonList<T>) {
            for (auto& element : member)
                (*this)({}, element);
        } else if constexpr (JsonModel<T>) {
            // Fields() calls this object back for the members of the record, which is how nested
            // records are reached at any depth.
            T::Fields(member, *this);
        }
    }
    // Members that a record hands over through text() are left as they are.
    void text(std::string_view, auto&) {}
};

// Fixture that holds an answer against the client's record for it. The expect() with a path
// fetches the answer and passes it to the expect() with a reply, which reads it into the record,
// writes the record back to JSON and compares the two in both directions. Only names and structure
// are compared, not values.
class SandboxRecords : public SandboxWorld {
protected:
    // A reward has the texts of its kind, and only a refusal a result.
    static bool isRare(const QString& place, const Json& value)
    {
        // Both conditions must hold. The value has to be an empty text, and its place is either
        // the member result at the top or something inside a list whose name ends in "ewards",
        // which fits both "rewards" and "hiddenRewards". A result further down is not excused.
        return value == toJson("") && (place == ".result" || place.contains("ewards[]."));
    }

    // The members of `a` that `b` lacks, at any depth. Nothing may be left out.
    static void compare(const Json& a, const Json& b, const QString& place, QStringList& missing)
    {
        // Elements are paired by position, as far as the shorter list goes. A different number of
        // elements is therefore not reported, and the place gets "[]" instead of an index.
        for (qsizetype i = 0; i < std::min(a.elements().size(), b.elements().size()); ++i)
            compare(a.elements()[i], b.elements()[i], place + "[]", missing);
        for (const auto& [name, value] : a.members()) {
            // Names are matched without regard to case, so "Location" in one and "location" in the
            // other count as the same member.
            const auto match = std::ranges::find_if(
                b.members(), [&](const auto& other) { return other.first.compare(name, Qt::CaseInsensitive) == 0; });
            // Present on both sides, so the search goes on inside. Otherwise the name is reported,
            // but only if b is a record here: where b has null, its members cannot be expected. A
            // null value in a is passed over too. Since places carry no index, a member missing in
            // twenty elements appears once, for example as "[].venue.name".
            if (match != b.members().end())
                compare(value, match->second, place + '.' + name, missing);
            else if (b.isRecord() && !value.isNull() && !isRare(place + '.' + name, value)
                     && !missing.contains(place + '.' + name))
                missing.append(place + '.' + name);
        }
    }

    template <class T>
    void expect(const char* service, QString path = {})
    {
        // The path is taken by value and changed here. VENUE and PLAYER stand for ids that are
        // known only at run time, so the member venue must be set before a path that contains
        // VENUE is used.
        path.replace("VENUE", venue).replace("PLAYER", client.playerId);
        expect<T>(client.get(service, path), service + path);
    }
    template <class T>
    void expect(const Reply& reply, const QString& call)
    {
        // Names the call in every failure below, since all calls share these same lines.
        SCOPED_TRACE(call.toStdString());
        EXPECT_EQ(reply.status, 200) << reply.body.constData();
        auto read = Engine::readJson<T>(reply.body);
        // A failed ASSERT leaves only this function. The calling test goes on with its next
        // answer, so one run shows all the answers that do not fit.
        ASSERT_TRUE(read.value) << (read.error ? read.error->toString().toStdString() : "nothing");
        // An empty list or record has no members to compare and would pass unseen. The tests
        // therefore have to bring about a state in which each answer has content.
        EXPECT_TRUE(reply.body != "[]" && reply.body != "{}") << "an empty answer shows nothing";
        // Must come before the record is written back, because the comparison sees only the
        // written form.
        Texts()({}, *read.value);
        QStringList unknown, absent;
        // What the record does not know is gone after this round trip, and what it has but was not
        // sent appears. That makes both kinds of difference visible.
        const Json known = *Engine::readJson<Json>(Engine::writeJson(*read.value)).value;
        // If a reply has members a and b while the record has a and c, this call finds ".b" and
        // the next one, with the sides exchanged, finds ".c".
        compare(reply.json(), known, {}, unknown);
        compare(known, reply.json(), {}, absent);
        // The names are joined into one text so that a failure prints all of them, not just their
        // number.
        EXPECT_EQ(unknown.join(' ').toStdString(), "") << "sent, but not known to the client";
        EXPECT_EQ(absent.join(' ').toStdString(), "") << "known to the client, but not sent";
    }

    // Watches an advert: takes its token and claims the reward.
    template <class T>
    void expectClaim(const char* service, const QString& path)
    {
        // Each claim needs a token of its own, fetched just before. The claim goes to the path of
        // the token with "/claim" added.
        const Json token = client.get(service, path + "/ad-reward-token").json()["token"];
        expect<T>(client.post(service, path + "/ad-reward-token/claim", Sandbox::record({{"token", token}})), path);
    }

    // The id that replaces VENUE in paths. Each test sets it before its first use.
    QString venue;
};

TEST_F(SandboxRecords, ThatAreReadMatchTheClients)
{
    // Enough for 600 shares now and for the level-up later in this test.
    order("set player/balance/cash 100000000");
    venue = venueWith(600);
    // Nothing further makes sense without this holding: the portfolio, the paperwork and the rent
    // estimations would be empty lists, which expect() rejects. The purchase also opens the
    // paperwork that some of the calls ask about.
    ASSERT_EQ(buy(venue, 600).status, 200);

    expect<Server::Achievements>("ACHIEVEMENT_URL", "/?player_id=PLAYER");
    expect<QList<Server::Activity>>("ACTIVITIES_URL", "/?since=2026-04-04T12:00:00.0000Z");
    expect<QList<Server::Agent::AgentTravelCard>>("AGENT_V1_URL", "/cards/instant-travel");
    expect<QList<Server::Announcement>>("ANOUNCEMENT_URL", "/?appId=test");
    expect<Server::CategoryTrends::CategoriesTrend>("CATEGORY_TRENDS_URL", "/v2");
    expect<Server::CategoryTrends::NextTrendUnlock>("CATEGORY_TRENDS_URL", "/next/unlock");
    expect<QList<Server::CategoryTrends::Venue>>("CATEGORY_TRENDS_URL",
                                                 "/venues?latitude=51.5&longitude=-0.1&category=category.hotel");
    expect<Server::Chests::Chest>("CHESTS_URL", "/multi");
    expect<QList<Server::Collection>>("COLLECTION_URL", "/player/PLAYER");
    expect<Server::Configs::Config>("CONFIGS_URL");
    expect<QList<Server::Bank::ContractBundles>>("CONTRACT_BUNDLES_URL");
    expect<Server::Portfolio::DoubleRent>("DOUBLE_RENT_URL", "/double-rent/ad-reward-token");
    expect<Server::Leaderboards::Leaderboard>("LEADERBOARDS", "/qev/api/v1.0/player_position?type=all");
    expect<Server::Lootboxes::LootboxConfigData>("LOOTBOXES_URL", "/config");
    expect<QList<Server::Lootboxes::PromotedLootboxData>>("LOOTBOXES_URL", "/promoted");
    expect<QList<Server::Auction>>("MARKETPLACE_URL", "/");
    expect<QList<Server::NFT::Venue>>("NFT_URL", "/");
    expect<Server::PropertyOffers>("OFFERS_URL", "/config");
    // Has to be asked while the purchase's paperwork is still open, so the clock must not move
    // before it.
    expect<QList<Server::PaperworkInfo>>("PAPERWORK_URL");
    expect<Server::PersonalizedOffers::Nominations>("PERSONALIZED_OFFERS_URL", "/nomination?platform=android");
    expect<Server::PlayerSummary>("PLAYER_URL", "/?playerId=PLAYER");
    expect<Server::Profile::PlayerProfile>("PLAYER_URL", "/profile/PLAYER");
    expect<Server::Profile::ProfileCompletedState>("PLAYER_URL", "/profile/completed");
    expect<Server::Profile::Update::Cost>("PLAYER_URL", "/profile/update/cost");
    expect<Server::Profile::Update::UpdateCost>("PLAYER_URL", "/v2/profile/update/cost");
    expect<QList<Server::Skills::Skill>>("PLAYER_URL", "/skills");
    expect<QList<Server::Portfolio::Property>>("PORTFOLIO_URL", "/");
    expect<Server::Portfolio::PortfolioConfig>("PORTFOLIO_URL", "/config");
    expect<QList<Server::Portfolio::RentEstimation>>("PORTFOLIO_URL", "/daily-rent-estimations");
    expect<Engine::OrderedMap<Server::Shares::Share>>("PORTFOLIO_URL", "/owned?id=VENUE");
    expect<Server::PropertyStateView::Root>("PORTFOLIO_URL", "/property/states/view");
    expect<Engine::OrderedMap<int>>("PORTFOLIO_URL", "/property/valuation-level?id=VENUE");
    expect<Server::GetPortfolioCard::Root>("PORTFOLIO_URL", "/property/VENUE/card");
    expect<Server::Portfolio::VenueDetails>("PORTFOLIO_URL", "/VENUE/details");
    expect<QList<Server::Portfolio::ShareHolder>>("PORTFOLIO_URL", "/VENUE/shareholders");
    expect<Server::ShareholdersTiers>("PORTFOLIO_URL", "/VENUE/shareholders/tiers");
    expect<Server::Profit::CashRecovery>("PROFIT_URL", "/cash-recovery");
    expect<Server::Profit::Estimate>("PROFIT_URL", "/daily-estimations-detailed/VENUE");
    expect<Server::Profit::BuyEstimation>("PROFIT_URL", "/property/VENUE/buy-estimation");
    expect<Server::Profit::RentAvailableToCollect>("PROFIT_URL", "/rent");
    expect<Server::Profit::RentExtensions>("PROFIT_URL", "/rent-extensions");
    expect<Server::Profit::RentCollectionDate>("PROFIT_URL", "/PLAYER/collection-date");
    expect<Server::PropertyLevelInfo>("PROPERTY_LEVEL_URL", "/VENUE");
    expect<QList<Server::QuestsChallenges::QuestsChallenges>>("QUESTS_CHALLENGES_URL", "/summary");
    expect<Server::Tasks>("QUESTS_URL", "/beginner");
    expect<Server::FreeBoost>("REWARDS_URL", "/free-boost");
    expect<Server::Bank::RewardConfig>("REWARDS_URL", "/free-coins");
    expect<Server::Bank::AdToken>("REWARDS_URL", "/free-influence/ad-reward-token");
    expect<Server::Reward::LevelUp>("REWARDS_URL", "/levelup");
    expect<Server::Reward::PaperworkSpeedUp>("REWARDS_URL", "/paperwork/VENUE");
    expect<QList<Server::Shares::PrintingCard>>("SHARES_URL", "/cards/printing");
    expect<Server::Shares::PrintShares>("SHARES_URL", "/ondemand/VENUE");
    expect<QList<Server::StarterPackConfig>>("STARTER_PACK_URL", "/config");
    expect<Server::PlayerState>("STARTER_PACK_URL", "/player-state");
    expect<Server::Broker::BusyBroker>("STOCK_EXCHANGE_URL", "/broker/is-busy/coin/influence");
    expect<Server::Graph::Price>("STOCK_EXCHANGE_URL", "/paperwork/speed-up/coin/influence");
    expect<Server::Broker::Paperwork>("STOCK_EXCHANGE_URL", "/paperwork/coin/influence");
    expect<Server::Graph::PriceGraph>("STOCK_EXCHANGE_URL", "/price-graph/coin/influence/sell");
    expect<Server::Configs::ServerTime>("TIME_URL", "/now");
    expect<QList<Server::Translations::Language>>("TRANSLATIONS_URL", "/languages");
    expect<QList<Server::UpgradeCard>>("UPGRADES_URL", "/cards/free-upgrade");
    expect<QList<Server::Venues::Venue>>("VENUES_URL", HERE);

    // What only shows after a while, or on the way.
    client.post("AGENT_V2_URL", "/travel",
                Sandbox::record({{"destination", Sandbox::Position{51.5, -0.1}},
                                 {"playerLocation", Sandbox::Position{51.5, -0.2}}}));
    // These three calls need an agent who is still travelling, so they follow the order at once.
    // The trip covers 0.1 degrees of longitude, about 7 km at this latitude.
    expect<Server::Agent::AgentLocation>("AGENT_V2_URL");
    expect<Server::Agent::SpeedUpPrice>("AGENT_V2_URL", "/speed-up/coin/cost");
    expect<Server::Agent::SpeedUpAdvert>("AGENT_V2_URL", "/speed-up/advert/ad-reward-token");
    // Must not come earlier, since the calls about the journey above count on a clock that has not
    // moved.
    server.advance(3600);
    ASSERT_EQ(client.post("PORTFOLIO_URL", "/player/property/" + venue + "/level-up").status, 200);
    // The level-up has just begun, which gives this answer something to tell. Its path has "state"
    // and an id, where the earlier call had "states" for the whole portfolio.
    expect<Server::PropertyStateView::Root>("PORTFOLIO_URL", "/property/state/view?id=VENUE");
    // Asked a second time on purpose: the first was for a venue at rest, this one is for a venue
    // being built up, and the record has to fit both.
    expect<Server::PropertyLevelInfo>("PROPERTY_LEVEL_URL", "/VENUE");
    expect<QList<Server::Offers::Offer>>("OFFERS_URL", "/");

    // What needs an id out of another answer.
    const Json promotion = client.get("LOOTBOXES_URL", "/promoted").list().value(0);
    // value(0) gives an empty Json if there is no element, where an index would reach outside the
    // list. A missing promotion then shows as a failed expectation below and not as a crash.
    const QString landmark = promotion["bundles"].elements().value(0)["venueId"].toText();
    expect<QList<Server::Lootboxes::LootboxBundle>>("LOOTBOXES_URL", '/' + landmark);
    expect<Server::NFT::Venue>("NFT_URL", '/' + landmark);
    expect<Engine::OrderedMap<Server::Venues::Venue>>("VENUES_URL", "/?id=VENUE");
    const Json auction = client.get("MARKETPLACE_URL", "/").list().value(0);
    // A lot is addressed by its venue and its auction id, in this order.
    const QString lot = '/' + auction["venueId"].toText() + '/' + auction["id"].toText();
    // Without a bid the list asked for next could be empty and would be rejected. The smallest
    // amount allowed is offered; if the bid were refused, it would show only there.
    client.post("MARKETPLACE_URL", lot + "/bid", Sandbox::record({{"amount", auction["minimumBid"]}}));
    expect<QList<Server::Bid>>("MARKETPLACE_URL", lot + "/bids");
}

TEST_F(SandboxRecords, ThatAnswerChangesMatchTheClients)
{
    using Sandbox::record;
    // Sets all three currencies at once, since the calls below spend each of them or need enough
    // in reserve.
    order("set player/balance {\"cash\": 100000000, \"coins\": 5000, \"influence\": 5000}");
    venue = venueWith(600);
    const QString property = "/player/property/" + venue;
    // The reply of the purchase is itself under test here. The steps that follow depend on it, as
    // they build up, sell from and collect for this venue.
    expect<Server::Portfolio::BuyVenue>(buy(venue, 600), "buy");
    // Lets rent pile up for the collection below, which is refused when it comes too soon.
    server.advance(3600);
    expect<Server::PostLevelUp::LevelUp>(client.post("PORTFOLIO_URL", property + "/level-up"), "level up");
    expect<Server::Portfolio::BuyUpgrade>(client.post("PORTFOLIO_URL", property + "/upgrade/2/buy"), "upgrade");
    expect<Server::Sell>(client.post("PORTFOLIO_URL", "/sell", record({{"id", venue}, {"shares", 5}})), "sell");
    expect<Server::Profit::RentCollect>(client.post("PROFIT_URL", "/rent"), "rent");
    expect<Server::Skills::PostBuySkillResponse>(
        client.post("PLAYER_URL", "/skills/buy", record({{"skill", "Lawyer"}})), "skill");
    expect<Server::PlayerBalance>(client.post("PLAYER_URL", "/refill", record({{"coins", 5}})), "refill");
    expect<Server::CategoryTrends::CategoriesTrend>(client.post("CATEGORY_TRENDS_URL", "/next/unlock"), "trend");
    // There are levels to claim because the large purchase above raised the player's level.
    expect<Server::Reward::LevelUpClaimedReward>(client.post("REWARDS_URL", "/levelup/claim"), "new levels");
    expect<Server::FreeBoost>(client.post("REWARDS_URL", "/free-boost/claim"), "free boost");
    // This claim and the next also count as watched adverts, which the daily task further down
    // relies on.
    expectClaim<Server::Bank::ClaimReward>("REWARDS_URL", "/free-coins");
    expectClaim<Server::Profit::Request::PostDoubleRent>("DOUBLE_RENT_URL", "/double-rent");
    // The levels were claimed a few lines above and are paid only once. Setting the mark back to 1
    // makes them due again, so that the doubled form can be read too.
    order("set player/rewardedLevel 1");
    expect<Server::Reward::LevelUpDoubleReward>(client.post("REWARDS_URL", "/levelup/double"), "doubled levels");
    // Sets the counters of the beginner's quest high enough to finish it. With a goal still open
    // the request below would answer 409 and no prize.
    order(R"(set player/quest {"buyPropertyOnNearby": 9, "collectIncome": 9, "useBoost": 9, "refillCash": 9,)"
          R"("collectChestsRewards": 9, "watchVideoToEarnCoins": 9, "buyPropertyWithAgent": 9})");
    expect<Server::Prize>(client.post("QUESTS_URL", "/beginner"), "prize");

    const Json place = record({{"latitude", 51.5}, {"longitude", -0.1}});
    // The places lie 0.1 degrees of latitude apart, about 11 km, so the agent is still on the way
    // when the two speed-ups are tried.
    const Json travel =
        record({{"destination", place}, {"playerLocation", record({{"latitude", 51.6}, {"longitude", -0.1}})}});
    expect<Server::Agent::DispatchAgentResponse>(client.post("AGENT_V2_URL", "/travel", travel), "travel");
    // The advert has to come before the coins, because the coins take the agent to his destination
    // at once and leave no journey to shorten.
    expectClaim<Server::Agent::PostSpeedUpForAdResponse>("AGENT_V2_URL", "/speed-up/advert");
    expect<Server::Agent::SpeedupForCoinsResponse>(client.post("AGENT_V2_URL", "/speed-up/coin"), "faster travel");

    // The last point of the price graph. An exchange names its rate by the id of such a point, not
    // by a number, so the graph must be fetched first.
    const Json rate =
        client.get("STOCK_EXCHANGE_URL", "/price-graph/coin/influence/sell").json()["values"].elements().last();
    // Sells 5 coins for influence. Only the amount sold is given; what is received follows from
    // the rate.
    const Json exchange = record({{"exchangeRateInTimeId", rate["exchangeRateInTime"]["id"]},
                                  {"sellCurrencyAmount", record({{"currency", "coin"}, {"amount", 5}})},
                                  {"buyCurrency", "influence"}});
    expect<Server::Broker::ConfirmationBroker>(client.put("STOCK_EXCHANGE_URL", "/broker/coin/influence", exchange),
                                               "exchange");
    const Json invitation =
        record({{"linkPayload", record({{"campaignID", "spring"}, {"referrerPlayerID", "person-03"}})}});
    expect<Server::LinkConfirmation>(client.put("REFERRAL_URL", "/link/open", invitation), "invitation");
    // Can be claimed because the rent was collected earlier in this test.
    const Json task = record({{"challengeId", "Daily"}, {"taskId", "collect_rent"}});
    expect<Server::QuestsChallenges::ClaimQuestChallenge>(client.put("QUESTS_CHALLENGES_URL", "/claim/task", task),
                                                          "task");
    // Collecting rent alone does not bring enough points for the bronze checkpoint, so a second
    // task is claimed. Its reply is not examined; if it failed, the checkpoint after it would be
    // refused.
    client.put("QUESTS_CHALLENGES_URL", "/claim/task", record({{"challengeId", "Daily"}, {"taskId", "watch_video"}}));
    const Json checkpoint = record({{"challengeId", "Daily"}, {"challengeCheckpointId", "bronze"}});
    expect<Server::QuestsChallenges::ClaimedChallengeReward>(
        client.put("QUESTS_CHALLENGES_URL", "/claim/challenge-checkpoint", checkpoint), "checkpoint");
    const Json lootbox = record({{"productId", "com.morveskgames.tarvenorgo.lootbox.multi"}});
    expect<Server::Lootboxes::LootboxReward>(client.post("STORE", "/purchase", lootbox), "lootbox");

    server.advance(4 * 3600);  // the next chest holds coins, which can be doubled
    const Json chest = client.get("CHESTS_URL", "/multi").json();
    // The first card of a chest must be taken for free and the others must not, so the cost
    // changes after the first round of the loop.
    Json cost = toJson("free-cost");
    for (const Json& reward : chest["hiddenRewards"].elements()) {
        const Reply reply = client.post("CHESTS_URL", "/multi/" + chest["id"].toText(),
                                        record({{"rewardId", reward}, {"claimCost", cost}}));
        // The kind of reward differs from card to card, so it is read through a pointer to the
        // common type and not with expect(). Both the reading and the pointer are checked, as a
        // successful read could still leave the pointer null.
        const auto read = Engine::readJson<std::shared_ptr<Server::Chests::Rewards::Reward>>(reply.body);
        EXPECT_TRUE(read.value && *read.value) << reply.body.constData();
        cost = toJson("coins-cost");
    }
    // Comes after the cards have been taken: what is doubled is a reward already received from
    // this chest.
    expect<Server::Reward::ChestRewardDoubleReward>(
        client.post("REWARDS_URL", "/double-chest/" + chest["id"].toText() + "/double"), "doubled chest");

    expect<Server::UserInfo>(client.post("AUTHENTICATION_SVC_URL", "/guest/register?device=other"), "guest");
}

}  // namespace
