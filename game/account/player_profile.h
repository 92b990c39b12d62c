#pragma once
#include "engine/text/big_integer.h"
#include "engine/text/date_time.h"
#include "engine/text/ordered_map.h"

#include <QStringList>

#include <optional>

namespace Models::Profile {

// A place as the account has it; the map's positions are another type.
struct Coordinates {
    float Latitude = 0;
    float Longitude = 0;
};

struct GeographicData {
    QString ZipCode;
    QString RegionCode;
    QString City;
    QString CountryCode;
    QString IP;
    QString MetroCode;
    std::optional<Profile::Coordinates> Coordinates;
    QString TimeZone;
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
    QString CountryCode;
    QString City;

    const QString& PrimaryAvatarUrl() const { return Avatar.isEmpty() ? Photo : Avatar; }
};

struct ProfileCompletedState {
    bool ProfileCompleted = false;
};

struct RentExtensions {
    QStringList Bought;
    QString Base;
};

}  // namespace Models::Profile

namespace Models::Profile::Update {

// How often each part was changed.
struct Updates {
    qint32 NameVersion = 0;
    qint32 GeoInfoVersion = 0;
    qint32 AvatarVersion = 0;
};

// What the next change of name or country costs.
struct UpdateCost {
    std::optional<Update::Updates> Updates;
    qint64 CoinsPrice = 0;
};

// A condition that unlocks an avatar.
struct Contextual {
    QString Description;
    bool Satisfied = false;
};

struct Combined {
    Engine::OrderedMap<Contextual> ContextualsDict;  // by the avatar's id
};

struct Cost {
    Update::Combined Combined;
};

}  // namespace Models::Profile::Update
