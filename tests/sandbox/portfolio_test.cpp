// Money and shares: buying, rent, selling, and what is refused.
#include "tests/sandbox/sandbox_world.h"

using Sandbox::Json;
using Sandbox::record;

namespace {

// Fixture for the money and share tests. They act through client, which names a service and a
// path, and read the state back with fresh requests, so a reply and what the server then holds are
// checked apart. server.advance moves the sandbox clock by seconds; nothing here waits in real
// time.
class SandboxPortfolio : public SandboxWorld {
protected:
    // The answer is keyed by venue id, so the id goes into the query and also picks the record.
    // The count may be above zero before the player buys, which is why the tests compare it with
    // an earlier reading.
    qint64 sold(const QString& id)
    {
        return *client.get("PORTFOLIO_URL", "/owned?id=" + id).json()[id]["boughtShares"].toInt64();
    }
};

TEST_F(SandboxPortfolio, BuyingMovesMoneyAndShares)
{
    const QString id = venueWith(50);
    // Read before buying: a venue on trend is cheaper for new owners only, so the price can rise
    // as soon as the player holds a share.
    const qint64 price = *client.get("PORTFOLIO_URL", '/' + id + "/details").json()["price"]["cash"].toInt64();
    const qint64 soldBefore = sold(id), cashBefore = balance("cash");
    const Reply bought = buy(id, 50);
    ASSERT_EQ(bought.status, 200) << bought.body.toStdString();
    // The reply and a separate balance request must agree. Buying adds no fee: 50 shares at 200
    // take exactly 10000.
    EXPECT_EQ(bought.json()["balance"]["cash"], Json(cashBefore - 50 * price));
    EXPECT_EQ(balance("cash"), cashBefore - 50 * price);
    EXPECT_EQ(sold(id), soldBefore + 50);
    // This is the player's only holding, as the empty list after the sale confirms, so first() is
    // the venue just bought.
    const Json holding = client.get("PORTFOLIO_URL", "/").list().first();
    EXPECT_EQ(holding["venue"]["id"].toText(), id);
    EXPECT_EQ(holding["shares"], Json(50));
    EXPECT_EQ(holding["paperwork"], bought.json()["paperwork"]);

    // The paperwork ends by itself, or at once for coins.
    EXPECT_EQ(client.get("PAPERWORK_URL").list().size(), 1);
    // Both values are taken before the paperwork is completed, because completing it spends the
    // coins and removes the entry that states the cost.
    const qint64 cost = *holding["paperwork"]["finishCost"].toInt64(), coins = balance("coins");
    EXPECT_EQ(client.post("PORTFOLIO_URL", "/player/property/" + id + "/completePaperwork").status, 200);
    EXPECT_EQ(balance("coins"), coins - cost);
    EXPECT_EQ(client.get("PAPERWORK_URL").json(), Json::list());

    // A second reading, after the purchase. The two comparisons below enclose the proceeds: they
    // are more than nothing but less than the 50 * price that was paid.
    const qint64 cash = balance("cash");
    EXPECT_EQ(client.post("PORTFOLIO_URL", "/sell", record({{"id", id}, {"shares", 50}})).status, 200);
    EXPECT_GT(balance("cash"), cash);
    EXPECT_LT(balance("cash"), cashBefore);  // the tax
    EXPECT_EQ(sold(id), soldBefore);
    EXPECT_EQ(client.get("PORTFOLIO_URL", "/").json(), Json::list());
}

TEST_F(SandboxPortfolio, ATrendIsCheaperForNewOwnersAndTakesNothingFromWhatSharesAreWorth)
{
    // Asks for the details of one venue after another and stops at the first on trend.
    const auto onTrend = std::ranges::find_if(nearby, [&](const Json& venue) {
        return client.get("PORTFOLIO_URL", '/' + venue["id"].toText() + "/details").json()["price"]["onTrend"]
               == Json(true);
    });
    // Has to stop the test here, since the next line dereferences the iterator.
    ASSERT_NE(onTrend, nearby.end());
    const QString id = (*onTrend)["id"].toText();
    // Each call asks the server again, so the same helper shows the price before and after the
    // purchase.
    const auto price = [&](const char* which) {
        return *client.get("PORTFOLIO_URL", '/' + id + "/details").json()["price"][which].toInt64();
    };
    const qint64 regular = price("regularCash");
    // Prices are whole numbers, hence half a unit of tolerance: a regular price of 1001 gives
    // 850.85, and 851 is accepted while 850 is not.
    EXPECT_NEAR(double(price("cash")), 0.85 * double(regular), 0.5);
    ASSERT_EQ(buy(id, 1).status, 200);
    // One share makes the player an owner, which ends the discount for him. His share is also
    // valued at the regular price, not at the lower one he paid.
    EXPECT_EQ(price("cash"), regular);
    EXPECT_EQ(client.get("PORTFOLIO_URL", "/").list().first()["shareValue"], Json(regular));
}

TEST_F(SandboxPortfolio, ANewcomerHasRentToCollectAlsoWhenAVideoEndsHisPaperwork)
{
    const QString id = venueWith(500);
    buy(id, 500);
    // Keeps the state with the paperwork still open, so that both ways of ending it start from the
    // same point.
    order("keep");
    // Measures the rent by the change in cash, not by what the reply claims.
    const auto collected = [&] {
        const qint64 cash = balance("cash");
        EXPECT_EQ(client.post("PROFIT_URL", "/rent").status, 200);
        return balance("cash") - cash;
    };
    client.post("PORTFOLIO_URL", "/player/property/" + id + "/completePaperwork");
    // The clock has not moved since the purchase, so this rent is there as soon as the paperwork
    // ends.
    const qint64 anHour = collected();
    EXPECT_GT(anHour, 0);
    // Returns to the open paperwork and the uncollected rent. Without it the second collection
    // would follow directly on the first.
    order("recall");
    client.post("REWARDS_URL", "/paperwork/" + id + "/duration");
    EXPECT_EQ(collected(), anHour);
}

TEST_F(SandboxPortfolio, AnAnswerCanBeLostAfterThePurchaseWhichCanThenBeUndone)
{
    const QString id = venueWith(10);
    const qint64 cash = balance("cash");
    // The state to which the recall at the end returns. It has to be kept before either purchase
    // is tried.
    order("keep");
    // The request is lost before it takes effect: status 0 and unchanged cash. The order names
    // POST, and the GET below is answered as usual.
    order("drop POST PORTFOLIO_URL");
    EXPECT_EQ(buy(id, 1).status, 0);
    EXPECT_EQ(balance("cash"), cash);
    EXPECT_EQ(client.get("PORTFOLIO_URL", "/").status, 200);

    // Here the purchase happens and only its answer is lost. The caller sees the same status 0 as
    // before, and just the balance tells the two cases apart.
    order("drop POST PORTFOLIO_URL afterwards");
    EXPECT_EQ(buy(id, 1).status, 0);
    EXPECT_LT(balance("cash"), cash);
    order("recall");
    EXPECT_EQ(balance("cash"), cash);
}

TEST_F(SandboxPortfolio, RefusesWhatCannotBe)
{
    const QString id = venueWith(100);
    // A venue that needs a level has a value in unlockedByLevel; null means that it is open to
    // everyone.
    const auto locked =
        std::ranges::find_if(nearby, [](const Json& venue) { return !venue["unlockedByLevel"].isNull(); });
    ASSERT_NE(locked, nearby.end());
    struct Refusal {
        QString venue;
        qint64 shares;
        const char* subcode;
    };
    const qint64 cash = balance("cash");
    // Each row must be refused for its own reason. The huge number matters because at a price of
    // 10 the cost would be 10^19, more than a signed 64-bit integer holds (about 9.2 * 10^18); the
    // expected answer speaks of shares, not of cash.
    for (const auto& [venue, shares, subcode] :
         {Refusal{"nowhere", 1, "VENUE_NOT_FOUND"}, Refusal{id, 0, "NON_POSITIVE_AMOUNT_OF_SHARES"},
          Refusal{id, -5, "NON_POSITIVE_AMOUNT_OF_SHARES"},
          Refusal{id, 1'000'000'000'000'000'000, "NOT_ENOUGH_SHARES_ON_VENUE"},
          Refusal{(*locked)["id"].toText(), 1, "OPERATION_LOCKED"}})
        EXPECT_EQ(buy(venue, shares).subcode(), subcode);
    // One check after the loop is enough, as a charge made by any of the refused purchases would
    // still show here.
    EXPECT_EQ(balance("cash"), cash);
    const auto sell = [&](qint64 shares) {
        return client.post("PORTFOLIO_URL", "/sell", record({{"id", id}, {"shares", shares}})).subcode();
    };
    // Selling without owning has the same subcode as buying more than there is.
    EXPECT_EQ(sell(1), "NOT_ENOUGH_SHARES_ON_VENUE");

    // With 5 in cash the 100 shares cannot be paid, so this refusal is about money and not about
    // the venue.
    order("set player/balance/cash 5");
    EXPECT_EQ(buy(id, 100).subcode(), "NOT_ENOUGH_CASH");
    order("set player/balance/cash 1000000");
    // This purchase opens paperwork, which is what makes the identical one after it fail. It also
    // leaves the player with 10 shares, so selling 11 is one too many and a level-up is refused
    // for want of shares.
    EXPECT_EQ(buy(id, 10).status, 200);
    EXPECT_EQ(buy(id, 10).subcode(), "RECEIVING_PLAYER_HAS_VENUE_UNDER_PAPERWORK");
    EXPECT_EQ(sell(11), "NOT_ENOUGH_SHARES_ON_VENUE");
    EXPECT_EQ(client.post("PORTFOLIO_URL", "/player/property/" + id + "/level-up").subcode(),
              "NOT_ENOUGH_SHARES_ON_VENUE");
}

TEST_F(SandboxPortfolio, RentPilesUpAndIsCollected)
{
    // Must come before the purchase: without holdings there is no date for the next collection.
    EXPECT_TRUE(
        client.get("PROFIT_URL", '/' + client.playerId + "/collection-date").json()["nextCollectionDate"].isNull());
    const QString id = venueWith(200);
    ASSERT_EQ(buy(id, 200).status, 200);
    // Ends the paperwork at once, so that the rent below is that of full hours.
    order("set player/holdings/0/paperworkUntil null");
    // After 200 seconds it is too soon: the amount reads as zero and collecting is refused. The
    // refusal must not reset the count, since the next check expects the whole hour.
    server.advance(200);
    EXPECT_EQ(client.get("PROFIT_URL", "/rent").json()["availableToCollect"].toInt64(), 0);
    EXPECT_EQ(client.post("PROFIT_URL", "/rent").subcode(), "TOO_SOON_FOR_COLLECTION");
    // 200 + 3400 seconds make one hour, hence the comparison with a 24th of a day's rent.
    server.advance(3400);
    const qint64 due = *client.get("PROFIT_URL", "/rent").json()["availableToCollect"].toInt64();
    // The estimation is for one share, so it is multiplied by the 200 shares held. It is asked
    // anew on each call and follows the current rate.
    const auto aDay = [&] {
        return 200 * *client.get("PORTFOLIO_URL", "/daily-rent-estimations").list()[0]["profit"].toDouble();
    };
    EXPECT_NEAR(double(due), aDay() / 24, 2);
    const qint64 cash = balance("cash");
    EXPECT_EQ(client.post("PROFIT_URL", "/rent").json()["rent"], Json(due));
    EXPECT_EQ(balance("cash"), cash + due);
    EXPECT_EQ(client.get("PROFIT_URL", "/rent").json()["availableToCollect"], Json(0));

    // After the caretaker's eight hours rent is lost; it can be bought back once.
    server.advance(20 * 3600);
    // Of the 20 hours, 8 can be collected and 12 are lost: 8/24 is a third of a day's rent and
    // 12/24 is half. This must be read before the boost, which would change the rate that aDay()
    // uses.
    const Json rent = client.get("PROFIT_URL", "/rent").json();
    EXPECT_NEAR(double(*rent["availableToCollect"].toInt64()), aDay() / 3, 2);
    EXPECT_NEAR(double(*rent["lost"].toInt64()), aDay() / 2, 2);
    // Also when the rent changes before it is collected.
    EXPECT_EQ(client.post("REWARDS_URL", "/free-boost/claim").status, 200);
    // Collects at the boosted rate. The offer that follows must still equal the loss read before
    // the boost.
    client.post("PROFIT_URL", "/rent");
    const Json offer = client.get("PROFIT_URL", "/cash-recovery").json();
    EXPECT_EQ(offer["cashToRecover"], rent["lost"]);
    // From here on this variable hides the fixture's order() in this test, so further orders would
    // have to come earlier or the name would have to change.
    const Json order = record({{"cash", offer["cashToRecover"]}, {"coins", offer["recoveryCost"]}});
    EXPECT_EQ(client.post("PROFIT_URL", "/cash-recovery", order).status, 200);
    // The same offer a second time is a conflict, because the lost rent has been bought back.
    EXPECT_EQ(client.post("PROFIT_URL", "/cash-recovery", order).status, 409);

    // What is worth less than a coin is not offered for one.
    server.advance(8 * 3600 + 60);
    // The clock went one minute past the eight hours, so a minute's rent is lost. That is more
    // than zero, yet too little to be offered.
    EXPECT_GT(*client.post("PROFIT_URL", "/rent").json()["lost"].toInt64(), 0);
    EXPECT_EQ(client.get("PROFIT_URL", "/cash-recovery").json()["cashToRecover"], Json(0));
}

TEST_F(SandboxPortfolio, LostRentCostsFewerCoinsThanARefill)
{
    order("set player/leastLevel 30");
    // Plants a round loss directly, without letting time pass to build it up.
    order("set player/lostRent 1000000");
    order("set player/balance/coins 1000");
    const Json coins = client.get("PROFIT_URL", "/cash-recovery").json()["recoveryCost"];
    const qint64 before = balance("cash");
    // Spends on a refill exactly the coins that recovering the 1000000 would cost. The refill must
    // bring less, or nobody would gain by recovering.
    EXPECT_EQ(client.post("PLAYER_URL", "/refill", record({{"coins", coins}})).status, 200);
    EXPECT_LT(balance("cash"), before + 1000000);
}

TEST_F(SandboxPortfolio, PaperworkPaysNothingAndABoostKeepsWhatItPaidWhenItEnds)
{
    ASSERT_EQ(buy(venueWith(200), 200).status, 200);
    // Nothing is collected in this test, so the amounts add up and a single hour has to be found
    // by subtraction.
    const auto due = [&] { return double(*client.get("PROFIT_URL", "/rent").json()["availableToCollect"].toInt64()); };
    server.advance(3600);
    const double hourWithPaperwork = due();
    server.advance(3600);
    const double plainHour = due() - hourWithPaperwork;
    // The first hour must fall at least 2% short, which means that 72 or more of its 3600 seconds
    // paid nothing.
    EXPECT_LT(hourWithPaperwork, 0.98 * plainHour);
    ASSERT_EQ(client.post("REWARDS_URL", "/free-boost/claim").status, 200);
    server.advance(7199);
    const double boosted = due();
    // Without a boost the sum would stay below 4 plain hours: under 0.98 for the first, 1 for the
    // second and almost 2 for the rest. More than 4.5 can only come from the boost.
    EXPECT_GT(boosted, 4.5 * plainHour);
    // One more second completes two hours of boost, and 3600 plain seconds follow. The tolerance
    // of 3 covers that second and the rounding; a boost that was dropped from the past or carried
    // on would miss the sum by far more.
    server.advance(3601);
    EXPECT_NEAR(due(), boosted + plainHour, 3);
}

TEST_F(SandboxPortfolio, DoubledRentComesOnce)
{
    ASSERT_EQ(buy(venueWith(200), 200).status, 200);
    server.advance(3600);
    const qint64 due = *client.get("PROFIT_URL", "/rent").json()["availableToCollect"].toInt64();
    // The claim carries a token that was handed out before. The same record is sent twice, and the
    // second time must be refused.
    const Json claim =
        record({{"token", client.get("DOUBLE_RENT_URL", "/double-rent/ad-reward-token").json()["token"]}});
    EXPECT_EQ(client.post("DOUBLE_RENT_URL", "/double-rent/ad-reward-token/claim", claim).json()["available"],
              Json(true));
    EXPECT_EQ(client.post("DOUBLE_RENT_URL", "/double-rent/ad-reward-token/claim", claim).status, 422);
    // The clock has not moved since due was read, so the factor is exactly 2, even after two
    // attempts to claim.
    EXPECT_EQ(client.post("PROFIT_URL", "/rent").json()["rent"], Json(2 * due));
}

TEST_F(SandboxPortfolio, VenuesAreBuiltUp)
{
    order("set player/balance/cash 100000000");
    const QString id = venueWith(500);
    ASSERT_EQ(buy(id, 500).status, 200);
    const QString levelUp = "/player/property/" + id + "/level-up";
    const auto level = [&] { return client.get("PORTFOLIO_URL", "/property/valuation-level?id=" + id).json()[id]; };
    // Reads one part of the daily estimate from the venue's card, fresh on each call.
    const auto daily = [&](const char* part) {
        return *client.get("PORTFOLIO_URL", "/property/" + id + "/card").json()["dailyEstimations"][part].toDouble();
    };
    const double before = daily("profit");
    // Read before the level-up is ordered, while the next level is still level 2.
    const Json cost = client.get("PROPERTY_LEVEL_URL", '/' + id).json()["nextLevel"]["levelUpCostCash"];
    const qint64 cash = balance("cash");
    // The order is paid at once and names level 2 as its aim, but the venue stays on level 1 while
    // the work goes on.
    EXPECT_EQ(client.post("PORTFOLIO_URL", levelUp).json()["to"], Json(2));
    EXPECT_EQ(balance("cash"), cash - *cost.toInt64());
    EXPECT_EQ(client.post("PORTFOLIO_URL", levelUp).status, 409);
    EXPECT_EQ(level(), Json(1));
    server.advance(24 * 3600);
    // Time alone does not raise the level. It changes only with the request to finish, after the
    // day has passed.
    EXPECT_EQ(level(), Json(1));
    // Integer division accepts any success: 200 and 204 both give 2.
    EXPECT_EQ(client.put("PORTFOLIO_URL", levelUp + "/finish").status / 100, 2);
    EXPECT_EQ(level(), Json(2));
    EXPECT_GT(daily("profit"), before);

    const double second = daily("profit");
    const QString upgrade = "/player/property/" + id + "/upgrade/4/buy";
    EXPECT_EQ(client.post("PORTFOLIO_URL", upgrade).json()["upgrade"]["isBought"], Json(true));
    EXPECT_EQ(client.post("PORTFOLIO_URL", upgrade).subcode(), "VENUE_ALREADY_HAS_THIS_UPGRADE");
    // The upgrade adds 12% of the revenue to the profit: with a revenue of 1000 the profit grows
    // by 120. The base is revenue, not the earlier profit.
    EXPECT_DOUBLE_EQ(daily("profit"), second + 0.12 * daily("revenue")) << "as its popup promises";
}

TEST_F(SandboxPortfolio, CollectionsPayTheRentThatTheProfileShows)
{
    server.command("own 20");
    // Fractions by collection id; the server sends percent, so 5 becomes 0.05.
    QHash<QString, double> bonuses;
    for (const Json& collection : client.get("COLLECTION_URL", "/player/" + client.playerId).list())
        bonuses[collection["id"].toText()] = 0.01 * *collection["rentBonusCurrent"].toDouble();
    int raised = 0;
    for (const Json& holding : client.get("PORTFOLIO_URL", "/").list()) {
        const Json& venue = holding["venue"];
        const Json day =
            client.get("PORTFOLIO_URL", "/property/" + venue["id"].toText() + "/card").json()["dailyEstimations"];
        // A venue whose collection is not in the table gets 0.0, the default of QHash::value, and
        // is then expected to earn no bonus.
        const double bonus = bonuses.value(venue["category"]["collectionID"].toText());
        EXPECT_DOUBLE_EQ(*day["collection"].toDouble(), bonus * *day["revenue"].toDouble());
        raised += bonus > 0;
    }
    // Guards the loop above, which would also pass if every bonus were zero.
    EXPECT_GE(raised, 3);
}

TEST_F(SandboxPortfolio, SoldOutVenuesPrintShares)
{
    order("set player/balance/cash 100000000");
    QString id;
    for (const Json& venue : nearby) {
        const Json owned =
            client.get("PORTFOLIO_URL", "/owned?id=" + venue["id"].toText()).json()[venue["id"].toText()];
        // There is no break, so the last sold-out venue nearby is the one used.
        if (owned["maxShares"] == owned["boughtShares"])
            id = venue["id"].toText();
    }
    ASSERT_FALSE(id.isEmpty());
    // Cash is plentiful, so only the lack of shares can be the reason.
    EXPECT_EQ(buy(id, 10).subcode(), "NOT_ENOUGH_SHARES_ON_VENUE");
    EXPECT_EQ(client.get("SHARES_URL", "/ondemand/" + id).json()["restrictions"]["available"], Json(true));
    const qint64 before = sold(id), coins = balance("coins");
    EXPECT_EQ(client.post("SHARES_URL", "/ondemand/" + id + "/print", record({{"shares", 100}})).status, 200);
    // Printed shares count as bought at once. The 100 cost 20 coins, so five shares come for a
    // coin.
    EXPECT_EQ(sold(id), before + 100);
    EXPECT_EQ(balance("coins"), coins - 20);
}

}  // namespace
