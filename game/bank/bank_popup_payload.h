#pragma once
#include "game/navigation/payload.h"

#include <QtGlobal>

namespace UI::Popups {

// The popup that offers the coins that a player lacks. Opened by Shortfall::Coins.
struct BankPopupPayload : Widget::IPopupPayload {
    explicit BankPopupPayload(qint64 coinsToBuy) : CoinsToBuy(coinsToBuy) {}

    qint64 CoinsToBuy;
};

}  // namespace UI::Popups
