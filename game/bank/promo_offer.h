#pragma once
#include "engine/text/date_time.h"

#include <QStringList>
#include <optional>

namespace Game {

// A product that is offered for a limited time.
struct PromoOffer {
    QString UUID;
    QString ID;  // the store's product
    QString PromoBitmapUrl;
    QString IconURL;
    qint32 LevelMin = 0;
    float LevelMinProgress = 0;
    qint32 LevelMax = 0;
    float LevelMaxProgress = 0;
    qint64 Time = 0;  // seconds that it stays active
    qint64 RewardCoins = 0;
    qint64 RewardCash = 0;
    QString RewardSkills;
    std::optional<Engine::DateTime> StartDateTime;  // UTC
    std::optional<Engine::DateTime> EndDateTime;    // UTC
    qint64 IntervalTime = 0;                        // seconds until it may come again; below 1 for never

    // What brings it up. Without any of them it comes by itself.
    qint64 CoinsBalanceChange = 0;  // one gain of at least so much; negative: one loss
    QStringList SkillsBought;
    QStringList CampaignID;

    // Seconds from its start to its end; 0 unless it has both.
    double Validity() const
    {
        return StartDateTime && EndDateTime ? (*EndDateTime - *StartDateTime).totalSeconds() : 0;
    }
};

}  // namespace Game
