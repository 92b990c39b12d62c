#pragma once
#include "engine/async/task.h"
#include "engine/device/augmented_reality.h"

namespace Map {

using State = Engine::AugmentedReality::State;

// Whether the device can show things in its camera's picture. The device's side is the fake service "ar".
struct SupportChecker {
    static State Status() { return Engine::AugmentedReality::state().value(); }
    static Engine::Task<State> CheckSupport();
    // A refused or failed installation leaves NeedsInstall.
    static Engine::Task<State> Install();
};

}  // namespace Map
