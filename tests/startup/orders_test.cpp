/*
 * Checks that an order repeated while the same one is still under way reaches the backend once,
 * and that one with another amount is sent beside it. Each row of the table wraps a service call
 * and names the backend service that it arrives at; the loop places it with the amounts 1, 1 and 2
 * and counts the arrivals.
 */
#include "game/account/player_service.h"
#include "game/market/marketplace_service.h"
#include "game/market/offers_service.h"
#include "game/market/stock_exchange_service.h"
#include "tests/support/game.h"

namespace {

using OrdersTest = TestSupport::GameTest;

TEST_F(OrdersTest, AreSentOnceWhileTheyAreUnderWayAndAgainForAnotherAmount)
{
    signIn();
    auto* const player = service<Game::IPlayerService>();
    auto* const market = service<Game::IMarketplaceService>();
    auto* const offers = service<Game::IOffersService>();
    auto* const exchange = service<Game::IStockExchangeService>();
    struct Case {
        const char* name;
        const char* service;
        std::function<void(int amount)> order;
    };
    // MakeOffer appears twice, varying a different argument each time, since either must make a
    // new order. A skill has no amount, so 1 stands for Lawyer and 2 for Broker.
    const Case cases[] = {
        {"bid", "MARKETPLACE_URL", [&](int amount) { market->PostPlaceBid("venue", "auction", amount, {}); }},
        {"offer", "OFFERS_URL", [&](int amount) { offers->MakeOffer("seller", "venue", 5, amount, {}); }},
        {"shares of an offer", "OFFERS_URL", [&](int amount) { offers->MakeOffer("seller", "venue", amount, 5, {}); }},
        {"counter-offer", "OFFERS_URL", [&](int amount) { offers->CounterOffer("offer", amount, {}); }},
        {"refill", "PLAYER_URL", [&](int amount) { player->PlayerCashRefill(amount, {}); }},
        {"exchange", "STOCK_EXCHANGE_URL",
         [&](int amount) { exchange->SellCurrency("coin", "influence", amount, "rate", {}); }},
        {"skill", "PLAYER_URL", [&](int amount) { player->BuySkill(amount == 1 ? "Lawyer" : "Broker", {}); }},
    };
    expectRefusal();
    for (const Case& one : cases) {
        const auto sent = [&] {
            return std::ranges::count_if(backend.arrivals(one.service),
                                         [](const auto& arrival) { return arrival.method != "GET"; });
        };
        // Rows share services, so the count is taken as a difference.
        const auto before = sent();
        backend.command(QStringLiteral("delay %1 5").arg(QString::fromLatin1(one.service)));
        for (const int amount : {1, 1, 2}) {
            one.order(amount);
            pass(0.5);
        }
        // The second 1 is held back and the 2 goes out: two arrivals, not three.
        EXPECT_EQ(sent() - before, 2) << one.name;
        backend.command("ok");
        pass(1);
    }
}

}  // namespace
