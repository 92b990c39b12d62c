/*
 * Asks the backend for venues near a position, for one id or for many, and converts the wire form
 * into the game's venues. Each request names the converter that its answer goes through. Nearby
 * answers are also published to subscribers of nearbyModel, whereas those by id go to the caller
 * alone. Long id lists are split into several requests and joined again.
 */
#include "map/services/venues_service.h"

#include "core/session/backend_calls.h"
#include "core/session/conversion.h"
#include "core/session/queries.h"
#include "core/utils/sequences.h"
#include "engine/async/waits.h"
#include "engine/text/logging.h"
#include "nearby/wire/venue_parts.h"

namespace Map {
namespace {

using WireVenue = Server::Venues::Venue;
using WireVenuesById = Engine::OrderedMap<WireVenue>;

// Case does not matter, so "Area" and "AREA" are both areas. Everything else, an empty or unknown
// kind included, becomes a point of interest and not an error.
Game::Venues::Venue::KindType GetKind(const QString& kind)
{
    using Kind = Game::Venues::Venue::KindType;
    return kind.compare(QLatin1String("area"), Qt::CaseInsensitive) == 0 ? Kind::Area : Kind::PointOfInterest;
}

// Level is not filled from the wire and keeps its default here. VenuesAround sets it later from
// the property's state.
Game::Venues::Venue ToGameModelVenue(const WireVenue& wire)
{
    return {.Id = wire.Id,
            .Name = wire.Name,
            .Kind = GetKind(wire.Kind),
            .Gdp = wire.Gdp,
            .Distance = wire.Distance,
            .Address = Nearby::VenueParts::convert(wire.Address),
            .Location = Nearby::VenueParts::convert(wire.Location),
            .Statistics = wire.Statistics,
            .Category = Nearby::VenueParts::convert(wire.Category),
            .Photo = wire.Photo,
            .IsSpecial = wire.IsSpecial,
            .UnlockedByLevel = wire.UnlockedByLevel,
            .Extras = Nearby::VenueParts::convert(wire.Extras)};
}

std::optional<Game::IVenuesService::Venues> ToNearbyVenues(const std::optional<QList<WireVenue>>& answer)
{
    return Core::Conversion::each(answer, ToGameModelVenue);
}

// For a request with a single id: the first entry is taken without comparing its key. An empty map
// is treated like a missing answer, with an error in the log and no venue.
std::optional<Game::Venues::Venue> ToFirstVenue(const std::optional<WireVenuesById>& answer)
{
    if (answer && !answer->isEmpty())
        return ToGameModelVenue(answer->first().second);
    Engine::Log::error("VenuesService  Venue is null!");
    return std::nullopt;
}

// Unlike in ToFirstVenue(), an empty map is a valid result here and gives an empty map; only a
// missing answer fails.
std::optional<Game::IVenuesService::VenuesById> ToVenues(const std::optional<WireVenuesById>& answer)
{
    if (!answer)
        return Core::Conversion::failed("Failed to convert the venues due to argument was null");
    Game::IVenuesService::VenuesById venues;
    for (const auto& [id, wire] : *answer)
        venues.insert(id, ToGameModelVenue(wire));
    return venues;
}

}  // namespace

// Put together anew for every request, so the address is not held in the service.
QString VenuesService::venuesURL() { return Core::BackendCalls::address(&Server::ServerConnectionConfig::VENUES_URL); }

Engine::Task<Game::IVenuesService::NearbyResponse> VenuesService::SendGetNearby(Core::Coordinates gpsCoordinates,
                                                                                Engine::CancellationToken token)
{
    const NearbyResponse response = co_await Core::BackendCalls::get<NearbyResponse>(
        venuesURL() + QLatin1String("/nearby?") + Core::Queries::position(gpsCoordinates), token, ToNearbyVenues);
    // Published whether or not the request succeeded, and before the caller gets the response.
    // Subscribers see a failure as an empty optional.
    nearbyModel.publish(response.Content);
    co_return response;
}

Engine::Task<Game::IVenuesService::VenueResponse> VenuesService::SendGetVenueById(QString id,
                                                                                  Engine::CancellationToken token)
{
    return Core::BackendCalls::get<VenueResponse>(venuesURL() + QLatin1String("/?") + Core::Queries::each("id", {id}),
                                                  token, ToFirstVenue);
}

Engine::Task<Game::IVenuesService::VenuesByIdResponse>
VenuesService::SendGetVenuesByIds(QStringList venueIds, Engine::CancellationToken token)
{
    // The ids travel in the address, and servers refuse long ones.
    constexpr qsizetype IDS_IN_ONE = 100;
    // With 250 ids there are three requests, of 100, 100 and 50. They are collected first and
    // awaited together, so the wait is that of the slowest and not the sum.
    std::vector<Engine::Task<VenuesByIdResponse>> requests;
    for (const QStringList& ids : Core::section(venueIds, IDS_IN_ONE))
        requests.push_back(Core::BackendCalls::get<VenuesByIdResponse>(
            venuesURL() + QLatin1String("/?") + Core::Queries::each("id", ids), token, ToVenues));
    VenuesByIdResponse all;
    // Content must exist before the parts are inserted below. It also makes the result an empty
    // map, not a missing one, if the parts hold no venues.
    all.SetContent(VenuesById());
    for (const VenuesByIdResponse& part : co_await Engine::whenAll(std::move(requests))) {
        // One part without content fails the whole: its response is returned with its own error,
        // and venues from the other parts are dropped, so a caller never takes a partial map for a
        // full one.
        if (!part.Content)
            co_return part;
        for (const auto& [id, venue] : *part.Content)
            all.Content->insert(id, venue);
    }
    co_return all;
}

}  // namespace Map
