#pragma once
#include "engine/reactive/stream.h"

namespace Engine {

// How far the device is with showing things in its camera's picture. Nothing here serves that, so every device counts
// as unsupported until somebody sets another state.
struct AugmentedReality {
    // In this order: from Ready on it can be used.
    enum class State {
        None,
        Unsupported,
        CheckingAvailability,
        NeedsInstall,
        Installing,
        Ready,
        Initializing,
        Tracking
    };

    static Property<State>& state()
    {
        static Property<State> state(State::Unsupported);
        return state;
    }
};

}  // namespace Engine
