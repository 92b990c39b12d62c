#pragma once
#include "engine/async/task.h"
#include "engine/text/big_integer.h"
#include "game/navigation/payload.h"

#include <functional>

namespace UI::Popups {

// What the popup that collects rent is opened with.
struct CollectRentPayload : UI::Widget::IPopupPayload {
    Engine::BigInteger CashToCollect;
    Engine::BigInteger LostCash;
    qint32 RecoveryCostCoins = 0;
    std::function<Engine::Task<>()> OnRefresh;  // after the collection, before the popup closes
    bool IsOpenedFromDashboard = false;
};

}  // namespace UI::Popups
