#pragma once
#include "sandbox/http/json_building.h"
#include "sandbox/state/game_state.h"

namespace Sandbox {

// Anyone whom screens can show: a player of the sandbox, or one of the people who live in the town.
struct Person {
    QString id;
    QString name;
    QString avatarId;
    QString countryCode;
    int level = 1;
    // Who lives that many towns away owns there what this townsperson owns here.
    QString likeId = {};
    int town = 0;

    const QString& holderId() const { return likeId.isEmpty() ? id : likeId; }
};

const std::vector<Person>& townspeople();
// Players of other towns, who are met in the rankings only.
const std::vector<Person>& strangers();
std::optional<Person> findPerson(const GameState& state, const QString& id);
const Person* topHolder(const Venue& venue);

QString avatarAddress(const GameState& state, const QString& avatarId);
// {avatar, id, level, name, photo}, as shareholders, offers and rankings show a person.
Json personRecord(const GameState& state, const Person& person);

// What a townsperson owns: shares of venues around the position that was last asked for.
struct PersonsShares {
    Venue venue;
    qint64 shares;
};
std::vector<PersonsShares> holdingsOf(const GameState& state, const Person& person);
// What anybody's property is worth, as profiles and rankings show it.
qint64 worthOf(const GameState& state, const Person& person);

struct Shareholder {
    Person person;
    qint64 shares;
};
// Largest first, players included.
std::vector<Shareholder> shareholdersOf(const GameState& state, const Venue& venue);
qint64 sharesOf(const GameState& state, const Venue& venue, const Person& person);

}  // namespace Sandbox
