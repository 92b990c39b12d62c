/*
 * Plays the profit and paperwork services against a scripted backend, then checks how server
 * models are turned into the game's own. The service tests compare the result of a call with the
 * value its stream holds afterwards and with the requests that arrived. The fixture signs in and
 * takes two venues first, then empties the request lists, so that a test sees its own traffic. The
 * mapping tests at the end call the transformations directly and need no backend.
 */
#include "game/account/player_service.h"
#include "game/portfolio/paperwork_service.h"
#include "game/portfolio/profit_service.h"
#include "portfolio/services/profit_transformations.h"
#include "tests/support/game.h"
#include "tests/support/log.h"

namespace {

using Core::EmployeeType;

class ProfitTest : public TestSupport::GameTest {
protected:
    ProfitTest()
    {
        signIn();
        venues = backend.command("own 2 shares 100 paperwork").split('\n');
        // Reading a request list also empties it: the next read returns just what has arrived
        // since. These two reads drop the traffic of signing in.
        requests("PROFIT_URL");
        requests("PLAYER_URL");
    }
    static Game::IProfitService& profit() { return *service<Game::IProfitService>(); }
    template <class T>
    static std::optional<T> latest(const Engine::Stream<T>& stream)
    {
        std::optional<T> value;
        // The subscription is dropped at once, so a value is found only if the stream hands it
        // over while subscribing. A stream that holds nothing yet gives an empty optional.
        stream.subscribe([&](const T& next) { value = next; }).dispose();
        return value;
    }
    static Engine::BigInteger cash()
    {
        return latest(service<Game::IPlayerService>()->PlayerSummaryModel())->Balance->Cash;
    }
    QStringList venues;
};

TEST_F(ProfitTest, ACollectionRunsToItsEndAndRefreshesMoneyAndRent)
{
    backend.command("advance 3600");
    const auto before = cash();
    const auto waiting = resultOf(profit().GetRent({})).Content->AvailableToCollect;
    ASSERT_TRUE(waiting > 0);

    // The view that asked goes away while the request is running. The collection must still finish
    // and refresh the money and the rent.
    Engine::CancellationSource view;
    const auto running = profit().PostRentCollect(view.token());
    view.cancel();
    const auto collected = resultOf(running);
    ASSERT_TRUE(collected.HasNoErrors());
    // More rent may fall due between the read and the collection, so the waiting amount is a lower
    // bound.
    EXPECT_TRUE(collected.Content->Rent >= waiting);
    EXPECT_TRUE(cash() == before + collected.Content->Rent);
    EXPECT_TRUE(collected.Content->Balance->Cash == cash());
    EXPECT_TRUE(latest(profit().AvailableRentToCollect())->AvailableToCollect == 0);
    // The first GET is the test's own GetRent above. The second is the refresh after the
    // collection, which brings the waiting rent to 0.
    EXPECT_EQ(requests("PROFIT_URL"), (QStringList{"GET /rent", "POST /rent", "GET /rent"}));
}

TEST_F(ProfitTest, RefusedChangesRefreshAllTheSame)
{
    expectRefusal();
    EXPECT_EQ(resultOf(profit().PostRentCollect({})).Error->Subcode, "TOO_SOON_FOR_COLLECTION");
    EXPECT_EQ(requests("PROFIT_URL"), (QStringList{"POST /rent", "GET /rent"}));
    // This read empties the list too, so the single request expected after the recovery is a new
    // one.
    EXPECT_EQ(requests("PLAYER_URL").size(), 1);

    EXPECT_FALSE(resultOf(profit().PostCashRecovery(1000, 50, {})).HasNoErrors());
    EXPECT_EQ(backend.arrivals("PROFIT_URL").last().request.body, R"({"cash":1000,"coins":50})");
    EXPECT_EQ(requests("PROFIT_URL"), QStringList{"POST /cash-recovery"});
    EXPECT_EQ(requests("PLAYER_URL").size(), 1);
}

TEST_F(ProfitTest, FailedReadsTakeNothingAwayAndARecoveryEndsWhenTheBackendSaysSo)
{
    backend.command("set player/lostRent 5000");
    std::ignore = resultOf(profit().GetRent({}));
    std::ignore = resultOf(profit().GetRentExtensions({}));
    std::ignore = resultOf(profit().GetCashRecovery({}));
    EXPECT_EQ((*latest(profit().Recovery()))->Cash, 5000);

    // One failure for each of the three reads below. The streams must keep what the successful
    // reads above put there.
    fail("PROFIT_URL", 3);
    TestSupport::expectLog("Wrong response!");
    EXPECT_FALSE(resultOf(profit().GetRent({})).HasNoErrors());
    EXPECT_FALSE(resultOf(profit().GetRentExtensions({})).HasNoErrors());
    EXPECT_FALSE(resultOf(profit().GetCashRecovery({})).HasNoErrors());
    EXPECT_TRUE(latest(profit().AvailableRentToCollect()));
    EXPECT_EQ(latest(profit().EmployeesModel())->size(), 2);
    EXPECT_EQ((*latest(profit().Recovery()))->Cash, 5000);

    backend.command("set player/lostRent 0");
    std::ignore = resultOf(profit().GetCashRecovery({}));
    // Zero comes from a successful read here, so it replaces the 5000 that the failed read had
    // left standing.
    EXPECT_EQ((*latest(profit().Recovery()))->Cash, 0);
}

TEST_F(ProfitTest, ReadsEstimationsDatesAndPaperwork)
{
    const auto buy = resultOf(profit().GetBuyEstimation(venues[0], {})).Content;
    EXPECT_DOUBLE_EQ(buy->ProfitPerShare, buy->RentPerShare - buy->CostsPerShare);
    EXPECT_FALSE(buy->Guaranteed);
    const auto daily = resultOf(profit().GetDailyEstimations(venues[0], {})).Content;
    EXPECT_DOUBLE_EQ(daily->Estimations->Profit, buy->ProfitPerShare);
    EXPECT_GT(daily->NextTierEstimations->Profit, daily->Estimations->Profit);

    const QString player = service<Game::IPlayerService>()->CurrentPlayerID();
    EXPECT_TRUE(resultOf(profit().GetRentCollectionDate(player, {})).Content->NextCollectionDate > backend.now());
    expectRefusal();
    std::ignore = resultOf(profit().GetBuyEstimation("a/b", {}));
    // The slash inside the ID is escaped, or it would split the path into one segment more.
    EXPECT_TRUE(backend.arrivals("PROFIT_URL").last().request.target.endsWith("/property/a%2Fb/buy-estimation"));

    auto& paperwork = *service<Game::IPaperworkService>();
    const auto item = Game::PaperworkItems::itemOf(resultOf(paperwork.GetPaperworkList({})).Content, venues[1]);
    ASSERT_TRUE(item);
    EXPECT_TRUE(item->Until > backend.now());
    EXPECT_GT(item->FinishCost, 0);
    backend.command("advance 3600");
    EXPECT_TRUE(resultOf(paperwork.GetPaperworkList({})).Content->isEmpty());
}

TEST(ProfitMapping, ListsKnownEmployeesWithTheNextOneLast)
{
    using Listed = std::vector<std::pair<EmployeeType, bool>>;
    // An unknown name such as "chef" is left out, whether it is hired or next. A known next
    // employee comes last as not hired, and an empty next name adds nobody.
    const std::pair<Game::Profit::RentExtensions, Listed> cases[] = {
        {{{"base", "assistant", "chef"}, "assistant.2"},
         {{EmployeeType::base, true}, {EmployeeType::assistant, true}, {EmployeeType::assistant2, false}}},
        {{{"base.xxl"}, ""}, {{EmployeeType::basexxl, true}}},
        {{{}, "chef"}, {}},
    };
    for (const auto& [extensions, expected] : cases) {
        Listed listed;
        for (const auto& employee : Portfolio::toEmployees(extensions))
            listed.emplace_back(employee.Type, employee.IsHired);
        EXPECT_EQ(listed, expected);
    }
}

TEST(ProfitMapping, KeepsAbsentApartFromZero)
{
    // A missing tier factor may read as 0, but a missing next tier or recovery cost has to stay
    // empty, since 0 would be a value of its own.
    EXPECT_EQ(Portfolio::toBuyEstimation(Server::Profit::BuyEstimation())->FactorsPercent.Tier, 0);
    EXPECT_FALSE(Portfolio::toEstimate(Server::Profit::Estimate())->NextTierEstimations);
    EXPECT_FALSE(Portfolio::toCashRecovery(Server::Profit::CashRecovery())->RecoveryCost);
    TestSupport::expectLog("Failed to convert Rent server model");
    EXPECT_FALSE(Portfolio::toRent(std::nullopt));
}

}  // namespace
