#pragma once
#include "core/services/service.h"
#include "engine/async/task.h"
#include "engine/reactive/stream.h"
#include "engine/text/ordered_map.h"
#include "game/map/venue.h"
#include "server/response/service_response.h"

namespace Game {

// The venues of the real world, by position or by id.
class IVenuesService : public virtual Core::IService {
public:
    using Venues = QList<Game::Venues::Venue>;
    using VenuesById = Engine::OrderedMap<Game::Venues::Venue>;
    using NearbyResponse = Server::HttpResponseWithContent<Venues>;
    using VenueResponse = Server::HttpResponseWithContent<Game::Venues::Venue>;
    using VenuesByIdResponse = Server::HttpResponseWithContent<VenuesById>;

    // The outcome of every SendGetNearby from now on; nothing for one that failed.
    virtual Engine::Stream<std::optional<Venues>> NearbyVenues() const = 0;
    virtual Engine::Task<NearbyResponse> SendGetNearby(Core::Coordinates gpsCoordinates,
                                                       Engine::CancellationToken token) = 0;
    // An id that the backend does not know gives no error and no content.
    virtual Engine::Task<VenueResponse> SendGetVenueById(QString id, Engine::CancellationToken token) = 0;
    virtual Engine::Task<VenuesByIdResponse> SendGetVenuesByIds(QStringList venueIds,
                                                                Engine::CancellationToken token) = 0;
};

}  // namespace Game
