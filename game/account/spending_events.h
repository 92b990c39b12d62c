#pragma once
#include "engine/reactive/event.h"

#include <QString>

namespace Game {

// What the player service raises and promotions listen to: an offer may follow a gain, a loss or a purchase.
struct SpendingEvents {
    // The difference between two fetched balances.
    static Engine::Event<qint64>& CoinsBalanceDidChange();
    // After each attempt, whatever its outcome.
    static Engine::Event<const QString&>& BoughtSkill();
};

}  // namespace Game
