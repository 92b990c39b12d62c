/*
 * Computes venues from the numbers of their grid cell instead of storing them. A position or an id
 * leads to a row and column, venueAt looks these up in m_built, and build works out what is
 * missing: role, building, category, address and shares, each drawn from a hash of the cell. The
 * categories read at the start are referred to by pointer from every venue, so a Venues object
 * must outlive the venues it hands out. Changing a hash, a purpose number or the grid changes
 * venues that players may already hold.
 */
#include "sandbox/state/venues.h"

#include "engine/json/json.h"
#include "sandbox/state/data_file.h"

#include <cmath>
#include <numbers>

namespace Sandbox {
namespace {

constexpr double ROW_HEIGHT = 0.0011;  // degrees, about 122 m: one venue a cell
constexpr int BLOCK = 4;               // cells a side after which the kinds of venues repeat
// Once there are more, the whole store is emptied; a dropped venue is built again just the same.
constexpr size_t KEPT_VENUES = 20'000;
constexpr double METRES_PER_DEGREE = 111'194.93;
const QString ID_PREFIX = "venue";

constexpr const char* WORDS[] = {
    "Linden",  "Harbour",   "Copper",  "Juniper",     "Kingfisher", "Old Mill",   "Saffron", "Lantern",
    "Magpie",  "Willow",    "Marble",  "Clover",      "Beacon",     "Foxglove",   "Cobble",  "Starling",
    "Quince",  "Riverside", "Thistle", "Amber",       "Hazel",      "Paper Moon", "Sunday",  "Blue Door",
    "Orchard", "Pebble",    "Velvet",  "Nightingale", "Rosemary",   "Compass",    "Maple",   "Tandem",
    "Ivory",   "Windmill",  "Poppy",   "Northern",    "Little",     "Golden",     "Meadow",  "Corner"};

// A well-mixed number for each cell and purpose.
quint64 hashOf(qint64 row, qint64 column, quint64 purpose)
{
    // The purpose sits in the top byte, so that one cell gives unrelated numbers for its name,
    // price and so on. A new property needs a purpose number of its own, or it will move in step
    // with another.
    quint64 x = quint64(row) * 0x9E3779B97F4A7C15ull ^ quint64(column) * 0xC2B2AE3D27D4EB4Full ^ purpose << 56;
    x = (x ^ x >> 30) * 0xBF58476D1CE4E5B9ull;
    x = (x ^ x >> 27) * 0x94D049BB133111EBull;
    return x ^ x >> 31;
}

template <size_t N>
QString pick(const char* const (&texts)[N], quint64 hash)
{
    return QString::fromUtf8(texts[hash % N]);
}

// From 0 up to, but not including, 1, in steps of 0.0001.
double fraction(quint64 hash) { return double(hash % 10'000) / 10'000; }

// Rows of one degree of latitude share their columns, so that cells stay about square and still line up.
double columnWidth(int row)
{
    // Takes the middle of the row's degree: row 100100 starts at 20.11 degrees, so it uses the
    // cosine of 20.5 and gets columns about 0.00117 degrees wide. The bound of 0.05 keeps columns
    // near the poles from growing wider than 0.022 degrees.
    const double degree = std::floor(row * ROW_HEIGHT - 90) + 0.5;
    return ROW_HEIGHT / std::max(std::cos(degree * std::numbers::pi / 180), 0.05);
}

int rowOf(double latitude) { return int((latitude + 90) / ROW_HEIGHT); }
int columnOf(int row, double longitude) { return int((longitude + 180) / columnWidth(row)); }

struct VenueData {
    std::vector<Category> categories;
    std::vector<Collection> collections;
    static void Fields(auto& model, auto& field)
    {
        field("categories", model.categories);
        field("collections", model.collections);
    }
};

// What stands in a cell of each block; all others are everyday venues.
enum class Role { SoldOut, Locked, Premium, Landmark, Area, Everyday };

Role roleOf(int row, int column)
{
    // Numbers the 16 cells of a block from 0 to 15. Row 5, column 11 gives 1 * 4 + 3 = 7, a
    // premium venue. Five cells have a role of their own and eleven are everyday ones.
    switch (row % BLOCK * BLOCK + column % BLOCK) {
    case 1:
        return Role::Landmark;
    case 4:
        return Role::SoldOut;
    case 7:
        return Role::Premium;
    case 8:
        return Role::Locked;
    case 13:
        return Role::Area;
    default:
        return Role::Everyday;
    }
}

}  // namespace

double distance(double latitudeA, double longitudeA, double latitudeB, double longitudeB)
{
    const double north = (latitudeB - latitudeA) * METRES_PER_DEGREE;
    // The remainder takes the short way over the date line: from 179.9 to -179.9 is 0.2 degrees,
    // not -359.8.
    const double east = std::remainder(longitudeB - longitudeA, 360) * METRES_PER_DEGREE
                        * std::cos((latitudeA + latitudeB) / 2 * std::numbers::pi / 180);
    return std::hypot(north, east);
}

Venues::Venues()
{
    auto data = Engine::readJson<VenueData>(dataFile("venues.json"));
    m_categories = std::move(data.value.value().categories);
    m_collections = std::move(data.value.value().collections);
    // These pointers lead into m_categories, so they are gathered after the vector has its final
    // content, which must not change later. The data needs a park, an everyday category and at
    // least one category in each of the three collections that build asks for.
    for (const Category& category : m_categories) {
        if (category.id < 200)
            m_everyday.push_back(&category);
        if (category.nameId == "category.park")
            m_park = &category;
    }
}

const Category* Venues::categoryOf(const QString& collectionId, quint64 hash) const
{
    std::vector<const Category*> found;
    for (const Category& category : m_categories) {
        if (category.collectionId == collectionId)
            found.push_back(&category);
    }
    // The collection must not be empty, as the remainder by zero is undefined.
    return found[hash % found.size()];
}

const Venue& Venues::venueAt(int row, int column) const
{
    // Row and column must not be negative, or the column would spill into the row's half. Both
    // callers keep them in range.
    const quint64 key = quint64(row) << 32 | quint64(column);
    const auto known = m_built.find(key);
    if (known != m_built.end())
        return known->second;
    // Emptying the store ends all references given out before, so callers copy a venue before they
    // ask for the next.
    if (m_built.size() > KEPT_VENUES)
        m_built.clear();
    return m_built.emplace(key, build(row, column)).first->second;
}

Venue Venues::build(int row, int column) const
{
    const auto hash = [&](quint64 purpose) { return hashOf(row, column, purpose); };
    const Role role = roleOf(row, column);
    Venue venue;
    venue.id = QString("%1-%2-%3").arg(ID_PREFIX).arg(row).arg(column);
    const double south = row * ROW_HEIGHT - 90, west = column * columnWidth(row) - 180;
    const auto site = m_sites.find({south, west, south + ROW_HEIGHT, west + columnWidth(row)}, hash(1));
    // Without a building the venue stands between 0.2 and 0.8 of the cell's height and width, away
    // from the edges, so neighbours do not crowd together.
    venue.latitude = site ? site->latitude : south + (0.2 + 0.6 * fraction(hash(1))) * ROW_HEIGHT;
    venue.longitude = site ? site->longitude : west + (0.2 + 0.6 * fraction(hash(2))) * columnWidth(row);
    const int blockRow = row / BLOCK, blockColumn = column / BLOCK;
    const QString word = pick(WORDS, hash(3));

    switch (role) {
    case Role::Landmark:
        venue.kind = VenueKind::Landmark;
        venue.category = categoryOf("collection.landmark", hash(4));
        break;
    case Role::Premium:
        venue.kind = VenueKind::Premium;
        venue.category = categoryOf("collection.premium", hash(4));
        break;
    case Role::Area: {
        // City and country areas alternate between blocks like the colours of a chessboard.
        const bool isCity = (blockRow + blockColumn) % 2 == 0;
        venue.kind = isCity ? VenueKind::CityArea : VenueKind::CountryArea;
        venue.category = categoryOf("collection.landPremium", isCity ? 0 : 1);
        break;
    }
    default:
        // Neighbours take turns, so that a street has some of everything.
        venue.category =
            site ? m_everyday[size_t(row * 7 + column * 5 + int(hash(4) % 3)) % m_everyday.size()] : m_park;
    }
    venue.name = word + ' ' + venue.category->name;
    if (site && !site->street.isEmpty())
        venue.street = QString("%1 %2").arg(1 + hash(5) % 90).arg(site->street);
    venue.city = Sites::cityAt(venue.latitude, venue.longitude);
    // Hashed from the block, not the cell, so 16 neighbouring cells share a code between 10000 and
    // 99999.
    venue.postalCode = QString::number(10'000 + hashOf(blockRow, blockColumn, 10) % 90'000);

    const int stars = venue.category->stars;
    venue.maxShares = 1000 * stars;
    // Nobody in town holds what is still locked: a player could only make offers there that are refused.
    if (role != Role::Locked)
        venue.soldShares =
            role == Role::SoldOut ? venue.maxShares : qint64(double(venue.maxShares) * 0.6 * fraction(hash(11)));
    // The value grows with the square of the stars: 3 stars give 108 times 0.8 to 1.2, cut to a
    // whole number, plus 5, so 91 to 134.
    venue.shareValue = qint64(12 * stars * stars * (0.8 + 0.4 * fraction(hash(12)))) + 5;
    // About half of the venues have a top holder, numbered 0 to 999; -1 means nobody.
    venue.topHolder = hash(13) % 2 ? int(hash(14) % 1000) : -1;
    if (role == Role::Locked)
        venue.unlockedByLevel = 5 + int(hash(15) % 10);
    venue.tier = 1 + int(hash(16) % (venue.isSpecial() ? 4 : 5));
    return venue;
}

std::optional<Venue> Venues::venue(const QString& id) const
{
    // A missing or unreadable part leaves its flag false. The ranges are tested before venueAt, so
    // an invented id cannot ask for a cell outside the grid.
    const QStringList parts = id.split('-');
    bool isRow = false, isColumn = false;
    const int row = parts.value(1).toInt(&isRow), column = parts.value(2).toInt(&isColumn);
    if (parts.size() != 3 || parts[0] != ID_PREFIX || !isRow || !isColumn || row < 0 || row >= rowOf(90) || column < 0
        || column > columnOf(row, 180))
        return {};
    const Venue& venue = venueAt(row, column);
    // Other writings of the same numbers are no ids.
    return venue.id == id ? std::optional(venue) : std::nullopt;
}

std::vector<Venue> Venues::venuesNear(double latitude, double longitude, double metres, bool onlySpecial) const
{
    std::vector<Venue> venues;
    // The default 450 m span 3.7 rows, cut to 3, plus 2 makes 5. The extra cells cover the cut and
    // a position near the edge of its cell; the exact distance is tested below.
    const int reach = int(metres / METRES_PER_DEGREE / ROW_HEIGHT) + 2;
    for (int row = std::max(rowOf(latitude) - reach, 0); row <= std::min(rowOf(latitude) + reach, rowOf(90) - 1);
         ++row) {
        // Found anew for each row, because the width of columns changes from one degree of
        // latitude to the next.
        const int middle = columnOf(row, longitude);
        for (int column = std::max(middle - reach, 0); column <= std::min(middle + reach, columnOf(row, 180));
             ++column) {
            // The role follows from the cell's numbers alone, so unwanted cells are skipped before
            // the costly building.
            if (const Role role = roleOf(row, column); onlySpecial && role != Role::Landmark && role != Role::Area)
                continue;
            const Venue& venue = venueAt(row, column);
            if (distance(latitude, longitude, venue.latitude, venue.longitude) <= metres)
                venues.push_back(venue);
        }
    }
    std::ranges::sort(
        venues, {}, [&](const Venue& venue) { return distance(latitude, longitude, venue.latitude, venue.longitude); });
    return venues;
}

}  // namespace Sandbox
