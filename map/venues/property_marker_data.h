#pragma once
#include "game/map/venue.h"
#include "game/map/venue_icon_payload.h"
#include "game/property/shares.h"

namespace Map {

// What a venue's marker and its popup show.
struct PropertyMarkerData {
    PropertyMarkerData(const Game::Venues::Venue& venue, const std::optional<Game::Share>& share);

    // Those that are still for sale; none without share counts.
    std::optional<qint64> FreeShares() const;
    Game::VenueIconPayload Icon() const;
    Game::PremiumVenueIconPayload PremiumIcon() const;

    QString ID;
    QString Name;
    bool IsSpecial = false;
    std::optional<Game::Share> Shares;
    qint64 Level = 0;
    std::optional<qint32> Valuation;
    QString CollectionID;
    QString CategoryNameID;  // its name key
    QString CategoryNumber;  // as text
    std::optional<qint32> UnlockedByLevel;
    std::optional<qint32> NftTier;
};

}  // namespace Map
