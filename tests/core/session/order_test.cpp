/*
 * Checks that once() sends an order a single time while an equal one is under way, and when a kept
 * success stands in for sending it again. The fixture's order() passes a maker that adds an entry
 * to made, so the size of made tells how many orders were really sent. They stay open until
 * answer() is called.
 */
#include "core/session/backend_events.h"
#include "core/session/order.h"
#include "server/response/service_response.h"
#include "tests/support/session.h"

namespace {

class OrderTest : public TestSupport::SessionTest {
protected:
    OrderTest() { start(); }

    Engine::Task<Server::HttpResponse<>> order(const Core::BackendCalls::Order& what,
                                               Core::BackendCalls::Keep keep = {})
    {
        const auto make = [this] {
            made.emplace_back();
            return made.back().task();
        };
        return Core::BackendCalls::once(what, make, keep);
    }
    // Counts the orders sent, not the calls of order(): one that joins another has no number of
    // its own.
    void answer(std::size_t number, bool isFine = true)
    {
        Server::HttpResponse<> response;
        response.IsNetworkError = !isFine;
        made[number].set(response);
    }

    std::vector<Engine::TaskSource<Server::HttpResponse<>>> made;
};

TEST_F(OrderTest, IsMadeOnceWhileItIsUnderWayWhateverElseIsOrderedMeanwhile)
{
    int told = 0;
    const Engine::Action<> count([&] { ++told; });
    Core::BackendEvents::OrderedAgain().add(count);
    const auto first = order({"refill", 50});
    const auto other = order({"refill", 20});
    // Joins the first order instead of sending a third, and raises OrderedAgain. The 20 differs
    // from the 50 and is sent separately.
    const auto again = order({"refill", 50});
    EXPECT_EQ(made.size(), 2u);
    EXPECT_EQ(told, 1);
    answer(0);
    EXPECT_TRUE(first.isDone() && again.isDone() && !other.isDone());
    order({"refill", 50});
    EXPECT_EQ(made.size(), 3u) << "what has been answered may be ordered again";
    EXPECT_EQ(told, 1);
    Core::BackendEvents::OrderedAgain().remove(count);
    // Orders under way are remembered outside this fixture, so the remaining ones are finished
    // here.
    answer(1);
    answer(2);
}

TEST_F(OrderTest, ASuccessThatNobodyWasToldOfAnswersWhoOrdersItLater)
{
    using enum Core::BackendCalls::Keep;
    order({"skill", "Lawyer", 1}, Success);
    answer(0, false);
    order({"skill", "Lawyer", 1}, Success);
    EXPECT_EQ(made.size(), 2u) << "a failure says nothing about now";
    answer(1);
    // Done at once from the kept success, without a new entry in made.
    EXPECT_TRUE(order({"skill", "Lawyer", 1}, Success).isDone());
    order({"skill", "Lawyer", 2}, Success);
    // Drops the kept success of level 1 but not the open order of level 2. So level 2 joins and
    // made stays at 3, while level 1 is sent again as the fourth.
    Core::BackendCalls::forgetKept("skill");
    order({"skill", "Lawyer", 2}, Success);
    EXPECT_EQ(made.size(), 3u) << "the next level is another order, and stays under way";
    order({"skill", "Lawyer", 1}, Success);
    EXPECT_EQ(made.size(), 4u);
    answer(2);
    answer(3);
}

TEST_F(OrderTest, AnotherPlayersOrderIsHisOwn)
{
    Core::GameSession::SetHeaders({QStringLiteral("token"), QStringLiteral("ada")});
    order({"rent"});
    Core::GameSession::SetHeaders({QStringLiteral("token"), QStringLiteral("bob")});
    order({"rent"});
    EXPECT_EQ(made.size(), 2u);
    answer(0);
    answer(1);
}

}  // namespace
