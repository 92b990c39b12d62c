#pragma once
#include "game/map/venue.h"
#include "server/models/category_trends.h"

#include <memory>

namespace Game::Categories {

// A category whose venues pay more for a time. Here its end is UTC.
using Server::CategoryTrends::CategoryTrend;

struct CategoriesTrend {
    QList<CategoryTrend> Previous;
    std::optional<CategoryTrend> Current;
    QList<CategoryTrend> Next;  // empty while the next trend is hidden

    // For the id of a venue's category, which is the trend's number as text.
    bool IsCurrent(const QString& categoryId) const
    {
        return Current && QString::number(Current->CategoryID) == categoryId;
    }
};

// Null when none is known.
using CategoriesTrendPtr = std::shared_ptr<const CategoriesTrend>;

struct NextTrendUnlock {
    Server::CategoryTrends::UnlockPrice Price;
};

using Address = Venues::Address;
using Statistics = Venues::Statistics;
using Category = Venues::Category;

struct Extras {
    QList<Engine::RawJson> Tags;
    qint32 Gdp = 0;
    std::optional<qint32> Distance;
    Engine::RawJson Photo;
    std::optional<qint32> NftTier;
    QString CardUrl;
};

// A venue of a trend's category.
struct Venue {
    QString Id;
    QString Name;
    qint32 Gdp = 0;
    std::optional<qint32> Distance;
    std::optional<Categories::Address> Address;
    std::optional<Core::Coordinates> Location;
    std::optional<Categories::Statistics> Statistics;
    std::optional<Categories::Category> Category;
    bool IsSpecial = false;
    std::optional<qint32> UnlockedByLevel;
    std::optional<Categories::Extras> Extras;
};

}  // namespace Game::Categories
