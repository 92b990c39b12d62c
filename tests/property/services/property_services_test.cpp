/*
 * Drives the property, shares, upgrades and level services against the sandbox backend, and feeds
 * hand-written JSON to the transformations behind them. A fixture signs a player in, listens to
 * the portfolio's two streams and turns the backend's arrivals into short text lines, so that a
 * test can compare what was requested, in which order, and what was published. The backend's
 * record only grows, so the tests empty the line reader just before the action they measure.
 * Services are reached through the same lookup as in the game, while failures, delays and holdings
 * are set by text commands to the backend. The last tests send no requests of their own and check
 * how single JSON values end up in the models.
 */
#include "core/services/time_service.h"
#include "engine/reactive/operators.h"
#include "engine/text/addresses.h"
#include "game/market/marketplace_service.h"
#include "game/property/property_level_service.h"
#include "game/property/shares_service.h"
#include "game/property/upgrades_service.h"
#include "game/rewards/inventory_service.h"
#include "property/services/portfolio_transformations.h"
#include "tests/support/game.h"

#include <gmock/gmock.h>

using Game::IPortfolioService;
using Property::ModelTransformations;
using TestSupport::expectLog;
using Game::PurchaseContext;

namespace {

// Hands on only the parsed value and drops whatever else the reader reports. The result is an
// optional, and the callers pass it straight to the transformations, so a test's JSON has to be
// readable as T as a whole.
template <class T>
std::optional<T> wire(const char* json)
{
    return Engine::readJson<T>(json).value;
}

// The subscriptions are made in the constructor, so a test finds a portfolio that already has a
// listener and has already loaded. What a test reads from published, updated and sent() therefore
// stems from its own actions.
class PropertyServices : public TestSupport::GameTest {
protected:
    // The order matters: the player's id comes from the sign-in and is needed by sent(), and the
    // subscription is what makes the portfolio load. Clearing the list and calling sent() once at
    // the end discards that first load, so counts in the tests start at zero.
    PropertyServices()
    {
        playerId = signIn()->Content->PlayerId;
        portfolio->PortfolioModel()
            .subscribe([this](const auto& list) { published += list ? list->size() : -1; })
            .until(&owner);
        portfolio->LastUpdatedVenueID().subscribe([this](const QString& id) { updated += id; }).until(&owner);
        pass(0.2);  // the portfolio loads for its listener
        published.clear();
        sent();
    }

    // What has arrived since the last call, as "GET /skills", with the player's id as "ME".
    QStringList sent()
    {
        // m_seen is a position in the backend's full list of arrivals, not a copy of it. A call
        // reads from there to the end and leaves the position at the end, so calling sent() for
        // its side effect alone is the way to forget earlier requests.
        QStringList lines;
        const auto all = backend.arrivals();
        for (; m_seen < all.size(); ++m_seen)
            lines += QString(QString::fromLatin1(all[m_seen].method) + u' ' + all[m_seen].path).replace(playerId, "ME");
        return lines;
    }
    template <class Response>
    static Engine::Task<bool> wentWell(Engine::Task<Response> call)
    {
        // Reduces responses of different types to one bool, which lets calls of several services
        // share a single std::function type in the tables below. The task is taken by value, so
        // the coroutine itself keeps it alive until the answer is there.
        co_return (co_await call).HasNoErrors();
    }

    // Both subscriptions of the constructor last until this owner goes, which ties them to the
    // single test.
    Engine::Owner owner;
    IPortfolioService* portfolio = service<IPortfolioService>();
    QString playerId;
    QList<qsizetype> published;  // -1 for an absent list
    QStringList updated;

private:
    qsizetype m_seen = 0;
};

// Orders that carry the same seen value while the first is still under way count as one; a
// different value is a new order. For 340, 340 and 345 that makes two requests, although three
// calls were made and all three must come to an end.
TEST_F(PropertyServices, WhatThePlayerSawAsOnceIsOrderedOnce)
{
    const QString venue = "v";
    auto* const shares = service<Game::ISharesService>();
    // Four of the calls take the seen values as an argument of their own. Using a printing card
    // has none, so there the card's id is made from the first value: 340 twice is the same card,
    // 345 is another.
    const std::function<Engine::Task<bool>(Core::BackendCalls::Order)> orders[] = {
        [&](auto seen) {
            return wentWell(portfolio->PostBuyPropertyById(venue, 1, 0, PurchaseContext::Player, seen, {}));
        },
        [&](auto seen) { return wentWell(portfolio->SellSharesVenue(venue, 7, seen, {})); },
        [&](auto seen) { return wentWell(shares->PostPrintAndBuyShares(venue, 30, seen, {})); },
        [&](auto seen) {
            return wentWell(service<Game::IMarketplaceService>()->PlaceAuction(venue, 5, "PT4H", false, seen, {}));
        },
        [&](auto seen) { return wentWell(shares->PostUsePrintingCard(venue, seen.first().toString().value(), {})); },
    };
    // The answers have to stay away for longer than the one second that passes before counting.
    // With a quick answer the second call could start after the first had ended, and would rightly
    // be an order of its own.
    backend.command("delay POST 5");
    for (const auto& order : orders) {
        // The backend counts over the whole test, so the requests of earlier rows must be
        // subtracted. The message of the check below is the row's index in the table, got from the
        // distance between the element's address and the array.
        const int before = backend.countRequests("POST", "", "");
        const auto first = order({340}), again = order({340}), dearer = order({345});
        pass(1);
        EXPECT_EQ(backend.countRequests("POST", "", "") - before, 2) << &order - orders;
        expectRefusal();
        expectRefusal();
        EXPECT_TRUE(finish(first) && finish(again) && finish(dearer));
    }
}

// Runs each change twice, accepted and refused, and checks the request, the pause before the
// refreshes, the groups in which they go out and what follows after the call has returned. A new
// kind of change needs only a new row in the table.
TEST_F(PropertyServices, EveryChangeSendsItsRequestWaitsAndRefreshesInItsOrder)
{
    const QStringList list{"GET /", "GET /daily-rent-estimations", "GET /property/states/view"};
    const QStringList balance{"GET /?playerId=ME"}, profile{"GET /profile/ME"};
    // The slash shows where the id is escaped: in a path it must appear as a%2Fb, in a JSON body
    // it stays a/b. An id without special characters would pass even if the escaping were lost.
    const QString venue = "a/b";
    auto* const shares = service<Game::ISharesService>();
    struct Case {
        std::function<Engine::Task<bool>(Engine::CancellationToken)> call;
        QByteArray method;
        const char *service, *pattern, *path, *body;
        double wait;
        // The outer list is a sequence, an inner list is a set. {balance, list} means that the
        // balance is requested before the three portfolio reads, whereas balance + profile in one
        // step may arrive in either order.
        QList<QStringList> refreshes;  // those of a step go out side by side
        QStringList follows = {};      // by itself, once the call has returned
        bool namesVenue = false;
        bool refreshesAfterRefusal = true;
        bool tellsType = false;  // of an empty body
    };
    const Case cases[] = {
        {[&](auto ct) {
             // 5000000000 does not fit in 32 bits, so a narrower type anywhere on the way to the
             // body would change the expected text. The Player context is sent as null here, while
             // the Agent of the next row is sent by name.
             return wentWell(portfolio->PostBuyPropertyById(venue, 5000000000, 0, PurchaseContext::Player, {}, ct));
         },
         "POST",
         "PORTFOLIO_URL",
         "/buy",
         "/buy",
         R"({"id":"a/b","sharesForCash":5000000000,"sharesForCoins":0,"context":null})",
         0.25,
         {balance + profile + QStringList{"GET /beginner"}, list},
         {},
         true},
        {[&](auto ct) { return wentWell(portfolio->PostBuyPropertyById(venue, 1, 2, PurchaseContext::Agent, {}, ct)); },
         "POST",
         "PORTFOLIO_URL",
         "/buy",
         "/buy",
         R"({"id":"a/b","sharesForCash":1,"sharesForCoins":2,"context":"agent"})",
         0.25,
         {balance + profile + QStringList{"GET /beginner"}, list},
         {},
         true},
        {[&](auto ct) { return wentWell(portfolio->SellSharesVenue(venue, 7, {}, ct)); },
         "POST",
         "PORTFOLIO_URL",
         "/sell",
         "/sell",
         R"({"id":"a/b","shares":7})",
         0.25,
         {balance, list, profile},
         {},
         false,
         false},
        {[&](auto ct) { return wentWell(portfolio->PostBuyPropertyUpgrade(venue, 3, ct)); },
         "POST",
         "PORTFOLIO_URL",
         "/player/property/{venueId}/upgrade/{upgradeId}/buy",
         "/player/property/a%2Fb/upgrade/3/buy",
         "{}",
         0.25,
         {balance, list},
         profile},
        {[&](auto ct) { return wentWell(portfolio->PostLevelUp(venue, 1, 2, {}, {}, ct)); },
         "POST",
         "PORTFOLIO_URL",
         "/player/property/{venueId}/level-up",
         "/player/property/a%2Fb/level-up",
         "{}",
         0.25,
         {balance, list},
         profile},
        {[&](auto ct) { return wentWell(portfolio->PutLevelUp(venue, ct)); },
         "PUT",
         "PORTFOLIO_URL",
         "/player/property/{venueId}/level-up/finish",
         "/player/property/a%2Fb/level-up/finish",
         "{}",
         0.25,
         {balance, list},
         profile,
         true},
        {[&](auto ct) { return wentWell(portfolio->PostCompletePaperwork(venue, ct)); },
         "POST",
         "PORTFOLIO_URL",
         "/player/property/{venueId}/completePaperwork",
         "/player/property/a%2Fb/completePaperwork",
         "{}",
         0.25,
         {balance, list},
         profile},
        {[&](auto ct) { return wentWell(portfolio->PostDoubleRentToken("t", ct)); },
         "POST",
         "DOUBLE_RENT_URL",
         "/double-rent/ad-reward-token/claim",
         "/double-rent/ad-reward-token/claim",
         R"({"token":"t"})",
         0,
         {},
         balance},
        {[&](auto ct) { return wentWell(shares->PostPrintAndBuyShares(venue, 30, {}, ct)); },
         "POST",
         "SHARES_URL",
         "/ondemand/{venueId}/print",
         "/ondemand/a%2Fb/print",
         R"({"shares":30})",
         0.25,
         {balance + profile + list}},
        {[&](auto ct) { return wentWell(shares->PostUsePrintingCard(venue, "c", ct)); },
         "POST",
         "SHARES_URL",
         "/cards/printing/{cardId}/venue/{venueId}",
         "/cards/printing/c/venue/a%2Fb",
         "{}",
         0.35,
         {balance + profile + list + QStringList{"GET /cards/printing"}},
         {},
         false,
         true,
         true},
        {[&](auto ct) {
             // The venue travels in the body here and not in the path, which is why it is expected
             // unescaped. The portfolio reads are no part of the refresh steps but follow once the
             // call has returned.
             return wentWell(service<Game::IUpgradesService>()->PostUseFreeUpgradeCard("c", venue, 2, ct));
         },
         "POST",
         "UPGRADES_URL",
         "/cards/free-upgrade/{cardId}",
         "/cards/free-upgrade/c",
         R"({"venueID":"a/b","upgradeID":2})",
         0.35,
         {balance + QStringList{"GET /cards/free-upgrade"}},
         profile + list},
    };
    finish(service<Game::IInventoryService>()->GetCards({}));
    expectRefusal();
    for (const Case& one : cases) {
        // The route is registered anew for each outcome with the same method and pattern. The
        // lambda copies isRefused, because the backend calls it after this statement has finished.
        for (const bool isRefused : {false, true}) {
            SCOPED_TRACE(std::string(one.path) + (isRefused ? " refused" : ""));
            backend.route(one.method, one.service, one.pattern, [isRefused](const Sandbox::Call&) {
                return isRefused ? Sandbox::refusal(409, "NO", "No") : Sandbox::Answer::bytes("{}", "application/json");
            });
            sent();
            updated.clear();
            // Remembers where the change's own request will land in the arrivals, so that its body
            // and headers can be read below even after the refreshes have been added behind it.
            const qsizetype first = backend.arrivals().size();
            const double begun = time();
            // The view closes while the request is on its way.
            Engine::CancellationSource view;
            const auto running = one.call(view.token());
            // Cancelling right after the start must not change the outcome: the expected result
            // still depends on the backend's answer alone, and the refreshes are still expected. A
            // change that gave up with its view would leave the game with old figures.
            view.cancel();
            EXPECT_EQ(resultOf(running), !isRefused);

            const bool refreshes = !isRefused || one.refreshesAfterRefusal;
            // The tolerance is just below the 0.1 seconds between the two pauses in the table, so
            // a change that waits 0.25 instead of 0.35 is noticed. Without refreshes the call has
            // to return at once.
            EXPECT_NEAR(time() - begun, refreshes ? one.wait : 0, 0.09);
            const auto request = backend.arrivals().at(first).request;
            EXPECT_EQ(request.body, one.body);
            // A body of "{}" goes out without a Content-Type, any other body with one. The row
            // with tellsType is the exception: its body is "{}" and the header is expected all the
            // same.
            EXPECT_EQ(!request.header("Content-Type").isEmpty(), one.tellsType || request.body != "{}");
            QStringList lines = sent();
            EXPECT_EQ(lines.takeFirst(), one.method + ' ' + one.path);
            // Takes the lines off the front step by step. For a purchase the first three must be
            // balance, profile and beginner in any order, and the next three the portfolio reads.
            // What is left over is not dropped but goes into the check of the follow-up requests.
            for (const QStringList& step : refreshes ? one.refreshes : QList<QStringList>()) {
                EXPECT_THAT(lines.mid(0, step.size()), testing::UnorderedElementsAreArray(step));
                lines = lines.mid(step.size());
            }
            pass(0.5);
            // Requests that were already out when the call returned and those of the next half
            // second are judged together, so one too many fails here as well. A refused sale,
            // which has no refresh steps, is expected to fetch balance, profile and portfolio at
            // this point instead.
            EXPECT_THAT(lines + sent(),
                        testing::UnorderedElementsAreArray(refreshes ? one.follows : balance + profile + list));
            EXPECT_EQ(updated, one.namesVenue ? QStringList{venue} : QStringList());
        }
    }
}

TEST_F(PropertyServices, APortfolioIsPublishedOnceAndStaysWhenItsRequestsFail)
{
    backend.command("own 3");
    const auto mine = resultOf(portfolio->GetPortfolio({}));
    ASSERT_EQ(mine.Content->size(), 3);
    // One entry and not several: the list, its estimates and its levels come from separate
    // requests, yet listeners get them as a single update.
    EXPECT_EQ(published, QList<qsizetype>{3});
    EXPECT_TRUE(mine.Content->first().Estimation);
    EXPECT_EQ(mine.Content->first().StateView.CurrentLevel(), 1);

    fail("PORTFOLIO_URL/property/state");
    // Asks for the signed-in player's own id through the call meant for any player. The result has
    // no estimates, and it must not reach the listeners either, which the last check of the test
    // covers.
    const auto anybodys = resultOf(portfolio->GetPlayerPortfolio(playerId, {}));
    ASSERT_EQ(anybodys.Content->size(), 3);
    EXPECT_FALSE(anybodys.Content->first().Estimation);

    fail("PORTFOLIO_URL", 3);
    const auto refused = resultOf(portfolio->GetPortfolio({}));
    EXPECT_FALSE(refused.HasNoErrors());
    EXPECT_TRUE(refused.Error);

    Engine::CancellationSource view;
    const auto givenUp = portfolio->GetPortfolio(view.token());
    view.cancel();
    EXPECT_FALSE(resultOf(givenUp).Content);
    // A -1 here would mean that a refused or cancelled read had replaced the known portfolio with
    // an absent one. The matcher would accept an empty list too; the comparison with {3} above
    // rules that out.
    EXPECT_THAT(published, testing::Each(3));
}

TEST_F(PropertyServices, WhenOthersHaveBoughtSharesTheirMoneyIsAskedForOnce)
{
    backend.command("own 2 shares 100");
    std::ignore = resultOf(portfolio->GetPortfolio({}));
    // The rows build on each other, since a count is compared with the one read before: 100 to 100
    // is no change, 100 to 60 is a sale and asks for the balance once, 60 to 70 is a gain and does
    // not ask. Reordering them changes the expected numbers.
    for (const auto& [order, asks] :
         {std::pair("set player/holdings/0/shares 100", 0), std::pair("set player/holdings/0/shares 60", 1),
          std::pair("set player/holdings/0/shares 70", 0)}) {
        SCOPED_TRACE(order);
        backend.command(order);
        sent();
        std::ignore = resultOf(portfolio->GetPortfolio({}));
        pass(5);
        EXPECT_EQ(sent().count("GET /?playerId=ME"), asks);
    }
}

TEST_F(PropertyServices, APortfolioDoesWithoutWhatIsIllAndTakesItInWhenItComes)
{
    // Reads the model as a new listener would, by waiting for its first value. Calling it again
    // later shows what has been added in the meantime without another GetPortfolio.
    const auto known = [&] { return resultOf(Engine::firstOf(portfolio->PortfolioModel()))->value().last(); };
    fail("GET PORTFOLIO_URL", 3);
    EXPECT_FALSE(resultOf(portfolio->GetPortfolio({})).Content) << "what comes late is taken in after a failure, too";
    // Both troubles hit one request only. After the 404 the missing part can come only from a
    // repeated request, so the checks after the pause also show that somebody asks again without
    // being told to.
    for (const char* trouble : {"delay GET PORTFOLIO_URL/%1 5 times 1", "fail GET PORTFOLIO_URL/%1 404 times 1"}) {
        for (const char* part : {"daily-rent-estimations", "property/states"}) {
            SCOPED_TRACE(QString(trouble).arg(part).toStdString());
            const bool isLevel = part == QLatin1String("property/states");
            expectRefusal();
            backend.command("own 1");
            backend.command(QString(trouble).arg(part));
            const auto mine = resultOf(portfolio->GetPortfolio({}));
            EXPECT_EQ(known().Venue.ID, mine.Content.value().last().Venue.ID);
            // Exactly the troubled part is missing: without the estimates the level is known, and
            // without the levels the estimate is. The venue itself is there in both cases.
            EXPECT_EQ(known().Estimation.has_value(), isLevel);
            EXPECT_EQ(known().StateView.CurrentLevel().has_value(), !isLevel);
            pass(4);
            EXPECT_TRUE(known().Estimation);
            EXPECT_TRUE(known().StateView.CurrentLevel());
        }
    }
}

// A section holds up to 100 ids, so 100 need one request and 101 need two. Of 250 ids with the
// section starting at 100 refused, 100 + 50 = 150 entries remain and the call succeeds. If the
// section starting at 0 is refused, the whole call fails, although three requests were sent. An
// empty list still sends one request and gives an empty result.
TEST_F(PropertyServices, LongListsOfIdsGoInSectionsAndOnlyTheFirstDecidesTheOutcome)
{
    struct Case {
        int ids;
        QString refusedFrom;
        int requests;
        std::optional<qsizetype> entries;
    };
    expectRefusal();
    for (const Case& one :
         {Case{0, {}, 1, 0}, {100, {}, 1, 100}, {101, {}, 2, 101}, {250, "100", 3, 150}, {250, "0", 3, {}}}) {
        SCOPED_TRACE(one.ids);
        backend.route("GET", "PORTFOLIO_URL", "/owned",
                      [refused = one.refusedFrom](const Sandbox::Call& call) -> Sandbox::Answer {
                          if (!refused.isEmpty() && call.queryValue("id") == refused)
                              return Sandbox::refusal(404, "NO", "No");
                          Engine::OrderedMap<Server::Shares::Share> shares;
                          for (const QString& id : call.queryValues("id"))
                              shares.insert(id, {1000, id.toInt()});
                          return shares;
                      });
        QStringList ids;
        for (int i = 0; i < one.ids; ++i)
            ids += QString::number(i);
        const auto shares = resultOf(portfolio->GetShares(ids, {}));
        EXPECT_EQ(sent().size(), one.requests);
        EXPECT_EQ(shares.HasNoErrors(), one.entries.has_value());
        EXPECT_EQ(shares.Content ? std::optional(shares.Content->size()) : std::nullopt, one.entries);
    }
}

TEST_F(PropertyServices, EveryReadOfAVenueIsUnderstoodAndTheRulesAreFetchedUntilTheyAreKnown)
{
    backend.command("own 1");
    const QString id = resultOf(portfolio->GetPortfolio({})).Content->first().Venue.ID;
    sent();
    EXPECT_GT(resultOf(portfolio->GetVenueDetailsById(id, PurchaseContext::Player, {})).Content->Price->Cash, 0);
    EXPECT_TRUE(resultOf(portfolio->GetVenueDetailsById(id, PurchaseContext::Portfolio, {})).Content);
    // The id is replaced in its percent-encoded form, so the comparison also requires the path to
    // carry it encoded. The Player context adds no query at all.
    EXPECT_EQ(sent().replaceInStrings(Engine::percentEncoded(id), "V"),
              (QStringList{"GET /V/details", "GET /V/details?context=portfolio"}));
    EXPECT_EQ(resultOf(portfolio->GetPropertyLevel(id, {})).Content->Level, std::pair(id, 1));
    EXPECT_FALSE(resultOf(portfolio->GetPropertyShareholders(id, {})).Content->isEmpty());
    EXPECT_FALSE(resultOf(portfolio->GetPortfolioPropertyCard(id, {})).Content->Upgrades->isEmpty());
    EXPECT_GT(resultOf(portfolio->GetShareholderTiersForVenue(id, {})).Content->Thresholds.TopThreshold, 0);
    EXPECT_GT(resultOf(service<Game::ISharesService>()->GetPrintShares(id, {})).Content->MaxShares, 0);

    sent();
    fail("PORTFOLIO_URL/config");
    // Two reads may cost two requests in total, one that fails and one that succeeds. A third
    // would mean that rules already known are fetched again.
    for (int i = 0; i < 2; ++i)
        EXPECT_TRUE(resultOf(Engine::firstOf(portfolio->Rules())));
    EXPECT_EQ(sent().size(), 2);
}

TEST_F(PropertyServices, BrokenPartsOfAnAnswerCostOnlyThemselves)
{
    // Unreadable and absent values are kept apart. "soon" becomes the minimum time and "4 hours" a
    // zero duration with a line in the log, a cost of 0 stays 0, and the missing coin cost stays
    // empty. The readable PT4H beside them is still taken as four hours.
    answer("GET", "PROPERTY_LEVEL_URL", "/{venueId}",
           R"({"propertyLevel": {"level": 2, "nextInProgress": {"started": "soon", "length": "PT4H"}},
        "nextLevel": {"valuation": 9, "levelUpCostCash": 0, "levelUpTime": "4 hours"}})");
    expectLog("is not a valid duration");
    const auto level = *resultOf(service<Game::IPropertyLevelService>()->GetPropertyLevel("v", {})).Content;
    EXPECT_TRUE(level.ProgressionLevel.NextInProgress->Started.isMinimum());
    EXPECT_EQ(level.ProgressionLevel.NextInProgress->Length.totalHours(), 4);
    EXPECT_EQ(level.ValuationLevel->LevelUpTime.ticks(), 0);
    EXPECT_EQ(level.ValuationLevel->LevelUpCostCash, 0);
    EXPECT_FALSE(level.ValuationLevel->LevelUpCostCoins);

    answer("GET", "SHARES_URL", "/ondemand/{venueId}", R"({"minShares": 1, "price": {"coin": 1}})");
    expectLog("Restrictions or PrintPricePerShare field being null");
    const auto offer = resultOf(service<Game::ISharesService>()->GetPrintShares("v", {}));
    // An offer that lacks required fields is not an error of the request: the response reports
    // success but has no content, so callers have to check both.
    EXPECT_TRUE(offer.HasNoErrors());
    EXPECT_FALSE(offer.Content);
}

TEST_F(PropertyServices, APropertyWithoutStateViewIsThePlayersAllTheSame)
{
    // The end must lie ahead when the models are made and behind after the 61 seconds that pass at
    // the end of the test. One minute fits both.
    const QByteArray soon = (Core::TimeService::UtcNow() + Engine::TimeSpan::fromMinutes(1)).toString().toUtf8();
    const auto views =
        ModelTransformations::ToPropertyStateView(wire<Server::PropertyStateView::Root>((R"({
        "c": {"ownedView": {}, "levelUp": {"InProgress": {"from": 3, "to": 4, "end": ")" + soon
                                                                                         + R"("}}},
        "a": {"ownedView": {}, "levelUp": {"Finished": {}, "InProgress": {"from": 1}}}})")
                                                                                            .constData()));
    const auto property = [](const char* id, const char* tier) {
        return QByteArray(R"({"purchase": {}, "shareholderTier": ")") + tier + R"(", "venue": {"id": ")" + id
               + R"(", "address": {}, "location": {}, "extras": {}, "category": {"fsCategoryID": "x"}}})";
    };
    const QByteArray list =
        '[' + property("a", "majority") + ',' + property("b", "top") + ',' + property("c", "Top") + ']';
    // Venue b has no entry among the views and must still be in the result, with an empty
    // level-up. Venue a has both Finished and InProgress; Finished wins, so it has no current
    // level although the JSON says from 1.
    const auto made = ModelTransformations::Complete(
        *ModelTransformations::ToPortfolio(wire<QList<Server::Portfolio::Property>>(list.constData())), {}, views);

    ASSERT_EQ(made.size(), 3);
    EXPECT_EQ(made[0].ShareholderTier, Game::Portfolio::ShareholderTier::MajorShareholder);
    EXPECT_EQ(made[0].Venue.Category->FsCategoryID, "x");
    EXPECT_TRUE(made[0].StateView.AsFinished());
    EXPECT_FALSE(made[0].StateView.CurrentLevel());
    EXPECT_FALSE(made[1].StateView.LevelUp);
    // The tier names are case-sensitive: "Top" is not recognised and becomes None, while the
    // lower-case "majority" is understood.
    EXPECT_EQ(made[2].ShareholderTier, Game::Portfolio::ShareholderTier::None);
    EXPECT_EQ(made[2].StateView.CurrentLevel(), 3);
    EXPECT_TRUE(made[2].StateView.AsInProgress()->IsEndDateInFuture());
    pass(61);
    EXPECT_FALSE(made[2].StateView.AsInProgress()->IsEndDateInFuture());
}

TEST_F(PropertyServices, TiersAndEstimatesKeepEachValueInItsPlace)
{
    const auto tiers = [](const char* json) {
        return *ModelTransformations::ToShareholdersTiers(wire<Server::ShareholdersTiers>(json));
    };
    EXPECT_FALSE(tiers(R"({"big": []})").BigShareholder);
    const auto full =
        tiers(R"({"top": {"majority": true}, "big": [{"majority": true, "profile": {"shareValue": 5}}]})");
    EXPECT_TRUE(full.TopShareholder->Majority);
    // The majority flag is taken over for the top shareholder only. The entry under big has it set
    // in the JSON as well and still comes out as false.
    EXPECT_FALSE(full.BigShareholder->first().Majority);
    EXPECT_EQ(full.BigShareholder->first().ShareholderProfile.SharesValue, 5);

    const auto details = *ModelTransformations::ToPropertyInfo(
        wire<Server::Portfolio::PropertyDetails>(R"({"levelUp": {}, "shareholders": [],
        "earnings": {"category": 1, "tarvenor": 2, "tier": 3, "rentSkills": 4, "specialVenue": 5},
        "upgrades": [{"priceDetails": {"discounts": []}}, {"priceDetails": {"discounts": [{"value": 0.1}]}}]})"));
    const auto& earnings = *details.Earnings;
    // Five different numbers, so that two exchanged fields are noticed; equal ones would hide it.
    // Fields that the JSON leaves out stay empty and do not turn into 0.
    EXPECT_THAT(
        (std::array{earnings.Category, earnings.Tarvenor, earnings.Tier, earnings.RentSkills, earnings.SpecialVenue}),
        testing::ElementsAre(1, 2, 3, 4, 5));
    EXPECT_FALSE(earnings.Guaranteed);
    EXPECT_FALSE(details.DailyEarnings);
    EXPECT_FALSE(details.Upgrades->at(0).IsDiscount());
    EXPECT_TRUE(details.Upgrades->at(1).IsDiscount());
}

}  // namespace
