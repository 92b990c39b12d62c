#pragma once
#include "engine/async/task.h"
#include "game/account/discount_price.h"
#include "game/navigation/payload.h"

#include <QColor>

#include <functional>

namespace UI::Screens::Portfolio {

// The upgrade that a popup offers.
struct UpgradePayload : UI::Widget::IPopupPayload {
    QString PropertyID;
    QString PropertyName;
    qint32 UpgradeID = 0;
    Models::Discount::Price Price;  // coins
    qint64 BonusRent = 0;           // percent
    bool IsDiscount = false;
    QString UpgradeName;  // a key, with "." for "_"
    QString SpriteName;
    QColor CollectionColor;
    std::function<Engine::Task<>()> OnUpgradeBought;
};

}  // namespace UI::Screens::Portfolio
