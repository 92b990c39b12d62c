#pragma once
#include "engine/reactive/stream.h"
#include "game/map/nft_venue.h"

#include <QHash>

namespace Game {

// How premium venues are drawn.
struct NFTConfig {
    static constexpr QLatin1String COLLECTION_LAND_PREMIUM{"collection.landPremium"};
    // Its venues have no record at the premium service.
    static constexpr QLatin1String COLLECTION_PREMIUM{"collection.premium"};

    // Name ids of the categories that stand on the map as buildings, and of those that are areas.
    static const QStringList CATEGORIES_POIs;
    static const QStringList CATEGORIES_AREAs;

    // Marker names by venue id. The start-up loads them, at times after the map has opened.
    static const Engine::Replay<QHash<QString, QString>>& Markers();

    static QString GetNFTMarkerName(const QString& venueId) { return Markers().value().value(venueId); }
    // Replaces the table; of two records of one venue the first counts.
    static void SetMarkers(const QList<NFT::Venue>& records);
};

}  // namespace Game
