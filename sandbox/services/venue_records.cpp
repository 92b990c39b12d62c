/*
 * Turns venues, categories and rent into the JSON records that go out to the client. venueRecord
 * puts a whole venue together from the address, location, category and extras records. It reckons
 * the distance once and hands it on, so that the venue and its extras show the same number.
 * Nothing here changes the state, so the functions can be called in any order.
 */
#include "sandbox/services/venue_records.h"

#include <cmath>

namespace Sandbox {

Json addressRecord(const Venue& venue)
{
    return record({{"street", venue.street},
                   {"city", venue.city},
                   {"postalCode", venue.postalCode},
                   {"country", ""},
                   {"countryCode", ""}});
}

Json locationRecord(const GameState& state, const Venue& venue)
{
    // With a density of 1 the venue keeps its own coordinates; a greater one draws it towards
    // TOWN_CENTRE.
    return record({{"latitude", std::lerp(TOWN_CENTRE.latitude, venue.latitude, 1 / state.density)},
                   {"longitude", std::lerp(TOWN_CENTRE.longitude, venue.longitude, 1 / state.density)}});
}

Json categoryRecord(const Category& category)
{
    return record({{"id", QString::number(category.id)},
                   {"fsCategoryID", QString("town-%1").arg(category.id)},
                   {"collectionID", category.collectionId},
                   {"nameID", category.nameId},
                   {"valuationLevel", category.stars}});
}

QString cardAddress(const GameState& state, const Venue& venue)
{
    return QString("%1/card/%2.png").arg(state.pictures, venue.category->nameId);
}

Json extrasRecord(const GameState& state, const Venue& venue, std::optional<int> distance)
{
    // The tier goes out for special venues, and the card for each kind but Ordinary; otherwise the
    // member has no value.
    return record({{"tags", QStringList()},
                   {"gdp", venue.shareValue},
                   {"distance", distance},
                   {"photo", Json()},
                   {"nftTier", venue.isSpecial() ? std::optional(venue.tier) : std::nullopt},
                   {"cardUrl", venue.kind != VenueKind::Ordinary ? Json(cardAddress(state, venue)) : Json()}});
}

Json rentRecord(const DailyRent& rent)
{
    // rent.category, the trend's part, has no member of its own and shows only within the profit.
    return record({{"revenue", rent.revenue},
                   {"boost", rent.boost},
                   {"costs", rent.costs},
                   {"profit", rent.profit()},
                   {"collection", rent.collection},
                   {"tarvenor", rent.tarvenor},
                   {"innovator", rent.innovator},
                   {"upgrades", rent.upgrades},
                   {"tier", rent.tier},
                   {"specialVenue", rent.specialVenue},
                   {"guaranteed", Json()},
                   {"shareholderTier", rent.shareholderTier}});
}

Json venueRecord(const GameState& state, const Venue& venue, int level, const std::optional<Position>& from)
{
    std::optional<int> metres;
    if (from)
        metres = int(distance(from->latitude, from->longitude, venue.latitude, venue.longitude));
    // The statistics are made up from the sold shares, so they hold still while those do: 90
    // shares give 30 users, 30 / 20 = 1 tip and 60 check-ins.
    const int visits = int(venue.soldShares / 3);
    // unlockedByLevel has a value only while it is above the player's level: a venue that opens at
    // 5 is not locked for a player of level 5.
    return record(
        {{"id", venue.id},
         {"name", venue.name},
         {"kind", venue.isArea() ? "area" : "poi"},
         {"gdp", venue.shareValue},
         {"distance", metres},
         {"address", addressRecord(venue)},
         {"location", locationRecord(state, venue)},
         {"statistics", record({{"usersCount", visits}, {"tipCount", visits / 20}, {"checkinsCount", visits * 2}})},
         {"category", categoryRecord(*venue.category)},
         {"photo", Json()},
         {"isSpecial", venue.isSpecial()},
         {"unlockedByLevel", venue.unlockedByLevel > level ? std::optional(venue.unlockedByLevel) : std::nullopt},
         {"extras", extrasRecord(state, venue, metres)}});
}

}  // namespace Sandbox
