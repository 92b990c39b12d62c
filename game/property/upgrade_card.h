#pragma once
#include "game/rewards/usable_data.h"

#include <QList>

namespace Models::Upgrades {

struct Usage {
    QString VenueID;
    QString UpgradeID;
    Engine::DateTime At;
};

struct UpgradeCard : Inventory::IUsableData {
    qint32 Upgrades = 0;  // uses left
    QList<Usage> Usages;

    ::Config::CardType Type() const override { return ::Config::CardType::FREE_UPGRADE; }
    Inventory::UsableDataPtr AfterUse() const override { return withOneLess(*this, &UpgradeCard::Upgrades); }
};

}  // namespace Models::Upgrades
