#pragma once
#include "engine/async/task.h"
#include "engine/text/big_integer.h"
#include "game/navigation/payload.h"

#include <functional>

namespace Game {

// What the popup that collects rent is opened with.
struct CollectRentPayload : IPopupPayload {
    Engine::BigInteger CashToCollect;
    Engine::BigInteger LostCash;
    qint32 RecoveryCostCoins = 0;
    std::function<Engine::Task<>()> OnRefresh;  // after the collection, before the popup closes
    bool IsOpenedFromDashboard = false;
};

}  // namespace Game
