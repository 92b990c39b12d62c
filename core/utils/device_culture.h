#pragma once
#include "engine/text/culture.h"

namespace Core {

struct Culture {
    // The device's culture, or else that of its language, or else the invariant one.
    static Engine::Culture GetCultureInfo();
};

}  // namespace Core
