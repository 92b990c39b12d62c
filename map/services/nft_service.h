#pragma once
#include "game/map/nft_service.h"

#include <QHash>

namespace Services {

class NFTService : public INFTService {
public:
    NFTService();

    Engine::Task<VenueResponse> GetVenue(QString venueID, Engine::CancellationToken token) override;
    Engine::Task<VenuesResponse> GetVenues(QStringList venueIDs, Engine::CancellationToken token) override;
    Engine::Task<VenuesResponse> GetAllVenues(Engine::CancellationToken token) override;
    void HookIntoEvents(Game&) override {}

private:
    QString NFT_URL;
    QHash<QString, VenueResponse> known;  // as rarely changed as the models, which are kept, too
};

}  // namespace Services
