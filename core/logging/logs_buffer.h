#pragma once
#include "engine/reactive/event.h"
#include "engine/text/logging.h"

#include <QMutex>

#include <deque>
#include <memory>

namespace Core {
class ILoggerConfig;
}

namespace Core {

// Stands before the program's log: keeps the newest messages in memory, and passes them on to the console as far as the
// configuration allows. Tokens, mail addresses and positions read *** in both, whoever logged them. Any thread may log.
class LogsBuffer : public Engine::LogHandler {
public:
    struct LogItem {
        Engine::LogType logType = Engine::LogType::Log;
        Engine::DateTime time;  // local
        QString message;
        QString ToString() const;
    };
    using Listener = Engine::Action<const LogItem&>;

    // Absent until the first Init.
    static std::shared_ptr<LogsBuffer> Instance();
    // Also takes over Qt's own messages. A second call keeps the buffer, empties it and takes the new settings.
    static void Init(const ILoggerConfig* config);

    // Listeners are called on the thread that logs.
    static void AddOnLog(const Listener& listener);
    static void RemoveOnLog(const Listener& listener);

    std::vector<LogItem> Logs() const;  // oldest first
    void ClearBufferedLogs();

    void message(Engine::LogType type, const QString& format, const QList<Engine::TextArgument>& arguments) override;
    void exception(const std::exception& error) override;

private:
    struct Settings {
        std::size_t bufferSize = 1000;
        Engine::LogType bufferLogLevel = Engine::LogType::Log;
        bool shouldLogToConsole = true;
        Engine::LogType consoleLogLevel = Engine::LogType::Log;
    };
    explicit LogsBuffer(std::shared_ptr<Engine::LogHandler> previous) : m_previous(std::move(previous)) {}
    Settings settings() const;
    void keep(Engine::LogType type, const QString& text, std::size_t limit);

    const std::shared_ptr<Engine::LogHandler> m_previous;
    mutable QMutex m_mutex;
    Settings m_settings;
    std::deque<LogItem> m_items;
};

}  // namespace Core
