#pragma once
#include "engine/async/task.h"

namespace Platform {

// The system's question whether the player may be tracked across programs. It is asked once; the answer is kept.
// `sdk tracking late 5` and the like order the fake about.
class TrackingConsent {
public:
    enum class Status : int { NOT_DETERMINED = 0, RESTRICTED = 1, DENIED = 2, AUTHORIZED = 3 };

    static TrackingConsent& Instance();

    Status GetStatus() const;
    // Always ends: a service that fails leaves the question open.
    Engine::Task<Status> Request();

    Status answer = Status::AUTHORIZED;  // what the player will say
    void Forget();
};

}  // namespace Platform
