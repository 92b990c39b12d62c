/*
 * Gets venues from the backend by position or by id, and passes each nearby answer on to all who
 * listen, not just to the one who asked.
 */
#pragma once
#include "game/map/venues_service.h"

namespace Map {

class VenuesService : public Game::IVenuesService, public Engine::Owner {
public:
    Engine::Stream<std::optional<Venues>> NearbyVenues() const override { return nearbyModel; }
    Engine::Task<NearbyResponse> SendGetNearby(Core::Coordinates gpsCoordinates,
                                               Engine::CancellationToken token) override;
    Engine::Task<VenueResponse> SendGetVenueById(QString id, Engine::CancellationToken token) override;
    Engine::Task<VenuesByIdResponse> SendGetVenuesByIds(QStringList venueIds, Engine::CancellationToken token) override;
    void HookIntoEvents(Core::ServiceRegistry&) override {}

private:
    static QString venuesURL();

    // Fed by SendGetNearby() alone; an empty optional stands for a request that brought no venues,
    // which differs from an empty list.
    Engine::Subject<std::optional<Venues>> nearbyModel;
};

}  // namespace Map
