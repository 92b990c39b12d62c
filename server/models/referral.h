/*
 * Models for JSON about referrals: what a link grants, who sent it, and the report that a link was
 * opened. Each struct lists its members in a static Fields template, which hands a visitor the
 * wire name and the member in turn, so one list can serve for both reading and writing.
 * LinkConfirmation gathers the rewards and the referrer, while ReferralLinkOpen wraps two ids in a
 * LinkPayload.
 */
#pragma once
#include "engine/text/date_time.h"

#include <QList>
#include <QString>

#include <optional>

namespace Server {

// What is granted follows from the members that are there.
struct RewardsList {
    QString Currency;
    // An optional keeps a missing number apart from a 0 that was sent. The text members have no
    // such state and can only be tested for being empty.
    std::optional<qint32> Amount;
    QString Avatar;
    QString Skill;
    std::optional<qint32> Levels;
    std::optional<qint32> Upgrades;
    QString Duration;  // ISO 8601
    std::optional<qint32> Shares;
    std::optional<qint32> Uses;
    static void Fields(auto& model, auto& field)
    {
        field("currency", model.Currency);
        field("amount", model.Amount);
        field("avatar", model.Avatar);
        field("skill", model.Skill);
        field("levels", model.Levels);
        field("upgrades", model.Upgrades);
        field("duration", model.Duration);
        field("shares", model.Shares);
        field("uses", model.Uses);
    }
};

struct ReferrerPlayer {
    QString PlayerID;
    QString Name;
    QString Photo;
    QString PhotoSmall;
    QString Avatar;
    qint32 Level = 0;
    Engine::DateTime JoinDate;
    static void Fields(auto& model, auto& field)
    {
        field("playerID", model.PlayerID);
        field("name", model.Name);
        field("photo", model.Photo);
        field("photo_small", model.PhotoSmall);
        field("avatar", model.Avatar);
        field("level", model.Level);
        field("joinDate", model.JoinDate);
    }
};

struct LinkConfirmation {
    QString CampaignID;
    std::optional<QList<RewardsList>> Rewards;
    // The type is qualified because the member bears the same name and hides it inside the struct.
    std::optional<Server::ReferrerPlayer> ReferrerPlayer;
    static void Fields(auto& model, auto& field)
    {
        field("campaignID", model.CampaignID);
        field("rewards", model.Rewards);
        field("referrerPlayer", model.ReferrerPlayer);
    }
};

struct LinkPayload {
    QString CampaignID;
    QString ReferrerPlayerID;
    static void Fields(auto& model, auto& field)
    {
        field("campaignID", model.CampaignID);
        field("referrerPlayerID", model.ReferrerPlayerID);
    }
};

struct ReferralLinkOpen {
    Server::LinkPayload LinkPayload;
    // This constructor takes away the default one, so both ids are needed to make the object. They
    // are both QString and fill LinkPayload in its order of declaration: swapping them would
    // compile.
    ReferralLinkOpen(const QString& campaignID, const QString& referrerPlayerID)
        : LinkPayload{campaignID, referrerPlayerID}
    {
    }
    static void Fields(auto& model, auto& field) { field("linkPayload", model.LinkPayload); }
};

}  // namespace Server
