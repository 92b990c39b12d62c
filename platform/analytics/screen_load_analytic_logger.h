#pragma once
#include "engine/async/main_loop.h"

#include <QString>

#include <chrono>
#include <optional>

namespace Platform {

// Measures how long something takes to load and reports it once: as complete, as failed, or as failed when the time has
// run out. Starting it again discards the run before; disposing it reports nothing.
class ScreenLoadAnalyticLogger {
public:
    ScreenLoadAnalyticLogger(const QString& sourceScreen, qint64 expirationMilliseconds);
    ~ScreenLoadAnalyticLogger() { Dispose(); }
    ScreenLoadAnalyticLogger(const ScreenLoadAnalyticLogger&) = delete;
    ScreenLoadAnalyticLogger& operator=(const ScreenLoadAnalyticLogger&) = delete;

    ScreenLoadAnalyticLogger& StartLogging();
    void LogComplete();
    void LogFailed();
    void Dispose();

private:
    std::optional<qint64> stop(const char* caller);
    void report(qint64 milliseconds, bool success) const;

    const QString sourceScreen;
    const qint64 expirationMilliseconds;
    std::optional<std::chrono::nanoseconds> started;
    Engine::MainLoop::Ticket expiration;
};

}  // namespace Platform
