/*
 * Makes a name out of a kind and a seed by drawing words from fixed lists. nameOf starts one Dice
 * from the seed and lends it to pick for each word, so equal arguments give equal names. The order
 * of the draws and the order and length of the lists all shape the result: changing any of them
 * renames places.
 */
#include "sandbox/town/names.h"

#include <array>

namespace Sandbox::Town {
namespace {

constexpr std::array Firsts = {
    "Linden",  "Harbour",     "Mill",     "Orchard", "Lantern", "Station", "Garden",   "Bakers",  "Willow",    "Market",
    "Cooper",  "Lark",        "Meadow",   "Copper",  "Abbey",   "Weavers", "Juniper",  "Foundry", "Silver",    "Poplar",
    "Saffron", "Ferry",       "Chestnut", "Tinker",  "Swan",    "Amber",   "Potters",  "Walnut",  "Northgate", "Rowan",
    "Glover",  "Heron",       "Maple",    "Quarry",  "Bell",    "Almond",  "Fountain", "Cedar",   "Sailmaker", "Plum",
    "Museum",  "Observatory", "Theatre",  "Clock",   "Rose",    "Vintner", "Sparrow",  "Tanner",  "Hazel",     "Opera"};
constexpr std::array Avenues = {"Avenue", "Boulevard", "Avenue", "Parade"};
// Repeats are weights: three entries in four make "Street" come up three times as often as "Road".
constexpr std::array Streets = {"Street", "Street", "Road", "Street"};
constexpr std::array Lanes = {"Lane", "Street", "Row", "Walk", "Close", "Street", "Passage"};
constexpr std::array Districts = {"Quarter", "Hill", "Green", "Park", "Fields", "Side", "Gate", "Heights"};
constexpr std::array CityEnds = {"ford",  "haven", "bridge", "minster", "bury",
                                 "stead", "field", "port",   "wick",    "dale"};
constexpr std::array CityStarts = {"Alder", "Brim", "Cal", "Dun", "Elm", "Fair",  "Green", "Hart",  "Iver", "Kings",
                                   "Lang",  "Mar",  "Nor", "Oak", "Pem", "Raven", "Stan",  "Thorn", "Wal",  "Yar"};

// A roll stays below 1, so the index stays below Count: with 50 words, 0.999 gives 49. The dice
// moves on by one value.
template <size_t Count>
QByteArray pick(const std::array<const char*, Count>& list, Dice& dice)
{
    return list[size_t(dice.roll() * double(Count))];
}

}  // namespace

QByteArray nameOf(NameKind kind, Seed seed)
{
    Dice dice(seed);
    if (kind == NameKind::City) {
        // Drawn in a statement of its own, because the operands of + may be evaluated in either
        // order and both draws advance the same dice.
        const QByteArray start = pick(CityStarts, dice);
        return start + pick(CityEnds, dice);
    }
    const QByteArray first = pick(Firsts, dice);
    switch (kind) {
    case NameKind::Avenue:
        return first + ' ' + pick(Avenues, dice);
    case NameKind::Street:
        return first + ' ' + pick(Streets, dice);
    case NameKind::Bridge:
        return first + " Bridge";
    case NameKind::District:
        return first + ' ' + pick(Districts, dice);
    default:
        return first + ' ' + pick(Lanes, dice);
    }
}

}  // namespace Sandbox::Town
