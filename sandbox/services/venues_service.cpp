// Venues around a position and by id, and the records of those that stand on the map as models or areas.
#include "sandbox/services/services.h"
#include "sandbox/services/venue_records.h"

namespace Sandbox {
namespace {

constexpr double LANDMARKS_REACH = 5000;  // metres: an hour's walk

// Serves areas as well as models: an area gets a marker and no models, another venue gets one
// model and no marker.
Json premiumRecord(const GameState& state, const Venue& venue)
{
    // For a venue that is no area this comes out as area_country, which is not sent: the marker
    // goes out for areas alone.
    const char* marker = venue.kind == VenueKind::CityArea ? "area_city" : "area_country";
    const QString model = QString("%1/models/%2-%3.drc").arg(state.pictures, venue.category->nameId, venue.id);
    // The rotation follows from the share value, so a model keeps its angle from one answer to the
    // next: a value of 250 turns it by 250 % 90 = 70 degrees.
    return record({{"nftID", "premium-" + venue.id},
                   {"venueID", venue.id},
                   {"lat", venue.latitude},
                   {"lon", venue.longitude},
                   {"name", venue.name},
                   {"cardUrl", cardAddress(state, venue)},
                   {"marker", venue.isArea() ? toJson(marker) : Json()},
                   {"models", venue.isArea() ? QStringList() : QStringList{model}},
                   {"modelScale", 0.7},
                   {"modelRotationDegrees", double(venue.shareValue % 90)},
                   {"zoom", 17.0}});
}

Json venuesById(const GameState& state, const QStringList& ids, int level)
{
    Json found = Json::record();
    for (const QString& id : ids) {
        // Unknown ids are left out and not refused, and a repeated id just sets the same member
        // again.
        if (const auto venue = state.venues.venue(id))
            found.set(id, venueRecord(state, *venue, level));
    }
    return found;
}

}  // namespace

std::optional<Position> positionOf(const QString& latitude, const QString& longitude)
{
    // Both texts must be numbers. If either is malformed there is no position; the range is left
    // to checked().
    bool isLatitude = false, isLongitude = false;
    const Position position{latitude.toDouble(&isLatitude), longitude.toDouble(&isLongitude)};
    return isLatitude && isLongitude ? checked(position) : std::nullopt;
}

std::optional<Position> checked(const Position& position)
{
    // Not-a-number fails both comparisons.
    if (std::abs(position.latitude) <= 90 && std::abs(position.longitude) <= 180)
        return position;
    return {};
}

Answer noPosition() { return refusal(400, "INVALID_POSITION", "The position is not on the earth"); }

void addVenues(Backend& backend)
{
    // The handlers capture the GameState behind this reference, not the local name, so they work
    // after the return for as long as the backend lives.
    GameState& state = backend.state;
    ServiceRoutes routes(backend, "VENUES_URL");
    routes.get("/", [&state](const Call& call, Player& player) {
        return venuesById(state, call.queryValues("id"), levelOf(state, player));
    });
    routes.get("/nearby", [&state](const Call& call, Player& player) -> Answer {
        const auto position = positionOf(call.queryValue("latitude"), call.queryValue("longitude"));
        if (!position)
            return noPosition();
        // Kept for the premium list below, which comes without a position. There is one for the
        // whole state, not one for each player, and a refused position does not touch it.
        state.lastPosition = position;
        const int level = levelOf(state, player);
        return listOf(state.venues.venuesNear(position->latitude, position->longitude, state.venuesReach),
                      [&](const Venue& venue) { return venueRecord(state, venue, level, position); });
    });

    ServiceRoutes premium(backend, "NFT_URL");
    premium.get("/", [&state](const Call& call) -> Answer {
        Json records = Json::list();
        if (!call.query.isEmpty()) {
            // "filter=venueId=a&venueId=b": the first id stands behind the filter's own sign.
            QStringList ids = call.queryValues("venueId");
            // Here the query's value is "venueId=a", and section() keeps what follows the first
            // '='. So "a" goes in front, and the records come in the order of the ids.
            ids.prepend(call.queryValue("filter").section('=', 1));
            for (const QString& id : ids) {
                // Unknown and ordinary venues are skipped; an id that is given twice yields two
                // records.
                if (const auto venue = state.venues.venue(id); venue && venue->isSpecial())
                    records.append(premiumRecord(state, *venue));
            }
        } else {
            // The client asks for all premium venues before it has told any position.
            const Position at = state.lastPosition.value_or(TOWN_CENTRE);
            for (const Venue& venue : state.venues.venuesNear(at.latitude, at.longitude, LANDMARKS_REACH, true))
                records.append(premiumRecord(state, venue));
        }
        return records;
    });
    premium.get("/{venueId}", [&state](const Call& call) -> Answer {
        const auto venue = state.venues.venue(call.place("venueId"));
        // An ordinary venue is answered like an unknown one.
        return venue && venue->isSpecial() ? Answer(premiumRecord(state, *venue)) : noVenue(call.place("venueId"));
    });
}

}  // namespace Sandbox
