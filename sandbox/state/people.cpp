/*
 * Supplies the people whom screens show and works out who owns what. The split of a venue's sold
 * shares among townspeople is not stored but derived anew from the venue's own numbers, then
 * corrected by what offers have moved and joined by the players' holdings. shareholdersOf does
 * this for one venue; sharesOf picks one person from its result, and holdingsOf and worthOf build
 * on that.
 */
#include "sandbox/state/people.h"

#include "sandbox/state/economy.h"

namespace Sandbox {
namespace {

// holdingsOf moves the search this far for each town: somebody of town 2 is looked up one whole
// degree further along.
constexpr double TOWN_DISTANCE = 0.5;  // degrees of longitude

}  // namespace

const std::vector<Person>& townspeople()
{
    // No level is lower than what these people own gives a player.
    static const std::vector<Person> people = {
        {"person-01", "Mira Oakfield", "owl", "GB", 27},  {"person-02", "Tomas Reed", "bear", "DE", 28},
        {"person-03", "Yara Haddad", "cat", "AE", 33},    {"person-04", "Jonas Berg", "frog", "SE", 31},
        {"person-05", "Lucia Fontana", "lion", "IT", 41}, {"person-06", "Kenji Mori", "panda", "JP", 32},
        {"person-07", "Amelie Roux", "fox", "FR", 29},    {"person-08", "Piotr Zielny", "penguin", "PL", 30},
        {"person-09", "Nora Lind", "cat", "NO", 36},      {"person-10", "Samir Aziz", "owl", "EG", 28},
    };
    return people;
}

const std::vector<Person>& strangers()
{
    // The 8 first and 5 last names have no common factor, so the 40 strangers all get different
    // names. Levels run from 37 to 50. For i = 12 this makes "stranger-13", who is like
    // "person-03", has level 37 + 132 % 14 = 43 and lives in town 2.
    static const std::vector<Person> people = [] {
        const QStringList first{"Ada", "Bruno", "Chiara", "Dev", "Elif", "Femi", "Greta", "Hugo"};
        const QStringList last{"Alder", "Brook", "Castell", "Dunmore", "Evers"};
        std::vector<Person> made;
        for (int i = 0; i < first.size() * last.size(); ++i) {
            const Person& like = townspeople()[size_t(i) % townspeople().size()];
            made.push_back({QString("stranger-%1").arg(i + 1), first[i % first.size()] + ' ' + last[i % last.size()],
                            like.avatarId, like.countryCode, 37 + i * 11 % 14, like.id,
                            1 + i / int(townspeople().size())});
        }
        return made;
    }();
    return people;
}

std::optional<Person> findPerson(const GameState& state, const QString& id)
{
    // The fixed people come before players, so an id found among them never reaches the players.
    for (const std::vector<Person>* people : {&townspeople(), &strangers()}) {
        if (const auto found = std::ranges::find(*people, id, &Person::id); found != people->end())
            return *found;
    }
    if (const Player* player = state.players.find(id))
        return Person{player->id, player->name, player->avatarId, player->countryCode, levelOf(state, *player)};
    return {};
}

const Person* topHolder(const Venue& venue)
{
    // A negative index means that nobody stands out; others wrap around the list.
    return venue.topHolder < 0 ? nullptr : &townspeople()[size_t(venue.topHolder) % townspeople().size()];
}

QString avatarAddress(const GameState& state, const QString& avatarId)
{
    return avatarId.isEmpty() ? QString() : state.pictures + "/avatars/" + avatarId;
}

Json personRecord(const GameState& state, const Person& person)
{
    return record({{"avatar", avatarAddress(state, person.avatarId)},
                   {"id", person.id},
                   {"level", person.level},
                   {"name", person.name},
                   {"photo", QString("")}});
}

std::vector<PersonsShares> holdingsOf(const GameState& state, const Person& person)
{
    std::vector<PersonsShares> holdings;
    if (!state.lastPosition)
        return holdings;
    const double longitude = state.lastPosition->longitude + TOWN_DISTANCE * person.town;
    for (Venue& venue : state.venues.venuesNear(state.lastPosition->latitude, longitude, 600)) {
        // Counted before the venue is moved out of the temporary list below.
        const qint64 shares = sharesOf(state, venue, person);
        if (shares > 0)
            holdings.push_back({std::move(venue), shares});
    }
    return holdings;
}

qint64 worthOf(const GameState& state, const Person& person)
{
    if (const Player* player = state.players.find(person.id))
        return propertyValue(state, *player);
    // For all but players this covers only venues around the last position, and is 0 while there
    // is none.
    qint64 worth = 0;
    for (const PersonsShares& holding : holdingsOf(state, person))
        worth += holding.shares * holding.venue.shareValue;
    return worth;
}

// With 100 shares sold, no town shares and a top holder, that one gets 50 and the three others 16,
// 17 and 17: each takes an equal part of what is still left, and the last takes the remainder, so
// that no share is lost to rounding.
std::vector<Shareholder> shareholdersOf(const GameState& state, const Venue& venue)
{
    std::vector<Shareholder> holders;
    // One may hold half of what the town owns; three others share the rest. Offers change what each has.
    qint64 left = venue.soldShares + state.townShares.value(venue.id);
    const Person* top = topHolder(venue);
    if (top && left > 1) {
        holders.push_back({*top, left / 2});
        left -= left / 2;
    }
    // Starting from the venue's own numbers gives the same people on every call while these stay
    // the same.
    const size_t first = size_t(venue.shareValue + venue.soldShares);
    for (size_t i = 0, parts = 3; parts > 0 && left > 0; ++i) {
        const Person& person = townspeople()[(first + i) % townspeople().size()];
        // Passing over the top holder uses up no part, so three others still get their turn.
        if (top && person.id == top->id)
            continue;
        const qint64 shares = parts == 1 ? left : left / qint64(parts);
        if (shares > 0)
            holders.push_back({person, shares});
        left -= shares;
        --parts;
    }
    // An entry may be negative, after sales; whoever falls below one share is dropped further
    // down. Each id must be known to findPerson, whose answer is used unchecked.
    for (const auto& [id, shares] : state.offeredShares.value(venue.id)) {
        const auto holder = std::ranges::find(holders, id, [](const Shareholder& one) { return one.person.id; });
        if (holder == holders.end())
            holders.push_back({*findPerson(state, id), shares});
        else
            holder->shares += shares;
    }
    for (const auto& [id, player] : state.players)
        holders.push_back({*findPerson(state, id), player.sharesOf(venue.id)});
    std::erase_if(holders, [](const Shareholder& one) { return one.shares < 1; });
    // Among equals the order of adding stays, so townspeople of the split come before players.
    std::ranges::stable_sort(holders, std::greater(), &Shareholder::shares);
    return holders;
}

qint64 sharesOf(const GameState& state, const Venue& venue, const Person& person)
{
    const auto holders = shareholdersOf(state, venue);
    // A stranger is sought under the id of the townsperson he is like.
    const auto own =
        std::ranges::find(holders, person.holderId(), [](const Shareholder& one) { return one.person.id; });
    return own == holders.end() ? 0 : own->shares;
}

}  // namespace Sandbox
