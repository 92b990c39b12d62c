/*
 * Starts a repeating timer on each pointer press and calls OnHeld at every tick until release or
 * hiding.
 */
#include "dashboard/home/long_press.h"

#include "engine/reactive/operators.h"

namespace Dashboard {

void LongPress::onPointerDown(const Engine::PointerEvent&)
{
    m_wasHeld = false;
    const auto held = [this](qint64) {
        m_wasHeld = true;
        OnHeld();
    };
    m_ticks = Engine::interval(Period).subscribe(held).untilHidden(this);
}

}  // namespace Dashboard
