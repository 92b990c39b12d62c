/*
 * Describes chests, what was claimed from them and at which cost, the request to collect a reward,
 * and the reward that comes back. Two types are called Reward: the one in Chests is a plain value
 * with a type, the one in Chests::Rewards is the base of a family of records. For that family
 * Kinds tells a visitor which record belongs to which type text, built from the key table in
 * CardsTypes. The record chosen then lists the common type through the base's Fields, followed by
 * members of its own.
 */
#pragma once
#include "engine/text/date_time.h"
#include "server/models/card_type.h"

#include <QList>
#include <QString>
#include <QStringList>

#include <optional>

namespace Server::Chests {

struct Reward {
    qint64 Value = 0;
    QString Type;
    static void Fields(auto& model, auto& field)
    {
        field("value", model.Value);
        field("type", model.Type);
    }
};

struct Cost {
    QString Type;
    static void Fields(auto& model, auto& field) { field("type", model.Type); }
};

struct ClaimedReward {
    QString Id;
    // Means the plain Reward of this namespace, not the polymorphic one in Rewards. The prefix
    // keeps type and member of the same name apart.
    std::optional<Chests::Reward> Reward;
    std::optional<Cost> SelectedCost;
    Engine::DateTime At;
    static void Fields(auto& model, auto& field)
    {
        field("id", model.Id);
        field("reward", model.Reward);
        field("selectedCost", model.SelectedCost);
        field("at", model.At);
    }
};

// One way to pay for the next card.
struct ClaimCost {
    // Texts to compare Type with. Type is a plain string, so it can hold other texts too, and code
    // that branches on it needs a path for those.
    static constexpr QLatin1String FREE_PRICE{"free-cost"};
    static constexpr QLatin1String COINS_PRICE{"coins-cost"};
    static constexpr QLatin1String AD_PRICE{"watch-ad-cost"};

    qint64 Amount = 0;
    QString Type;
    static void Fields(auto& model, auto& field)
    {
        field("amount", model.Amount);
        field("type", model.Type);
    }
};

struct Chest {
    QString Id;
    std::optional<QStringList> HiddenRewards;
    std::optional<QList<ClaimedReward>> ClaimedRewards;
    // Listed as "claimCost". Within Chest the member hides the struct Cost; the elements are
    // ClaimCost, which has an amount that Cost lacks.
    std::optional<QList<ClaimCost>> Cost;
    Engine::DateTime ExpiresAt;
    static void Fields(auto& model, auto& field)
    {
        field("id", model.Id);
        field("hiddenRewards", model.HiddenRewards);
        field("claimedRewards", model.ClaimedRewards);
        field("claimCost", model.Cost);
        field("expiresAt", model.ExpiresAt);
    }
};

struct ChestStatus {
    qint32 Collected = 0;
    qint32 MaxCollected = 0;
    qint32 Generated = 0;
    qint32 MaxGenerated = 0;
    qint32 Expired = 0;
    qint32 LeftToOpen = 0;
    QString ResetAt;  // a date and time
    static void Fields(auto& model, auto& field)
    {
        field("collected", model.Collected);
        field("maxCollected", model.MaxCollected);
        field("generated", model.Generated);
        field("maxGenerated", model.MaxGenerated);
        field("expired", model.Expired);
        field("leftToOpen", model.LeftToOpen);
        field("resetAt", model.ResetAt);
    }
};

}  // namespace Server::Chests

namespace Server::Chests::Rewards {

struct CollectReward {
    QString RewardId;
    QString ClaimCost;  // the type of the chosen cost
    static void Fields(auto& model, auto& field)
    {
        field("rewardId", model.RewardId);
        field("claimCost", model.ClaimCost);
    }
};

// What a picked reward turned out to be; the type chooses the record.
struct Reward {
    QString Type;
    // Lets a derived record be destroyed through a Reward pointer and makes the family
    // polymorphic, so dynamic_cast can recover the actual record.
    virtual ~Reward() = default;
    // Static, so not virtual: called as Reward::Fields on a Currency it lists the type alone and
    // leaves out the value. Reach the full list through the derived type.
    static void Fields(auto& model, auto& field) { field("type", model.Type); }
    // Defined below the derived records, because its body names them and they must be declared by
    // then.
    static void Kinds(auto& kind);
};

// Shared by coins, cash and influence. The C++ type does not tell these apart, so read Type before
// crediting Value.
struct Currency : Reward {
    qint64 Value = 0;
    static void Fields(auto& model, auto& field)
    {
        // Calling the base first puts "type" ahead of the record's own members. The derived Fields
        // hides the base's one, so without this call the type would be lost.
        Reward::Fields(model, field);
        field("value", model.Value);
    }
};

struct AgentInstantTravel : Reward {
    qint32 Travels = 0;
    QString Duration;  // ISO 8601
    static void Fields(auto& model, auto& field)
    {
        Reward::Fields(model, field);
        field("travels", model.Travels);
        field("duration", model.Duration);
    }
};

struct FreeUpgrade : Reward {
    qint32 Upgrades = 0;
    QString Duration;  // ISO 8601
    static void Fields(auto& model, auto& field)
    {
        Reward::Fields(model, field);
        field("upgrades", model.Upgrades);
        field("duration", model.Duration);
    }
};

struct Printing : Reward {
    // Uses and Shares are separate numbers, the second one 64 bits wide; do not narrow it to the
    // type of the first.
    qint32 Uses = 0;
    qint64 Shares = 0;
    QString Duration;  // ISO 8601
    static void Fields(auto& model, auto& field)
    {
        Reward::Fields(model, field);
        field("uses", model.Uses);
        field("shares", model.Shares);
        field("duration", model.Duration);
    }
};

struct ChestExpiry : Reward {
    QString Duration;  // ISO 8601
    static void Fields(auto& model, auto& field)
    {
        Reward::Fields(model, field);
        field("duration", model.Duration);
    }
};

// Registers one record for each entry of CardsTypes::Keys. For example "printing-card" is paired
// with FREE_PRINTING there, so that text gets Printing. Taking the texts from the table keeps them
// the same as those CardsTypes::find accepts.
void Reward::Kinds(auto& kind)
{
    // Names the key whose text selects the record. It has to match the key in Reward::Fields.
    kind.by("type");
    for (const auto& [text, type] : CardsTypes::Keys) {
        // There is no default, so compilers can warn about an unhandled CardType. A new type needs
        // an entry in Keys and a case here; with the entry alone its text would register no
        // record.
        switch (type) {
        case CardType::COINS:
        case CardType::CASH:
        case CardType::INFLUENCE:
            kind.template record<Currency>(text);
            break;
        case CardType::AGENT_INSTANT_TRAVEL:
            kind.template record<AgentInstantTravel>(text);
            break;
        case CardType::FREE_UPGRADE:
            kind.template record<FreeUpgrade>(text);
            break;
        case CardType::FREE_PRINTING:
            kind.template record<Printing>(text);
            break;
        case CardType::CHEST_EXPIRY:
            kind.template record<ChestExpiry>(text);
            break;
        }
    }
}

}  // namespace Server::Chests::Rewards
