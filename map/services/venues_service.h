#pragma once
#include "game/map/venues_service.h"

namespace Services {

class VenuesService : public IVenuesService, public Engine::Owner {
public:
    Engine::Stream<std::optional<Venues>> NearbyVenues() const override { return nearbyModel; }
    Engine::Task<NearbyResponse> SendGetNearby(Models::GPS::Coordinates gpsCoordinates,
                                               Engine::CancellationToken token) override;
    Engine::Task<VenueResponse> SendGetVenueById(QString id, Engine::CancellationToken token) override;
    Engine::Task<VenuesByIdResponse> SendGetVenuesByIds(QStringList venueIds, Engine::CancellationToken token) override;
    void HookIntoEvents(Game&) override {}

private:
    static QString VenuesURL();

    Engine::Subject<std::optional<Venues>> nearbyModel;
};

}  // namespace Services
