/*
 * Describes lootbox bundles, their promotion and the rewards they bring. A PromotedLootboxData
 * holds bundles, a bundle holds loadouts, and a loadout pairs a weight with ExpectedRewards;
 * LootboxReward holds a list of Rewards instead. The two reward forms use the same keys and differ
 * in randomShares, which names a category in the expected form and a venue in the other. Aliases
 * let both forms share the card and skill structs.
 */
#pragma once
#include "engine/text/date_time.h"

#include <QList>
#include <QString>
#include <QStringList>

#include <optional>

namespace Server::Lootboxes {

struct LootboxConfigData {
    std::optional<QStringList> Skus;
    static void Fields(auto& model, auto& field) { field("skus", model.Skus); }
};

// Also stands for ExpectedSkill, so a field added here shows up in both reward forms.
struct Skill {
    QString Name;
    std::optional<qint32> Levels;
    static void Fields(auto& model, auto& field)
    {
        field("name", model.Name);
        field("levels", model.Levels);
    }
};

using ExpectedSkill = Skill;

struct ExpectedRandomShares {
    QString Category;
    std::optional<qint32> Shares;
    static void Fields(auto& model, auto& field)
    {
        field("category", model.Category);
        field("shares", model.Shares);
    }
};

// Four names lead to this one struct: travel cards and free upgrade cards, each in the expected
// and the plain form. They are the same type to the compiler, so overloads can't tell them apart
// and a new field reaches all four.
struct InstantTravelCard {
    std::optional<qint32> Usages;
    // Held as text and not parsed here; two hours are written PT2H.
    QString Duration;  // ISO 8601
    static void Fields(auto& model, auto& field)
    {
        field("usages", model.Usages);
        field("duration", model.Duration);
    }
};

using ExpectedInstantTravelCard = InstantTravelCard;
using ExpectedFreeUpgradeCard = InstantTravelCard;

// The fields of InstantTravelCard plus shares. It is a type of its own so that the other cards
// don't get a shares key.
struct PrintingCard {
    std::optional<qint32> Usages;
    QString Duration;  // ISO 8601
    std::optional<qint64> Shares;
    static void Fields(auto& model, auto& field)
    {
        field("usages", model.Usages);
        field("duration", model.Duration);
        field("shares", model.Shares);
    }
};

using ExpectedPrintingCard = PrintingCard;

struct ExpectedRewards {
    std::optional<qint32> Coins;
    std::optional<qint32> Influence;
    // The Expected alias needs no qualification, as its name differs from the member's. Rewards
    // below has to write Lootboxes::Skill for the same type.
    std::optional<ExpectedSkill> Skill;
    std::optional<qint32> PremiumShares;
    std::optional<ExpectedRandomShares> RandomShares;
    std::optional<ExpectedInstantTravelCard> InstantTravelCard;
    std::optional<ExpectedFreeUpgradeCard> FreeUpgradeCard;
    std::optional<ExpectedPrintingCard> PrintingCard;
    static void Fields(auto& model, auto& field)
    {
        field("coins", model.Coins);
        field("influence", model.Influence);
        field("skill", model.Skill);
        field("premiumShares", model.PremiumShares);
        field("randomShares", model.RandomShares);
        field("instantTravelCard", model.InstantTravelCard);
        field("freeUpgradeCard", model.FreeUpgradeCard);
        field("printingCard", model.PrintingCard);
    }
};

struct Loadout {
    // A missing weight stays empty instead of becoming 0. Nothing here fixes the sum of the
    // weights in a bundle.
    std::optional<qint32> Weight;
    std::optional<ExpectedRewards> Rewards;
    static void Fields(auto& model, auto& field)
    {
        field("weight", model.Weight);
        field("rewards", model.Rewards);
    }
};

struct PromotedInfo {
    Engine::DateTime Start;
    Engine::DateTime End;
    std::optional<qint32> ExtraAmount;
    static void Fields(auto& model, auto& field)
    {
        field("start", model.Start);
        field("end", model.End);
        field("extraAmount", model.ExtraAmount);
    }
};

struct LootboxBundle {
    QString Id;
    QString Sku;
    // A missing list and an empty one are two different states, so test the optional before
    // walking the list.
    std::optional<QList<Loadout>> Loadouts;
    std::optional<qint32> Amount;
    std::optional<Lootboxes::PromotedInfo> PromotedInfo;
    // A plain string, so absence shows as an empty text and not as an empty optional.
    QString VenueId;
    static void Fields(auto& model, auto& field)
    {
        field("id", model.Id);
        field("sku", model.Sku);
        field("loadouts", model.Loadouts);
        field("amount", model.Amount);
        field("promotedInfo", model.PromotedInfo);
        field("venueId", model.VenueId);
    }
};

struct PromotedLootboxData {
    std::optional<QList<LootboxBundle>> Bundles;
    // Kept as text instead of an enum, so an unknown slot is held as it came.
    QString Slot;                                 // "bank", "popup", "both" or anything else for none
    // The order of Bundles is not the order of display. With bundles a, b and priorities b, a, the
    // bundle b comes first. Nothing in this struct ties the two lists together, so an id may have
    // no bundle and a lookup must allow for that.
    std::optional<QStringList> BundlePriorities;  // ids in the order of display
    static void Fields(auto& model, auto& field)
    {
        field("bundles", model.Bundles);
        field("slot", model.Slot);
        field("bundlePriorities", model.BundlePriorities);
    }
};

struct VenueShares {
    QString VenueId;
    std::optional<qint32> Shares;
    static void Fields(auto& model, auto& field)
    {
        field("venueId", model.VenueId);
        field("shares", model.Shares);
    }
};

using FreeUpgradeCard = InstantTravelCard;

// Parallels ExpectedRewards key by key. A new kind of reward has to be added to both structs, to
// the members as well as to Fields.
struct Rewards {
    std::optional<qint32> Coins;
    std::optional<qint32> Influence;
    std::optional<Lootboxes::Skill> Skill;
    std::optional<qint32> PremiumShares;
    // The one member whose type differs from the expected form: the shares belong to a certain
    // venue, no longer to a category.
    std::optional<VenueShares> RandomShares;
    std::optional<Lootboxes::InstantTravelCard> InstantTravelCard;
    std::optional<Lootboxes::FreeUpgradeCard> FreeUpgradeCard;
    std::optional<Lootboxes::PrintingCard> PrintingCard;
    static void Fields(auto& model, auto& field)
    {
        field("coins", model.Coins);
        field("influence", model.Influence);
        field("skill", model.Skill);
        field("premiumShares", model.PremiumShares);
        field("randomShares", model.RandomShares);
        // This line and the next pass members of the same type, so swapping them would still
        // compile; check the key against the member when editing.
        field("instantTravelCard", model.InstantTravelCard);
        field("freeUpgradeCard", model.FreeUpgradeCard);
        field("printingCard", model.PrintingCard);
    }
};

struct LootboxReward {
    QString BundleId;
    // One entry is a whole Rewards object, which may itself fill several kinds of reward at once.
    std::optional<QList<Lootboxes::Rewards>> Rewards;
    QString VenueId;
    static void Fields(auto& model, auto& field)
    {
        field("bundleId", model.BundleId);
        field("rewards", model.Rewards);
        field("venueId", model.VenueId);
    }
};

}  // namespace Server::Lootboxes
