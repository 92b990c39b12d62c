/*
 * Checks the JSON of owned venues: purchases, sales, shares, earnings, upgrades, level-ups and
 * shareholders. For answers, a document and its C++ type are joined by answer into a row of a
 * constant table, and the reading test passes the rows on to expectReadable. For requests, the
 * writing test fills the body types, turns them into text with Engine::writeJson and compares that
 * text with a literal. The two halves have no data in common, so either test can run alone. A new
 * model normally needs just a row in one of the two tables, not a new test.
 */
#include "server/models/portfolio_card.h"
#include "server/models/profit.h"
#include "server/models/shares.h"
#include "tests/server/models/wire_case.h"

using namespace Server;
using namespace WireTest;

namespace {

// Blocks that share member names have separate number ranges: dailyEstimations runs from 2 to 13
// and nextTierDailyEstimations from 15 to 26, so filling one from the other is visible. Thresholds
// are whole numbers above 32 bits in ShareholdersTiers but fractions such as 2.25 in
// PortfolioConfig, so the two cannot share an integer type. OrderedMap documents are objects keyed
// by venue, not arrays. The second argument names members; Finished.tier carries its parent
// because tier also occurs among the estimations, while PropertyStateView has one tier and uses
// the plain name.
const Answer answers[] = {
    answer<QList<Server::Portfolio::Property>>(
        R"([{"venue":{"id":"id-2","name":"Cafe Aurora","address":{"street":"Ring 7","city":"Graz",)"
        R"("postalCode":"8010","country":"Austria","countryCode":"AT"},"location":{"latitude":11.123456789,)"
        R"("longitude":12.123456789},"category":{"id":"id-14","fsCategoryID":"fs-12",)"
        R"("collectionID":"collection.food","nameID":"category.cafe","valuationLevel":18},"extras":{"tags":["new",)"
        R"("hot"],"gdp":21,"distance":22,"photo":23,"nftTier":24,"cardUrl":"https://a.example/c.png"},)"
        R"("isSpecial":true,"categoryId":"category-27"},"shareValue":5000000028,"shares":5000000029,)"
        R"("totalShares":5000000030,"boughtShares":5000000031,"purchase":{"date":"2024-05-01T10:33:00Z",)"
        R"("priceCash":5000000034,"priceCoins":5000000035},"paperwork":{"id":"id-37",)"
        R"("endDate":"2024-05-01T10:38:00Z","finishCost":5000000039},"auction":"auction-9","shareholderTier":"top"}])",
        "gdp distance photo nftTier finishCost"),
    answer<QList<Server::Portfolio::RentEstimation>>(R"([{"id":"id-1","profit":2.123456789,"guaranteed":3.123456789}])",
                                                     "guaranteed"),
    answer<Server::Portfolio::VenueDetails>(
        R"({"valuation":5000000001,"price":{"cash":5000000003,"regularCash":5000000004,"coins":5000000005,)"
        R"("cashExchange":5000000006,"influence":7.123456789,"influenceMinimalCost":8.123456789,)"
        R"("contract":{"tier":10,"cost":5000000011},"contractMinimalCost":5000000012,"onTrend":true,)"
        R"("influenceFee":5000000014},"estimatedEarnings":{"rent":5000000016,"costs":5000000017},)"
        R"("estimations":{"rent":5000000019,"costs":5000000020,"profit":5000000021,"guaranteed":22}})",
        "guaranteed"),
    answer<Server::Portfolio::BuyVenue>(
        R"({"paperwork":{"id":"id-2","endDate":"2024-05-01T10:03:00Z","finishCost":5000000004},)"
        R"("balance":{"cash":1000000000000000000006,"coins":5000000007,"influence":5000000008,)"
        R"("contract1":5000000009,"contract2":5000000010,"contract3":5000000011,"contract4":5000000012,)"
        R"("contract5":5000000013}})",
        "finishCost"),
    answer<Server::Sell>(
        R"({"balance":{"cash":1000000000000000000002,"coins":5000000003,"influence":5000000004,)"
        R"("contract1":5000000005,"contract2":5000000006,"contract3":5000000007,"contract4":5000000008,)"
        R"("contract5":5000000009}})"),
    answer<Server::Portfolio::BuyUpgrade>(
        R"({"balance":{"cash":1000000000000000000002,"coins":5000000003,"influence":5000000004,)"
        R"("contract1":5000000005,"contract2":5000000006,"contract3":5000000007,"contract4":5000000008,)"
        R"("contract5":5000000009},"upgrade":{"id":11,"price":5000000012,"isBought":true,)"
        R"("priceDetails":{"net":15.123456789,"list":16.123456789,"currency":"coin",)"
        R"("discounts":[{"value":19.123456789,"name":"Cafe Aurora"}]}}})"),
    answer<QList<Server::Portfolio::ShareHolder>>(
        R"([{"player":{"avatar":"https://a.example/avatars/7","id":"id-3","level":4,"name":"Cafe Aurora",)"
        R"("photo":"https://a.example/p.jpg"},"shares":5000000007,"shareValue":5000000008}])"),
    answer<Server::Portfolio::DoubleRent>(
        R"({"claims":{"id":"id-2","version":"1","data":4,"playerId":"player-5","secret":"xyz"},"token":"t.o-k=en"})",
        "data"),
    answer<Server::Profit::Request::PostDoubleRent>(R"({"available":true})"),
    answer<Engine::OrderedMap<Server::Shares::Share>>(
        R"({"venue-1":{"maxShares":5000000001,"boughtShares":5000000002}})"),
    answer<Server::GetPortfolioCard::Root>(
        R"({"dailyEstimations":{"profit":2.123456789,"revenue":3.123456789,"costs":4.123456789,"boost":5.123456789,)"
        R"("collection":6.123456789,"tarvenor":7.123456789,"innovator":8.123456789,"upgrades":9.123456789,)"
        R"("tier":10.123456789,"specialVenue":11.123456789,"guaranteed":12.123456789,)"
        R"("shareholderTier":13.123456789},"nextTierDailyEstimations":{"profit":15.123456789,"revenue":16.123456789,)"
        R"("costs":17.123456789,"boost":18.123456789,"collection":19.123456789,"tarvenor":20.123456789,)"
        R"("innovator":21.123456789,"upgrades":22.123456789,"tier":23.123456789,"specialVenue":24.123456789,)"
        R"("guaranteed":25.123456789,"shareholderTier":26.123456789},"levelUp":{"Finished":{"tier":5000000029,)"
        R"("nextTierValuation":5000000030,"costInCash":5000000031,"costInCoin":5000000032},)"
        R"("InProgress":{"from":5000000034,"to":5000000035,"end":"2024-05-01T10:36:00Z","costInCoin":5000000037,)"
        R"("nextTierValuation":5000000038}},"upgrades":[{"id":40,"price":5000000041,"isBought":true,)"
        R"("priceDetails":{"net":44.123456789,"list":45.123456789,"currency":"coin",)"
        R"("discounts":[{"value":48.123456789,"name":"Cafe Aurora"}]}}],)"
        R"("shareholders":[{"player":{"avatar":"https://a.example/avatars/7","id":"id-53","level":54,)"
        R"("name":"Cafe Aurora","photo":"https://a.example/p.jpg"},"shares":5000000057,"shareValue":5000000058}],)"
        R"("totalShares":5000000059,"purchaseAllowed":true})",
        "guaranteed Finished.tier nextTierValuation costInCash costInCoin from to end"),
    answer<Engine::OrderedMap<Server::PropertyStateView::PropertyStateView>>(
        R"({"venue-1":{"ownedView":{"maxShares":2,"boughtShares":3},"levelUp":{"Finished":{"tier":5000000006,)"
        R"("nextTierValuation":5000000007,"costInCash":5000000008,"costInCoin":5000000009},)"
        R"("InProgress":{"from":5000000011,"to":5000000012,"end":"2024-05-01T10:13:00Z","costInCoin":5000000014,)"
        R"("nextTierValuation":5000000015}}}})",
        "tier nextTierValuation costInCash costInCoin from to end"),
    answer<Server::PostLevelUp::LevelUp>(
        R"({"from":5000000001,"to":5000000002,"started":"2024-05-01T10:03:00Z","length":"PT2H"})", "from to"),
    answer<Server::ShareholdersTiers>(
        R"({"top":{"profile":{"player":{"id":"id-4","name":"Cafe Aurora","photo":"https://a.example/p.jpg",)"
        R"("avatar":"https://a.example/avatars/7","level":5000000008},"shares":5000000009,"shareValue":5000000010},)"
        R"("majority":true},"big":[{"profile":{"player":{"id":"id-15","name":"Cafe Aurora",)"
        R"("photo":"https://a.example/p.jpg","avatar":"https://a.example/avatars/7","level":5000000019},)"
        R"("shares":5000000020,"shareValue":5000000021},"majority":true}],)"
        R"("thresholds":{"majorityThreshold":5000000024,"topThreshold":5000000025,"bigThreshold":5000000026}})"),
    answer<Server::Portfolio::PortfolioConfig>(
        R"({"shareholdersTiers":{"majorityThreshold":2.25,"topThreshold":3.25,"bigThreshold":4.25}})"),
    answer<Server::Portfolio::PropertyDetails>(
        R"({"earnings":{"rentBase":2.123456789,"rent":3.123456789,"boost":4.123456789,"costs":5.123456789,)"
        R"("profit":6.123456789,"rentCollection":7.123456789,"tarvenor":8.123456789,"innovator":9.123456789,)"
        R"("rentUpgrades":10.123456789,"rentSkills":11.123456789,"tier":12.123456789,"category":13.123456789,)"
        R"("specialVenue":14.123456789,"guaranteed":15.123456789,"shareholderTier":16.123456789},)"
        R"("dailyEarnings":{"rentBase":18.123456789,"rent":19.123456789,"boost":20.123456789,"costs":21.123456789,)"
        R"("profit":22.123456789,"rentCollection":23.123456789,"tarvenor":24.123456789,"innovator":25.123456789,)"
        R"("rentUpgrades":26.123456789,"rentSkills":27.123456789,"tier":28.123456789,"category":29.123456789,)"
        R"("specialVenue":30.123456789,"guaranteed":31.123456789,"shareholderTier":32.123456789},)"
        R"("levelUp":{"Finished":{"tier":5000000035,"nextTierValuation":5000000036,"costInCash":5000000037,)"
        R"("costInCoin":5000000038},"InProgress":{"from":5000000040,"to":5000000041,"end":"2024-05-01T10:42:00Z",)"
        R"("costInCoin":5000000043,"nextTierValuation":5000000044}},"upgrades":[{"id":46,"price":5000000047,)"
        R"("isBought":true,"priceDetails":{"net":50.123456789,"list":51.123456789,"currency":"coin",)"
        R"("discounts":[{"value":54.123456789,"name":"Cafe Aurora"}]}}],)"
        R"("shareholders":[{"player":{"avatar":"https://a.example/avatars/7","id":"id-59","level":60,)"
        R"("name":"Cafe Aurora","photo":"https://a.example/p.jpg"},"shares":5000000063,"shareValue":5000000064}],)"
        R"("totalShares":5000000065})",
        "guaranteed Finished.tier nextTierValuation costInCash costInCoin from to end"),
};

// Lists, keyed maps and single objects can share this loop because answer returns the same Answer
// type whatever model it is given. The model type is therefore chosen in the table row, and
// nothing here has to change when a row is added. In the rows for level-ups, Finished and
// InProgress are both filled at once, so one document covers both branches.
TEST(PortfolioModels, ReadTheirAnswers)
{
    // Rows are taken by const reference, which avoids copying the long documents and keeps one
    // check from altering the row of another.
    for (const Answer& answer : answers)
        expectReadable(answer);
}

// Covers the buy, sell and double rent requests. Unlike the answers table, which is set up outside
// any test, these bodies are written while the test runs.
TEST(PortfolioModels, WriteTheirBodies)
{
    // Values are matched to members by position. In the purchase, 5 goes to sharesForCash and 0 to
    // sharesForCoins; both are numbers, so exchanging them would still compile, and only the
    // differing values show it. The zero is written out, not dropped. A null QString as context
    // becomes null, whereas "agent" becomes a quoted string, so the member is present in both
    // cases. The token contains a dot, a hyphen and an equals sign, which must reach the text
    // unescaped.
    const Body bodies[] = {
        {Engine::writeJson(Server::PostPortfolioBuy{"v-1", 5, 0, QString()}),
         R"({"id":"v-1","sharesForCash":5,"sharesForCoins":0,"context":null})"},
        {Engine::writeJson(Server::PostPortfolioBuy{"v-1", 5, 0, "agent"}),
         R"({"id":"v-1","sharesForCash":5,"sharesForCoins":0,"context":"agent"})"},
        {Engine::writeJson(Server::PostSell{"v-1", 5}), R"({"id":"v-1","shares":5})"},
        {Engine::writeJson(Server::Portfolio::PostDoubleRent{"t.o-k=en"}), R"({"token":"t.o-k=en"})"},
    };
    // EXPECT, not ASSERT, lets the remaining bodies be compared after one has failed. The match is
    // on the full text, so member order, spacing and the choice between null and an absent member
    // all count.
    for (const auto& [written, text] : bodies)
        EXPECT_EQ(written, text);
}

}  // namespace
