/*
 * Models for upgrade cards: a card with its remaining uses and past usages, and the body that
 * names an upgrade and a venue.
 */
#pragma once
#include <QList>
#include <QString>

#include <optional>

namespace Server {

struct Usage {
    QString VenueID;
    // Text here, but a qint32 in PostUpgrade, so matching the two takes a conversion.
    QString UpgradeID;
    QString At;  // a date and time
    static void Fields(auto& model, auto& field)
    {
        field("venueID", model.VenueID);
        field("upgradeID", model.UpgradeID);
        field("at", model.At);
    }
};

struct UpgradeCard {
    QString Id;
    qint32 UsesLeft = 0;
    QString ExpiresAt;  // a date and time
    // May be missing altogether, which differs from a card with an empty list.
    std::optional<QList<Usage>> Usages;
    static void Fields(auto& model, auto& field)
    {
        field("id", model.Id);
        field("usesLeft", model.UsesLeft);
        field("expiresAt", model.ExpiresAt);
        field("usages", model.Usages);
    }
};

struct PostUpgrade {
    QString VenueID;
    qint32 UpgradeID = 0;
    static void Fields(auto& model, auto& field)
    {
        field("venueID", model.VenueID);
        field("upgradeID", model.UpgradeID);
    }
};

}  // namespace Server
