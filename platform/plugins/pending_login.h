#pragma once
#include "engine/text/logging.h"

#include <functional>
#include <utility>

namespace Plugins {

// A sign-in that another application of the phone answers. One runs at a time.
struct PendingLogin {
    std::function<void(bool success, const QString& message)> OnMessageReceived;
    bool isRunning = false;

    bool begin() { return !std::exchange(isRunning, true); }
    void finish(const char* service, bool success, const QString& message)
    {
        isRunning = false;
        // The message of a success is a token.
        Engine::Log::info(QStringLiteral("{0} login {1}: ***"), service, success ? "succeeded" : "failed");
        if (OnMessageReceived)
            OnMessageReceived(success, message);
    }
};

}  // namespace Plugins
