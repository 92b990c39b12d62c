#pragma once

#include "engine/ui/motion/tween.h"

namespace Engine {

struct RotationShaking {
    double strength = 10;    // degrees to either side
    int perSecond = 10;      // how often it changes its direction
    double randomness = 90;  // 0: every swing goes all the way; 90: some hardly leave the middle
    bool fadeOut = true;
};

// Rocks an object about the angle that it has when the tween begins, and ends there.
Tween shakeRotation(Behaviour* object, double seconds, const RotationShaking& how);

}  // namespace Engine
