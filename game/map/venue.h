#pragma once
#include "core/utils/coordinates.h"
#include "server/models/venues.h"

namespace Game::Venues {

using Server::Venues::Statistics;

struct Address : Server::Venues::Address {
    // Both leave out what is blank. "Paris, France".
    QString GetShortAddress() const;
    // "5 Avenue Foch, Paris, 75016, France".
    QString GetFullAddress() const;
};

struct Location : Server::Venues::Location {
    Core::Coordinates Coordinates() const { return {Latitude, Longitude}; }
};

struct Category : Server::Venues::Category {
    QString TranslationKey() const { return QString(NameID).replace(u'.', u'_'); }
};

struct Extras {
    QStringList Tags;
    std::optional<qint32> Gdp;
    std::optional<qint32> Distance;
    Engine::RawJson Photo;
    std::optional<qint32> NftTier;  // of a premium venue
    QString CardUrl;
};

// A place of the real world whose shares can be bought.
struct Venue {
    enum class KindType { Area = 0, PointOfInterest = 1 };

    QString Id;
    QString Name;
    KindType Kind = KindType::PointOfInterest;
    std::optional<qint32> Gdp;
    std::optional<qint32> Distance;
    std::optional<Venues::Address> Address;
    std::optional<Venues::Location> Location;
    std::optional<Venues::Statistics> Statistics;
    std::optional<Venues::Category> Category;
    Engine::RawJson Photo;
    bool IsSpecial = false;                 // a premium venue
    std::optional<qint32> UnlockedByLevel;  // of the player
    std::optional<Venues::Extras> Extras;
    qint64 Level = 0;  // of the property; the venues service does not know it

    void SetVenueLevel(qint64 level) { Level = level; }
    // Nothing is locked for a player whose level is not known.
    bool IsLockedFor(std::optional<qint32> playerLevel) const
    {
        return UnlockedByLevel && playerLevel && *playerLevel < *UnlockedByLevel;
    }
};

// What filters ask of a venue, be it a near or an owned one.
bool isOfCollection(const auto& venue, const QString& collectionId)
{
    return venue.Category && venue.Category->CollectionID == collectionId;
}
// Premium venues pass every tier.
bool passesTier(const auto& venue, int tier)
{
    return venue.IsSpecial || (venue.Category && venue.Category->ValuationLevel == tier);
}

}  // namespace Game::Venues
