#pragma once
#include "engine/async/task.h"
#include "game/account/discount_price.h"
#include "game/navigation/payload.h"

#include <QColor>

#include <functional>

namespace Game {

// The upgrade that a popup offers.
struct UpgradePayload : IPopupPayload {
    QString PropertyID;
    QString PropertyName;
    qint32 UpgradeID = 0;
    Discount::Price Price;  // coins
    qint64 BonusRent = 0;   // percent
    bool IsDiscount = false;
    QString UpgradeName;  // a key, with "." for "_"
    QString SpriteName;
    QColor CollectionColor;
    std::function<Engine::Task<>()> OnUpgradeBought;
};

}  // namespace Game
