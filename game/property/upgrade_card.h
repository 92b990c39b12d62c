/*
 * A card that pays for upgrades, with its remaining uses and a list of usages.
 */
#pragma once
#include "game/rewards/usable_data.h"

#include <QList>

namespace Game {

struct Usage {
    QString VenueID;
    QString UpgradeID;
    Engine::DateTime At;
};

struct UpgradeCard : IUsableData {
    qint32 Upgrades = 0;  // uses left
    QList<Usage> Usages;

    Server::CardType Type() const override { return Server::CardType::FREE_UPGRADE; }
    // The member pointer selects the count to lower; the method is const, so this object keeps its
    // own count.
    UsableDataPtr AfterUse() const override { return withOneLess(*this, &UpgradeCard::Upgrades); }
};

}  // namespace Game
