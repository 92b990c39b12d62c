#pragma once
#include "date_time.h"

#include <QString>
#include <QStringList>

#include <optional>

namespace Server::Models::SpecialOffers {

struct PromoOffer {
    QString UUID;
    QString BundleId;
    QString PromoBitmap;
    QString IconURL;
    qint32 LevelMin = 0;
    float LevelMinP = 0;
    qint32 LevelMax = 0;
    float LevelMaxP = 0;
    qint64 Time = 0;
    qint64 RewardCoins = 0;
    qint64 RewardCash = 0;
    QString RewardSkills;
    std::optional<Engine::DateTime> StartDateTime;
    std::optional<Engine::DateTime> EndDateTime;
    qint64 IntervalTime = 0;
    qint64 CoinsBalanceChange = 0;
    std::optional<QStringList> SkillsBought;
    std::optional<QStringList> CampaignID;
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

}  // namespace Server::Models::SpecialOffers
