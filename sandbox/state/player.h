#pragma once
#include "engine/text/big_integer.h"
#include "engine/text/date_time.h"
#include "engine/text/ordered_map.h"

#include <QList>
#include <QString>
#include <QStringList>

#include <optional>

// What the sandbox knows of a player. Every record lists its members, so that the whole state can be saved, and
// changed by a command.
namespace Sandbox {

using Engine::BigInteger;
using Engine::DateTime;
using Engine::OrderedMap;
using Engine::TimeSpan;

// In the form in which the services send it.
struct Balance {
    BigInteger cash;
    qint64 coins = 0;
    qint64 influence = 0;
    qint64 contract1 = 0;
    qint64 contract2 = 0;
    qint64 contract3 = 0;
    qint64 contract4 = 0;
    qint64 contract5 = 0;
    static void Fields(auto& model, auto& field)
    {
        field("cash", model.cash);
        field("coins", model.coins);
        field("influence", model.influence);
        field("contract1", model.contract1);
        field("contract2", model.contract2);
        field("contract3", model.contract3);
        field("contract4", model.contract4);
        field("contract5", model.contract5);
    }
    qint64& contract(int tier)
    {
        qint64* const contracts[] = {&contract1, &contract2, &contract3, &contract4, &contract5};
        return *contracts[std::clamp(tier, 1, 5) - 1];
    }
};

// Shares of one venue.
struct Holding {
    QString venueId;
    qint64 shares = 0;
    qint64 paidCash = 0;
    qint64 paidCoins = 0;
    DateTime bought;
    DateTime rentSince;
    std::optional<DateTime> paperworkUntil;
    int level = 1;
    std::optional<DateTime> levelUpStarted;
    std::optional<DateTime> levelUpUntil;
    QList<int> upgrades;
    static void Fields(auto& model, auto& field)
    {
        field("venueId", model.venueId);
        field("shares", model.shares);
        field("paidCash", model.paidCash);
        field("paidCoins", model.paidCoins);
        field("bought", model.bought);
        field("rentSince", model.rentSince);
        field("paperworkUntil", model.paperworkUntil);
        field("level", model.level);
        field("levelUpStarted", model.levelUpStarted);
        field("levelUpUntil", model.levelUpUntil);
        field("upgrades", model.upgrades);
    }
};

struct CardUse {
    QString venueId;
    int upgradeId = 0;
    DateTime at;
    static void Fields(auto& model, auto& field)
    {
        field("venueId", model.venueId);
        field("upgradeId", model.upgradeId);
        field("at", model.at);
    }
};

// A card of the inventory: "travel", "upgrade" or "printing".
struct Card {
    QString id;
    QString kind;
    int usesLeft = 1;
    qint64 shares = 0;
    DateTime expiresAt;
    QList<CardUse> uses;
    static void Fields(auto& model, auto& field)
    {
        field("id", model.id);
        field("kind", model.kind);
        field("usesLeft", model.usesLeft);
        field("shares", model.shares);
        field("expiresAt", model.expiresAt);
        field("uses", model.uses);
    }
};

struct Position {
    double latitude = 0;
    double longitude = 0;
    friend bool operator==(const Position&, const Position&) = default;
    static void Fields(auto& model, auto& field)
    {
        field("latitude", model.latitude);
        field("longitude", model.longitude);
    }
};

// Around which a desktop player begins.
inline constexpr Position TOWN_CENTRE{48.85831, 2.294475};

// Stands at `destination` once `arrival` has passed.
struct Agent {
    Position origin;
    Position destination;
    DateTime departure;
    DateTime arrival;
    static void Fields(auto& model, auto& field)
    {
        field("origin", model.origin);
        field("destination", model.destination);
        field("departure", model.departure);
        field("arrival", model.arrival);
    }
};

// How many adverts of one kind were watched in the running period.
struct AdvertCount {
    int watched = 0;
    DateTime since;
    static void Fields(auto& model, auto& field)
    {
        field("watched", model.watched);
        field("since", model.since);
    }
};

struct ChestClaim {
    QString id;
    QString type;
    qint64 value = 0;
    QString cost;
    DateTime at;
    static void Fields(auto& model, auto& field)
    {
        field("id", model.id);
        field("type", model.type);
        field("value", model.value);
        field("cost", model.cost);
        field("at", model.at);
    }
};

struct ActivityEntry {
    int id = 0;
    QString type;
    DateTime date;
    OrderedMap<QString> params;
    static void Fields(auto& model, auto& field)
    {
        field("id", model.id);
        field("type", model.type);
        field("date", model.date);
        field("params", model.params);
    }
};

struct Player {
    QString id;
    QString name;
    QString avatarId;
    QString countryCode;
    bool isGuest = true;
    bool profileCompleted = false;
    DateTime joined;
    Balance balance;
    OrderedMap<int> skills;
    QStringList skillsOnSale;
    std::optional<DateTime> boostUntil;
    OrderedMap<int> changes;  // how often "name", "geoInfo" and "avatar" were changed
    OrderedMap<int> stars;    // of each achievement, as last seen

    QList<Holding> holdings;
    double savedRent = 0;  // of before the last change of shares
    double savedLoss = 0;  // what was lost of it
    DateTime rentCollected;
    qint64 lastRent = 0;
    qint64 lostRent = 0;
    bool doubleRent = false;  // at the next collection
    QStringList employees = {"base"};

    int rewardedLevel = 1;
    int leastLevel = 1;       // for scripts: a level without the properties that it takes
    QList<int> nextLoadouts;  // for scripts: what the next chests of lootboxes hold, in place of chance
    QList<Card> cards;
    QStringList promotedLootboxes;  // that the player was told of, each with its venue
    std::optional<Agent> agent;
    QString chestId;
    QList<ChestClaim> chestClaims;
    OrderedMap<AdvertCount> adverts;
    OrderedMap<QString> advertTokens;  // unused ones, and what each is for
    OrderedMap<int> quest;             // how often each task of the beginner's quest was done
    bool questClaimed = false;
    qint64 unlockedTrend = 0;
    OrderedMap<int> challengeCounts;  // the same for each running challenge
    OrderedMap<int> points;           // of each running challenge
    QStringList claimed;              // tasks and checkpoints of challenges, and other rewards that come once
    std::optional<DateTime> exchangeCreated;
    std::optional<DateTime> exchangeUntil;
    std::optional<DateTime> starterPackBought;
    std::optional<DateTime> lastInvited;  // when a townsperson last made an offer unasked
    QString pushToken;
    QList<ActivityEntry> activities;

    Holding* holding(const QString& venueId);
    const Holding* holding(const QString& venueId) const { return const_cast<Player*>(this)->holding(venueId); }
    qint64 sharesOf(const QString& venueId) const;
    Card* card(const QString& id, const QString& kind);

    static void Fields(auto& model, auto& field)
    {
        field("id", model.id);
        field("name", model.name);
        field("avatarId", model.avatarId);
        field("countryCode", model.countryCode);
        field("isGuest", model.isGuest);
        field("profileCompleted", model.profileCompleted);
        field("joined", model.joined);
        field("balance", model.balance);
        field("skills", model.skills);
        field("skillsOnSale", model.skillsOnSale);
        field("boostUntil", model.boostUntil);
        field("changes", model.changes);
        field("stars", model.stars);
        field("holdings", model.holdings);
        field("savedRent", model.savedRent);
        field("savedLoss", model.savedLoss);
        field("rentCollected", model.rentCollected);
        field("lastRent", model.lastRent);
        field("lostRent", model.lostRent);
        field("doubleRent", model.doubleRent);
        field("employees", model.employees);
        field("rewardedLevel", model.rewardedLevel);
        field("leastLevel", model.leastLevel);
        field("nextLoadouts", model.nextLoadouts);
        field("cards", model.cards);
        field("promotedLootboxes", model.promotedLootboxes);
        field("agent", model.agent);
        field("chestId", model.chestId);
        field("chestClaims", model.chestClaims);
        field("adverts", model.adverts);
        field("advertTokens", model.advertTokens);
        field("quest", model.quest);
        field("questClaimed", model.questClaimed);
        field("unlockedTrend", model.unlockedTrend);
        field("challengeCounts", model.challengeCounts);
        field("points", model.points);
        field("claimed", model.claimed);
        field("exchangeCreated", model.exchangeCreated);
        field("exchangeUntil", model.exchangeUntil);
        field("starterPackBought", model.starterPackBought);
        field("lastInvited", model.lastInvited);
        field("pushToken", model.pushToken);
        field("activities", model.activities);
    }
};

}  // namespace Sandbox
