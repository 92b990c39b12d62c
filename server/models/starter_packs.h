/*
 * Models for starter packs: the offers to show, the rewards of each pack and a player's dates for
 * them. StarterPacks lists offers by bundle id, and StarterPackConfig lists what a pack's id
 * grants.
 */
#pragma once
#include <QList>
#include <QString>

#include <optional>

namespace Server {

struct StartingOffers {
    QString BundleId;
    QString Name;
    static void Fields(auto& model, auto& field)
    {
        field("bundleId", model.BundleId);
        field("name", model.Name);
    }
};

struct StarterPacks {
    QString IconUrl;
    // Qualified because the member hides its element type. The optional tells a missing list from
    // an empty one.
    std::optional<QList<Server::StartingOffers>> StartingOffers;
    static void Fields(auto& model, auto& field)
    {
        field("iconUrl", model.IconUrl);
        field("starting_offers", model.StartingOffers);
    }
};

// Each kind of grant has a member of its own, so a reward of {"coin": 500} sets Coin and leaves
// the other numbers without a value, which is not the same as 0.
struct StarterPackReward {
    std::optional<qint64> Coin;
    std::optional<qint64> Cash;
    std::optional<qint64> Levels;             // of the named skill
    std::optional<qint64> AllSkillsByLevels;  // of every skill
    QString SkillName;
    static void Fields(auto& model, auto& field)
    {
        field("coin", model.Coin);
        field("cash", model.Cash);
        field("levels", model.Levels);
        field("allSkillsByLevels", model.AllSkillsByLevels);
        field("skillName", model.SkillName);
    }
};

struct StarterPackConfig {
    QString Id;
    std::optional<QList<StarterPackReward>> Rewards;
    static void Fields(auto& model, auto& field)
    {
        field("id", model.Id);
        field("rewards", model.Rewards);
    }
};

struct PlayerState {
    QString PlayerID;
    // Both dates are kept as text and need parsing before they are compared with a clock.
    QString ExpiresAt;   // a date and time
    QString BoughtDate;  // a date and time
    static void Fields(auto& model, auto& field)
    {
        field("playerID", model.PlayerID);
        field("expiresAt", model.ExpiresAt);
        field("boughtDate", model.BoughtDate);
    }
};

}  // namespace Server
