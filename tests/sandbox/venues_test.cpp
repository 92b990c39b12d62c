// The town: the same for everyone, everywhere, at any time.
#include "tests/sandbox/sandbox_world.h"

#include "engine/map/vector_tile.h"
#include "sandbox/state/venues.h"
#include "sandbox/town/town_tile.h"

#include <QPolygon>

#include <cmath>
#include <numbers>
#include <set>

using Sandbox::Json;
using Sandbox::VenueKind;

namespace {

// Adds nothing to SandboxWorld, which brings the server, the signed-in client and the nearby list
// used below. Some tests read nearby[0] and nearby[1] without a check, so the list must hold at
// least two venues.
class SandboxVenues : public SandboxWorld {};

TEST_F(SandboxVenues, EveryPlaceHasEveryKindOfVenue)
{
    const Sandbox::Venues venues;
    struct Place {
        double latitude;
        double longitude;
    };
    // The places cover both signs of latitude and longitude, the origin, a high latitude and
    // 179.99, where a neighbour a little to the east already has a negative longitude.
    for (const auto& [latitude, longitude] :
         {Place{51.5007, -0.1246}, Place{0, 0}, Place{-33.8688, 151.2093}, Place{25.2, 55.27}, Place{64.14, -21.94},
          Place{-17.8, 179.99}, Place{52.5219, 13.4132}}) {
        // Sets drop duplicates, so a venue returned twice cannot help to reach the counts checked
        // after the loop.
        std::set<VenueKind> kinds;
        std::set<QString> ids;
        bool hasLocked = false, hasSoldOut = false;
        double last = 0;
        for (const Sandbox::Venue& venue : venues.venuesNear(latitude, longitude)) {
            kinds.insert(venue.kind);
            ids.insert(venue.id);
            hasLocked |= venue.unlockedByLevel > 0;
            hasSoldOut |= venue.soldShares == venue.maxShares;
            // A venue locked behind a level must have no shares sold: level 3 with 10 sold fails,
            // level 3 with none or level 0 with 10 passes.
            EXPECT_TRUE(!venue.unlockedByLevel || !venue.soldShares) << "offers for its shares would be refused";
            // Venues must come nearest first. Starting from 0 and comparing with >= lets two at
            // the same distance follow one another.
            const double metres = Sandbox::distance(latitude, longitude, venue.latitude, venue.longitude);
            EXPECT_GE(metres, last);
            last = metres;
            // The id alone must lead back to the same venue, without the place it was found from.
            // The assertion keeps an empty result from being dereferenced.
            const auto again = venues.venue(venue.id);
            ASSERT_TRUE(again);
            EXPECT_EQ(again->name, venue.name);
        }
        EXPECT_EQ(kinds.size(), 5u) << latitude << ' ' << longitude;
        EXPECT_TRUE(hasLocked && hasSoldOut);
        EXPECT_GE(ids.size(), 25u);
    }
}

// Whether the map draws a building at this place.
bool hasBuilding(double latitude, double longitude)
{
    // Web Mercator: at zoom 16 the world is 65536 tiles wide and high, x growing eastwards and y
    // southwards. Longitude 90 gives x = 0.75 * 65536 = 49152, and the equator gives y = 32768.
    // The whole part picks the tile, the fraction the point inside it.
    constexpr int ZOOM = 16;
    const double angle = latitude * std::numbers::pi / 180;
    const double x = (longitude / 360 + 0.5) * (1 << ZOOM);
    const double y = (0.5 - std::asinh(std::tan(angle)) / (2 * std::numbers::pi)) * (1 << ZOOM);
    const auto decoded = Engine::decodeTile(Sandbox::townTile(ZOOM, int(x), int(y)));
    for (const Engine::TileLayer& layer : decoded.tile.layers) {
        // Layers may differ in extent, so the point is computed for the layer at hand: a fraction
        // of 0.25 with an extent of 4096 lands on 1024.
        const QPoint point(int((x - std::floor(x)) * layer.extent), int((y - std::floor(y)) * layer.extent));
        for (const Engine::TileFeature& feature : layer.features) {
            // The name is tested first, so parts[0] is read for buildings alone. Just this first
            // ring is looked at; further parts neither add to the building nor cut holes in it.
            if (layer.name == "building"
                && QPolygon(QList<QPoint>(feature.parts[0].begin(), feature.parts[0].end()))
                       .containsPoint(point, Qt::OddEvenFill))
                return true;
        }
    }
    return false;
}

TEST_F(SandboxVenues, StandInTheBuildingsOfTheMap)
{
    int addresses = 0;
    for (const Json& venue : nearby) {
        // A venue without a street makes no claim to stand in a building, so the map is not asked
        // about it.
        if (venue["address"]["street"].isNull())
            continue;
        ++addresses;
        EXPECT_TRUE(hasBuilding(*venue["location"]["latitude"].toDouble(), *venue["location"]["longitude"].toDouble()))
            << venue["name"].toText().toStdString();
    }
    // Without this count the test would pass if no venue had a street. The division is between
    // integers: of 25 venues, at least 13 need an address.
    EXPECT_GT(addresses, nearby.size() / 2);
}

TEST_F(SandboxVenues, StayTheSameAfterARestart)
{
    // A second server running beside the first plays the restarted one. It has its own client,
    // which must sign in for itself before it asks.
    Sandbox::Server other;
    Client visitor(other);
    visitor.signIn();
    // The bodies contain addresses with the port of the server that wrote them, and two servers
    // running at once cannot share one. Cutting ":8080/" down to "/" leaves what has to be equal.
    // The text is taken by value because replace() changes it in place.
    const auto withoutPort = [](QByteArray text, const Sandbox::Server& server) {
        return text.replace(':' + QByteArray::number(server.port()) + '/', "/");
    };
    EXPECT_EQ(withoutPort(client.get("VENUES_URL", HERE).body, server),
              withoutPort(visitor.get("VENUES_URL", HERE).body, other));
}

TEST_F(SandboxVenues, AreFoundByTheirIdsOnly)
{
    // The ids are asked for in the reverse of their order in the list, with an unknown one
    // between. The unknown one is left out without an error, and the first member shows that the
    // answer follows the question's order.
    const QString first = nearby[0]["id"].toText(), second = nearby[1]["id"].toText();
    const Json found = client.get("VENUES_URL", "/?id=" + second + "&id=nowhere&id=" + first).json();
    EXPECT_EQ(found.members().size(), 2);
    EXPECT_EQ(found.members().first().first, second);
    EXPECT_EQ(client.get("VENUES_URL", "/?").json(), Json::record());
    // Near misses of an id: a part too few or too many, a minus sign, a leading zero, a number too
    // large and another prefix. Refusing "venue-01-2" keeps a venue from having two spellings of
    // its id.
    for (const char* id : {"venue-1", "venue-1-2-3", "venue--1-2", "venue-01-2", "venue-99999999-1", "x-1-2"})
        EXPECT_EQ(client.get("PORTFOLIO_URL", QString("/%1/details").arg(id)).status, 404) << id;
    // A latitude beyond the pole, one that is no number, one that overflows a double and a missing
    // longitude. NaN needs care, since it is neither below -90 nor above 90 and slips through a
    // check made of those two comparisons.
    for (const char* query :
         {"latitude=91&longitude=0", "latitude=nan&longitude=0", "latitude=1e400&longitude=0", "latitude=1"})
        EXPECT_EQ(client.get("VENUES_URL", QString("/nearby?") + query).status, 400) << query;
}

TEST_F(SandboxVenues, LandmarksHaveARecordAndAModel)
{
    // The first landmark will do; the assertion must come before the iterator is dereferenced.
    const auto landmark = std::ranges::find_if(
        nearby, [](const Json& venue) { return venue["category"]["collectionID"].toText() == "collection.landmark"; });
    ASSERT_NE(landmark, nearby.end());
    const QString id = (*landmark)["id"].toText();
    const Json premium = client.get("NFT_URL", '/' + id).json();
    EXPECT_EQ(premium["venueID"].toText(), id);
    // The value of filter itself contains an equals sign, and a second id follows as a parameter
    // of its own. The list must still hold this one record and nothing else.
    EXPECT_EQ(client.get("NFT_URL", "/?filter=venueId=" + id + "&venueId=" + nearby[0]["id"].toText()).json(),
              Json::list({premium}));
    // The record gives a full address while get() takes a service name and a path, so the
    // service's part is cut off the front. Draco files begin with the five letters DRACO.
    const QString model = premium["models"].elements().last().toText();
    EXPECT_TRUE(client.get("PICTURES", model.mid(server.address("PICTURES").size())).body.startsWith("DRACO"));
}

}  // namespace
