#pragma once
#include "engine/text/date_time.h"
#include "game/bank/bundle_item.h"

#include <QStringList>
#include <optional>

namespace Game {

struct PlayerState {
    QString PlayerID;
    Engine::DateTime ExpiresAt;
    Engine::DateTime BoughtDate;  // no date: never bought

    // Packs are offered until their time is up or one was bought.
    bool IsOfferedAt(const Engine::DateTime& utcNow) const
    {
        return !ExpiresAt.isMinimum() && ExpiresAt.toUtc() > utcNow && BoughtDate.isMinimum();
    }
};

struct StarterPackReward {
    std::optional<qint64> Coin;
    std::optional<qint64> Cash;
    std::optional<qint64> SkillLevels;       // of each of SkillNames
    std::optional<qint64> AllSKillByLevels;  // of every skill
    QStringList SkillNames;
};

struct StarterPackConfig {
    QString BundleID;
    std::optional<StarterPackReward> Reward;
};

// Its name is the key of its title, and chooses its artwork.
using StarterPackOffer = IBundleItem;

struct StarterPack {
    QString IconURL;
    QList<StarterPackOffer> Offers;
};

}  // namespace Game
