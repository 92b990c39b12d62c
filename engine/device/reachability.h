#pragma once
#include "engine/reactive/stream.h"

namespace Engine {

// Whether the device has a network at all. It counts as connected until somebody knows better.
class Reachability {
public:
    static Reachability& instance();

    Property<bool> isReachable{true};
    // Follows the system, where it tells.
    void followSystem();

private:
    Reachability() = default;
};

}  // namespace Engine
