// The arithmetic of the venue cards, and the choice among them.
#include "game/property/premium_payloads.h"
#include "game/property/venue_card.h"
#include "property/buy/buyvenue_view_model.h"
#include "property/owned/profit_value_info.h"
#include "property/sale/sell_to_bank_content.h"
#include "property/shareholders/shareholder_record.h"
#include "property/shareholders/shareholders_tiers_info.h"
#include "tests/support/printing.h"

#include <gtest/gtest.h>

namespace {

using Engine::BigInteger;
using Game::Portfolio::Contract;
using Game::Portfolio::Price;
using Game::PlayerBalance;
using Property::BuyvenueViewModel;

// The price per share is divided into each balance, and the smallest whole number counts. With 70
// cash at 10, 20 coins at 2 and 39 influence at 10 that is the least of 7, 10 and 3. At level 5 a
// quarter of the affordable 100 is offered, 25. For contracts the balance of the price's own tier
// decides: 5 of tier 2 at 2 each pay for 2 shares, whatever tier 1 holds. The result is kept
// between 1 and the shares for sale, even if nothing can be paid.
TEST(BuyRules, OffersAsManySharesAsTheScarcestMeansPaysFor)
{
    const struct {
        const char* what;
        Price price;
        PlayerBalance balance;
        qint64 level;
        qint64 expected;
    } cases[] = {
        {"a beginner is offered a quarter", {.Cash = 10}, {.Cash = 1000}, 5, 25},
        {"from level 6 all", {.Cash = 10}, {.Cash = 1009}, 6, 100},
        {"influence for 3.9",
         {.Cash = 10, .Coins = 2, .Influence = 10},
         {.Cash = 70, .Coins = 20, .Influence = 39},
         6,
         3},
        {"coins", {.Cash = 10, .Coins = 3}, {.Cash = 70, .Coins = 14}, 6, 4},
        {"contracts of the price's tier", {.Contract = Contract{2, 2}}, {.Contract1 = 90, .Contract2 = 5}, 6, 2},
        {"a tier that there is not", {.Contract = Contract{6, 1}}, {.Contract5 = 90}, 6, 1},
        {"at least one", {.Cash = 10}, {.Cash = 3}, 6, 1},
        {"at most those for sale", {.Cash = 10}, {.Cash = BigInteger::powerOfTen(30)}, 6, 400},
    };
    for (const auto& c : cases) {
        // The 400 shares for sale exceed what the other cases can pay for, so they limit just the
        // last one.
        const BuyvenueViewModel model{
            .Price = c.price, .AvailableShares = 400, .PlayerLevel = c.level, .Balance = c.balance};
        EXPECT_EQ(model.SharesUserCanBuy(), c.expected) << c.what;
    }
}

// Whole prices are checked in the order coins, influence, cash, influence fee. For 50 shares at 2
// coins, 100 are needed and 30 are there, so 70 are missing. The printing fee is 0.5 a share but
// at least 40: 50 shares cost 40, and 101 cost 50.5, cut to 50. The influence fee of 400 is not
// added to the 150 for the shares, so a balance of 400 covers both. At 0.5 influence a share, 25
// are needed; if cash is short as well, cash is named first.
TEST(BuyRules, TheButtonLeadsToTheFirstThingThatIsMissing)
{
    using Outcome = BuyvenueViewModel::Outcome;
    const Price all{.Cash = 100, .Coins = 2, .Influence = 3, .InfluenceFee = 400};
    const Game::PrintPricePerShare printing{.Coin = 0.5, .CoinMinimalCost = 40};
    const struct {
        const char* what;
        Price price;
        Game::PrintPricePerShare print;
        qint64 shares;
        PlayerBalance balance;
        Outcome expected;
    } cases[] = {
        {"the coin price before all else", all, printing, 50, {.Coins = 30}, {Outcome::OfferCoins, 70, true}},
        {"the least printing fee", {.Cash = 100}, printing, 50, {.Coins = 30}, {Outcome::OfferCoins, 10, true}},
        {"the fee by shares, rounded down",
         {.Cash = 100},
         printing,
         101,
         {.Coins = 30},
         {Outcome::OfferCoins, 20, true}},
        {"influence before cash", all, {}, 50, {.Coins = 100, .Influence = 149}, {Outcome::OfferInfluence, 0, true}},
        {"cash before the fee", all, {}, 50, {4999, 100, 150}, {Outcome::OfferCash, 1, true}},
        {"the fee last", all, {}, 50, {5000, 100, 399}, {Outcome::OfferInfluence, 0, true}},
        {"the fee counts by itself", all, {}, 50, {5000, 100, 400}, {}},
        {"a fraction of influence",
         {.Cash = 100, .Influence = 0.5},
         {},
         50,
         {5000, 0, 24},
         {Outcome::OfferInfluence, 0, false}},
        {"and cash too", {.Cash = 100, .Influence = 0.5}, {}, 50, {4000, 0, 24}, {Outcome::OfferCash, 1000, false}},
        {"contracts are left to the backend", {.Contract = Contract{1, 5}}, {}, 50, {}, {}},
        {"beyond 64 bits",
         {.Cash = 1'000'000'000'000'000'000},
         {},
         1000,
         {.Cash = 1},
         {Outcome::OfferCash, BigInteger::powerOfTen(21) - 1, true}},
    };
    for (const auto& c : cases) {
        // Sums may outgrow 64 bits: a thousand shares at 10^18 cost 10^21, so the missing amount
        // is a big integer.
        const BuyvenueViewModel model{
            .Price = c.price, .Print = c.print, .SharesToBuy = c.shares, .Balance = c.balance};
        EXPECT_TRUE(model.GetOutcome() == c.expected) << c.what;
    }
}

TEST(SaleRules, TaxAndTrendAreEachCutFromTheWholeValueInSinglePrecision)
{
    const auto net = [](qint64 value, qint64 shares, float tax, std::optional<float> trend) {
        return Property::SellPropertyToBankContent::NetAmount({.ShareValue = value, .Trend = trend, .Tax = tax}, shares)
            .toString();
    };
    // Three shares at 1000 make 3000, and a tax of 0.1 takes 300.
    EXPECT_EQ(net(1000, 3, 0.1f, {}), "2700");
    // The trend takes 5% of the whole 3000, which is 150, and not of the 2700 left after tax.
    EXPECT_EQ(net(1000, 3, 0.1f, 0.05f), "2550");
    // Above 2^24 a float holds only even numbers, so 16,777,219 becomes 16,777,220. Half of that,
    // 8,388,610, is taken from the exact value.
    EXPECT_EQ(net(16'777'219, 1, 0.5f, {}), "8388609");  // half of 16,777,220 is taken
    // The product is beyond the range of qint64, and without tax or trend it has to come out
    // exact.
    EXPECT_EQ(net(5'000'000'000'000'000'000, 4, 0, {}), "20000000000000000000");
}

TEST(ProfitRules, ListsWhatAppliesInItsOrder)
{
    using Property::ProfitValueInfo;
    // Writes each line as its label without the common prefix and suffix, then sign and amount,
    // with "=" before a sum. One string thus checks both the order and which lines are left out.
    const auto lines = [](const ProfitValueInfo::Payload& payload) {
        QStringList all;
        for (const auto& line : ProfitValueInfo::Breakdown(payload)) {
            const QString name = QString(line.LabelKey).remove("propertycard_").remove("_label");
            all += (line.IsSum ? "= " : "") + name + ' ' + line.Sign + QString::number(line.Amount);
        }
        return all.join(", ");
    };
    // Amounts per share are multiplied by the 10 shares, but the guaranteed rent is already a
    // total. Here 9 is below the profit of 21, so it is not listed.
    EXPECT_EQ(lines({.Shares = 10, .Earnings = {{.RentBase = 2.5, .Costs = 0.4, .Profit = 2.1, .Guaranteed = 9}}}),
              "lastrent 25, = rent 25, cost -4, = lastprofit +21");
    // The last profit is taken from its own field and not added up from the lines above. It is not
    // set here, so it reads +0, and the guaranteed 120 exceeds it.
    EXPECT_EQ(lines({.Shares = 10, .Earnings = {{.Boost = 1, .Costs = 1.5, .Innovator = 2, .Guaranteed = 120}}}),
              "boost +10, = rent 10, cost -15, innovator +20, = lastprofit +0, guaranteed_rent +120");
    EXPECT_EQ(lines({.Shares = 10, .Earnings = {{.RentBase = 1, .Costs = 1.5, .Profit = -0.5}}}),
              "lastrent 10, = rent 10, cost -15, = lastprofit -5");
    EXPECT_EQ(lines({.Shares = 10}), "");

    ProfitValueInfo::Payload tiered{.Shares = 10, .Earnings = {{.ShareholderTier = 0.3}}, .PlayerID = "me"};
    const auto labelWith = [&](const char* topShareholder, bool majority) {
        // The label depends on who the top shareholder is. The majority flag matters only if that
        // is the player: for someone else it changes nothing in the title.
        tiered.ShareholdersTiers = {{.TopShareholder = {{{.Player = {.Id = topShareholder}}, majority}}}};
        return ProfitValueInfo::Breakdown(tiered).first().LabelKey;
    };
    EXPECT_EQ(labelWith("me", true), "major_shareholder_title");
    EXPECT_EQ(labelWith("me", false), "top_shareholder_title");
    EXPECT_EQ(labelWith("other", true), "big_shareholder_title");
}

TEST(ShareholderRules, PercentagesRoundHalvesToEven)
{
    // Two cases are exact halves: 1 of 8 is 12.5 and goes down to 12, while 3 of 8 is 37.5 and
    // goes up to 38. The other two are rounded to the nearest number.
    for (const auto [shares, all, percent] : {std::array{333, 1000, 33}, {1, 8, 12}, {3, 8, 38}, {2, 3, 67}})
        EXPECT_EQ(Property::ShareholdersTiersInfo::PercentOf(shares, all), percent);
}

TEST(ShareholderRules, ALockedOfferNamesItsReason)
{
    // Level 5 is the first that may make offers, so 4 is locked. A blocked collection locks at any
    // of the levels tried; with both reasons one common tip replaces the two, and being a guest
    // outranks them.
    const Game::Offers::PropertyOffers rules{.PlayerLevel = 5, .BlockedCollections = {"blocked"}};
    const auto tipOf = [&](int level, const char* collection, bool isGuest = false) {
        auto locks = Game::Offers::OfferLocks::Under(rules, collection, level);
        locks.IsGuest = isGuest;
        return locks.TipKey(QLatin1String("level"));
    };
    EXPECT_EQ(tipOf(5, "free"), "");
    EXPECT_EQ(tipOf(4, "free"), "level");
    EXPECT_EQ(tipOf(5, "blocked"), "collection_offer_locked_label");
    EXPECT_EQ(tipOf(4, "blocked"), "both_offer_locked_label");
    EXPECT_EQ(tipOf(4, "blocked", true), "registration_marketplace_reminder");
}

TEST(VenueCard, IsChosenByOwnershipAndKindOfVenue)
{
    const struct {
        const char* collection;
        bool isSpecial;
        int toBuy;
        int owned;
        // The premium collection decides by itself, with or without the special flag. Other
        // special venues get a card of their own, and the rest the ordinary one.
        bool hasContext;
    } cases[] = {{"collection.food", false, 1, 0, true},
                 {"collection.landmark", true, 15, 14, false},
                 {"collection.premium", true, 16, 17, false},
                 {"collection.premium", false, 16, 17, false}};
    for (const auto& c : cases) {
        const Game::Venues::Venue venue{
            .Id = "v", .Category = Game::Venues::Category{{.CollectionID = c.collection}}, .IsSpecial = c.isSpecial};
        const Game::VenueCard buying =
            Game::VenueCard::ToBuy(venue, Game::PurchaseContext::Agent, Game::OpenFromContext::List);
        const Game::VenueCard owning = Game::VenueCard::Owned(venue, Game::OpenFromContext::Map);
        EXPECT_EQ(buying.Identifier, c.toBuy) << c.collection;
        EXPECT_EQ(owning.Identifier, c.owned) << c.collection;
        // Only the ordinary card carries a purchase context: the one passed in when buying,
        // "portfolio" when owned. For the others it stays empty, even though an agent was passed.
        EXPECT_EQ(buying.Payload->PurchaseContext.ToString(), c.hasContext ? "agent" : "");
        EXPECT_EQ(owning.Payload->PurchaseContext.ToString(), c.hasContext ? "portfolio" : "");
    }
}

}  // namespace
