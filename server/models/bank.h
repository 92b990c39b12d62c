/*
 * Describes the bank's rewards for watching adverts, its contract bundles and the free boost. A
 * visitor passed to Fields receives each member with its key, and nested lists lead it on into
 * Bundle or BundleRemoteConfig. Contracts come in two separate forms: ContractBundles carries
 * price and contents, BundleRemoteConfig the name, picture and tag to show. Nothing here joins the
 * two. FreeBoost stands outside the Bank namespace, directly in Server.
 */
#pragma once
#include "server/models/ad_rewards.h"

#include <QList>
#include <QString>

#include <optional>

namespace Server::Bank {

struct RewardConfig {
    qint32 LeftToWatch = 0;
    qint32 DailyLimit = 0;
    qint32 Reward = 0;
    QString ResetDate;  // a date and time
    static void Fields(auto& model, auto& field)
    {
        field("leftToWatch", model.LeftToWatch);
        field("dailyLimit", model.DailyLimit);
        field("reward", model.Reward);
        field("resetDate", model.ResetDate);
    }
};

// Payload for the Claims and AdToken aliases below, not a message of its own.
struct Data {
    qint32 LeftToWatch = 0;
    qint32 Amount = 0;
    static void Fields(auto& model, auto& field)
    {
        field("leftToWatch", model.LeftToWatch);
        field("amount", model.Amount);
    }
};

using Claims = AdRewardClaims<std::optional<Data>>;
using AdToken = AdRewardToken<std::optional<Data>>;
using PostClaimRewardForAdsBody = AdRewardTokenBody;

struct ClaimReward {
    qint32 LeftToWatch = 0;
    QString FirstWatchedAt;  // a date and time
    static void Fields(auto& model, auto& field)
    {
        field("leftToWatch", model.LeftToWatch);
        field("firstWatchedAt", model.FirstWatchedAt);
    }
};

// So many contracts of one tier.
struct Bundle {
    qint32 Tier = 0;  // 1 to 5
    qint64 Amount = 0;
    static void Fields(auto& model, auto& field)
    {
        field("tier", model.Tier);
        field("amount", model.Amount);
    }
};

struct ContractBundles {
    QString Id;
    qint64 Price = 0;
    // Bank:: is needed because the member hides the type of the same name inside this struct.
    std::optional<QList<Bank::Bundle>> Bundle;
    static void Fields(auto& model, auto& field)
    {
        field("id", model.Id);
        field("price", model.Price);
        field("bundle", model.Bundle);
    }
};

struct BundleRemoteConfig {
    QString UUID;
    QString Name;
    QString ImageUrl;
    QString Tag;
    static void Fields(auto& model, auto& field)
    {
        // In capitals, unlike its neighbours; the key must keep this spelling.
        field("UUID", model.UUID);
        field("name", model.Name);
        field("imageUrl", model.ImageUrl);
        field("tag", model.Tag);
    }
};

struct ContractsRemoteConfig {
    QString SectionName;
    std::optional<QList<BundleRemoteConfig>> Bundles;
    static void Fields(auto& model, auto& field)
    {
        field("sectionName", model.SectionName);
        field("bundles", model.Bundles);
    }
};

}  // namespace Server::Bank

namespace Server {

struct FreeBoost {
    qint32 LeftToWatch = 0;
    qint32 DailyLimit = 0;
    QString Period;     // ISO 8601
    QString ResetDate;  // a date and time
    // Compares all four members. The dates are compared as text, so one moment written in two ways
    // counts as a difference.
    bool operator==(const FreeBoost&) const = default;
    static void Fields(auto& model, auto& field)
    {
        field("leftToWatch", model.LeftToWatch);
        field("dailyLimit", model.DailyLimit);
        field("period", model.Period);
        field("resetDate", model.ResetDate);
    }
};

}  // namespace Server
