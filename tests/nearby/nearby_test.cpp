/*
 * Tests the list of venues near the player, along with contracts, journeys, category trends and
 * the relocation dialog. A test describes venues through Facts, record turns them into model
 * records, rowsOf sends these through the view model, and names folds the rows into one string, so
 * that one comparison covers both order and membership. The plain tests work on values alone,
 * while those on Trends and Relocations sign in before they ask for a service.
 */
#include "game/map/agent_service.h"
#include "game/nearby/categories_service.h"
#include "game/nearby/contract_view_model.h"
#include "nearby/agent/agent_journey.h"
#include "nearby/agent/confirm_relocation_dialog.h"
#include "nearby/list/venue_rows.h"
#include "nearby/trends/trend_look.h"
#include "tests/support/game.h"
#include "tests/support/player_screens_test.h"

namespace {

using namespace UI;
using Game::Share;
using Game::Venues::Venue;
using Game::NearVenue;
using Game::NearVenuePtr;

// The defaults describe an ordinary, unlocked venue with 100 - 40 = 60 shares available, so a test
// names just what differs. An empty share means that the numbers are not known yet, which is not
// the same as sold out.
struct Facts {
    int distance = 0;
    int tier = 1;
    std::optional<Share> share = Share{100, 40};
    std::optional<qint32> lock = {};
    bool special = false;
    bool owned = false;
    const char* collection = "collection.food";
    const char* category = "category.cafe";
};

// The name serves as the id too, so two records with the same name are the same venue to a merge.
NearVenuePtr record(const char* name, const Facts& facts = {})
{
    Venue venue;
    venue.Id = venue.Name = name;
    venue.Distance = facts.distance;
    venue.Category = {"1", {}, facts.collection, facts.category, facts.tier};
    venue.UnlockedByLevel = facts.lock;
    venue.IsSpecial = facts.special;
    return std::make_shared<NearVenue>(venue, facts.share, facts.owned);
}

QString names(const Nearby::VenueRows::Rows& rows)
{
    QString all;
    for (const auto& row : rows)
        all += row->Name.value();
    return all;
}

// The rows are used after this local model is gone, so they must not depend on it.
Nearby::VenueRows::Rows rowsOf(const std::vector<NearVenuePtr>& records)
{
    Game::NearVenuesViewModel model;
    model.UpdatePlayerVenues(records);
    return model.PlayerVenues;
}

TEST(NearVenues, AMergeKeepsRowsAndTellsOfThoseThatCameWentOrBecameKnown)
{
    Game::NearVenuesViewModel model;
    EXPECT_FALSE(model.UpdatePlayerVenues({}));
    EXPECT_TRUE(model.UpdatePlayerVenues({record("B"), record("C")}));
    const auto b = model.PlayerVenues.front();
    // B keeps its row and its place, C goes and A is added behind B. The second A falls into the
    // same row as the first, and its distance of 7 wins.
    EXPECT_TRUE(model.UpdatePlayerVenues({record("A"), record("B"), record("A", {.distance = 7})}));
    EXPECT_EQ(names(model.PlayerVenues), "BA");
    EXPECT_EQ(model.PlayerVenues.front(), b);
    EXPECT_EQ(model.PlayerVenues.back()->Distance.value(), 7);

    std::vector<qint64> available;
    // Subscribing reports the current count at once, which is where the 60 in the expected list
    // comes from.
    const auto following = b->Share.AvailableShares.subscribe([&](auto count) { available.push_back(*count); });
    // New shares or a new owner change the row in place: the count becomes 100 - 93 = 7, but the
    // merge returns false because no row came, went or became known.
    EXPECT_FALSE(model.UpdatePlayerVenues({record("A"), record("B", {.share = Share{100, 93}, .owned = true})}));
    EXPECT_TRUE(b->IsOwned.value());
    // Unknown shares do not wipe out the last known count, so the subscriber hears nothing and the
    // list stays at 60, 7.
    EXPECT_FALSE(model.UpdatePlayerVenues({record("A"), record("B", {.share = {}})}));
    EXPECT_EQ(available, std::vector<qint64>({60, 7}));
    EXPECT_TRUE(model.UpdatePlayerVenues({record("A"), record("B"), record("C", {.share = {}})}));
    // No row is added here, but the shares of C become known, and that counts as a change.
    EXPECT_TRUE(model.UpdatePlayerVenues({record("A"), record("B"), record("C")})) << "it may be sold out";
    EXPECT_TRUE(model.UpdatePlayerVenues({}));
    // The callback writes to a local vector, so it is detached before that goes out of scope.
    following.dispose();
}

TEST(NearVenues, LockedRowsComeLastInEveryOrder)
{
    using By = SortingValues::SortBy;
    using Order = SortingValues::Order;
    const auto rows = rowsOf(
        {record("x", {.distance = 1, .tier = 5, .lock = 3}), record("b", {.distance = 30, .tier = 2, .share = {}}),
         record("a", {.distance = 40, .tier = 1}), record("y", {.distance = 2, .tier = 1, .lock = 9}),
         record("c", {.distance = 20, .tier = 3, .share = Share{100, 99}})});
    // Without a rule the rows go by distance, nearest first, even though the order says
    // descending: c 20, b 30, a 40. By shares, the unknown b precedes c with 1 and a with 60. By
    // value, the open rows follow their tiers, but the locked ones do not: y (tier 1, level 9)
    // precedes x (tier 5, level 3) in descending order, which agrees with their unlock levels.
    const std::tuple<By, Order, const char*> cases[] = {
        {By::No, Order::Descending, "cbaxy"},    {By::Name, Order::Ascending, "abcxy"},
        {By::Name, Order::Descending, "cbayx"},  {By::SharesAmount, Order::Ascending, "bcaxy"},
        {By::Value, Order::Descending, "cbayx"}, {By::Value, Order::Ascending, "abcxy"}};
    for (const auto& [rule, order, wanted] : cases) {
        SortingOptionsData sorting(Core::SettingsKey::NEARBUY_SORTING, {});
        sorting.SortingRule = rule;
        sorting.SortingOrder = order;
        EXPECT_EQ(names(Nearby::VenueRows::sortProperties(rows, sorting)), wanted);
    }
}

TEST(NearVenues, FiltersAndLands)
{
    const auto rows =
        rowsOf({record("a"), record("n", {.share = {}}), record("l", {.lock = 5}), record("t", {.tier = 2}),
                record("s", {.special = true, .category = "category.nftHq"}),
                record("c", {.special = true, .category = "category.nftAreaCity"}),
                record("p", {.collection = "collection.landPremium"}), record("x", {.share = Share{100, 100}})});
    // c counts as land by its category and p by its collection. Being special is not enough, as s
    // shows.
    EXPECT_EQ(names(Nearby::VenueRows::lands(rows)), "cp");
    FilteringData filter;
    const auto kept = [&](std::optional<qint32> level) {
        return names(Nearby::VenueRows::getFilteredProperties(rows, filter, level));
    };
    // l unlocks at level 5 and is hidden from level 4. Reaching the level exactly is enough, and
    // an unknown level hides nothing.
    EXPECT_EQ(kept(4), "antscpx");
    EXPECT_EQ(kept(5), "anltscpx");
    EXPECT_EQ(kept({}), "anltscpx");
    filter.ShowSoldVenues = false;
    EXPECT_EQ(kept(4), "antscp") << "nobody knows yet whether the shares of n are sold";
    filter.FilterValuationTier = {2, 3};
    // Special venues pass the tier filter whatever their tier: s and c stay with tier 1, while a,
    // n and p go.
    EXPECT_EQ(kept(4), "tsc");
}

TEST(Contracts, AreCountedByTier)
{
    Game::PlayerSummary summary;
    summary.Balance.emplace().Contract3 = 4;
    EXPECT_EQ(Game::ContractViewModel::Of(summary.Balance).Holding(3), 4);
    // A tier for which no number was set counts as 0 instead of failing.
    EXPECT_EQ(Game::ContractViewModel::Of(summary.Balance).Holding(7), 0);
}

TEST(Journey, TimesAndRoutes)
{
    // Seconds are rounded to the nearest whole number and halves go to the even one: 25 m at speed
    // 10 is 2.5 and gives 2, while 35 m is 3.5 and gives 4.
    for (const auto& [metres, seconds] : {std::pair(0, 0), {25, 2}, {35, 4}, {1'000'000, 100'000}})
        EXPECT_EQ(Nearby::Journey::duration(metres, 10)->totalSeconds(), seconds);
    // Without a speed, or with a distance that is not a number, there is no duration at all, not
    // even for 0 metres.
    EXPECT_FALSE(Nearby::Journey::duration(0, 0) || Nearby::Journey::duration(100, 0)
                 || Nearby::Journey::duration(std::nan(""), 10));

    const Core::Coordinates start(10, 20);
    // The counts agree with legs of about 5 km, rounded to a whole number but at least one: 7600 m
    // is 1.52, so 2 legs and 3 points, and 17,600 m is 3.52, so 4 legs and 5 points.
    for (const auto& [metres, points] : {std::pair(0, 2u), {2400, 2u}, {7600, 3u}, {12'400, 3u}, {17'600, 5u}}) {
        const auto end = Core::offset(start, {0, double(metres)});
        const auto route = Nearby::Journey::route(start, end);
        // This has to stop the test, because route[1] is read below.
        ASSERT_EQ(route.size(), points) << metres;
        EXPECT_TRUE(route.front() == start && route.back() == end);
        // The legs are equally long, so the second point lies one leg's share of the way to the
        // end.
        EXPECT_NEAR(route[1].Latitude, start.Latitude + (end.Latitude - start.Latitude) / (points - 1), 1e-9);
    }
}

using Trends = TestSupport::GameTest;

TEST_F(Trends, OnlySuccessesArePublishedButEveryUnlockRefreshesTheBalance)
{
    signIn();
    auto* const trends = service<Game::ICategoriesService>();
    int published = 0;
    const auto counting = trends->CurrentTrendModel().subscribe([&](const auto&) { ++published; });
    std::ignore = resultOf(trends->GetCurrentTrend({}));
    fail("CATEGORY_TRENDS_URL");
    std::ignore = resultOf(trends->GetCurrentTrend({}));
    EXPECT_EQ(published, 1);

    // The refused pass comes first, so the second one also shows that a failed unlock left Next
    // empty and can be tried again.
    for (const bool refused : {true, false}) {
        EXPECT_TRUE(trends->CurrentTrend()->Next.isEmpty());
        if (refused)
            fail("CATEGORY_TRENDS_URL");
        // Reading the requests also forgets them, so the count below covers this pass alone.
        requests("PLAYER_URL");
        Engine::CancellationSource closed;
        const double before = time();
        const auto unlocking = trends->PostUnlockNextTrend(closed.token());
        // Cancelling after the start does not stop the unlock: its result still depends on the
        // backend's answer alone.
        closed.cancel();
        EXPECT_EQ(resultOf(unlocking).HasNoErrors(), !refused);
        // The unlock takes a minimum time even when it is refused.
        EXPECT_GE(time() - before, 0.44);
        EXPECT_EQ(requests("PLAYER_URL").size(), 1);
    }
    EXPECT_EQ(published, 2);
    EXPECT_EQ(trends->CurrentTrend()->Next.size(), 1);
    counting.dispose();

    auto trend = trends->CurrentTrend()->Current;
    const Core::Coordinates home(48.85831, 2.294475);
    const auto venues = *resultOf(trends->GetNearestTrendVenues(home, trend, {}))->Content;
    EXPECT_TRUE(!venues.isEmpty() && trends->CurrentTrend()->IsCurrent(venues[0].Category->Id));
    // The ampersand must be escaped, or it would end the category parameter in the address.
    trend->CategoryName = "bed & breakfast";
    resultOf(trends->GetNearestTrendVenues(home, trend, {}));
    EXPECT_EQ(requests("CATEGORY_TRENDS_URL").last(),
              "GET /venues?latitude=48.85831&longitude=2.294475&category=bed%20%26%20breakfast");
    TestSupport::expectLog("coordinates are null");
    EXPECT_FALSE(resultOf(trends->GetNearestTrendVenues({}, trend, {})));
}

using Relocations = PlayerScreensTest;

TEST_F(Relocations, OnlyWhereTheAgentStandsAlreadyIsHeSentNowhere)
{
    signIn();
    service<Game::IAgentService>()->SetFocusOnAgent(true);
    auto* const dialog = Engine::Scene::instance()
                             .copy(QUrl(QStringLiteral("qrc:/qt/qml/Nearby/Layouts/AgentOverlay.qml")), nullptr)
                             ->getBelow<Nearby::ConfirmRelocationDialog>();
    const Core::Coordinates here(48.85831, 2.294475);
    // The limit lies between 4 and 6 metres, so a target a few metres away still counts as the
    // place where the agent stands.
    for (const auto& [metres, isRefused] : {std::pair(0.0, true), {4.0, true}, {6.0, false}, {100.0, false}}) {
        dialog->Show(here, Core::offset(here, {0, metres}));
        EXPECT_EQ(dialog->RefusesForNothing(), isRefused) << metres;
    }
}

TEST(TrendLook, PercentagesHaveNoFloatDust)
{
    // 0.15f is really about 0.150000006, which must not show up in the text, while the true half
    // of 12.5 has to stay.
    EXPECT_EQ(Nearby::TrendLook::percent(0.15f), "15%");
    EXPECT_EQ(Nearby::TrendLook::percent(0.125f), "12.5%");
}

}  // namespace
