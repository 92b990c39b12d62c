/*
 * Describes category trends over time, the price of unlocking the next one, and venues with their
 * details. CategoriesTrend sets one current trend between lists of previous and next ones, each
 * part optional. Venue reuses the address, location, statistics and category records of Venues
 * through aliases, so a change there alters the venues here too. Every record lists its members
 * under keys in Fields, and nested records are reached through the members that hold them.
 */
#pragma once
#include "engine/json/json_value.h"
#include "engine/text/date_time.h"
#include "server/models/venues.h"

#include <QList>
#include <QString>

#include <optional>

namespace Server::CategoryTrends {

struct CategoryTrend {
    QString CategoryName;
    qint32 CategoryID = 0;  // of the game's balance
    std::optional<Engine::DateTime> EndTime;
    // Unset means that no trend is given, while 0 is a trend of 0 %.
    std::optional<float> Trend;  // 0.15 is 15 %
    static void Fields(auto& model, auto& field)
    {
        field("categoryName", model.CategoryName);
        field("categoryId", model.CategoryID);
        field("endTime", model.EndTime);
        field("trend", model.Trend);
    }
};

struct CategoriesTrend {
    // Unset differs from an empty list; test it before looping. The same holds for Next.
    std::optional<QList<CategoryTrend>> Previous;
    std::optional<CategoryTrend> Current;
    std::optional<QList<CategoryTrend>> Next;
    static void Fields(auto& model, auto& field)
    {
        field("previous", model.Previous);
        field("current", model.Current);
        field("next", model.Next);
    }
};

struct UnlockPrice {
    qint64 Coin = 0;
    static void Fields(auto& model, auto& field) { field("coin", model.Coin); }
};

struct NextTrendUnlock {
    // Without a price the optional is unset; a Coin of 0 is a price that is present and costs
    // nothing.
    std::optional<UnlockPrice> Price;
    static void Fields(auto& model, auto& field) { field("price", model.Price); }
};

using Address = Venues::Address;
using Location = Venues::Location;
using Statistics = Venues::Statistics;
using Category = Venues::Category;

struct Extras {
    // Typed as raw JSON, as Photo is, so this header lays down no structure for the elements.
    std::optional<QList<Engine::RawJson>> Tags;
    // Gdp, Distance and Photo also exist in Venue itself. Nothing here keeps the two sets equal,
    // so choose deliberately which one to read.
    qint32 Gdp = 0;
    std::optional<qint32> Distance;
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
    qint32 Gdp = 0;
    std::optional<qint32> Distance;
    // From here the members take the names of their types, so the types need the namespace prefix;
    // without it the name would mean two things within the struct.
    std::optional<CategoryTrends::Address> Address;
    std::optional<CategoryTrends::Location> Location;
    std::optional<CategoryTrends::Statistics> Statistics;
    std::optional<CategoryTrends::Category> Category;
    Engine::RawJson Photo;
    bool IsSpecial = false;
    // Unset when no level is given, which differs from level 0.
    std::optional<qint32> UnlockedByLevel;
    std::optional<CategoryTrends::Extras> Extras;
    static void Fields(auto& model, auto& field)
    {
        field("id", model.Id);
        field("name", model.Name);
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

}  // namespace Server::CategoryTrends
