/*
 * Holds one instance of each event for the whole process, created on first use, so that raisers
 * and listeners share it.
 */
#include "game/account/spending_events.h"

namespace Game {

Engine::Event<qint64>& SpendingEvents::CoinsBalanceDidChange()
{
    static Engine::Event<qint64> event;
    return event;
}

Engine::Event<const QString&>& SpendingEvents::BoughtSkill()
{
    static Engine::Event<const QString&> event;
    return event;
}

}  // namespace Game
