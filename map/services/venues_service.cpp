#include "map/services/venues_service.h"

#include "core/session/backend_calls.h"
#include "core/session/conversion.h"
#include "core/session/queries.h"
#include "core/utils/sequences.h"
#include "engine/async/waits.h"
#include "nearby/wire/venue_parts.h"

namespace Services {
namespace {

using WireVenue = Server::Models::Venues::Venue;
using WireVenuesById = Engine::OrderedMap<WireVenue>;

Models::Venues::Venue::KindType GetKind(const QString& kind)
{
    using Kind = Models::Venues::Venue::KindType;
    return kind.compare(QLatin1String("area"), Qt::CaseInsensitive) == 0 ? Kind::Area : Kind::PointOfInterest;
}

Models::Venues::Venue ToGameModelVenue(const WireVenue& wire)
{
    return {.Id = wire.Id,
            .Name = wire.Name,
            .Kind = GetKind(wire.Kind),
            .Gdp = wire.Gdp,
            .Distance = wire.Distance,
            .Address = VenueParts::convert(wire.Address),
            .Location = VenueParts::convert(wire.Location),
            .Statistics = wire.Statistics,
            .Category = VenueParts::convert(wire.Category),
            .Photo = wire.Photo,
            .IsSpecial = wire.IsSpecial,
            .UnlockedByLevel = wire.UnlockedByLevel,
            .Extras = VenueParts::convert(wire.Extras)};
}

std::optional<IVenuesService::Venues> ToNearbyVenues(const std::optional<QList<WireVenue>>& answer)
{
    return Conversion::each(answer, ToGameModelVenue);
}

std::optional<Models::Venues::Venue> ToFirstVenue(const std::optional<WireVenuesById>& answer)
{
    if (answer && !answer->isEmpty())
        return ToGameModelVenue(answer->first().second);
    qCritical("VenuesService  Venue is null!");
    return std::nullopt;
}

std::optional<IVenuesService::VenuesById> ToVenues(const std::optional<WireVenuesById>& answer)
{
    if (!answer)
        return Conversion::failed("Failed to convert the venues due to argument was null");
    IVenuesService::VenuesById venues;
    for (const auto& [id, wire] : *answer)
        venues.insert(id, ToGameModelVenue(wire));
    return venues;
}

}  // namespace

QString VenuesService::VenuesURL() { return BackendCalls::address(&Config::ServerConnectionConfig::VENUES_URL); }

Engine::Task<IVenuesService::NearbyResponse> VenuesService::SendGetNearby(Models::GPS::Coordinates gpsCoordinates,
                                                                          Engine::CancellationToken token)
{
    const NearbyResponse response = co_await BackendCalls::get<NearbyResponse>(
        VenuesURL() + QLatin1String("/nearby?") + Queries::position(gpsCoordinates), token, ToNearbyVenues);
    nearbyModel.publish(response.Content);
    co_return response;
}

Engine::Task<IVenuesService::VenueResponse> VenuesService::SendGetVenueById(QString id, Engine::CancellationToken token)
{
    return BackendCalls::get<VenueResponse>(VenuesURL() + QLatin1String("/?") + Queries::each("id", {id}), token,
                                            ToFirstVenue);
}

Engine::Task<IVenuesService::VenuesByIdResponse> VenuesService::SendGetVenuesByIds(QStringList venueIds,
                                                                                   Engine::CancellationToken token)
{
    // The ids travel in the address, and servers refuse long ones.
    constexpr qsizetype IDS_IN_ONE = 100;
    std::vector<Engine::Task<VenuesByIdResponse>> requests;
    for (const QStringList& ids : Auxiliary::EnumberableExtensions::Section(venueIds, IDS_IN_ONE))
        requests.push_back(BackendCalls::get<VenuesByIdResponse>(
            VenuesURL() + QLatin1String("/?") + Queries::each("id", ids), token, ToVenues));
    VenuesByIdResponse all;
    all.SetContent(VenuesById());
    for (const VenuesByIdResponse& part : co_await Engine::whenAll(std::move(requests))) {
        if (!part.Content)
            co_return part;
        for (const auto& [id, venue] : *part.Content)
            all.Content->insert(id, venue);
    }
    co_return all;
}

}  // namespace Services
