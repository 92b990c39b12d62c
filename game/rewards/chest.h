#pragma once

#include "engine/text/date_time.h"
#include "server/models/card_type.h"

#include <QStringList>

#include <memory>
#include <optional>

namespace Services::Map {
enum class ChestRarity { rare = 0, common = 1, legendary = 2, epic = 3 };
}

namespace Models::Chests {

// One way to pay for the next card.
struct ClaimCost {
    static constexpr QLatin1String FREE_PRICE{"free-cost"};
    static constexpr QLatin1String COINS_PRICE{"coins-cost"};
    static constexpr QLatin1String AD_PRICE{"watch-ad-cost"};

    qint64 Amount = 0;
    QString Type;
};

struct Reward {
    qint64 Value = 0;
    QString Type;
};

struct Cost {
    QString Type;
};

struct ClaimedReward {
    QString Id;
    std::optional<Chests::Reward> Reward;
    std::optional<Cost> SelectedCost;
    Engine::DateTime At;
};

// Face-down cards, picked one by one until none is left or the chest expires.
struct Chest {
    QString Id;
    std::optional<QStringList> HiddenRewards;
    std::optional<QList<ClaimedReward>> ClaimedRewards;
    std::optional<QList<ClaimCost>> Cost;
    Engine::DateTime ExpiresAt;
    Services::Map::ChestRarity Rarity = Services::Map::ChestRarity::epic;

    bool hasHiddenRewards() const { return HiddenRewards && !HiddenRewards->isEmpty(); }

    // The first cost of a type.
    std::optional<ClaimCost> costOf(QLatin1String type) const
    {
        for (const ClaimCost& cost : Cost.value_or(QList<ClaimCost>())) {
            if (cost.Type == type)
                return cost;
        }
        return std::nullopt;
    }
};

using ChestPtr = std::shared_ptr<const Chest>;

}  // namespace Models::Chests

// What a picked card turned out to be. Durations are ISO 8601.
namespace Models::Chests::Rewards {

struct Reward {
    virtual ~Reward() = default;
    Config::CardType Type = Config::CardType::COINS;
};

struct Currency : Reward {
    qint64 Value = 0;
};

struct AgentInstantTravel : Reward {
    qint32 Travels = 0;
    QString Duration;
};

struct FreeUpgrade : Reward {
    qint32 Upgrades = 0;
    QString Duration;
};

struct Printing : Reward {
    qint32 Uses = 0;
    qint64 Shares = 0;
    QString Duration;
};

struct ChestExpiry : Reward {
    QString Duration;
};

using RewardPtr = std::shared_ptr<const Reward>;

}  // namespace Models::Chests::Rewards
