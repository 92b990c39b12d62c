#pragma once
#include "core/services/service.h"
#include "engine/async/task.h"
#include "game/map/nft_venue.h"
#include "server/response/service_response.h"

namespace Game {

// The records of premium venues, by the ids that the venues service knows them by.
class INFTService : public virtual Core::IService {
public:
    using VenueResponse = Server::HttpResponseWithContent<NFT::Venue>;
    using VenuesResponse = Server::HttpResponseWithContent<QList<NFT::Venue>>;

    virtual Engine::Task<VenueResponse> GetVenue(QString venueID, Engine::CancellationToken token) = 0;
    virtual Engine::Task<VenuesResponse> GetVenues(QStringList venueIDs, Engine::CancellationToken token) = 0;
    virtual Engine::Task<VenuesResponse> GetAllVenues(Engine::CancellationToken token) = 0;
};

}  // namespace Game
