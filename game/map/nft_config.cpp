#include "game/map/nft_config.h"

namespace NFT {

const QStringList NFTConfig::CATEGORIES_POIs{QStringLiteral("category.nftTouristAttraction"),
                                             QStringLiteral("category.nftHistoricSite"),
                                             QStringLiteral("category.nftTrainStation"),
                                             QStringLiteral("category.nftAirport"),
                                             QStringLiteral("category.nftHq"),
                                             QStringLiteral("category.nftFamousBuilding"),
                                             QStringLiteral("category.nftParliament")};

const QStringList NFTConfig::CATEGORIES_AREAs{QStringLiteral("category.nftAreaCity"),
                                              QStringLiteral("category.nftAreaCountry")};

void NFTConfig::SetMarkers(const QList<Models::NFT::Venue>& records)
{
    NFT_MARKERS.clear();
    for (const Models::NFT::Venue& record : records) {
        if (!NFT_MARKERS.contains(record.VenueID))
            NFT_MARKERS.insert(record.VenueID, record.Marker);
    }
}

}  // namespace NFT
