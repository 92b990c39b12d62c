#pragma once
#include "engine/ui/input/input.h"

namespace UI {

struct UIHelpers {
    // Whether the touch belongs to the interface, and not to the map behind it.
    static bool IsPointerOverUIObject() { return Engine::Input::instance().isOverInterface(); }
};

}  // namespace UI
