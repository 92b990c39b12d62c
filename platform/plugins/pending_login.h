#pragma once
#include "engine/text/logging.h"

#include <functional>
#include <utility>

namespace Platform {

// A sign-in that another application of the phone answers. One runs at a time.
struct PendingLogin {
    std::function<void(bool success, const QString& message)> OnMessageReceived;
    bool isRunning = false;

    bool Begin() { return !std::exchange(isRunning, true); }
    void Finish(const char* service, bool success, const QString& message)
    {
        isRunning = false;
        // The message of a success is a token.
        Engine::Log::info("{0} login {1}: ***", service, success ? "succeeded" : "failed");
        if (OnMessageReceived)
            OnMessageReceived(success, message);
    }
};

}  // namespace Platform
