#pragma once
#include "game/map/nft_service.h"

#include <QHash>

namespace Map {

class NFTService : public Game::INFTService {
public:
    NFTService();

    Engine::Task<VenueResponse> GetVenue(QString venueID, Engine::CancellationToken token) override;
    Engine::Task<VenuesResponse> GetVenues(QStringList venueIDs, Engine::CancellationToken token) override;
    Engine::Task<VenuesResponse> GetAllVenues(Engine::CancellationToken token) override;
    void HookIntoEvents(Core::ServiceRegistry&) override {}

private:
    QString NFT_URL;
    QHash<QString, VenueResponse> known;  // as rarely changed as the models, which are kept, too
};

}  // namespace Map
