#pragma once
#include "engine/text/date_time.h"

#include <QString>
#include <QStringList>

#include <optional>

namespace Server {

struct PromoOffer {
    QString UUID;
    QString BundleId;
    QString PromoBitmap;
    QString IconURL;
    qint32 LevelMin = 0;
    float LevelMinP = 0;  // part of a level, added to the above
    qint32 LevelMax = 0;
    float LevelMaxP = 0;  // part of a level, added to the above
    qint64 Time = 0;      // seconds that the offer stays open
    qint64 RewardCoins = 0;
    qint64 RewardCash = 0;
    QString RewardSkills;
    std::optional<Engine::DateTime> StartDateTime;
    std::optional<Engine::DateTime> EndDateTime;
    qint64 IntervalTime = 0;                  // seconds until it may come again; below 1 for never
    qint64 CoinsBalanceChange = 0;            // opens the offer: a gain, a loss if negative, 0 for neither
    std::optional<QStringList> SkillsBought;  // open the offer
    std::optional<QStringList> CampaignID;    // open the offer
    static void Fields(auto& model, auto& field)
    {
        field("UUID", model.UUID);
        field("bundleId", model.BundleId);
        field("promoBitmap", model.PromoBitmap);
        field("iconURL", model.IconURL);
        field("levelMin", model.LevelMin);
        field("levelMinP", model.LevelMinP);
        field("levelMax", model.LevelMax);
        field("levelMaxP", model.LevelMaxP);
        field("time", model.Time);
        field("rewardCoins", model.RewardCoins);
        field("rewardCash", model.RewardCash);
        field("rewardSkills", model.RewardSkills);
        field("startDateTime", model.StartDateTime);
        field("endDateTime", model.EndDateTime);
        field("intervalTime", model.IntervalTime);
        field("coinsBalanceChange", model.CoinsBalanceChange);
        field("skillsBought", model.SkillsBought);
        field("campaignID", model.CampaignID);
    }
};

}  // namespace Server
