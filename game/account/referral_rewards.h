/*
 * Holds what a confirmed invitation yields as plain values: a reward kind has its own struct, and
 * LinkConfirmation gathers them in separate lists, so that one invitation can carry several kinds
 * and several entries of the same kind.
 */
#pragma once
#include "engine/text/time_span.h"
#include "server/models/referral.h"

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

// What an invitation gave the player, and who sent it.
struct LinkConfirmation {
    QString CampaignID;
    QList<CurrencyReward> CurrencyRewards;
    QList<SkillReward> SkillRewards;
    QList<AvatarReward> AvatarRewards;
    QList<UpgradeCardReward> UpgradeCardRewards;
    QList<SharePrintCardReward> SharePrintCardRewards;
    // Absent when the answer names no referrer, so test it before reading.
    std::optional<Server::ReferrerPlayer> ReferrerPlayer;
};

}  // namespace Game::Referral
