/*
 * Models a chest and what comes out of it. Chest adds questions about hidden rewards and costs to
 * the server's model, while each picked card is described by a subclass of Reward. Both are shared
 * through pointers to const, so holders cannot change them.
 */
#pragma once

#include "server/models/chests.h"

#include <memory>

namespace Game {

using Server::Chests::ClaimCost;
using Server::Chests::ClaimedReward;

// Face-down cards, picked one by one until none is left or the chest expires.
struct Chest : Server::Chests::Chest {
    // An absent list and an empty one both mean that nothing is left to pick.
    bool HasHiddenRewards() const { return HiddenRewards && !HiddenRewards->isEmpty(); }

    // The first cost of a type.
    std::optional<ClaimCost> CostOf(QLatin1String type) const
    {
        // An absent Cost becomes an empty list, so the loop is skipped and the result is empty.
        // The temporary list lives until the loop ends, and the match is returned as a copy.
        for (const ClaimCost& cost : Cost.value_or(QList<ClaimCost>())) {
            if (cost.Type == type)
                return cost;
        }
        return std::nullopt;
    }
};

using ChestPtr = std::shared_ptr<const Chest>;

// What a picked card turned out to be. Durations are ISO 8601.
struct Reward {
    explicit Reward(Server::CardType type) : Type(type) {}
    // Besides safe deletion through the base, this makes the type polymorphic, so a RewardPtr can
    // be cast dynamically to its subclass.
    virtual ~Reward() = default;
    Server::CardType Type;
};

// The type is an argument here because one class serves several currencies; the subclasses below
// each fix their own.
struct Currency : Reward {
    Currency(Server::CardType type, qint64 value) : Reward(type), Value(value) {}
    qint64 Value;
};

struct AgentInstantTravel : Reward {
    AgentInstantTravel(qint32 travels, const QString& duration)
        : Reward(Server::CardType::AGENT_INSTANT_TRAVEL), Travels(travels), Duration(duration)
    {
    }
    qint32 Travels;
    QString Duration;
};

struct FreeUpgrade : Reward {
    FreeUpgrade(qint32 upgrades, const QString& duration)
        : Reward(Server::CardType::FREE_UPGRADE), Upgrades(upgrades), Duration(duration)
    {
    }
    qint32 Upgrades;
    QString Duration;
};

struct Printing : Reward {
    Printing(qint32 uses, qint64 shares, const QString& duration)
        : Reward(Server::CardType::FREE_PRINTING), Uses(uses), Shares(shares), Duration(duration)
    {
    }
    qint32 Uses;
    qint64 Shares;
    QString Duration;
};

struct ChestExpiry : Reward {
    explicit ChestExpiry(const QString& duration) : Reward(Server::CardType::CHEST_EXPIRY), Duration(duration) {}
    QString Duration;
};

using RewardPtr = std::shared_ptr<const Reward>;

}  // namespace Game
