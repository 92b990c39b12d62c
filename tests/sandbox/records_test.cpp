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
using namespace Server::Models;

namespace {

class SandboxRecords : public SandboxWorld {
protected:
    // The members of `a` that `b` lacks, at any depth. Nothing may be left out.
    static void compare(const Json& a, const Json& b, const QString& place, QStringList& missing)
    {
        for (qsizetype i = 0; i < std::min(a.elements().size(), b.elements().size()); ++i)
            compare(a.elements()[i], b.elements()[i], place + "[]", missing);
        for (const auto& [name, value] : a.members()) {
            const auto match = std::ranges::find_if(
                b.members(), [&](const auto& other) { return other.first.compare(name, Qt::CaseInsensitive) == 0; });
            if (match != b.members().end())
                compare(value, match->second, place + '.' + name, missing);
            else if (b.isRecord() && !value.isNull() && !missing.contains(place + '.' + name))
                missing.append(place + '.' + name);
        }
    }

    template <class T>
    void expect(const char* service, QString path = {})
    {
        path.replace("VENUE", venue).replace("PLAYER", client.playerId);
        expect<T>(client.get(service, path), service + path);
    }
    template <class T>
    void expect(const Reply& reply, const QString& call)
    {
        SCOPED_TRACE(call.toStdString());
        EXPECT_EQ(reply.status, 200) << reply.body.constData();
        const auto read = Engine::readJson<T>(reply.body);
        ASSERT_TRUE(read.value) << (read.error ? read.error->toString().toStdString() : "nothing");
        EXPECT_TRUE(reply.body != "[]" && reply.body != "{}") << "an empty answer shows nothing";
        QStringList unknown, absent;
        const Json known = *Engine::readJson<Json>(Engine::writeJson(*read.value)).value;
        compare(reply.json(), known, {}, unknown);
        compare(known, reply.json(), {}, absent);
        EXPECT_EQ(unknown.join(' ').toStdString(), "") << "sent, but not known to the client";
        EXPECT_EQ(absent.join(' ').toStdString(), "") << "known to the client, but not sent";
    }

    // Watches an advert: takes its token and claims the reward.
    template <class T>
    void expectClaim(const char* service, const QString& path)
    {
        const Json token = client.get(service, path + "/ad-reward-token").json()["token"];
        expect<T>(client.post(service, path + "/ad-reward-token/claim", Sandbox::record({{"token", token}})), path);
    }

    QString venue;
};

TEST_F(SandboxRecords, ThatAreReadMatchTheClients)
{
    order("set player/balance/cash 100000000");
    venue = venueWith(600);
    ASSERT_EQ(buy(venue, 600).status, 200);

    expect<Achievement::Achievements>("ACHIEVEMENT_URL", "/?player_id=PLAYER");
    expect<QList<Activities::Activity>>("ACTIVITIES_URL", "/?since=2026-04-04T12:00:00.0000Z");
    expect<QList<Agent::AgentTravelCard>>("AGENT_V1_URL", "/cards/instant-travel");
    expect<QList<Anouncement::Anouncement>>("ANOUNCEMENT_URL", "/?appId=test");
    expect<CategoryTrends::CategoriesTrend>("CATEGORY_TRENDS_URL", "/v2");
    expect<CategoryTrends::NextTrendUnlock>("CATEGORY_TRENDS_URL", "/next/unlock");
    expect<QList<CategoryTrends::Venue>>("CATEGORY_TRENDS_URL",
                                         "/venues?latitude=51.5&longitude=-0.1&category=category.hotel");
    expect<Chests::Chest>("CHESTS_URL", "/multi");
    expect<QList<Collections::Collection>>("COLLECTION_URL", "/player/PLAYER");
    expect<Configs::Config>("CONFIGS_URL");
    expect<QList<Bank::ContractBundles>>("CONTRACT_BUNDLES_URL");
    expect<Portfolio::DoubleRent>("DOUBLE_RENT_URL", "/double-rent/ad-reward-token");
    expect<Leaderboards::Leaderboard>("LEADERBOARDS", "/qev/api/v1.0/player_position?type=all");
    expect<Lootboxes::LootboxConfigData>("LOOTBOXES_URL", "/config");
    expect<QList<Lootboxes::PromotedLootboxData>>("LOOTBOXES_URL", "/promoted");
    expect<QList<Marketplace::Auction>>("MARKETPLACE_URL", "/");
    expect<QList<NFT::Venue>>("NFT_URL", "/");
    expect<Offers::Configs::PropertyOffers>("OFFERS_URL", "/config");
    expect<QList<Paperwork::PaperworkInfo>>("PAPERWORK_URL");
    expect<PersonalizedOffers::Nominations>("PERSONALIZED_OFFERS_URL", "/nomination?platform=android");
    expect<Summary::PlayerSummary>("PLAYER_URL", "/?playerId=PLAYER");
    expect<Profile::PlayerProfile>("PLAYER_URL", "/profile/PLAYER");
    expect<Profile::ProfileCompletedState>("PLAYER_URL", "/profile/completed");
    expect<Profile::Update::Cost>("PLAYER_URL", "/profile/update/cost");
    expect<Profile::Update::UpdateCost>("PLAYER_URL", "/v2/profile/update/cost");
    expect<QList<Skills::Skill>>("PLAYER_URL", "/skills");
    expect<QList<Portfolio::Property>>("PORTFOLIO_URL", "/");
    expect<Portfolio::PortfolioConfig>("PORTFOLIO_URL", "/config");
    expect<QList<Portfolio::RentEstimation>>("PORTFOLIO_URL", "/daily-rent-estimations");
    expect<Engine::OrderedMap<Shares::Share>>("PORTFOLIO_URL", "/owned?id=VENUE");
    expect<Portfolio::PropertyStateView::Root>("PORTFOLIO_URL", "/property/states/view");
    expect<Engine::OrderedMap<int>>("PORTFOLIO_URL", "/property/valuation-level?id=VENUE");
    expect<Portfolio::GetPortfolioCard::Root>("PORTFOLIO_URL", "/property/VENUE/card");
    expect<Portfolio::VenueDetails>("PORTFOLIO_URL", "/VENUE/details");
    expect<QList<Portfolio::ShareHolder>>("PORTFOLIO_URL", "/VENUE/shareholders");
    expect<Portfolio::ShareholdersTiers::ShareholdersTiers>("PORTFOLIO_URL", "/VENUE/shareholders/tiers");
    expect<Profit::CashRecovery>("PROFIT_URL", "/cash-recovery");
    expect<Profit::Estimate>("PROFIT_URL", "/daily-estimations-detailed/VENUE");
    expect<Profit::BuyEstimation>("PROFIT_URL", "/property/VENUE/buy-estimation");
    expect<Profit::RentAvailableToCollect>("PROFIT_URL", "/rent");
    expect<Profit::RentExtensions>("PROFIT_URL", "/rent-extensions");
    expect<Profit::RentCollectionDate>("PROFIT_URL", "/PLAYER/collection-date");
    expect<PropertyLevel::PropertyLevelInfo>("PROPERTY_LEVEL_URL", "/VENUE");
    expect<QList<QuestsChallenges::QuestsChallenges>>("QUESTS_CHALLENGES_URL", "/summary");
    expect<Quests::Tasks>("QUESTS_URL", "/beginner");
    expect<Bank::Reward::FreeBoost>("REWARDS_URL", "/free-boost");
    expect<Bank::RewardConfig>("REWARDS_URL", "/free-coins");
    expect<Bank::AdToken>("REWARDS_URL", "/free-influence/ad-reward-token");
    expect<Reward::LevelUp>("REWARDS_URL", "/levelup");
    expect<Reward::PaperworkSpeedUp>("REWARDS_URL", "/paperwork/VENUE");
    expect<QList<Shares::PrintingCard>>("SHARES_URL", "/cards/printing");
    expect<Shares::PrintShares>("SHARES_URL", "/ondemand/VENUE");
    expect<QList<StarterPacks::StarterPackConfig>>("STARTER_PACK_URL", "/config");
    expect<StarterPacks::PlayerState>("STARTER_PACK_URL", "/player-state");
    expect<StockExchange::Broker::BusyBroker>("STOCK_EXCHANGE_URL", "/broker/is-busy/coin/influence");
    expect<StockExchange::Graph::Price>("STOCK_EXCHANGE_URL", "/paperwork/speed-up/coin/influence");
    expect<StockExchange::Broker::Paperwork>("STOCK_EXCHANGE_URL", "/paperwork/coin/influence");
    expect<StockExchange::Graph::PriceGraph>("STOCK_EXCHANGE_URL", "/price-graph/coin/influence/sell");
    expect<Server::Models::Configs::ServerTime>("TIME_URL", "/now");
    expect<QList<Translations::Language>>("TRANSLATIONS_URL", "/languages");
    expect<QList<Upgrades::UpgradeCard>>("UPGRADES_URL", "/cards/free-upgrade");
    expect<QList<Venues::Venue>>("VENUES_URL", HERE);

    // What only shows after a while, or on the way.
    client.post("AGENT_V2_URL", "/travel",
                Sandbox::record({{"destination", Sandbox::Position{51.5, -0.1}},
                                 {"playerLocation", Sandbox::Position{51.5, -0.2}}}));
    expect<Agent::AgentLocation>("AGENT_V2_URL");
    expect<Agent::SpeedUpCoinsPrice>("AGENT_V2_URL", "/speed-up/coin/cost");
    expect<Agent::SpeedUpAdvert>("AGENT_V2_URL", "/speed-up/advert/ad-reward-token");
    server.advance(3600);
    ASSERT_EQ(client.post("PORTFOLIO_URL", "/player/property/" + venue + "/level-up").status, 200);
    expect<Portfolio::PropertyStateView::Root>("PORTFOLIO_URL", "/property/state/view?id=VENUE");
    expect<PropertyLevel::PropertyLevelInfo>("PROPERTY_LEVEL_URL", "/VENUE");
    expect<QList<Offers::Offer>>("OFFERS_URL", "/");

    // What needs an id out of another answer.
    const Json promotion = client.get("LOOTBOXES_URL", "/promoted").list().value(0);
    const QString landmark = promotion["bundles"].elements().value(0)["venueId"].toText();
    expect<QList<Lootboxes::LootboxBundle>>("LOOTBOXES_URL", '/' + landmark);
    expect<NFT::Venue>("NFT_URL", '/' + landmark);
    expect<Engine::OrderedMap<Venues::Venue>>("VENUES_URL", "/?id=VENUE");
    const Json auction = client.get("MARKETPLACE_URL", "/").list().value(0);
    const QString lot = '/' + auction["venueId"].toText() + '/' + auction["id"].toText();
    client.post("MARKETPLACE_URL", lot + "/bid", Sandbox::record({{"amount", auction["minimumBid"]}}));
    expect<QList<Marketplace::Bid>>("MARKETPLACE_URL", lot + "/bids");
}

TEST_F(SandboxRecords, ThatAnswerChangesMatchTheClients)
{
    using Sandbox::record;
    order("set player/balance {\"cash\": 100000000, \"coins\": 5000, \"influence\": 5000}");
    venue = venueWith(600);
    const QString property = "/player/property/" + venue;
    expect<Portfolio::BuyVenue>(buy(venue, 600), "buy");
    server.advance(3600);
    expect<Portfolio::PostLevelUp::LevelUp>(client.post("PORTFOLIO_URL", property + "/level-up"), "level up");
    expect<Portfolio::BuyUpgrade>(client.post("PORTFOLIO_URL", property + "/upgrade/2/buy"), "upgrade");
    expect<Portfolio::Sell::Sell>(client.post("PORTFOLIO_URL", "/sell", record({{"id", venue}, {"shares", 5}})),
                                  "sell");
    expect<Profit::RentCollect>(client.post("PROFIT_URL", "/rent"), "rent");
    expect<Skills::PostBuySkillResponse>(client.post("PLAYER_URL", "/skills/buy", record({{"skill", "Lawyer"}})),
                                         "skill");
    expect<Summary::PlayerBalance>(client.post("PLAYER_URL", "/refill", record({{"coins", 5}})), "refill");
    expect<CategoryTrends::CategoriesTrend>(client.post("CATEGORY_TRENDS_URL", "/next/unlock"), "trend");
    expect<Reward::LevelUpClaimedReward>(client.post("REWARDS_URL", "/levelup/claim"), "new levels");
    expect<Bank::Reward::FreeBoost>(client.post("REWARDS_URL", "/free-boost/claim"), "free boost");
    expectClaim<Bank::ClaimReward>("REWARDS_URL", "/free-coins");
    expectClaim<Profit::Request::PostDoubleRent>("DOUBLE_RENT_URL", "/double-rent");
    order("set player/rewardedLevel 1");
    expect<Reward::LevelUpDoubleReward>(client.post("REWARDS_URL", "/levelup/double"), "doubled levels");
    order(R"(set player/quest {"buyPropertyOnNearby": 9, "collectIncome": 9, "useBoost": 9, "refillCash": 9,)"
          R"("collectChestsRewards": 9, "watchVideoToEarnCoins": 9, "buyPropertyWithAgent": 9})");
    expect<Quests::Prize>(client.post("QUESTS_URL", "/beginner"), "prize");

    const Json place = record({{"latitude", 51.5}, {"longitude", -0.1}});
    const Json travel =
        record({{"destination", place}, {"playerLocation", record({{"latitude", 51.6}, {"longitude", -0.1}})}});
    expect<Agent::DispatchAgentResponse>(client.post("AGENT_V2_URL", "/travel", travel), "travel");
    expectClaim<Agent::PostSpeedUpForAdResponse>("AGENT_V2_URL", "/speed-up/advert");
    expect<Agent::SpeedupForCoinsResponse>(client.post("AGENT_V2_URL", "/speed-up/coin"), "faster travel");

    const Json rate =
        client.get("STOCK_EXCHANGE_URL", "/price-graph/coin/influence/sell").json()["values"].elements().last();
    const Json exchange = record({{"exchangeRateInTimeId", rate["exchangeRateInTime"]["id"]},
                                  {"sellCurrencyAmount", record({{"currency", "coin"}, {"amount", 5}})},
                                  {"buyCurrency", "influence"}});
    expect<StockExchange::Broker::ConfirmationBroker>(
        client.put("STOCK_EXCHANGE_URL", "/broker/coin/influence", exchange), "exchange");
    const Json invitation =
        record({{"linkPayload", record({{"campaignID", "spring"}, {"referrerPlayerID", "person-03"}})}});
    expect<Referral::LinkConfirmation>(client.put("REFERRAL_URL", "/link/open", invitation), "invitation");
    const Json task = record({{"challengeId", "Daily"}, {"taskId", "collect_rent"}});
    expect<QuestsChallenges::ClaimQuestChallenge>(client.put("QUESTS_CHALLENGES_URL", "/claim/task", task), "task");
    client.put("QUESTS_CHALLENGES_URL", "/claim/task", record({{"challengeId", "Daily"}, {"taskId", "watch_video"}}));
    const Json checkpoint = record({{"challengeId", "Daily"}, {"challengeCheckpointId", "bronze"}});
    expect<QuestsChallenges::ClaimedChallengeReward>(
        client.put("QUESTS_CHALLENGES_URL", "/claim/challenge-checkpoint", checkpoint), "checkpoint");
    const Json lootbox = record({{"productId", "com.morveskgames.tarvenorgo.lootbox.multi"}});
    expect<Lootboxes::LootboxReward>(client.post("STORE", "/purchase", lootbox), "lootbox");

    server.advance(4 * 3600);  // the next chest holds coins, which can be doubled
    const Json chest = client.get("CHESTS_URL", "/multi").json();
    Json cost = toJson("free-cost");
    for (const Json& reward : chest["hiddenRewards"].elements()) {
        const Reply reply = client.post("CHESTS_URL", "/multi/" + chest["id"].toText(),
                                        record({{"rewardId", reward}, {"claimCost", cost}}));
        const auto read = Engine::readJson<std::shared_ptr<Chests::Rewards::Reward>>(reply.body);
        EXPECT_TRUE(read.value && *read.value) << reply.body.constData();
        cost = toJson("coins-cost");
    }
    expect<Reward::ChestRewardDoubleReward>(
        client.post("REWARDS_URL", "/double-chest/" + chest["id"].toText() + "/double"), "doubled chest");

    expect<Auth::UserInfo>(client.post("AUTHENTICATION_SVC_URL", "/guest/register?device=other"), "guest");
}

}  // namespace
