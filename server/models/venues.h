/*
 * Models for places on the map. Venue is the main record: its address, location, statistics,
 * category and extras are separate structs, each optional, so a venue can arrive with only some of
 * them. Photos stay raw JSON.
 */
#pragma once
#include "engine/json/json_value.h"

#include <QString>
#include <QStringList>

#include <optional>

namespace Server::Venues {

struct Address {
    QString Street;
    QString City;
    QString PostalCode;
    QString Country;
    QString CountryCode;
    static void Fields(auto& model, auto& field)
    {
        field("street", model.Street);
        field("city", model.City);
        field("postalCode", model.PostalCode);
        field("country", model.Country);
        field("countryCode", model.CountryCode);
    }
};

// The defaults 0, 0 are a real point on the globe, so absence has to be read from the optional in
// Venue and not from the numbers.
struct Location {
    double Latitude = 0;
    double Longitude = 0;
    static void Fields(auto& model, auto& field)
    {
        field("latitude", model.Latitude);
        field("longitude", model.Longitude);
    }
};

struct Statistics {
    qint32 UsersCount = 0;
    qint32 TipCount = 0;
    qint32 CheckinsCount = 0;
    static void Fields(auto& model, auto& field)
    {
        field("usersCount", model.UsersCount);
        field("tipCount", model.TipCount);
        field("checkinsCount", model.CheckinsCount);
    }
};

struct Category {
    // Since it is text, "10" sorts before "9"; convert it before ordering or doing arithmetic.
    QString Id;            // the number of the game's balance, as text
    QString FsCategoryID;  // at the provider of venue data
    QString CollectionID;  // "collection.food"
    QString NameID;        // "category.bakery"
    qint32 ValuationLevel = 0;
    static void Fields(auto& model, auto& field)
    {
        field("id", model.Id);
        field("fsCategoryID", model.FsCategoryID);
        field("collectionID", model.CollectionID);
        field("nameID", model.NameID);
        field("valuationLevel", model.ValuationLevel);
    }
};

struct Extras {
    std::optional<QStringList> Tags;
    // Venue has Gdp, Distance and Photo as well. The two sets are read independently, so one may
    // be filled while the other is not.
    std::optional<qint32> Gdp;
    std::optional<qint32> Distance;
    // Kept as JSON instead of a typed model, so whoever uses the photo has to interpret its
    // structure.
    Engine::RawJson Photo;
    std::optional<qint32> NftTier;
    QString CardUrl;
    static void Fields(auto& model, auto& field)
    {
        field("tags", model.Tags);
        field("gdp", model.Gdp);
        field("distance", model.Distance);
        field("photo", model.Photo);
        field("nftTier", model.NftTier);
        field("cardUrl", model.CardUrl);
    }
};

struct Venue {
    QString Id;
    QString Name;
    // An empty kind therefore means a point of interest too.
    QString Kind;  // "area", in any letter case; all else is a point of interest
    std::optional<qint32> Gdp;
    std::optional<qint32> Distance;
    // Address and the four other nested parts are qualified with Venues:: because each member
    // hides the type it is named after.
    std::optional<Venues::Address> Address;
    std::optional<Venues::Location> Location;
    std::optional<Venues::Statistics> Statistics;
    std::optional<Venues::Category> Category;
    Engine::RawJson Photo;
    bool IsSpecial = false;
    // No value means that no level was given, which a plain 0 could not express.
    std::optional<qint32> UnlockedByLevel;
    std::optional<Venues::Extras> Extras;
    static void Fields(auto& model, auto& field)
    {
        field("id", model.Id);
        field("name", model.Name);
        field("kind", model.Kind);
        field("gdp", model.Gdp);
        field("distance", model.Distance);
        field("address", model.Address);
        field("location", model.Location);
        field("statistics", model.Statistics);
        field("category", model.Category);
        field("photo", model.Photo);
        field("isSpecial", model.IsSpecial);
        field("unlockedByLevel", model.UnlockedByLevel);
        field("extras", model.Extras);
    }
};

}  // namespace Server::Venues
