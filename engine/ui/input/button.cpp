/*
 * Raises onClick for pointer clicks and calls from code alike.
 */
#include "engine/ui/input/button.h"

namespace Engine {

void Button::click()
{
    if (isLive() && isUsable())
        onClick.raise();
}

void Button::onPointerClick(const PointerEvent&) { click(); }

}  // namespace Engine
