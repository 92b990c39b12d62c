/*
 * Checks what the services for auctions, offers, the currency exchange and the activity feed send,
 * and which refreshes follow a call. The centre is sentBy(), which runs a call and lists the
 * requests that reached the backend from then until a second after its result, in order;
 * lastBody() then shows exactly what was written. Refused calls are checked as well, since balance
 * and lists must be refreshed after them too. Two tests at the end need no game and check the
 * limits of an offer and the model of a venue directly.
 */
#include "core/services/time_service.h"
#include "engine/reactive/operators.h"
#include "game/map/venues_service.h"
#include "game/market/activities_service.h"
#include "game/market/marketplace_service.h"
#include "game/market/offer_flyout_view_model.h"
#include "game/market/offers_service.h"
#include "game/market/stock_exchange_service.h"
#include "game/property/portfolio_service.h"
#include "market/services/offers_service.h"
#include "tests/support/game.h"

namespace {

using Engine::DateTime;
using TestSupport::expectLog;

class MarketServices : public TestSupport::GameTest {
protected:
    MarketServices()
    {
        signIn();
        std::ignore = resultOf(service<Game::IVenuesService>()->SendGetNearby({48.85831, 2.294475}, {}));
    }
    // What the call sends and what follows it, as "POST OFFERS_URL"; equal neighbours count once.
    template <class Call>
    QStringList sentBy(Call call)
    {
        pass(1);  // what came before may have an afterwards of its own
        // arrivals() is not emptied by reading, so the number so far marks where the new ones
        // begin.
        const qsizetype before = backend.arrivals().size();
        std::ignore = resultOf(call());
        // The refreshes may start only after the result, so they get a second to arrive.
        pass(1);
        QStringList lines;
        for (const auto& arrival : backend.arrivals().mid(before))
            lines += QString::fromLatin1(arrival.method) + u' ' + arrival.service;
        // Removes neighbours only: A, A, B, A becomes A, B, A, so a later return to the same
        // service stays visible.
        lines.erase(std::unique(lines.begin(), lines.end()), lines.end());
        return lines;
    }
    // At least one request of this method must have been sent, as last() may not be called on an
    // empty list.
    auto lastRequest(const char* service, const char* method)
    {
        auto all = backend.arrivals(service);
        all.removeIf([&](const auto& arrival) { return arrival.method != method; });
        return all.last().request;
    }
    QByteArray lastBody(const char* service, const char* method = "POST") { return lastRequest(service, method).body; }
};

TEST_F(MarketServices, ABidRefreshesBalanceThenListAlsoWhenRefused)
{
    auto* const market = service<Game::IMarketplaceService>();
    const auto auction = resultOf(market->GetAuctions({})).Content->first();
    // The order is part of the rule: the balance is asked for before the list.
    const QStringList expected{"POST MARKETPLACE_URL", "GET PLAYER_URL", "GET MARKETPLACE_URL"};
    const auto bid = [&](Engine::BigInteger amount) {
        return sentBy([&] { return market->PostPlaceBid(auction.VenueID, auction.ID, amount, {}); });
    };
    expectRefusal();
    // Ten to the power of 20 is beyond 64 bits, whose signed maximum is about 9.2 times ten to the
    // power of 18. The body must still carry every digit.
    EXPECT_EQ(bid(Engine::BigInteger::powerOfTen(20)), expected);
    EXPECT_EQ(lastBody("MARKETPLACE_URL"), R"({"amount":100000000000000000000,"type":"single-bid"})");
    EXPECT_EQ(bid(auction.MinimumBid), expected);

    EXPECT_EQ(backend.command("as Yara bid"), "ok");
    const auto found = resultOf(market->GetAuctionById(auction.ID, {})).Content;
    // The player's accepted bid and that of the other bidder; the refused one has left no trace.
    ASSERT_EQ(found->Bids.size(), 2);
    EXPECT_EQ(found->HighestBid()->Bidder, "person-03");
}

TEST_F(MarketServices, AnAuctionThatIsNotListedIsNoErrorAndAsksForNoBids)
{
    expectLog("Auction content error!");
    const auto response = resultOf(service<Game::IMarketplaceService>()->GetAuctionById("gone", {}));
    EXPECT_TRUE(response.HasNoErrors());
    EXPECT_FALSE(response.Content);
    // The details are looked up in the list first, and where the auction is missing no request for
    // its bids follows.
    EXPECT_EQ(requests("MARKETPLACE_URL"), QStringList{"GET /"});
}

// The backend may end it a moment later. The cash of a sale comes with the next list.
TEST_F(MarketServices, AnAuctionThatIsStillListedAfterItsEndIsAskedForAgain)
{
    auto* const market = service<Game::IMarketplaceService>();
    // The end is the present moment, so the auction is over by the time the answer is read.
    const QString end = Core::TimeService::UtcNow().toString();
    answer("GET", "MARKETPLACE_URL", "/", QStringLiteral(R"([{"id":"a","endDate":"%1"}])").arg(end).toUtf8());
    Engine::Slot following;
    // The callback does nothing; what matters is that somebody is subscribed to the auctions.
    following = market->AuctionsModel().subscribe([](const auto&) {});
    std::ignore = resultOf(market->GetAuctions({}));
    // Clears the request of GetAuctions() itself, so that the one found below must have been sent
    // by the service.
    requests("MARKETPLACE_URL");
    pass(5);
    EXPECT_TRUE(requests("MARKETPLACE_URL").contains("GET /"));
}

// Nobody looks at the market then: who waits in his portfolio sees what he has won.
TEST_F(MarketServices, TheEndOfAnAuctionInWhichThePlayerHasBidBringsHisShares)
{
    auto* const market = service<Game::IMarketplaceService>();
    const auto auction = resultOf(market->GetAuctions({})).Content->first();
    std::ignore = resultOf(market->PostPlaceBid(auction.VenueID, auction.ID, auction.MinimumBid, {}));
    Engine::Slot following;
    // Subscribes to the portfolio and not to the auctions, so the service has to remember the end
    // because of the bid alone.
    following = service<Game::IPortfolioService>()->PortfolioModel().subscribe([](const auto&) {});
    pass(3);
    requests("MARKETPLACE_URL");
    requests("PORTFOLIO_URL");
    // The time left until the end, and 3 seconds more for the list and the portfolio to be asked
    // for.
    pass((auction.EndDate - Core::TimeService::UtcNow()).totalSeconds() + 3);
    EXPECT_EQ(requests("MARKETPLACE_URL"), QStringList{"GET /"});
    EXPECT_FALSE(requests("PORTFOLIO_URL").isEmpty());
}

TEST_F(MarketServices, ListingRefreshesBalanceAndPortfolioButNotTheAuctions)
{
    // Gives the player a property to list and returns the id of its venue.
    const QString venue = backend.command("own 1");
    const QStringList sent =
        sentBy([&] { return service<Game::IMarketplaceService>()->PlaceAuction(venue, 5, "PT4H", false, {}, {}); });
    // Compared byte by byte, so the order of the members counts as well.
    EXPECT_EQ(lastBody("MARKETPLACE_URL"),
              R"({"venueId":")" + venue.toUtf8() + R"(","shares":5,"duration":"PT4H","featured":false})");
    EXPECT_TRUE(sent.contains("GET PLAYER_URL") && sent.contains("GET PORTFOLIO_URL"));
    EXPECT_FALSE(sent.contains("GET MARKETPLACE_URL"));
}

TEST_F(MarketServices, OffersCarryTheirLevelsAndEveryAnswerBringsANewList)
{
    auto* const offers = service<Game::IOffersService>();
    // Empty until the service publishes for the first time; afterwards it follows each new list.
    std::optional<Game::IOffersService::OfferList> published;
    Engine::Slot following;
    following = offers->Offers().subscribe([&](const auto& list) { published = list; });
    backend.command("own 1");
    // The levels come from another service than the offers. When that one fails, the list is
    // published without them, and the level is filled in within 3 seconds with no further call
    // from here.
    fail("PORTFOLIO_URL/property/state");
    std::ignore = resultOf(offers->GetOffers({}));
    ASSERT_EQ(published->size(), 1);
    EXPECT_FALSE(published->first().PropertyLevel);
    pass(3);
    EXPECT_EQ(published->first().PropertyLevel, 1);
    const QString id = published->first().Id;

    expectRefusal();
    // Only the first two are fixed: the list is asked for also after a refusal. The slash in the
    // id must go out as %2F, or the path would have one part more.
    EXPECT_EQ(sentBy([&] { return offers->AcceptOffer("a/b", {}); }).first(2),
              (QStringList{"POST OFFERS_URL", "GET OFFERS_URL"}));
    EXPECT_TRUE(requests("OFFERS_URL").contains("POST /a%2Fb/accept"));

    // The townsperson does not ask again at once.
    sentBy([&] { return offers->RejectOffer(id, {}); });
    // No GetOffers() in between: the answer to the offer alone has brought the new list.
    EXPECT_TRUE(published->isEmpty());

    ASSERT_EQ(backend.command("as Mira offer"), "ok");
    const auto offer = resultOf(offers->GetOffers({})).Content->first();
    const qint64 price = offer.OfferData->Amount + 1;
    // Unlike accepting above, a counter-offer asks for the balance before the list.
    EXPECT_EQ(sentBy([&] { return offers->CounterOffer(offer.Id, price, {}); }).first(3),
              (QStringList{"POST OFFERS_URL", "GET PLAYER_URL", "GET OFFERS_URL"}));
    EXPECT_EQ(lastBody("OFFERS_URL"), R"({"cash":)" + QByteArray::number(price) + '}');
    // After the counter-offer it is the other side's turn.
    EXPECT_TRUE(published->first().WaitsFor("person-01"));
    EXPECT_EQ(backend.command("as Mira accept"), "ok");
    // The first acceptance has closed the offer, so a second one finds nothing to accept.
    EXPECT_TRUE(backend.command("as Mira accept").startsWith("error"));
}

TEST_F(MarketServices, WhatAnOfferCostsIsAskedForAgainWithTheOffers)
{
    const auto fee = [this] {
        qint64 coins = 0;
        // Takes the first rules that are told. If none come within the second the result is 0, and
        // the subscription is disposed before coins goes out of scope.
        const auto known = Engine::first(service<Game::IOffersService>()->Rules()).subscribe([&](const auto& rules) {
            coins = rules.OfferCostInCoins;
        });
        pass(1);
        known.dispose();
        return coins;
    };
    EXPECT_EQ(fee(), 2);
    answer("GET", "OFFERS_URL", "/config", R"({"offerCostInCoins":3})");
    // Without this the known cost of 2 would stay, as the rules are kept between the calls.
    Core::BackendCalls::touch(Core::BackendCalls::EVERYTHING);  // back in the game
    pass(1);
    EXPECT_EQ(fee(), 3);
}

TEST_F(MarketServices, AnOfferWithoutItsPartsIsStillListed)
{
    answer("GET", "OFFERS_URL", "/", R"([{"id":"o","buyer":{"id":"b","photo":"p"}}])");
    for (const char* line : {"Player content is null", "OfferData content is null", "Property content is null"})
        expectLog(line);
    // Each missing part is logged, but the offer stays in the list and its methods have to cope
    // with the gaps.
    const auto offer = resultOf(service<Game::IOffersService>()->GetOffers({})).Content->first();
    EXPECT_FALSE(offer.WaitsFor("b") || offer.GetVenue() || offer.PropertyLevel);
    EXPECT_EQ(offer.Sender()->PrimaryAvatarUrl(), "p");
}

TEST_F(MarketServices, TheLastSeenDateIsSavedInWholeSecondsAlsoFromAReplacedProperty)
{
    const auto stored = [] { return settings()->GetValue(Core::SettingsKey::LATEST_OFFER_DATE, QString()); };
    EXPECT_EQ(stored(), "01/01/0001 00:00:00");
    auto* const offers = service<Game::IOffersService>();
    offers->SetLastSeenDate(std::make_shared<Game::IOffersService::SeenDate>(DateTime()));
    // Assigns to the property that was just handed in. The service must listen to this new one, or
    // the date would not reach the settings.
    offers->LastSeenDate() = *DateTime::parse(u"2024-05-02T13:04:05.75Z");
    // Month first, and the fraction is cut and not rounded: 5.75 seconds become 05.
    EXPECT_EQ(stored(), "05/02/2024 13:04:05");

    // A second instance stands for a restart and reads the stored text, so the fraction is gone
    // there too.
    Market::OffersService restarted;
    restarted.HookIntoEvents(*Core::GameSession::Game);
    EXPECT_EQ(restarted.LastSeenDate().value(), DateTime(2024, 5, 2, 13, 4, 5));
}

TEST_F(MarketServices, ExchangesShareTheirAddressAndRefreshTheBalanceAlsoWhenRefused)
{
    auto* const broker = service<Game::IStockExchangeService>();
    const QStringList expected{"PUT STOCK_EXCHANGE_URL", "GET PLAYER_URL"};
    const QString rate =
        resultOf(broker->GetPriceGraph("coin", "influence", {})).Content->Newest(1).first().ExchangeRateInTime.ID;
    const QByteArray head = R"({"exchangeRateInTimeId":")" + rate.toUtf8() + "\",";

    EXPECT_EQ(sentBy([&] { return broker->BuyCurrency("coin", "influence", 9, rate, {}); }), expected);
    // In both directions coin is given and influence received. Buying puts the amount on
    // influence, here 9; selling puts it on coin, below 2.
    EXPECT_EQ(lastBody("STOCK_EXCHANGE_URL", "PUT"),
              head + R"("buyCurrencyAmount":{"currency":"influence","amount":9},"sellCurrency":"coin"})");
    // The broker is busy after the first exchange, and the sale that follows is refused.
    EXPECT_TRUE(resultOf(broker->GetBrokerBusyStatus("coin", "influence", {})).Content->IsBusy);
    expectRefusal();
    EXPECT_EQ(sentBy([&] { return broker->SellCurrency("coin", "influence", 2, rate, {}); }), expected);
    EXPECT_EQ(lastBody("STOCK_EXCHANGE_URL", "PUT"),
              head + R"("sellCurrencyAmount":{"currency":"coin","amount":2},"buyCurrency":"influence"})");
    EXPECT_EQ(sentBy([&] { return broker->PutBrokerPaperworkSpeedUp("coin", "influence", {}); }), expected);
    // There is nothing to send, yet the body is an empty object and carries a content type.
    EXPECT_EQ(lastBody("STOCK_EXCHANGE_URL", "PUT"), "{}");
    EXPECT_FALSE(lastRequest("STOCK_EXCHANGE_URL", "PUT").header("Content-Type").isEmpty());
}

TEST_F(MarketServices, TheFeedIsAskedForWithFourPlacesOfASecond)
{
    std::ignore = resultOf(
        service<Game::IActivitiesService>()->GetActivities(*DateTime::parse(u"2024-02-29T07:08:09.012399Z"), {}));
    // Cut and not rounded: .012399 becomes .0123, where rounding would give .0124.
    EXPECT_EQ(requests("ACTIVITIES_URL"), QStringList{"GET /?since=2024-02-29T07:08:09.0123Z"});
}

TEST(OfferRules, LimitsAreMultipliedInSinglePrecisionAndCutTowardZero)
{
    const Game::Offers::PropertyOffers rules{.MaximalOffer = 5, .MinimalOffer = 0.5f};
    // 7 times 0.5 is 3.5, cut to 3.
    EXPECT_EQ(rules.LimitsFor(7).Min, 3);
    // 16,777,217 is 2 to the power of 24 plus 1, which a float holds as 16,777,216. Five times
    // that is 83,886,080, where whole numbers would give 83,886,085.
    EXPECT_EQ(rules.LimitsFor(16'777'217).Max, 83'886'080);  // the value has lost its last digit
    // Five times the greatest value does not fit, so the limit stays at the greatest value instead
    // of overflowing.
    EXPECT_EQ(rules.LimitsFor(std::numeric_limits<qint64>::max()).Max, std::numeric_limits<qint64>::max());
}

TEST(OfferVenue, WhatAVenueLacksStaysEmpty)
{
    // Only the name and the category are given. The valuation level comes from the category, while
    // the missing city and level become an empty text and 0.
    const Game::OfferFlyoutViewModel model(
        Game::Venues::Venue{.Name = "Cafe",
                            .Category = Game::Venues::Category{{.NameID = "category.cafe", .ValuationLevel = 2}}},
        {});
    EXPECT_EQ(model.venueName.value(), "Cafe");
    EXPECT_EQ(model.venueValuationLevel.value(), 2);
    EXPECT_TRUE(model.venueCity.value().isEmpty());
    EXPECT_EQ(model.venueLevel.value(), 0);
}

}  // namespace
