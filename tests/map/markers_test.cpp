/*
 * Checks the rules that decide what the map shows, then the map itself in a running scene. The
 * first tests build venues with small helpers and compare the results of plain functions, with no
 * scene. The MapTest cases share one map service: they report positions, spawn markers and tap
 * them, then look at the markers, pools, camera and popups. Spawning, loading and camera moves are
 * spread over time, so a test has to let frames or seconds pass before it looks.
 */
#include "core/services/time_service.h"
#include "game/map/agent_service.h"
#include "game/map/map_service.h"
#include "game/map/nft_config.h"
#include "game/map/nft_service.h"
#include "game/property/property_payload.h"
#include "map/ar/ar_scene.h"
#include "map/buttons/tasks_button.h"
#include "map/indicators/marker_position_indicator.h"
#include "map/location/gps_mock_service_helper.h"
#include "map/markers/chest_marker.h"
#include "map/markers/position_marker.h"
#include "map/markers/venue_markers.h"
#include "map/opening/begin_sequence.h"
#include "map/pools/object_pool_manager.h"
#include "map/popup/marker_popup.h"
#include "map/venues/venues_marker_spawner.h"
#include "server/models/remote_config.h"
#include "tests/support/player_screens_test.h"

using Core::Coordinates;
using Map::ChestMapMarker;
using Game::PurchaseContext;
using Map::VenueMarkers;

namespace {

// The latitude comes first, then the longitude. Venues and positions in the tests below are placed
// relative to this point.
const Coordinates HERE{48.85831, 2.294475};

Game::Venues::Venue venueOf(const char* id, const char* category = "category.cafe", bool isSpecial = false,
                            const char* collection = "collection.food")
{
    Game::Venues::Venue venue{.Id = id, .Name = id, .IsSpecial = isSpecial, .Level = 1};
    // 0.0004 degrees of latitude is about 44 metres, so the venue lies just north of the player.
    venue.Location = {HERE.Latitude + 0.0004, HERE.Longitude};
    venue.Category =
        Game::Venues::Category{{.Id = "1", .CollectionID = collection, .NameID = category, .ValuationLevel = 2}};
    return venue;
}

// Side chooses whether the player or the agent is the one near the venue. The result is the common
// pointer type, so both kinds fit into one list.
template <class Side = Game::PlayerNearVenue>
Game::NearVenuePtr near(const Game::Venues::Venue& venue)
{
    return std::make_shared<Side>(venue, Game::Share{1000, 250}, false);
}

// Carries over just the fields set here; the name and level of the venue are left at their
// defaults.
Game::OwnedVenuePtr owned(const Game::Venues::Venue& venue)
{
    return std::make_shared<Game::OwnedVenue>(Game::Portfolio::Property{
        .Venue = {
            .ID = venue.Id, .Location = venue.Location, .Category = venue.Category, .IsSpecial = venue.IsSpecial}});
}

// "a b:agent", with the context where it is not the player's.
template <class Markers>
QString idsOf(const Markers& markers)
{
    QStringList ids;
    for (const auto& marker : markers)
        ids += marker->Data.ID + (marker->PurchaseContext == PurchaseContext::Agent ? ":agent" : "");
    return ids.join(u' ');
}

TEST(VenueMarkersTest, eachVenueGetsTheMarkersOfItsKinds)
{
    // A venue can land in two lists or in none. "both" has a building category and the premium
    // collection, so it gets two markers; "none" is special but has a plain category, so it gets
    // no marker.
    const Game::NearVenues venues{near(venueOf("cafe")),
                                  near(venueOf("hq", "category.nftHq", true)),
                                  near(venueOf("city", "category.nftAreaCity", true)),
                                  near(venueOf("hotel", "category.hotelPremium", false, "collection.premium")),
                                  near(venueOf("both", "category.nftHq", true, "collection.premium")),
                                  near(venueOf("none", "category.cafe", true))};
    const VenueMarkers markers = VenueMarkers::Of(venues, {}, {}, true);
    EXPECT_EQ(idsOf(markers.Venues), "cafe");
    EXPECT_EQ(idsOf(markers.Buildings), "hq:agent both:agent");
    EXPECT_EQ(idsOf(markers.Areas), "city:agent");
    EXPECT_EQ(idsOf(markers.NonNftPremium), "hotel:agent both:agent");
}

TEST(VenueMarkersTest, aVenueIsMarkedOnceAsTheFilterAllows)
{
    using Game::AgentNearVenue;
    // "shared" is near both the agent and the player, and "mine" is both nearby and owned, so each
    // could be marked twice if duplicates were not removed.
    const Game::NearVenues venues{near<AgentNearVenue>(venueOf("far")), near<AgentNearVenue>(venueOf("shared")),
                                  near(venueOf("shared")), near(venueOf("mine"))};
    const Game::OwnedVenues portfolio{owned(venueOf("mine")), owned(venueOf("tower", "category.nftHq", true))};
    const auto marked = [&](bool nearby, bool own) {
        return VenueMarkers::Of(venues, portfolio, {.ShowNearbyVenues = nearby, .ShowPortfolioVenues = own}, false);
    };
    // The player's nearness wins over the agent's for "shared", while ownership wins over nearness
    // for "mine". With the portfolio hidden, "mine" falls back to its nearby marker in the
    // player's context.
    EXPECT_EQ(idsOf(marked(true, true).Venues), "shared far:agent mine:agent");
    EXPECT_EQ(idsOf(marked(true, false).Venues), "shared mine far:agent");
    EXPECT_EQ(idsOf(marked(false, true).Venues), "mine:agent");
    EXPECT_EQ(idsOf(marked(false, false).Venues), "");
    // "tower" is known from the portfolio alone, so its marker must not claim to come from the
    // nearby list.
    EXPECT_FALSE(marked(true, true).Buildings.at(0)->IsSpawnedFromNearby);
}

TEST(MapRulesTest, aRatingIsAskedForOnceInEachPeriod)
{
    // Starting at level 5 with a period of 3, the due levels are 5, 8 and 11. Level 12 is not due
    // although the last request was at 8, and level 11 is not due twice. A period of 0 must not
    // break the calculation: level 6 after 5 is due.
    const struct {
        int period, level, shownOn;
        bool isDue;
    } cases[] = {{3, 4, 0, false}, {3, 5, 0, true},   {3, 7, 5, false},   {3, 8, 5, true},
                 {3, 11, 8, true}, {3, 12, 8, false}, {3, 11, 11, false}, {0, 6, 5, true}};
    for (const auto& [period, level, shownOn, isDue] : cases)
        EXPECT_EQ(Map::isRateUsDue({5, period, 2}, level, shownOn), isDue) << level << " after " << shownOn;
}

TEST(MapRulesTest, theLastCheckpointDecidesTheBadgeOfTheTasks)
{
    const auto badge = [](qint64 points, bool isClaimed) {
        // The last checkpoint has one open and one claimed task, and the one before it has one
        // open task. That makes the count of 2 while points are short. At 10 of 10 points the
        // unclaimed reward keeps the badge but drops the number, and claiming it hides the badge.
        const Game::QuestsChallenges::QuestsChallenges last{.PlayerPoints = points,
                                                            .Tasks = {{}, {.Claimed = true}},
                                                            .Rewards = {{.PointsRequired = 10, .Claimed = isClaimed}}};
        return Map::TasksBadge::Of({{.Tasks = {{}}}, last});
    };
    EXPECT_TRUE(badge(9, false).IsShown);
    EXPECT_EQ(badge(9, false).Count, 2);
    EXPECT_TRUE(badge(10, false).IsShown);
    EXPECT_FALSE(badge(10, false).Count);
    EXPECT_FALSE(badge(10, true).IsShown);
}

TEST(MapRulesTest, arMarkersKeepTheirBearingAndComeNoFartherThanTenMetres)
{
    const double metre = 360 / Engine::EarthCircumference;
    // Turns metres into coordinates. A degree of longitude covers less ground away from the
    // equator, so the eastward offset is stretched by the factor for this latitude.
    const auto anchor = [&](double east, double north) {
        return Map::VenueMarkerSpawner::AnchorOf(
            {HERE.Latitude + north * metre, HERE.Longitude + east * metre * Engine::stretchAt(HERE.Latitude)}, HERE);
    };
    EXPECT_LT((anchor(0, -8) - QVector3D(0, 3, -8)).length(), 0.05);
    // 300 metres west and 400 north is 500 metres away. Scaled down to 10 it becomes -6 and 8,
    // which keeps the direction; the height stays 3 as for the near marker, which is not scaled.
    EXPECT_LT((anchor(-300, 400) - QVector3D(-6, 3, 8)).length(), 0.05);
}

// The map under the gallery's screens, with the player's position followed.
class MapTest : public PlayerScreensTest {
protected:
    MapTest()
    {
        // The pools' layout must be in the scene before the pool manager is initialized, and the
        // pools must be ready before the map places its first marker.
        Engine::Scene::instance().copy(QUrl("qrc:/qt/qml/Map/Layouts/ObjectPools.qml"), nullptr);
        Map::ObjectPoolManager::Instance()->Initialize();
        navigator().CurrentScreenReference()->setActive(false);
        pass(0.1);
        map.SetupPositionMarkersUpdating(visit);
        map.Initialize(HERE);
        report(HERE);
    }

    // Publishes a response as the location service would, then gives the map time to react. With
    // an error it plays the loss of a usable position.
    void report(const Coordinates& place, Game::ResponseError error = Game::ResponseError::None)
    {
        Map::GPSMockServiceHelper::Instance()->GPSResponse.force(std::make_shared<Game::GPSResponse>(place, error));
        pass(0.4);
    }
    // Makes count separate models of one venue. A further call replaces the markers of this kind,
    // so pointers from an earlier call should not be relied on unless the venue is the same.
    std::vector<Game::IMarker*> spawn(const Game::Venues::Venue& venue, int count = 1)
    {
        std::vector<std::shared_ptr<Map::VenueMapMarker>> models;
        for (int i = 0; i < count; ++i)
            models.push_back(std::make_shared<Map::VenueMapMarker>(near(venue), PurchaseContext::Player));
        const auto markers = map.SpawnMarkers(models);
        frame();
        return markers;
    }
    void tap(Engine::Behaviour* marker)
    {
        const QPointF middle = marker->mapToScene(marker->boundingRect().center());
        // Scene coordinates run down from the top, while tapAt measures from the bottom, so the
        // height is turned over.
        tapAt({middle.x(), marker->window()->height() - middle.y()});
        pass(0.4);
    }
    Coordinates centre() const { return map.OnMapUpdated().value()->Coords; }

    Game::IMapService& map = *service<Game::IMapService>();
    // Holds the subscriptions a test makes for its own duration.
    Engine::Bag visit;
};

TEST_F(MapTest, poolsGrowAndAKindIsReplacedAlone)
{
    const Map::Pool& pool = *Map::ObjectPoolManager::Instance()->Find("VenueMarker");
    spawn(venueOf("a"), 36);
    // Markers are made over several frames, so the pool is measured once the spawning has had time
    // to end.
    pass(0.1);
    const std::size_t grown = pool.Objects().size();
    EXPECT_GE(grown, 36u);
    EXPECT_EQ(map.GetMarkers<Map::PropertyMarker>().size(), 36u);
    spawn(venueOf("b"), 2);
    // The two new markers must reuse pooled objects: the pool keeps its size and just two of its
    // objects are live.
    EXPECT_EQ(pool.Objects().size(), grown);
    EXPECT_EQ(std::ranges::count_if(pool.Objects(), [](const auto& one) { return one->isLive(); }), 2);
    EXPECT_EQ(map.GetMarkers<Map::PropertyMarker>().size(), 2u);
    // Replacing the venue markers must leave other kinds, such as the player's position, in place.
    EXPECT_TRUE(map.GetMarkers<Map::PositionMarker>().at(0)->isLive());
}

TEST_F(MapTest, aVenueKeepsItsViewAndShowsWhatIsNew)
{
    Game::Venues::Venue venue = venueOf("a");
    auto* const marker = dynamic_cast<Map::PropertyMarker*>(spawn(venue).at(0));
    pass(0.1);
    ASSERT_EQ(marker->venueIcon->levelText->text(), "1");
    venue.Level = 7;
    // A second model with the same venue id has to get the same marker back, with its text
    // refreshed from the new data.
    EXPECT_EQ(spawn(venue).at(0), marker);
    EXPECT_EQ(marker->venueIcon->levelText->text(), "7");
}

TEST_F(MapTest, ofACrowdTheNearestGetMarkersAndThenWhoeverComesIntoSight)
{
    Game::Venues::Venue far = venueOf("far");
    // At this latitude 0.02 degrees of longitude is about 1.5 kilometres, far beyond the 44 metres
    // of the others.
    far.Location->Longitude += 0.02;
    // The far venue goes first in the list, so it would be served first if the order of the list
    // decided instead of the distance.
    std::vector models{std::make_shared<Map::VenueMapMarker>(near(far), PurchaseContext::Player)};
    // With the far one there is one model more than the pool's limit, so exactly one has to go
    // without a marker.
    for (std::size_t i = 0; i < Map::Pool::MOST; ++i)
        models.push_back(std::make_shared<Map::VenueMapMarker>(near(venueOf("near")), PurchaseContext::Player));
    // Looks for the model itself and for a live marker, since a marker can exist without being
    // shown.
    const auto isFarShown = [&] {
        return std::ranges::any_of(map.GetMarkers<Map::PropertyMarker>(), [&](const auto* marker) {
            return marker->Payload().Marker == models.front() && marker->isLive();
        });
    };
    EXPECT_LT(map.SpawnMarkers(models).size(), 60u) << "a frame makes few";
    // A pin that comes while the others wait is the answer to its own call.
    std::vector<Game::IMarker*> pins;
    // Posted so that it runs during the next frame, while the venues are still being spawned. Its
    // result must hold the one pin and none of the waiting venue markers.
    Engine::MainLoop::instance().post(
        [&] { pins = map.SpawnMarkers(std::vector{std::make_shared<Game::AgentPositionMarker>(centre(), [] {})}); });
    frame();
    ASSERT_EQ(pins.size(), 1u);
    EXPECT_TRUE(dynamic_cast<Game::IPositionMarker*>(pins.front()));
    pass(1);
    EXPECT_EQ(map.GetMarkers<Map::PropertyMarker>().size(), Map::Pool::MOST);
    EXPECT_FALSE(isFarShown());
    // Moving the camera changes which venues are nearest, so the far one must now get a marker
    // without a new SpawnMarkers call.
    map.CenterOnProperty(far.Location->Coordinates(), false);
    pass(1);
    EXPECT_TRUE(isFarShown());
}

TEST_F(MapTest, theModelsOfManyLandmarksAreLoadedOnceAndTenAtATime)
{
    signIn();
    const auto answer = service<Game::INFTService>()->GetAllVenues({});
    ASSERT_TRUE(finish(answer));
    const QList<Game::NFT::Venue> records = answer.result().Content.value();
    // The landmarks built below carry little more than a venue id, so the records with the model
    // addresses are handed to the configuration first.
    Game::NFTConfig::SetMarkers(records);
    std::vector<std::shared_ptr<Map::BuildingMapMarker>> landmarks;
    for (const Game::NFT::Venue& record : records) {
        if (!record.ModelsURL.isEmpty() && landmarks.size() < 37)
            landmarks.push_back(std::make_shared<Map::BuildingMapMarker>(
                near(venueOf(record.VenueID.toUtf8().constData())), PurchaseContext::Player, true));
    }
    ASSERT_EQ(landmarks.size(), 37u) << "more than the cache holds";
    const auto loaded = [&] { return backend.countRequests("GET", "PICTURES", "/models"); };
    // While the answers are held back, no request finishes, so the count after four seconds is the
    // number of loads that run at once.
    backend.command("delay GET PICTURES/models 5");
    map.SpawnMarkers(landmarks);
    pass(4);
    EXPECT_EQ(loaded(), 10);
    backend.command("ok");
    pass(20);
    EXPECT_EQ(loaded(), 37);
    // The same list spawned again must find its models already loaded; the count stays at 37.
    map.SpawnMarkers(landmarks);
    pass(20);
    EXPECT_EQ(loaded(), 37) << "with a new list of venues";
}

TEST_F(MapTest, anIconIsFilledWhenItComesIntoView)
{
    Game::Venues::Venue venue = venueOf("far");
    venue.Location->Longitude += 0.02;
    venue.Level = 7;
    const auto* const marker = dynamic_cast<Map::PropertyMarker*>(spawn(venue).at(0));
    // The marker exists from the start, but its icon is left unfilled while the venue lies outside
    // the view.
    EXPECT_NE(marker->venueIcon->levelText->text(), "7");
    map.CenterOnProperty(venue.Location->Coordinates(), false);
    pass(0.5);
    EXPECT_EQ(marker->venueIcon->levelText->text(), "7");
    map.CenterOnProperty(HERE, false);
    pass(0.5);
    EXPECT_FALSE(marker->markerIcon->isActive());
    // Out of view, the icon is switched off and its pooled object is given back, while the marker
    // itself remains and can be read here.
    EXPECT_FALSE(marker->pooledObject->IsTaken);
}

TEST_F(MapTest, theCameraFollowsThePlayerUntilItsLockIsLost)
{
    const Coordinates next{48.859, 2.295}, last{48.87, 2.3};
    report(next);
    EXPECT_EQ(centre(), next);
    // Switching to 2D releases the camera: the next report still updates the player's coordinates,
    // but the centre stays where it was.
    map.SwitchTo2DMode();
    report(last);
    EXPECT_EQ(centre(), next);
    EXPECT_EQ(map.PlayerCoords().value(), last);

    // An untrusted position counts as no position, so both the coordinates and the player's marker
    // must go.
    report({}, Game::ResponseError::LocationMocked);
    EXPECT_FALSE(map.PlayerCoords().value());
    EXPECT_TRUE(map.GetMarkers<Map::PositionMarker>().empty());
}

TEST_F(MapTest, thePopupOutlivesItsOwnTapAndADragButNoTapBesideIt)
{
    // The name contains markup on purpose: the popup has to show it literally instead of reading
    // it as a style.
    Game::Venues::Venue venue = venueOf("<b>Cafe");
    // A venue that unlocks at a later level shows that level in the popup and keeps the view
    // button disabled.
    venue.UnlockedByLevel = 12;
    Engine::Behaviour* const marker = spawn(venue).at(0)->Object();
    map.SetMarkersClickable(false);
    tap(marker);
    EXPECT_TRUE(navigator().OpenPopups().empty());

    map.SetMarkersClickable(true);
    tap(marker);
    const auto* const popup = navigator().getBelow<Map::MarkerPopup>();
    ASSERT_TRUE(popup);
    EXPECT_EQ(centre(), venue.Location->Coordinates());
    EXPECT_EQ(popup->nearData->propertyName->shownText(), "<b>Cafe");
    EXPECT_EQ(popup->nearData->level->text(), "<sprite index=0>12");
    EXPECT_FALSE(popup->nearData->viewButton->isInteractable());

    // The pointer travels 200 units between press and release, which makes this a drag. The tap
    // that follows begins at the same spot but does not move, and that one closes the popup.
    Engine::Input::instance().press({100, 1800});
    frame();
    Engine::Input::instance().release({300, 1800});
    pass(0.5);
    EXPECT_FALSE(popup->IsClosed());
    tapAt({100, 1800});
    EXPECT_TRUE(navigator().OpenPopups().empty());
}

TEST_F(MapTest, anEmptiedChestTakesNoTapUntilItHasExpired)
{
    const auto chest = std::make_shared<Game::Chest>();
    // Three claimed rewards make the chest an emptied one.
    chest->ClaimedRewards = QList<Game::ClaimedReward>(3);
    // The first tap falls within these three seconds, as tap() takes about 0.4. The later pass(4)
    // goes beyond them, so the second tap meets an expired chest.
    chest->ExpiresAt = Core::TimeService::UtcNow() + Engine::TimeSpan::fromSeconds(3);
    const auto model = std::make_shared<ChestMapMarker>(chest, HERE);
    auto* const marker = dynamic_cast<Map::ChestMarker*>(map.SpawnMarkers<ChestMapMarker>({model}).at(0));
    model->OnCollected.removeAll();  // its popup needs a player who is signed in
    int clicks = 0;
    visit += marker->ChestViewModel.OnChestClicked.subscribe([&](const auto&) { ++clicks; });
    frame();
    tap(marker);
    EXPECT_EQ(clicks, 0);
    // While it waits to expire, the emptied chest shows its opened picture and the timer; both
    // disappear afterwards, and taps count again.
    EXPECT_TRUE(marker->openedSprite->isActive() && marker->timerLabel->isActive());
    pass(4);
    EXPECT_FALSE(marker->openedSprite->isActive() || marker->timerLabel->isActive());
    tap(marker);
    EXPECT_EQ(clicks, 1);
}

TEST_F(MapTest, anIndicatorPointsToItsPinAndKeepsClearOfTheOther)
{
    using Map::MarkerScreenPosition;
    auto* const indicator = Engine::Scene::instance()
                                .copy<Map::MapMarkerPositionIndicatorsController>(
                                    QUrl("qrc:/qt/qml/Map/Layouts/PositionIndicators.qml"), nullptr)
                                ->agentPositionIndicator;
    indicator->setSizeDelta({10, 10});
    // The height runs from 0 at the bottom to 1 at the top and follows the bearing relative to the
    // heading: 0.5 + 0.5 * cos(bearing). East gives 0.5, straight ahead 1, and south-west 0.5 -
    // 0.354 = 0.146 on the left. A sibling on the same side pushes the indicator 0.1 away from
    // itself, so 0.45 leads to 0.55 and 0.55 to 0.45. A sibling on the other side changes nothing.
    const struct {
        Coordinates pin;
        float heading;
        std::optional<MarkerScreenPosition> sibling;
        float height;
        bool isLeft;
    } cases[] = {{{0, 1}, 0, {}, 0.5, false},
                 {{1, 0}, 0, {}, 1, false},
                 {{-1, -1}, 0, {}, 0.146f, true},
                 {{0, 1}, 90, {}, 1, false},
                 {{0, 1}, 0, {{0.45f, false}}, 0.55f, false},
                 {{0, 1}, 0, {{0.55f, false}}, 0.45f, false},
                 {{0, 1}, 0, {{0.5f, true}}, 0.5f, false}};
    for (const auto& [pin, heading, sibling, height, isLeft] : cases) {
        indicator->SetMarkerPosition({0, 0}, pin, sibling, heading);
        EXPECT_NEAR(indicator->anchorMin().y(), height, 0.001);
        // The side is expressed by the parent: an indicator on the left is moved into the west
        // container.
        EXPECT_EQ(indicator->parentObject() == indicator->westItemsContainer, isLeft);
    }
}

}  // namespace
