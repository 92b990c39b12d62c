#pragma once
#include "engine/text/date_time.h"
#include "engine/text/time_span.h"

#include <QList>
#include <QString>

#include <optional>

namespace Game::Referral {

struct CurrencyReward {
    enum class CurrencyType { Coins = 0, Influence = 1, Cash = 2 };
    CurrencyType Currency = CurrencyType::Coins;
    qint64 Amount = 0;
};

struct SkillReward {
    QString SkillName;
    qint32 Levels = 0;
};

struct AvatarReward {
    QString Avatar;
};

struct UpgradeCardReward {
    qint32 Usages = 0;
    Engine::TimeSpan Duration;
};

struct SharePrintCardReward {
    qint64 Shares = 0;
    qint32 Usages = 0;
    Engine::TimeSpan Duration;
};

struct ReferrerPlayer {
    QString PlayerID;
    QString Name;
    QString Photo;
    QString PhotoSmall;
    QString Avatar;
    qint32 Level = 0;
    Engine::DateTime JoinDate;
};

// What an invitation gave the player, and who sent it.
struct LinkConfirmation {
    QString CampaignID;
    QList<CurrencyReward> CurrencyRewards;
    QList<SkillReward> SkillRewards;
    QList<AvatarReward> AvatarRewards;
    QList<UpgradeCardReward> UpgradeCardRewards;
    QList<SharePrintCardReward> SharePrintCardRewards;
    std::optional<Referral::ReferrerPlayer> ReferrerPlayer;
};

}  // namespace Game::Referral
