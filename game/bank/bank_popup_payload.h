#pragma once
#include "game/navigation/payload.h"

#include <QtGlobal>

namespace Game {

// The popup that offers the coins that a player lacks. Opened by Shortfall::Coins.
struct BankPopupPayload : IPopupPayload {
    explicit BankPopupPayload(qint64 coinsToBuy) : CoinsToBuy(coinsToBuy) {}

    qint64 CoinsToBuy;
};

}  // namespace Game
