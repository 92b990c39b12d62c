/*
 * Describes the player: balance and level progress, the profile, changes to the profile with their
 * cost, skills, and the bodies for boosts and refills. PlayerSummary and PlayerProfile are
 * separate views that both carry a level. The Update namespace has small bodies that name just the
 * parts to change, next to the counters and the price of such changes. A skill takes its price
 * from the discount model.
 */
#pragma once
#include "engine/text/big_integer.h"
#include "engine/text/date_time.h"
#include "engine/text/ordered_map.h"
#include "server/models/discount.h"

#include <QString>
#include <QStringList>

#include <optional>

namespace Server {

struct PlayerBalance {
    // The one BigInteger in the balance; the other amounts are 64-bit, as is CashLimit in
    // PlayerSummary.
    Engine::BigInteger Cash;
    qint64 Coins = 0;
    qint64 Influence = 0;
    // The contracts are five numbered keys and not a list, so a further one needs both a member
    // and a line in Fields.
    qint64 Contract1 = 0;
    qint64 Contract2 = 0;
    qint64 Contract3 = 0;
    qint64 Contract4 = 0;
    qint64 Contract5 = 0;
    static void Fields(auto& model, auto& field)
    {
        field("cash", model.Cash);
        field("coins", model.Coins);
        field("influence", model.Influence);
        field("contract1", model.Contract1);
        field("contract2", model.Contract2);
        field("contract3", model.Contract3);
        field("contract4", model.Contract4);
        field("contract5", model.Contract5);
    }
};

struct PlayerSummary {
    // Test it before reading an amount: a missing balance is not a balance of 0.
    std::optional<PlayerBalance> Balance;
    Engine::BigInteger PropertyValue;  // level progress is measured on it
    // The two thresholds bound the current level. With 1000 and 3000, a property value of 1500 is
    // (1500 - 1000) / (3000 - 1000), a quarter of the way. Equal thresholds give a span of 0, so
    // check before dividing.
    Engine::BigInteger CurrentLevelThreshold;
    Engine::BigInteger NextLevelThreshold;
    qint32 Level = 0;
    qint64 CashLimit = 0;
    qint64 LastRent = 0;
    qint64 MaxRefillCoins = 0;
    // A QString, unlike the DateTime members elsewhere, so test for empty before parsing it.
    QString BoostEndDate;  // a date and time; empty when no boost runs
    static void Fields(auto& model, auto& field)
    {
        field("balance", model.Balance);
        field("propertyValue", model.PropertyValue);
        field("currentLevelThreshold", model.CurrentLevelThreshold);
        field("nextLevelThreshold", model.NextLevelThreshold);
        field("level", model.Level);
        field("cashLimit", model.CashLimit);
        field("lastRent", model.LastRent);
        field("maxRefillCoins", model.MaxRefillCoins);
        field("boostEndDate", model.BoostEndDate);
    }
};

}  // namespace Server

namespace Server::Profile {

struct Coordinates {
    // Between 64 and 128 degrees neighbouring floats are about 0.0000076 apart, which is less than
    // a metre on the ground. That will do for a place on a map, but two positions shouldn't be
    // compared for exact equality.
    float Latitude = 0;
    float Longitude = 0;
    static void Fields(auto& model, auto& field)
    {
        field("latitude", model.Latitude);
        field("longitude", model.Longitude);
    }
};

struct GeographicData {
    QString ZipCode;
    QString RegionCode;
    QString City;
    QString CountryCode;
    QString IP;
    QString MetroCode;
    // Optional because the defaults 0, 0 are a real point on the equator and couldn't stand for an
    // unknown place.
    std::optional<Profile::Coordinates> Coordinates;
    QString TimeZone;
    static void Fields(auto& model, auto& field)
    {
        field("zipCode", model.ZipCode);
        field("regionCode", model.RegionCode);
        field("city", model.City);
        field("countryCode", model.CountryCode);
        field("ip", model.IP);
        field("metroCode", model.MetroCode);
        field("coordinates", model.Coordinates);
        field("timeZone", model.TimeZone);
    }
};

// The own profile and those of others have the same form.
struct PlayerProfile {
    QString Name;
    QString Photo;  // the account's own
    QString Photo_Small;
    QString Avatar;  // the chosen picture; empty when none is
    qint32 Level = 0;
    Engine::DateTime JoinDate;
    Engine::DateTime ExpirationDate;
    bool VipStatus = false;
    bool IsGuest = false;
    qint32 NumberOfProperties = 0;
    qint32 NumberOfSpecialProperties = 0;
    qint32 AchievementsCompleted = 0;
    qint32 PortfolioCapacity = 0;
    qint32 PaperworkCapacity = 0;
    qint32 MarketplaceCapacity = 0;
    QString PlayerID;  // the one to use; the backend repeats it under the two names below
    QString UserID;
    QString PlayerId;
    Engine::BigInteger EmpireValue;
    std::optional<GeographicData> GeoInfo;
    // GeoInfo has a country code and a city as well. They are separate keys, and nothing here
    // makes the two pairs agree.
    QString CountryCode;
    QString City;
    static void Fields(auto& model, auto& field)
    {
        field("name", model.Name);
        field("photo", model.Photo);
        field("photo_small", model.Photo_Small);
        field("avatar", model.Avatar);
        field("level", model.Level);
        field("joinDate", model.JoinDate);
        field("expirationDate", model.ExpirationDate);
        field("vipStatus", model.VipStatus);
        field("isGuest", model.IsGuest);
        field("numberOfProperties", model.NumberOfProperties);
        field("numberOfSpecialProperties", model.NumberOfSpecialProperties);
        field("achievementsCompleted", model.AchievementsCompleted);
        field("portfolioCapacity", model.PortfolioCapacity);
        field("paperworkCapacity", model.PaperworkCapacity);
        field("marketplaceCapacity", model.MarketplaceCapacity);
        // playerID and playerId differ in case alone, so keys must be matched with case; otherwise
        // one value would land in the other's member.
        field("playerID", model.PlayerID);
        field("user_id", model.UserID);
        field("playerId", model.PlayerId);
        field("empireValue", model.EmpireValue);
        field("geoInfo", model.GeoInfo);
        field("countryCode", model.CountryCode);
        field("city", model.City);
    }
};

struct ProfileCompletedState {
    bool ProfileCompleted = false;
    static void Fields(auto& model, auto& field) { field("profileCompleted", model.ProfileCompleted); }
};

struct RentExtensions {
    std::optional<QStringList> Bought;
    QString Base;
    static void Fields(auto& model, auto& field)
    {
        field("bought", model.Bought);
        field("base", model.Base);
    }
};

}  // namespace Server::Profile

namespace Server::Profile::Update {

struct ProfileGeoInfo {
    QString CountryCode;
    static void Fields(auto& model, auto& field) { field("countryCode", model.CountryCode); }
};

// Covers name, country and avatar in one body, while ProfileAvatar and ProfileName below carry a
// single part. Name and AvatarId are plain strings, so an unset one is an empty text; whether it
// is left out is up to the visitor.
struct UpdateProfile {
    QString Name;
    // Has the country code alone, not the full GeographicData that the profile carries under the
    // same key.
    std::optional<ProfileGeoInfo> GeoInfo;
    QString AvatarId;
    static void Fields(auto& model, auto& field)
    {
        field("name", model.Name);
        field("geoInfo", model.GeoInfo);
        field("avatarId", model.AvatarId);
    }
};

// With its single key, a change of avatar can't carry a name or a country along.
struct ProfileAvatar {
    QString AvatarId;
    static void Fields(auto& model, auto& field) { field("avatarId", model.AvatarId); }
};

struct ProfileName {
    QString Name;
    static void Fields(auto& model, auto& field) { field("name", model.Name); }
};

// How often each part was changed.
struct Updates {
    qint32 NameVersion = 0;
    qint32 GeoInfoVersion = 0;
    qint32 AvatarVersion = 0;
    static void Fields(auto& model, auto& field)
    {
        // The keys equal those of the profile's parts, but the values are counters: name is a
        // number here and a text in UpdateProfile.
        field("name", model.NameVersion);
        field("geoInfo", model.GeoInfoVersion);
        field("avatar", model.AvatarVersion);
    }
};

struct UpdateCost {
    // An empty optional means that no counters came, which is not the same as three counters of 0.
    std::optional<Update::Updates> Updates;
    qint64 CoinsCost = 0;
    static void Fields(auto& model, auto& field)
    {
        field("updates", model.Updates);
        field("coinsCost", model.CoinsCost);
    }
};

// A condition that unlocks an avatar.
struct Contextual {
    QString Description;
    bool Satisfied = false;
    static void Fields(auto& model, auto& field)
    {
        field("description", model.Description);
        field("satisfied", model.Satisfied);
    }
};

struct Combined {
    // Maps a key to a condition and keeps the order received. To find out whether a condition is
    // met, read Satisfied of the entry; the presence of a key says nothing about it.
    std::optional<Engine::OrderedMap<Contextual>> ContextualsDict;
    // This key and Combined below start with a capital, unlike the other keys in this header, and
    // must stay so to match.
    static void Fields(auto& model, auto& field) { field("Contextual", model.ContextualsDict); }
};

// The conditions lie two levels down, under Combined and then Contextual. Both levels are optional
// and need a test of their own.
struct Cost {
    std::optional<Update::Combined> Combined;
    static void Fields(auto& model, auto& field) { field("Combined", model.Combined); }
};

}  // namespace Server::Profile::Update

namespace Server::Skills {

struct Skill {
    QString Name;
    qint64 UpgradeCost = 0;
    qint32 Level = 0;
    // To be read together with ImpactType: with "amount" an impact of 5 is 5 units, while with
    // another type 0.05 is 5 percent. NextLevelImpact follows the same rule.
    double Impact = 0;
    double NextLevelImpact = 0;
    QString ImpactType;  // "amount", or anything else for a fraction
    // Discount is the namespace Server::Discount here. A type named Discount added to Skills would
    // hide it and break this line.
    std::optional<Discount::Price> Price;
    static void Fields(auto& model, auto& field)
    {
        field("name", model.Name);
        field("upgradeCost", model.UpgradeCost);
        field("level", model.Level);
        field("impact", model.Impact);
        field("nextLevelImpact", model.NextLevelImpact);
        field("impactType", model.ImpactType);
        field("price", model.Price);
    }
};

struct PostBuySkillBody {
    QString Skill;
    static void Fields(auto& model, auto& field) { field("skill", model.Skill); }
};

struct Coin {
    qint64 Value = 0;
    QString TransactionID;
    static void Fields(auto& model, auto& field)
    {
        field("value", model.Value);
        field("transactionID", model.TransactionID);
    }
};

// Cash and coin are optional separately, so test both before adding up what was paid. Cash is a
// bare number, whereas coin is an object with a value and a transaction id.
struct Paid {
    std::optional<qint64> Cash;
    std::optional<Skills::Coin> Coin;
    static void Fields(auto& model, auto& field)
    {
        field("cash", model.Cash);
        field("coin", model.Coin);
    }
};

struct PostBuySkillResponse {
    std::optional<Skills::Paid> Paid;
    static void Fields(auto& model, auto& field) { field("paid", model.Paid); }
};

}  // namespace Server::Skills

namespace Server {

struct PostBoost {
    // A bare number, not an ISO 8601 text like PostAuction::Duration.
    qint32 Duration = 0;
    static void Fields(auto& model, auto& field) { field("duration", model.Duration); }
};

struct PostRefill {
    // Has the width of PlayerSummary::MaxRefillCoins, so a value moves between them without
    // narrowing.
    qint64 Coins = 0;
    static void Fields(auto& model, auto& field) { field("coins", model.Coins); }
};

}  // namespace Server
