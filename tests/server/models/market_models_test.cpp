/*
 * Checks the JSON of offers, auctions, currency graphs and the broker. Sample answers sit in a
 * constant table beside the type that reads them, and a loop passes them to expectReadable.
 * Request bodies are built from C++ values, written by Engine::writeJson and compared with the
 * expected text. A separate test pins down two graph members whose C++ names differ from their
 * JSON names, which a read and write of the same document need not reveal.
 */
#include "engine/text/big_integer.h"
#include "server/models/marketplace.h"
#include "server/models/offers.h"
#include "server/models/stock_exchange.h"
#include "tests/server/models/wire_case.h"

using namespace Server;
using namespace WireTest;

namespace {

// Seller and buyer have the same shape but different ids and levels, 7 and 13, so mixing them up
// changes the data. Amounts such as 5000000016 do not fit in 32 bits, and exchange rates with nine
// decimals do not fit in a float. The graph calls its pair of amounts exchangeProfit and
// sellCurrencyAmount, while the broker confirmation calls a similar pair exchangePrice and
// buyCurrencyAmount.
const Answer answers[] = {
    answer<QList<Server::Offers::Offer>>(
        R"([{"id":"id-1","seller":{"id":"id-3","name":"Cafe Aurora","photo":"https://a.example/p.jpg",)"
        R"("avatar":"https://a.example/avatars/7","level":7},"buyer":{"id":"id-9","name":"Cafe Aurora",)"
        R"("photo":"https://a.example/p.jpg","avatar":"https://a.example/avatars/7","level":13},)"
        R"("isCounterOffer":true,"offer":{"amount":5000000016,"type":"firstOffer"},)"
        R"("activeUntil":"2024-05-01T10:18:00Z","property":{"venue":{"id":"id-21","name":"Cafe Aurora",)"
        R"("address":{"street":"Ring 7","city":"Graz","postalCode":"8010","country":"Austria","countryCode":"AT"},)"
        R"("location":{"latitude":30.123456789,"longitude":31.123456789},"category":{"id":"id-33",)"
        R"("valuationLevel":34},"extras":{"tags":["new","hot"]},"categoryId":"category-37","isSpecial":true},)"
        R"("shareValue":5000000039,"shares":5000000040,"totalShares":5000000041}}])"),
    answer<Server::PropertyOffers>(
        R"({"tax":1.25,"minimalPlayerLevel":5000000002,"maximalOffer":3.25,"minimalOffer":4.25,)"
        R"("counterCostInCoins":5000000005,"offerCostInCoins":5000000006,)"
        R"("blockedCollections":["collection.premium"]})"),
    answer<QList<Server::Auction>>(
        R"([{"id":"id-1","featured":true,"userId":"user-3","venueId":"venue-4","shares":5000000005,)"
        R"("shareValue":5000000006,"endDate":"2024-05-01T10:07:00Z","minimumBid":5000000008,"maximumBid":5000000009,)"
        R"("bidders":["p1","p2"],"bids":[{"bidder":"bidder 12","amount":5000000013,"id":"id-14"}]}])"),
    answer<Server::Graph::PriceGraph>(
        R"({"graphBounds":{"max":{"currency":"coin","amount":5000000004},"min":{"currency":"coin",)"
        R"("amount":5000000007}},"values":[{"exchangeProfit":{"currency":"coin","amount":5000000011},)"
        R"("sellCurrencyAmount":{"currency":"coin","amount":5000000014},"exchangeRateInTime":{"id":"id-16",)"
        R"("fromCurrency":"coin","toCurrency":"influence","exchangeRate":19.123456789,)"
        R"("timestamp":"2024-05-01T10:20:00Z"}}]})",
        "timestamp"),
    answer<Server::Broker::BusyBroker>(R"({"isBusy":true,"until":"2024-05-01T10:02:00Z"})", "until"),
    answer<Server::Broker::ConfirmationBroker>(
        R"({"exchangePriceInTime":{"exchangePrice":{"currency":"coin","amount":5000000004},)"
        R"("buyCurrencyAmount":{"currency":"coin","amount":5000000007},"exchangeRateInTime":{"id":"id-9",)"
        R"("fromCurrency":"coin","toCurrency":"influence","exchangeRate":12.123456789,)"
        R"("timestamp":"2024-05-01T10:13:00Z"}},"paperwork":{"sellCurrency":"coin","buyCurrency":"influence",)"
        R"("created":"2024-05-01T10:17:00Z","duration":"PT12H","until":"2024-05-01T10:19:00Z"}})",
        "timestamp created until"),
};

TEST(MarketModels, ReadTheirAnswers)
{
    for (const Answer& answer : answers)
        expectReadable(answer);
}

TEST(MarketModels, WriteTheirBodies)
{
    // Thirty digits are beyond 64-bit integers, and a double would round them after about
    // seventeen, so the amount has to stay a BigInteger up to the written text. The parse result
    // is dereferenced unchecked, which relies on the literal being a valid number.
    const Engine::BigInteger hugeAmount = *Engine::BigInteger::parse(u"123456789012345678901234567890");
    // Some written members are not passed in: the offer gets its type firstOffer and the bid its
    // type single-bid from the models themselves. A counter offer writes its single amount as
    // cash. The two currency bodies mirror each other: buying names the amount bought and the
    // currency to sell, selling the reverse, so their field names must not be exchanged. Huge
    // amounts appear as bare digits, without quotes or an exponent.
    const Body bodies[] = {
        {Engine::writeJson(Server::Offers::Request::MakeOffer{"com.example.city", 5, "v-1", {hugeAmount}, "p-1"}),
         R"({"appId":"com.example.city","shares":5,"venueId":"v-1",)"
         R"("offer":{"amount":123456789012345678901234567890,"type":"firstOffer"},"sellerId":"p-1"})"},
        {Engine::writeJson(Server::Offers::Request::MakeCounterOffer{hugeAmount}),
         R"({"cash":123456789012345678901234567890})"},
        {Engine::writeJson(Server::PostAuction{"v-1", 5, "PT6H", true}),
         R"({"venueId":"v-1","shares":5,"duration":"PT6H","featured":true})"},
        {Engine::writeJson(Server::PostBid{hugeAmount}),
         R"({"amount":123456789012345678901234567890,"type":"single-bid"})"},
        {Engine::writeJson(Server::BuyCurrencyBody{"rate-1", {"influence", 50}, "coin"}),
         R"({"exchangeRateInTimeId":"rate-1","buyCurrencyAmount":{"currency":"influence","amount":50},)"
         R"("sellCurrency":"coin"})"},
        {Engine::writeJson(Server::SellCurrencyBody{"rate-1", {"coin", 50}, "influence"}),
         R"({"exchangeRateInTimeId":"rate-1","sellCurrencyAmount":{"currency":"coin","amount":50},)"
         R"("buyCurrency":"influence"})"},
    };
    for (const auto& [written, text] : bodies)
        EXPECT_EQ(written, text);
}

TEST(MarketModels, RatesHaveNamesOfTheirOwn)
{
    // The value is copied out of the temporary result, so it remains usable after this statement.
    const auto point = Engine::readJson<Server::Graph::StampPrice>(
                           R"({"exchangeProfit":{"amount":3},"sellCurrencyAmount":{"amount":1}})")
                           .value;
    // The operands run from left to right, so neither amount is looked at before the point is
    // known to exist, and the dereferences below rely on all three.
    ASSERT_TRUE(point && point->ExchangePrice && point->BuyCurrentAmount);
    // JSON exchangeProfit fills ExchangePrice and sellCurrencyAmount fills BuyCurrentAmount; the
    // different amounts 3 and 1 would expose a swap. The missing currency does not stop the read.
    EXPECT_EQ(point->ExchangePrice->Amount, 3);
    EXPECT_EQ(point->BuyCurrentAmount->Amount, 1);
}

}  // namespace
