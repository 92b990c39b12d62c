#pragma once
#include "engine/text/date_time.h"

#include <QList>
#include <QString>

// Offers that the backend has put together for one player: as much of them as the client shows.
namespace Bank {

// A picture, by its address or its name, and where the template shows it.
struct Entry {
    QString Placement;
    QString Value;
};

struct Reward {
    QString SlotId;
    QString SlotType;  // "currency" or "skill"
    QString Code;      // "coins", "cash" or a skill
    qint32 Quantity = 0;
};

struct Offer {
    QString Id;
    QString BlueprintCode;     // names its template
    Engine::DateTime EndDate;  // UTC
    QList<Entry> Images;
    QList<Reward> Rewards;
    QString ProductID;
};

struct Nominations {
    QString NominationID;
    QList<Offer> Offers;  // in the backend's order
};

}  // namespace Bank
