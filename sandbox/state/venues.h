#pragma once
#include "sandbox/state/sites.h"

#include <QString>

#include <optional>
#include <vector>

namespace Sandbox {

struct Category {
    int id = 0;
    QString name;
    QString nameId;  // "category.cafe"
    QString collectionId;
    int stars = 1;
    static void Fields(auto& model, auto& field)
    {
        field("id", model.id);
        field("name", model.name);
        field("nameId", model.nameId);
        field("collectionId", model.collectionId);
        field("stars", model.stars);
    }
};

struct Collection {
    QString nameId;
    QString colour;
    QString colourGradient;
    bool isCollectable = true;
    static void Fields(auto& model, auto& field)
    {
        field("name_id", model.nameId);
        field("colour", model.colour);
        field("colour_gradient", model.colourGradient);
        field("is_collectable", model.isCollectable);
    }
};

enum class VenueKind { Ordinary, Premium, Landmark, CityArea, CountryArea };

// A venue as it stands before any player bought or built.
struct Venue {
    QString id;
    VenueKind kind = VenueKind::Ordinary;
    QString name;
    QString street;
    QString city;
    QString postalCode;
    double latitude = 0;
    double longitude = 0;
    const Category* category = nullptr;
    qint64 maxShares = 0;
    qint64 soldShares = 0;  // to people of the town
    int topHolder = -1;     // the person who holds half of these, if one does
    qint64 shareValue = 0;
    int unlockedByLevel = 0;
    int tier = 0;  // of a special venue, 1 to 4, or of the contracts that others may cost, 1 to 5

    bool isSpecial() const { return kind > VenueKind::Premium; }
    bool isArea() const { return kind > VenueKind::Landmark; }
};

// Metres between two positions.
double distance(double latitudeA, double longitudeA, double latitudeB, double longitudeB);

// The venues of the whole world. Everything about a venue follows from its position alone, so the same place has
// the same venues after a restart and on every machine. Each 500 m square has every kind of venue. Not for several
// threads at once: what was built last is kept.
class Venues {
public:
    Venues();
    Venues(const Venues&) = delete;
    Venues& operator=(const Venues&) = delete;

    const std::vector<Category>& categories() const { return m_categories; }
    const std::vector<Collection>& collections() const { return m_collections; }
    // Those of everyday venues, which trends choose from.
    const std::vector<const Category*>& everydayCategories() const { return m_everyday; }

    std::optional<Venue> venue(const QString& id) const;
    // Nearest first. Special ones are landmarks and areas.
    std::vector<Venue> venuesNear(double latitude, double longitude, double metres = 450,
                                  bool onlySpecial = false) const;

private:
    const Venue& venueAt(int row, int column) const;
    Venue build(int row, int column) const;
    const Category* categoryOf(const QString& collectionId, quint64 hash) const;

    std::vector<Category> m_categories;
    std::vector<Collection> m_collections;
    std::vector<const Category*> m_everyday;
    const Category* m_park = nullptr;  // what stands where there is no building
    mutable Sites m_sites;
    mutable std::unordered_map<quint64, Venue> m_built;
};

}  // namespace Sandbox
