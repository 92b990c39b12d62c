/*
 * Checks how the map services and the two venue controllers turn positions, agent trips and
 * backend answers into published state. Positions enter through fix(), which sets the property of
 * a HandGPS registered beside the real services. The backend is steered with fail(), answer() and
 * backend.command(), and pass() lets time go by so that delayed answers, repetitions and refreshes
 * can happen. Many checks count requests: requests() gives what has come since it was last read
 * for that service, so a call whose result is dropped just clears the count. VenuesControllers
 * extends MapServices with an agent that is already settled.
 */
#include "engine/object/scene.h"
#include "game/account/player_service.h"
#include "game/map/agent_service.h"
#include "game/map/gps_service.h"
#include "game/map/location_service.h"
#include "game/map/nft_config.h"
#include "game/map/nft_service.h"
#include "game/map/venues_service.h"
#include "map/services/agent_transformations.h"
#include "map/services/near_venues_controller.h"
#include "map/services/owned_venues_controller.h"
#include "tests/support/game.h"
#include "ui/navigation/screen/screen_canvas.h"

namespace {

using Game::Agent::AgentStateEnum;
using Core::Coordinates;

const Coordinates HOME{48.85831, 2.294475};
const Coordinates FAR{48.9, 2.4};

// Only the second component is set, so two such points lie as far apart as their arguments differ:
// north(99) is 48.999 metres from north(50.001).
Coordinates north(double metres) { return Core::offset(HOME, {0, metres}); }

// GetLocation() and GpsResponse() give out the same property, so whoever asks and whoever
// subscribes learn the same position. Starting and stopping do nothing; a position changes only
// when a test calls fix().
struct HandGPS : Game::IGPSService {
    void StartLocationUpdate() override {}
    void StopLocationUpdate() override {}
    void CheckPermissions() override {}
    void OpenSettings() override {}
    void HookIntoEvents(Core::ServiceRegistry&) override {}
    Game::GPSResponsePtr GetLocation() const override { return response.value(); }
    Engine::Stream<Game::GPSResponsePtr> GpsResponse() const override { return response; }

    // Starts as a null pointer, the state before the GPS has given any answer.
    Engine::Property<Game::GPSResponsePtr> response{Game::GPSResponsePtr()};
};

// All services, with a position that the test sets.
class MapServices : public TestSupport::SigningInTest {
protected:
    MapServices()
    {
        // When this body runs, gps exists and the override of makeServices() is in effect, so
        // services made from here on include it. Called from a base constructor, the base version
        // would run instead.
        startWithSignIn();
        signIn();
        agent = service<Game::IAgentService>();
    }
    Core::ServiceRegistry::ServiceList makeServices() const override
    {
        Core::ServiceRegistry::ServiceList all = Startup::makeServices();
        // In front, so that it is the first IGPSService in the list whatever Startup adds.
        all.insert(all.begin(), gps);
        return all;
    }
    void fix(const Coordinates& at, Game::ResponseError error = Game::ResponseError::None)
    {
        // A new object for each call, so that even the same coordinates twice arrive as a
        // different pointer.
        gps->response = std::make_shared<const Game::GPSResponse>(Game::GPSResponse{at, error});
    }
    // Meant for an agent that has no place yet: it then stands there without a trip, and its
    // location can be read as soon as this returns. An agent that is already settled elsewhere
    // would have to travel.
    void settleAgent(const Coordinates& at) { std::ignore = resultOf(agent->PostDispatchAgent(at, at, {})); }
    // Counts from the start of the test and is not cleared by reading, unlike requests().
    int dispatches() { return backend.countRequests("POST", "AGENT_V2_URL", "/travel"); }
    // Dereferences the published state, so an update or a dispatch must have finished before.
    AgentStateEnum agentState() const { return agent->AgentState().value()->State; }

    // Shared with the service list and kept by the test, so the last position outlives a restart
    // of the game.
    const std::shared_ptr<HandGPS> gps = std::make_shared<HandGPS>();
    // Belongs to the running session; a test that restarts the game has to look it up again.
    Game::IAgentService* agent = nullptr;
};

TEST_F(MapServices, VenuesAreFoundByPositionAndById)
{
    auto* const venues = service<Game::IVenuesService>();
    // Notes only whether a list was there: true for a list, false when it was taken away.
    std::vector<bool> published;
    const Engine::Subscription told =
        venues->NearbyVenues().subscribe([&](const auto& list) { published.push_back(list.has_value()); });

    const auto near = *resultOf(venues->SendGetNearby(HOME, {})).Content;
    ASSERT_GT(near.size(), 10);
    EXPECT_FALSE(near[0].UnlockedByLevel) << "a new player can buy next door";
    EXPECT_TRUE(near[0].Distance && near[0].Address && near[0].Location && near[0].Category);
    // Holds in both directions: a venue of a listed category must be an area, and any other must
    // not be one.
    for (const auto& venue : near) {
        EXPECT_EQ(venue.Kind == Game::Venues::Venue::KindType::Area,
                  Game::NFTConfig::CATEGORIES_AREAs.contains(venue.Category->NameID));
    }
    const auto one = resultOf(venues->SendGetVenueById(near[1].Id, {})).Content;
    EXPECT_EQ(one->Name, near[1].Name);
    // Asked for by its id, a venue comes without a position to measure from, hence without a
    // distance.
    EXPECT_FALSE(one->Distance);
    // The second id contains a separator of the query. It has to go out as a%26b, or the backend
    // would read two parameters; as no such venue exists, one venue comes back.
    EXPECT_EQ(resultOf(venues->SendGetVenuesByIds({near[0].Id, "a&b"}, {})).Content->size(), 1);
    EXPECT_EQ(requests("VENUES_URL"), QStringList({"GET /nearby?latitude=48.85831&longitude=2.294475",
                                                   "GET /?id=" + near[1].Id, "GET /?id=" + near[0].Id + "&id=a%26b"}));

    TestSupport::expectLog("VenuesService  Venue is null!");
    // An id that is not known is no error: the answer succeeds with empty content and only the log
    // tells of it.
    const auto unknown = resultOf(venues->SendGetVenueById("nowhere", {}));
    EXPECT_TRUE(unknown.HasNoErrors() && !unknown.Content);
    fail("VENUES_URL");
    EXPECT_TRUE(resultOf(venues->SendGetNearby(HOME, {})).Error);
    // The first search published a list and the refused one withdrew it. The three lookups by id
    // in between published nothing.
    EXPECT_EQ(published, std::vector({true, false}));
    // The callback writes to a local of this test, so it is detached before that goes out of
    // scope.
    told.dispose();
}

TEST_F(MapServices, PremiumVenuesAreKnownBeforeAnyPosition)
{
    auto* const premium = service<Game::INFTService>();
    auto all = *resultOf(premium->GetAllVenues({})).Content;
    ASSERT_GT(all.size(), 2);
    EXPECT_EQ(resultOf(premium->GetVenue(all[0].VenueID, {})).Content->CardURL, all[0].CardURL);
    EXPECT_EQ(resultOf(premium->GetVenues({all[0].VenueID, all[1].VenueID}, {})).Content->size(), 2);
    EXPECT_EQ(requests("NFT_URL").last(), "GET /?filter=venueId=" + all[0].VenueID + "&venueId=" + all[1].VenueID);

    all[0].Marker = "first";
    // Two entries now share one id. The first keeps its marker; the second must not overwrite it.
    all[1].VenueID = all[0].VenueID;
    Game::NFTConfig::SetMarkers(all);
    EXPECT_EQ(Game::NFTConfig::GetNFTMarkerName(all[0].VenueID), "first");
    EXPECT_EQ(Game::NFTConfig::GetNFTMarkerName("nowhere"), "");
    // The markers are static and would otherwise stay for the tests that follow.
    Game::NFTConfig::SetMarkers({});
}

TEST_F(MapServices, ANewAgentIsPlacedOnceBesideTheFirstGoodPosition)
{
    // The service has to know that the agent has no place before a position can lead to a
    // dispatch.
    resultOf(agent->UpdateAgentState({}));
    fix({}, Game::ResponseError::PermissionDenied);
    pass(1);
    EXPECT_EQ(dispatches(), 0);

    fail("AGENT_V2_URL/travel");
    // Five good positions arrive within a second and a half, the first dispatch is refused, and
    // still only one is sent. The next attempt waits for its time and is not set off by a new
    // position.
    fix(HOME);
    fix(north(1));
    pass(1);
    for (int i = 0; i < 3; ++i)
        fix(HOME);
    pass(0.5);
    EXPECT_EQ(dispatches(), 1) << "after a refusal not with every step";
    EXPECT_EQ(agentState(), AgentStateEnum::NotInitialized);
    pass(1);
    EXPECT_EQ(dispatches(), 2);
    const Coordinates placed = *agent->AgentState().value()->Location;
    // Both coordinates are about 0.00089932 degrees greater than those of HOME: 48.85831 becomes
    // 48.8592093 and 2.294475 becomes 2.2953743. That is about 100 metres to the north, but only
    // about 66 to the east at this latitude. The position used is the latest one, HOME, not
    // north(1).
    EXPECT_NEAR(placed.Latitude, 48.859209321605924, 1e-12);
    EXPECT_NEAR(placed.Longitude, 2.2953743216059186, 1e-12);

    // Nor is he called back by a state of a later version, which tells no place, or by one that is told late.
    answer("GET", "AGENT_V2_URL", "/", R"({"state":"resting"})");
    // The state without a location reads as NotInitialized, just as for a new agent, yet ten
    // seconds bring no further dispatch. The second round proves that this is remembered beyond
    // the session.
    for (const char* const when : {"now", "after a restart"}) {
        resultOf(agent->UpdateAgentState({}));
        EXPECT_EQ(agentState(), AgentStateEnum::NotInitialized);
        pass(10);
        EXPECT_EQ(dispatches(), 2) << when;
        Core::GameSession::Game.reset();
        start();
        agent = service<Game::IAgentService>();
    }
    // His place is asked for until it is told.
    fix(HOME);
    resultOf(agent->UpdateAgentState({}));
    pass(60);
    answer("GET", "AGENT_V2_URL", "/", R"({"location":{"latitude":48.9,"longitude":2.4}})");
    // The test does not ask again here: the service itself has to fetch the location within these
    // 30 seconds.
    pass(30);
    EXPECT_EQ(agent->AgentState().value()->Location, FAR);
    EXPECT_EQ(dispatches(), 2);
}

TEST_F(MapServices, EveryChangeOfTheAgentRefreshesAlsoAfterARefusal)
{
    settleAgent(HOME);
    const QString card = resultOf(agent->GetAgentTravelCards({})).Content->first().Id;
    const auto summaries = [this] { return requests("PLAYER_URL").size(); };
    // The second round repeats the calls with each one refused. The requests that follow must be
    // the same; only the agent stays where the first round has left it.
    for (const bool refused : {false, true}) {
        SCOPED_TRACE(refused);
        requests("AGENT_V2_URL");
        requests("AGENT_V1_URL");
        summaries();
        // Orders the refusal of the next call, and does nothing in the first round.
        const auto refuse = [&](const char* call) { refused ? fail(call) : void(); };

        refuse("AGENT_V2_URL/travel");
        EXPECT_EQ(resultOf(agent->PostDispatchAgent(FAR, std::nullopt, {})).HasNoErrors(), !refused);
        EXPECT_EQ(agentState(), refused ? AgentStateEnum::Settled : AgentStateEnum::Traveling);
        // The POST and the GET that reads the state afterwards, sent also when the POST was
        // refused.
        EXPECT_EQ(requests("AGENT_V2_URL").size(), 2);

        refuse("AGENT_V2_URL/speed-up");
        EXPECT_EQ(resultOf(agent->PostSpeedUpForCoins({})).HasNoErrors(), !refused);
        EXPECT_EQ(agentState(), AgentStateEnum::Settled);
        pass(0.5);
        EXPECT_EQ(requests("AGENT_V2_URL").size(), 2);
        // Counted since the start of the round, so the dispatch and the speed-up together lead to
        // one refresh of the player.
        EXPECT_EQ(summaries(), 1) << "once the backend has booked it";

        refuse("AGENT_V1_URL");
        const double before = time();
        EXPECT_EQ(resultOf(agent->PostUseFreeTravelCard(card, north(900), {})).HasNoErrors(), !refused);
        // The result is held back for about a quarter of a second, and the refresh of the player
        // has already been sent when it arrives: the count below is read without another pass().
        EXPECT_GE(time() - before, 0.24);
        EXPECT_EQ(requests("AGENT_V1_URL"),
                  QStringList({"POST /cards/instant-travel/" + card, "GET /cards/instant-travel"}));
        EXPECT_EQ(summaries(), 1);
        EXPECT_EQ(requests("AGENT_V2_URL").size(), 1);
        // In the second round this is still the place of the first, because the refused card moved
        // nobody.
        EXPECT_EQ(agent->AgentState().value()->Location, north(900));
    }
    const auto arrivals = backend.arrivals("AGENT_V2_URL");
    // arrivals() still holds everything, so the first POST is that of settleAgent(), which passed
    // a player position.
    const auto dispatch = std::ranges::find(arrivals, "POST", [](const auto& one) { return one.method; });
    ASSERT_NE(dispatch, arrivals.end());
    EXPECT_TRUE(dispatch->request.body.contains("playerLocation"));
}

// Covers two cases. With the POST answered but the state delayed, the service sets the new place
// itself; with the answer to the POST lost, it has to wait for the state.
TEST_F(MapServices, WhatWasSpentForTheArrivalHasBroughtTheAgentThereThoughNobodyTellsWhereItIs)
{
    settleAgent(HOME);
    const QString card = resultOf(agent->GetAgentTravelCards({})).Content->first().Id;
    std::ignore = resultOf(agent->PostDispatchAgent(FAR, std::nullopt, {}));
    // Reading the state would take 100 seconds, far beyond the 7 that both calls may need
    // together.
    backend.command("delay GET AGENT_V2_URL 100");
    const double before = time();
    EXPECT_TRUE(resultOf(agent->PostSpeedUpForCoins({})).HasNoErrors());
    EXPECT_EQ(agentState(), AgentStateEnum::Settled);
    // Taken from the destination of the trip that was sped up, as no answer has told it.
    EXPECT_EQ(agent->AgentState().value()->Location, FAR);
    EXPECT_TRUE(resultOf(agent->PostUseFreeTravelCard(card, north(900), {})).HasNoErrors());
    EXPECT_EQ(agent->AgentState().value()->Location, north(900));
    EXPECT_LE(time() - before, 7) << "nor does it hold up the player";

    // Of a lost answer only its place tells, before anything more is spent.
    backend.command("ok");
    std::ignore = resultOf(agent->PostDispatchAgent(FAR, std::nullopt, {}));
    backend.command("delay GET AGENT_V2_URL 6");
    // The backend carries the call out and only its answer is lost. The caller sees an error, but
    // the agent has arrived, and the state read 6 seconds later shows it before the result is
    // given.
    backend.command("drop POST AGENT_V2_URL/speed-up afterwards times 1");
    EXPECT_FALSE(resultOf(agent->PostSpeedUpForCoins({})).HasNoErrors());
    EXPECT_EQ(agentState(), AgentStateEnum::Settled);
    backend.command("drop POST AGENT_V1_URL afterwards times 1");
    EXPECT_FALSE(resultOf(agent->PostUseFreeTravelCard(card, HOME, {})).HasNoErrors());
    EXPECT_EQ(agent->AgentState().value()->Location, HOME);
}

TEST_F(MapServices, EverySettingOfTheFocusIsReportedAndAFailedRefreshKeepsTheState)
{
    settleAgent(HOME);
    requests("AGENT_V2_URL");
    agent->SetFocusOnAgent(true);
    agent->SetFocusOnAgent(true);
    pass(0.5);
    EXPECT_EQ(events("agent_toggled").size(), 2);
    EXPECT_EQ(requests("AGENT_V2_URL").size(), 1) << "both refreshes at the same moment are one";

    const Game::AgentStatePtr known = agent->AgentState().value();
    fail("AGENT_V2_URL");
    TestSupport::expectLog("Get agent location response error");
    resultOf(agent->UpdateAgentState({}));
    // Compares pointers: after a failure the very same object stays published.
    EXPECT_EQ(agent->AgentState().value(), known);
    pass(2.5);
    // The failed request and its repetition, which came without being asked for.
    EXPECT_EQ(requests("AGENT_V2_URL").size(), 2) << "what has failed is repeated";
}

TEST_F(MapServices, LocationsFollowOnlyBetweenInitializeAndEnd)
{
    auto* const location = service<Game::ILocationService>();
    const auto player = [&] { return location->PlayerLocation().value()->Coordinates; };
    resultOf(agent->UpdateAgentState({}));
    location->Initialize();
    // A second call without End() in between must do no harm.
    location->Initialize();
    EXPECT_FALSE(location->PlayerLocation().value() || location->AgentLocation().value());
    settleAgent(FAR);
    EXPECT_EQ(location->AgentLocation().value()->Coordinates, FAR);

    int told = 0;
    const Engine::Subscription counting = location->PlayerLocationModel().subscribe([&](const auto&) { ++told; });
    fix(HOME);
    fix(HOME);
    // An error leaves the last good position in place, which is why HOME is still expected after
    // it.
    fix({}, Game::ResponseError::LocationNull);
    location->End();
    fix(FAR);
    EXPECT_EQ(told, 2);
    EXPECT_EQ(player(), HOME);
    // Takes up the position that the GPS holds already: FAR came after End() and no further fix
    // follows.
    location->Initialize();
    EXPECT_EQ(player(), FAR);
    counting.dispose();
}

// Needs no game: wire records are read from JSON and converted directly. A location counts only
// with both coordinates, and a trip only when origin, current location and destination are all
// whole.
TEST(AgentRecords, TheStateFollowsFromTheLocationsThatAreWhole)
{
    const QByteArray at = R"({"latitude":1,"longitude":2})", half = R"({"latitude":1})";
    const auto trip = [&](const QByteArray& to) -> QByteArray {
        return R"("origin":)" + at + R"(,"currentLocation":)" + at + R"(,"destination":)" + to;
    };
    const std::pair<QByteArray, AgentStateEnum> cases[] = {
        {"", AgentStateEnum::NotInitialized},
        {R"("location":)" + half, AgentStateEnum::NotInitialized},
        {R"("location":)" + at + ',' + trip(half), AgentStateEnum::Settled},
        {R"("location":)" + at + ',' + trip(at), AgentStateEnum::Traveling}};
    for (const auto& [members, state] : cases) {
        const auto wire = Engine::readJson<Server::Agent::AgentLocation>(QByteArray('{' + members + '}')).value;
        const auto record = Map::toAgentLocation(wire);
        EXPECT_EQ(record->AgentState(), state) << members.toStdString();
        EXPECT_EQ(record->Location().has_value(), state != AgentStateEnum::NotInitialized);
    }
    // A date that cannot be read becomes the minimum, and missing usages become an empty list.
    const auto cards = Map::toAgentsCards(QList<Server::Agent::AgentTravelCard>{{"a", 2, "soon", std::nullopt}});
    EXPECT_TRUE(cards->first().ExpiresAt.isMinimum() && cards->first().Usages.isEmpty());
}

class VenuesControllers : public MapServices {
protected:
    struct Screen : UI::ScreenCanvas {
        int Identifier() const override { return 1; }
    };

    VenuesControllers()
    {
        // The order matters: filter options, locations and a settled agent come before the
        // controllers start, and the requests of that start are cleared last, so that each test
        // counts from zero.
        UI::FilteringOptionsController::initialize();
        service<Game::ILocationService>()->Initialize();
        settleAgent(FAR);  // else it would be placed beside the first position
        near.Initialize();
        owned.Initialize();
        pass(0.5);
        requests("VENUES_URL");
    }
    template <class T>
    static T now(const Engine::Stream<T>& stream)
    {
        // Relies on the stream telling its current value on subscription. One that tells nothing
        // gives T{}, which looks the same as false or an empty list.
        T value{};
        stream.subscribe([&](const T& told) { value = told; }).dispose();
        return value;
    }
    // How often venues were fetched for this fix.
    qsizetype fetchesAt(const Coordinates& at)
    {
        fix(at);
        // Long enough for the request and, without an ordered delay, for its answer. A delayed
        // answer is still on its way when this returns.
        pass(0.2);
        return requests("VENUES_URL").size();
    }

    // Declared before the controllers that get its address, so that it is destroyed after them.
    Screen screen;
    Map::NearVenuesController near{&screen};
    Map::OwnedVenuesController owned{&screen};
};

TEST_F(VenuesControllers, FiftyMetresOfWalkingFetch)
{
    EXPECT_EQ(fetchesAt(HOME), 1);
    EXPECT_EQ(fetchesAt(north(49.9)), 0);
    // This fetch moves the reference: north(99) is 48.999 metres from here and fetches nothing,
    // though it is 99 from HOME.
    EXPECT_EQ(fetchesAt(north(50.001)), 1);
    EXPECT_EQ(fetchesAt(north(99)), 0);
    fix({}, Game::ResponseError::LocationNull);
    // Only 9.999 metres from the last fetch; without the error before it this would give 0.
    EXPECT_EQ(fetchesAt(north(60)), 1) << "after an error any position does";

    const Game::NearVenues before = near.LastVenuesToDisplay();
    EXPECT_FALSE(before.empty());
    fail("VENUES_URL");
    EXPECT_EQ(fetchesAt(north(200)), 1);
    EXPECT_EQ(near.LastVenuesToDisplay(), before);
    pass(3);
    // The repetition of the refused fetch, sent without a new position.
    EXPECT_EQ(requests("VENUES_URL").size(), 1);
    EXPECT_NE(near.LastVenuesToDisplay(), before);
    EXPECT_FALSE(near.LastVenuesToDisplay().empty());
}

TEST_F(VenuesControllers, WhereNoneAreKnownTheyAreAskedForUntilTheyCome)
{
    backend.command("set venuesReach 0");
    EXPECT_GE(fetchesAt(HOME), 1);
    QList<bool> loading;
    const Engine::Subscription listener =
        near.IsPlayerVenuesLoading().subscribe([&](bool isLoading) { loading += isLoading; });
    pass(60);
    const qsizetype fetches = requests("VENUES_URL").size();
    EXPECT_GE(fetches, 4);
    EXPECT_LE(fetches, 7) << "in growing pauses";
    // Only the value at subscription: the repetitions must not bring the loading sign back.
    EXPECT_EQ(loading, QList<bool>{false}) << "the empty list stays in sight";
    EXPECT_TRUE(near.LastVenuesToDisplay().empty());
    backend.command("set venuesReach 450");
    pass(120);
    EXPECT_FALSE(near.LastVenuesToDisplay().empty());
    requests("VENUES_URL");
    pass(300);
    // Once venues have come, the asking stops.
    EXPECT_TRUE(requests("VENUES_URL").isEmpty());
}

TEST_F(VenuesControllers, ALateAnswerReplacesNoNewerOne)
{
    // Delays the first answer only, so that the one for HOME arrives after the one for FAR.
    backend.command("delay VENUES_URL 3 times 1");
    fetchesAt(HOME);
    fetchesAt(FAR);
    const Game::NearVenues newer = near.LastVenuesToDisplay();
    ASSERT_FALSE(newer.empty());
    // FAR is already shown, but the request for HOME is still open.
    EXPECT_TRUE(now(near.IsPlayerVenuesLoading()));
    pass(4);
    EXPECT_EQ(near.LastVenuesToDisplay(), newer);
    EXPECT_FALSE(now(near.IsPlayerVenuesLoading()));
}

TEST_F(VenuesControllers, VenuesNeedNoSharesAndLevelsToStandOnTheMap)
{
    backend.command("delay GET PORTFOLIO_URL/owned 5");
    fail("PORTFOLIO_URL/property/state/view", 2);
    fetchesAt(HOME);
    // With the 0.2 seconds of fetchesAt() this is before the owned shares arrive at 5, and the
    // venues stand without them.
    pass(3.5);
    ASSERT_FALSE(near.LastVenuesToDisplay().empty());
    EXPECT_FALSE(now(near.IsPlayerVenuesLoading()));
    EXPECT_FALSE(near.LastVenuesToDisplay().front()->Share);
    pass(3);
    EXPECT_TRUE(near.LastVenuesToDisplay().front()->Share);
    EXPECT_GE(near.LastVenuesToDisplay().front()->Venue.Level, 1);

    backend.command("fail GET PORTFOLIO_URL/owned 404");
    fetchesAt(north(60));
    EXPECT_TRUE(near.LastVenuesToDisplay().front()->Share) << "a failure takes nothing away";
}

TEST_F(VenuesControllers, TheAgentHasVenuesOnlyWhileItIsSettled)
{
    fetchesAt(HOME);
    const Game::NearVenues both = now(near.Venues());
    // The agent's venues come first in the joint list and the player's after them.
    EXPECT_TRUE(dynamic_cast<const Game::AgentNearVenue*>(both.front().get()));
    EXPECT_TRUE(dynamic_cast<const Game::PlayerNearVenue*>(both.back().get()));

    backend.command("delay VENUES_URL 3 times 1");
    resultOf(agent->UpdateAgentState({}));
    // From FAR the agent now has to travel, so the answer still on its way belongs to a place
    // where it no longer stands.
    std::ignore = resultOf(agent->PostDispatchAgent(HOME, HOME, {}));
    EXPECT_FALSE(now(near.IsAgentVenuesLoading()));
    pass(4);
    EXPECT_TRUE(now(near.AgentVenuesToDisplay()).empty()) << "not those of the place that it has left";
}

TEST_F(VenuesControllers, APurchaseReachesBothListsAndTheFilterOnlyTheMarkers)
{
    fetchesAt(HOME);
    const Game::NearVenuePtr before = near.LastVenuesToDisplay().front();
    EXPECT_FALSE(before->IsOwned);
    EXPECT_GE(before->Venue.Level, 1);
    ASSERT_TRUE(resultOf(service<Game::IPortfolioService>()->PostBuyPropertyById(before->Venue.Id, 5, 0,
                                                                                 Game::PurchaseContext::Player, {}, {}))
                    .HasNoErrors());
    pass(0.5);
    // A purchase publishes a new object; the one held in before keeps its old numbers for the
    // comparison.
    const Game::NearVenuePtr after = near.LastVenuesToDisplay().front();
    EXPECT_TRUE(after->IsOwned);
    EXPECT_EQ(after->Share->BoughtShares, before->Share->BoughtShares + 5);
    ASSERT_EQ(now(owned.Venues()).size(), 1u);
    // Venues() is what the markers show, after the filter; the two lists on the right are
    // unfiltered.
    EXPECT_LT(now(near.Venues()).size(), near.LastVenuesToDisplay().size() + now(near.AgentVenuesToDisplay()).size())
        << "locked venues are hidden at first";

    requests("VENUES_URL");
    near.FilteringOptions()->SwitchShowNearbyVenues(false);
    near.FilteringOptions()->SwitchShowPortfolioVenues(false);
    near.FilteringOptions()->HandleFilterChange();
    // Switched through near only, yet owned is emptied too, as both follow the same options.
    EXPECT_TRUE(now(near.Venues()).empty() && now(owned.Venues()).empty());
    EXPECT_FALSE(now(near.PlayerVenuesToDisplay()).empty());
    EXPECT_TRUE(requests("VENUES_URL").isEmpty());
    near.FilteringOptions()->ResetToDefault();
}

}  // namespace
