#pragma once
#include "engine/object/behaviour.h"
#include "game/navigation/payload.h"

#include <QtGlobal>

namespace UI::Popups {

// The popup that offers the coins that a player lacks. Opened by Shortfall::Coins.
struct BankPopupPayload : Widget::IPopupPayload {
    explicit BankPopupPayload(qint64 coinsToBuy, Engine::Behaviour* needing = nullptr)
        : CoinsToBuy(coinsToBuy), IsForSomething(needing), Needing(needing)
    {
    }

    qint64 CoinsToBuy;
    bool IsForSomething;
    Engine::Ref<Engine::Behaviour> Needing;  // the button that the coins are for
};

}  // namespace UI::Popups
