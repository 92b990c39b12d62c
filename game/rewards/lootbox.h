#pragma once

#include "engine/text/date_time.h"

#include <QStringList>

#include <optional>

// A lootbox is a case of chests that features one premium venue. The backend draws each chest from the case's loadouts.
namespace Game::Lootboxes {

// --- What a chest has yielded

struct CurrencyReward {
    enum class CurrencyType { Coins = 0, Influence = 1, Cash = 2 };
    CurrencyType Currency = CurrencyType::Coins;
    qint64 Amount = 0;
};

struct SkillReward {
    QString SkillName;
    qint32 Levels = 0;
    bool operator==(const SkillReward&) const = default;
};

struct VenueReward {
    QString VenueId;
    qint32 Shares = 0;
};

struct PremiumVenueReward {
    QString VenueId;
    qint32 Shares = 0;
};

struct AgentTravelReward {
    qint32 Usages = 0;
    Engine::TimeSpan Duration;
    bool operator==(const AgentTravelReward&) const = default;
};

struct FreeUpgradeReward {
    qint32 Usages = 0;
    Engine::TimeSpan Duration;
    bool operator==(const FreeUpgradeReward&) const = default;
};

struct SharePrintingReward {
    qint32 Usages = 0;
    Engine::TimeSpan Duration;
    qint64 Shares = 0;
    bool operator==(const SharePrintingReward&) const = default;
};

// One chest.
struct Rewards {
    std::optional<CurrencyReward> Coins;
    std::optional<CurrencyReward> Influence;
    std::optional<PremiumVenueReward> PremiumVenue;
    std::optional<SkillReward> Skill;
    std::optional<VenueReward> Venue;
    std::optional<AgentTravelReward> AgentTravel;
    std::optional<FreeUpgradeReward> FreeUpgrade;
    std::optional<SharePrintingReward> SharePrinting;

    // How many kinds it holds.
    int Amount() const
    {
        return bool(Coins) + bool(Influence) + bool(PremiumVenue) + bool(Skill) + bool(Venue) + bool(AgentTravel)
               + bool(FreeUpgrade) + bool(SharePrinting);
    }
};

// One bought case.
struct LootboxReward {
    QString LootboxBundleId;
    QList<Lootboxes::Rewards> Rewards;
    QString VenueId;  // the featured one
};

// --- What a case may hold

using ExpectedSkill = SkillReward;
using ExpectedInstantTravelCard = AgentTravelReward;
using ExpectedFreeUpgradeCard = FreeUpgradeReward;
using ExpectedSharePrintCardReward = SharePrintingReward;

struct ExpectedRandomShares {
    QString Category;
    qint32 Shares = 0;
    bool operator==(const ExpectedRandomShares&) const = default;
};

struct ExpectedRewards {
    std::optional<qint32> Coins;
    std::optional<qint32> Influence;
    std::optional<qint32> PremiumShares;
    std::optional<ExpectedSkill> Skill;
    std::optional<ExpectedRandomShares> RandomShares;
    std::optional<ExpectedInstantTravelCard> InstantTravelCard;
    std::optional<ExpectedFreeUpgradeCard> FreeUpgradeCard;
    std::optional<ExpectedSharePrintCardReward> PrintingCard;
    bool operator==(const ExpectedRewards&) const = default;
};

struct Loadout {
    qint32 Weight = 0;
    std::optional<ExpectedRewards> Rewards;
    bool operator==(const Loadout&) const = default;
};

struct PromotedInfo {
    Engine::DateTime Start;
    Engine::DateTime End;    // as sent: compare End.toUtc()
    qint32 ExtraAmount = 0;  // chests on top
    bool operator==(const PromotedInfo&) const = default;
};

// A case on offer.
struct LootboxBundle {
    QString Id;
    QString Sku;
    QList<Loadout> Loadouts;
    qint32 Amount = 0;  // chests
    std::optional<Lootboxes::PromotedInfo> PromotedInfo;
    QString VenueId;
    bool operator==(const LootboxBundle&) const = default;
};

// A group of promoted cases, and where it is shown.
struct PromotedLootboxData {
    enum class SlotTypes { None = 0, Bank = 1, PopUp = 2, Both = 3 };

    QList<LootboxBundle> Bundles;  // by priority; those without one last
    SlotTypes Slot = SlotTypes::None;
    QStringList BundlePriorities;

    bool IsShownIn(SlotTypes slot) const { return Slot == slot || Slot == SlotTypes::Both; }
};

struct LootboxConfigData {
    QStringList Skus;  // the store's ids of all cases
};

// The cases that the groups of a slot list in their priorities, in order.
QList<LootboxBundle> listedLootboxes(const QList<PromotedLootboxData>& groups, PromotedLootboxData::SlotTypes slot);

// What the map's button and the promotion popup show: the listed cases, else the first case of the first group.
QList<LootboxBundle> lootboxesForPopUp(const QList<PromotedLootboxData>& groups);

}  // namespace Game::Lootboxes
