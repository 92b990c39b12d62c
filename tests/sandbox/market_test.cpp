// Trade with others: auctions, offers, the broker and the bank.
#include "tests/sandbox/sandbox_world.h"

using Sandbox::Json;
using Sandbox::record;

namespace {

// Drives a sandbox server through the client's HTTP-like calls and checks what trading does to
// cash, shares and messages. Each test first arranges the world with text commands, then bids,
// offers, buys or sells, and moves the server's clock on before it reads the outcome. The helpers
// look everything up anew on the server, so a Json kept from an earlier call is a snapshot that
// does not follow later changes. Most checks compare balances or share counts before and after a
// step, which makes the order of reading, acting and advancing part of each test.
class SandboxMarket : public SandboxWorld {
protected:
    // The auction that ends last.
    Json longestAuction()
    {
        // The dates are compared as text, which gives the order in time only while they all share
        // one format and zone. The list must not be empty, as the iterator is dereferenced
        // unchecked.
        const auto auctions = client.get("MARKETPLACE_URL", "/").list();
        return *std::ranges::max_element(auctions, {}, [](const Json& auction) { return auction["endDate"].toText(); });
    }
    Json auction(const Json& id)
    {
        for (const Json& one : client.get("MARKETPLACE_URL", "/").list()) {
            if (one["id"] == id)
                return one;
        }
        // A null Json stands for an auction that is no longer listed; the tests ask for it with
        // isNull().
        return {};
    }
    Reply bid(const Json& auction, const Json& amount)
    {
        return client.post("MARKETPLACE_URL", '/' + auction["venueId"].toText() + '/' + auction["id"].toText() + "/bid",
                           record({{"amount", amount}, {"type", "single-bid"}}));
    }
    qint64 sharesOf(const QString& id)
    {
        // A venue missing from the portfolio counts as 0 shares, so callers need not tell "never
        // bought" from "all sold".
        for (const Json& holding : client.get("PORTFOLIO_URL", "/").list()) {
            if (holding["venue"]["id"].toText() == id)
                return *holding["shares"].toInt64();
        }
        return 0;
    }
    // How often the player has bought shares, as the trader's achievement counts it.
    Json purchases() { return client.get("ACHIEVEMENT_URL", "/").json()["list"].elements().last()["current"]; }
};

TEST_F(SandboxMarket, TheHighestBidWinsAndOthersGetTheirMoneyBack)
{
    order("set player/balance/cash 10000000");
    const Json first = longestAuction();
    // This bid must cost nothing: the balance checked below lacks the minimum bid alone.
    EXPECT_EQ(bid(first, 1).subcode(), "BIDDING_FAILED_AMOUNT_TOO_LOW");
    ASSERT_EQ(bid(first, first["minimumBid"]).status, 200);
    EXPECT_EQ(balance("cash"), 10'000'000 - *first["minimumBid"].toInt64());
    EXPECT_EQ(auction(first["id"])["bidders"], Json::list({client.playerId}));

    // Rivals answer a few times at most.
    Json now;
    // Each round lets a rival answer and then outbids him. A rival's answer in the last round is
    // still topped, so the player leads when the loop ends. "now" is read before that bid and is
    // one bid behind afterwards.
    for (int i = 0; i < 4; ++i) {
        server.advance(61);
        now = auction(first["id"]);
        if (now["bids"].elements().last()["bidder"].toText() != client.playerId) {
            // While a rival leads, the whole starting sum is back, so the earlier bid was refunded
            // in full.
            EXPECT_EQ(balance("cash"), 10'000'000);
            ASSERT_EQ(bid(now, now["minimumBid"]).status, 200);
        }
    }
    // Taken after the last bid, so that the check at the end shows two things: winning costs
    // nothing on top of the bid, and a bid that comes too late takes no money.
    const qint64 cash = balance("cash");
    server.advance(4 * 3600);
    // Before anybody has looked at the marketplace.
    EXPECT_EQ(sharesOf(first["venueId"].toText()), first["shares"].toInt64());
    EXPECT_EQ(client.get("PAPERWORK_URL").list().size(), 0);
    EXPECT_TRUE(auction(first["id"]).isNull());
    // The amount is the maximum from the last look at the auction, so that the refusal is about
    // its end and not about too low a bid.
    EXPECT_EQ(bid(first, now["maximumBid"]).subcode(), "BIDDING_FAILED_AUCTION_ENDED");
    EXPECT_EQ(balance("cash"), cash);
    // Several bids on one auction make a single purchase.
    EXPECT_EQ(purchases(), Json(1));
}

TEST_F(SandboxMarket, AFullPortfolioWinsNoFurtherVenue)
{
    order("set player/balance/cash 10000000000");
    order("set player/skills/Zantho -9");  // one place
    const auto auctions = client.get("MARKETPLACE_URL", "/").list();
    // No time passes after this bid, so merely leading in an auction already takes up the one
    // place. Both the next bid and a direct purchase are then refused for the same reason.
    ASSERT_EQ(bid(auctions[1], auctions[1]["maximumBid"]).status, 200);
    EXPECT_EQ(bid(auctions[2], auctions[2]["minimumBid"]).subcode(), "RECEIVING_PLAYER_CANNOT_OWN_MORE_VENUES");
    EXPECT_EQ(buy(auctions[2]["venueId"].toText(), 1).subcode(), "RECEIVING_PLAYER_CANNOT_OWN_MORE_VENUES");
}

TEST_F(SandboxMarket, NobodyOutbidsTheHighestBidThatIsAllowed)
{
    order("set player/balance/cash 10000000000");
    // The cash set above has to cover the maximum bids of all auctions together, since each bid is
    // paid at once.
    for (const Json& one : client.get("MARKETPLACE_URL", "/").list())
        ASSERT_EQ(bid(one, one["maximumBid"]).status, 200);
    const qint64 cash = balance("cash");
    server.advance(61);
    // An outbid player gets his money back, so an unchanged balance means that no rival went above
    // any of these bids.
    EXPECT_EQ(balance("cash"), cash);
}

TEST_F(SandboxMarket, NobodyAuctionsSharesThatPlayersHaveBought)
{
    const QString id = longestAuction()["venueId"].toText();
    // The running auctions have to go first, because the chosen venue is among them. The list read
    // below must then hold new ones, but none for this venue.
    order("set auctions []");
    order(qPrintable("set townShares {\"" + id + "\":-1000000}"));
    const auto auctions = client.get("MARKETPLACE_URL", "/").list();
    EXPECT_FALSE(auctions.isEmpty());
    EXPECT_TRUE(std::ranges::none_of(auctions, [&](const Json& one) { return one["venueId"].toText() == id; }));
}

TEST_F(SandboxMarket, PlayersSellByAuction)
{
    const QString id = venueWith(100);
    ASSERT_EQ(buy(id, 100).status, 200);
    const Json listing = record({{"venueId", id}, {"shares", 60}, {"duration", "PT1H"}, {"featured", false}});
    // The purchase has just started paperwork for the venue. The same listing is taken once an
    // hour has passed.
    EXPECT_EQ(client.post("MARKETPLACE_URL", "/", listing).subcode(), "TRANSFERRING_PLAYER_HAS_VENUE_UNDER_PAPERWORK");
    server.advance(3600);
    order("set player/holdings/0/level 2");
    const Reply listed = client.post("MARKETPLACE_URL", "/", listing);
    ASSERT_EQ(listed.status, 200) << listed.body.toStdString();
    // The answer is the bare id of the new auction, which is why it can be handed to auction() as
    // it is.
    EXPECT_TRUE(listed.json().isText());
    const qint64 value = 60 * *auction(listed.json())["shareValue"].toInt64();
    // Bidding starts at half the value: 60 shares worth 1000 each make 60000, so the minimum bid
    // is 30000.
    EXPECT_EQ(auction(listed.json())["minimumBid"], Json(value / 2));
    // The 60 shares leave the portfolio when they are listed, not when they are sold.
    EXPECT_EQ(sharesOf(id), 40);
    const qint64 cash = balance("cash");
    // One second more than the duration of one hour in the listing.
    server.advance(3601);
    EXPECT_TRUE(auction(listed.json()).isNull());
    // The seller gets more than 80 percent of the value, so more than 48000 for shares worth
    // 60000.
    EXPECT_GT(balance("cash"), cash + value * 8 / 10);
    // Still 40 and not 100: the listed shares were sold and did not come back.
    EXPECT_EQ(sharesOf(id), 40);
}

TEST_F(SandboxMarket, OffersAreAnswered)
{
    order("set player/balance/cash 100000000");
    order("set player/rewardedLevel 5");
    const QString id = venueWith(100);
    const Json holder = client.get("PORTFOLIO_URL", '/' + id + "/shareholders").list().first();
    const auto offer = [&](double part) {
        // The amount is for all ten shares together. With a share value of 1000, a part of 0.9
        // offers 9000. The value was read once at the start, so later offers are measured against
        // that same figure.
        const qint64 amount = qint64(part * 10 * double(*holder["shareValue"].toInt64()));
        return client.post("OFFERS_URL", "/make",
                           record({{"appId", "test"},
                                   {"shares", 10},
                                   {"venueId", id},
                                   {"offer", record({{"amount", amount}, {"type", "firstOffer"}})},
                                   {"sellerId", holder["player"]["id"]}}));
    };
    // So low an offer is refused on the spot and never reaches the seller, unlike the one of 0.5
    // further down, which is taken and then declined.
    EXPECT_EQ(offer(0.1).status, 409);
    ASSERT_EQ(offer(1.5).status, 200);
    EXPECT_EQ(client.get("OFFERS_URL", "/").list().size(), 1);
    server.advance(2 * 24 * 3600);  // in which nobody calls
    EXPECT_EQ(sharesOf(id), 10);

    // Too little is countered, and the counter-offer can be accepted.
    server.advance(3600);
    ASSERT_EQ(offer(0.9).status, 200);
    server.advance(61);
    // The list is kept in a variable because the iterator found in it is used until the
    // counter-offer is accepted.
    const auto open = client.get("OFFERS_URL", "/").list();
    const auto counter =
        std::ranges::find_if(open, [](const Json& one) { return one["isCounterOffer"] == Json(true); });
    ASSERT_NE(counter, open.end());
    const qint64 cash = balance("cash");
    EXPECT_EQ(client.post("OFFERS_URL", '/' + (*counter)["id"].toText() + "/accept").status, 200);
    // Accepting costs the full amount of the counter-offer, not just what it adds to the player's
    // own offer.
    EXPECT_EQ(balance("cash"), cash - *(*counter)["offer"]["amount"].toInt64());
    EXPECT_EQ(sharesOf(id), 20);
    EXPECT_EQ(purchases(), Json(2));

    // Far too little is declined, and the player reads of it. So he does when he comes too late for a counter-offer.
    const auto lastRead = [&] {
        // Takes the newest entry to be the first of the list.
        return client.get("ACTIVITIES_URL", "/?since=2026-01-01T12:00:00.0000Z").list().first()["type"].toText();
    };
    server.advance(3600);
    ASSERT_EQ(offer(0.5).status, 200);
    server.advance(61);
    EXPECT_EQ(lastRead(), "offer_declined");
    ASSERT_EQ(offer(0.9).status, 200);
    // More than a day without an answer from the player, after which the counter-offer has lapsed.
    server.advance(25 * 3600);
    EXPECT_EQ(lastRead(), "offer_expired");

    // Of two good offers for one venue, the second waits for the paperwork of the first.
    ASSERT_EQ(offer(1.5).status, 200);
    ASSERT_EQ(offer(1.5).status, 200);
    server.advance(61);
    EXPECT_EQ(sharesOf(id), 30);
    server.advance(3600);
    // The hour of paperwork alone does not bring the second purchase. It follows within the next
    // minute, once the venue is free.
    EXPECT_EQ(sharesOf(id), 30);
    server.advance(61);
    EXPECT_EQ(sharesOf(id), 40);

    // So does one that comes while as much paperwork runs as a player may have.
    server.advance(3600);
    ASSERT_EQ(offer(1.5).status, 200);
    // Given after the offer was made, so that the offer itself is accepted and only its answer has
    // to wait.
    server.command("own 5 paperwork");
    server.advance(61);
    EXPECT_EQ(sharesOf(id), 40);
    server.advance(3600);
    EXPECT_EQ(sharesOf(id), 40);
    server.advance(61);
    EXPECT_EQ(sharesOf(id), 50);
}

TEST_F(SandboxMarket, WhoeverOffersToAnotherPlayerReadsTheAnswer)
{
    order("set player/balance/cash 100000000");
    const QString id = venueWith(100);
    ASSERT_EQ(buy(id, 100).status, 200);
    server.advance(3600);
    // Who offers the value that his card shows is not refused because the seller has developed the venue.
    order("set player/holdings/0/level 10");
    Client buyer(server);
    buyer.signIn();
    order("set player/rewardedLevel 5");
    const auto answered = [&](const char* answer) {
        // The price on the buyer's own card is for one share, which is also the number he asks
        // for, so it can serve as the total.
        const Json amount = buyer.get("PORTFOLIO_URL", '/' + id + "/details").json()["price"]["cash"];
        const Json offer = record({{"shares", 1},
                                   {"venueId", id},
                                   {"offer", record({{"amount", amount}, {"type", "firstOffer"}})},
                                   {"sellerId", client.playerId}});
        const Reply made = buyer.post("OFFERS_URL", "/make", offer);
        EXPECT_EQ(made.status, 200) << made.body.toStdString();
        EXPECT_EQ(client.post("OFFERS_URL", '/' + made.json()["id"].toText() + answer).status, 200);
        // value(0) yields an empty Json when there are no activities, so the comparison fails
        // instead of the access.
        return buyer.get("ACTIVITIES_URL", "/?since=2026-01-01T12:00:00.0000Z").list().value(0)["type"].toText();
    };
    EXPECT_EQ(answered("/reject"), "offer_declined");
    EXPECT_EQ(answered("/accept"), "offer_accepted");
}

TEST_F(SandboxMarket, BiddersReadWhatTheSharesWillBeWorthToThem)
{
    order("set player/balance/cash 100000000");
    const QString id = venueWith(100);
    ASSERT_EQ(buy(id, 100).status, 200);
    server.advance(3600);
    // Read before the level is raised, to have the value of the undeveloped venue for comparison.
    const Json worth = client.get("PORTFOLIO_URL", "/").list().first()["shareValue"];
    // The level of a developed venue does not go to the buyer.
    order("set player/holdings/0/level 10");
    const Json listing = record({{"venueId", id}, {"shares", 60}, {"duration", "PT1H"}, {"featured", false}});
    const Json listed = client.post("MARKETPLACE_URL", "/", listing).json();
    // The seller sees a value that includes his level. After the new sign-in below, the same
    // auction shows the plain value, so shareValue depends on who is asking.
    EXPECT_NE(auction(listed)["shareValue"], worth);
    client.signIn();
    EXPECT_EQ(auction(listed)["shareValue"], worth);
}

TEST_F(SandboxMarket, WhoSellsAllSharesHasNoneLeft)
{
    order("set player/balance/cash 100000000");
    order("set player/rewardedLevel 5");
    venueWith(100);
    const auto portfolio = [&] { return client.get("PORTFOLIO_URL", "/player/person-01").list(); };
    const auto before = portfolio();
    // A reference into "before", which therefore has to stay alive and unchanged to the end of the
    // test.
    const Json& sold = before.first();
    // Twice the value of the whole holding, so that the seller agrees: 50 shares worth 1000 each
    // are bid for with 100000.
    const qint64 amount = 2 * *sold["shares"].toInt64() * *sold["shareValue"].toInt64();
    const Json offer = record({{"shares", sold["shares"]},
                               {"venueId", sold["venue"]["id"]},
                               {"offer", record({{"amount", amount}, {"type", "firstOffer"}})},
                               {"sellerId", "person-01"}});
    ASSERT_EQ(client.post("OFFERS_URL", "/make", offer).status, 200);
    server.advance(61);
    EXPECT_EQ(Json(sharesOf(sold["venue"]["id"].toText())), sold["shares"]);
    // The sold venue is gone from the seller's list rather than left there with 0 shares, so the
    // second holding moves up. He needs at least two for this.
    EXPECT_EQ(portfolio().first()["venue"]["id"], before.at(1)["venue"]["id"]);
}

TEST_F(SandboxMarket, NoPriceIsNamedForSharesThatAreSold)
{
    order("set player/balance/cash 100000000");
    const QString id = venueWith(100);
    ASSERT_EQ(buy(id, 100).status, 200);
    server.advance(3600);
    order("as Mira offer");
    const Json offer = client.get("OFFERS_URL", "/").list().first();
    const auto counter = [&] {
        return client.post("OFFERS_URL", '/' + offer["id"].toText() + "/counter",
                           record({{"cash", offer["offer"]["amount"]}}));
    };
    // Fewer shares than the offer asks for. The refused counter-offer does not use the offer up,
    // as the same call succeeds once the shares are back.
    order("set player/holdings/0/shares 1");
    EXPECT_EQ(counter().subcode(), "NOT_ENOUGH_SHARES_ON_VENUE");
    order("set player/holdings/0/shares 100");
    EXPECT_EQ(counter().status, 200);
}

// To which one tap on "+" leads.
TEST_F(SandboxMarket, TownspeoplePayTheNextRoundPriceAboveTheirOffer)
{
    order("set player/balance/cash 100000000");
    const QString id = venueWith(100);
    ASSERT_EQ(buy(id, 100).status, 200);
    server.advance(3600);
    for (const int shares : {40, 80, 120, 160, 240, 320, 400}) {
        // Set anew in each round, so that the sale of the round before does not change the number
        // that the check below starts from.
        ASSERT_EQ(server.command("set player/holdings/0/shares " + QString::number(shares)), "ok");
        order("as Mira offer");
        const Json offer = client.get("OFFERS_URL", "/").list().first();
        const QString offered = QString::number(*offer["offer"]["amount"].toInt64());
        // Raises the first digit by one and fills up with zeros: 34500 becomes 40000, and 95000
        // becomes 100000. An offer that is already round goes up as well, from 30000 to 40000.
        const qint64 price = (offered.first(1).toLongLong() + 1) * qint64(std::pow(10, offered.size() - 1));
        ASSERT_EQ(client.post("OFFERS_URL", '/' + offer["id"].toText() + "/counter", record({{"cash", price}})).status,
                  200);
        server.advance(61);
        EXPECT_EQ(sharesOf(id), shares - *offer["property"]["shares"].toInt64()) << offered.toStdString();
    }
}

TEST_F(SandboxMarket, ShareholdersHaveTheVenueInTheirPortfolio)
{
    order("set player/balance/cash 100000000");
    const QString id = venueWith(100);
    ASSERT_EQ(buy(id, 100).status, 200);
    server.advance(3600);
    order("as Mira offer");
    const Json offer = client.get("OFFERS_URL", "/").list().first();
    ASSERT_EQ(client.post("OFFERS_URL", '/' + offer["id"].toText() + "/accept").status, 200);
    const auto holders = client.get("PORTFOLIO_URL", '/' + id + "/shareholders").list();
    // Also makes sure that there are holders at all, as the loop below would pass on an empty
    // list.
    EXPECT_TRUE(std::ranges::any_of(holders,
                                    [](const Json& holder) { return holder["player"]["id"].toText() == "person-01"; }));
    // Both views must agree: whoever is listed as a shareholder, the player included, has the
    // venue in his own portfolio with the same number of shares.
    for (const Json& holder : holders) {
        const auto owned = client.get("PORTFOLIO_URL", "/player/" + holder["player"]["id"].toText()).list();
        EXPECT_TRUE(std::ranges::any_of(owned, [&](const Json& holding) {
            return holding["venue"]["id"].toText() == id && holding["shares"] == holder["shares"];
        })) << holder["player"]["name"].toText().toStdString();
    }
}

TEST_F(SandboxMarket, TheBrokerSellsInfluence)
{
    const Json graph = client.get("STOCK_EXCHANGE_URL", "/price-graph/coin/influence/sell").json();
    ASSERT_GT(graph["values"].elements().size(), 6);
    const Json newest = graph["values"].elements().last();
    // How much influence one coin buys. At a rate of 30, the order below asks for 300 influence
    // and costs 10 coins.
    const qint64 rate = *newest["exchangeProfit"]["amount"].toInt64();
    const Json order = record({{"exchangeRateInTimeId", newest["exchangeRateInTime"]["id"]},
                               {"buyCurrencyAmount", record({{"currency", "influence"}, {"amount", 10 * rate}})},
                               {"sellCurrency", "coin"}});
    const qint64 coins = balance("coins"), influence = balance("influence");
    EXPECT_EQ(client.put("STOCK_EXCHANGE_URL", "/broker/coin/influence", order).status, 200);
    EXPECT_EQ(balance("coins"), coins - 10);
    EXPECT_EQ(balance("influence"), influence + 10 * rate);
    EXPECT_EQ(client.get("STOCK_EXCHANGE_URL", "/broker/is-busy/coin/influence").json()["isBusy"], Json(true));
    EXPECT_EQ(client.put("STOCK_EXCHANGE_URL", "/broker/coin/influence", order).subcode(), "BROKER_BUSY");
    server.advance(3600);
    // After an hour the broker is free again, but the order still names the old rate, which no
    // longer holds.
    EXPECT_EQ(client.put("STOCK_EXCHANGE_URL", "/broker/coin/influence", order).subcode(), "RATE_EXPIRED");
    // Cash cannot be exchanged for coins here, so there is no graph for that pair.
    EXPECT_EQ(client.get("STOCK_EXCHANGE_URL", "/price-graph/cash/coin/sell").status, 404);
}

TEST_F(SandboxMarket, TheStoreDeliversWhatWasPaidFor)
{
    const auto purchase = [&](const char* product) {
        return client.post("STORE", "/purchase",
                           record({{"productId", QString("com.morveskgames.tarvenorgo.") + product}}));
    };
    const qint64 coins = balance("coins");
    EXPECT_EQ(purchase("coinbundle3").status, 200);
    EXPECT_EQ(balance("coins"), coins + 280);
    EXPECT_EQ(purchase("rentextension.assistant").status, 200);
    EXPECT_EQ(client.get("PROFIT_URL", "/rent-extensions").json()["current"],
              Json::list({QString("base"), QString("assistant")}));
    const Json box = purchase("lootbox.multi").json();
    EXPECT_EQ(box["rewards"].elements().size(), 5);
    EXPECT_EQ(purchase("unheard-of").status, 404);

    // Enough for one bundle but not for two, so the second purchase fails for lack of coins.
    order("set player/balance/coins 20");
    const QString bundle = client.get("CONTRACT_BUNDLES_URL").list().first()["id"].toText();
    EXPECT_EQ(client.post("CONTRACT_BUNDLES_URL", '/' + bundle + "/buy").status, 200);
    EXPECT_EQ(client.post("CONTRACT_BUNDLES_URL", '/' + bundle + "/buy").subcode(), "NOT_ENOUGH_COINS");
}

}  // namespace
