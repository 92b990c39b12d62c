#pragma once
#include "engine/text/text_format.h"

namespace Engine {

enum class LogType : int { Error, Assert, Warning, Log, Exception };

// Takes what the program logs; calls come from any thread.
class LogHandler {
public:
    virtual ~LogHandler() = default;
    // The unfilled text with its arguments: fillText joins them.
    virtual void message(LogType type, const QString& format, const QList<TextArgument>& arguments) = 0;
    virtual void exception(const std::exception& error) = 0;
};

// A text of the log, or its format.
struct LogText : QString {
    LogText(const QString& text) : QString(text) {}
    LogText(const char* text) : QString(QString::fromUtf8(text)) {}
};

// The program's log. A text without arguments is taken as it is; with arguments it is a format for fillText.
class Log {
public:
    template <class... Arguments>
    static void info(const LogText& text, const Arguments&... arguments)
    {
        write(LogType::Log, text, {TextArgument(arguments)...});
    }
    template <class... Arguments>
    static void warning(const LogText& text, const Arguments&... arguments)
    {
        write(LogType::Warning, text, {TextArgument(arguments)...});
    }
    template <class... Arguments>
    static void error(const LogText& text, const Arguments&... arguments)
    {
        write(LogType::Error, text, {TextArgument(arguments)...});
    }
    static void exception(const std::exception& error);
    static void write(LogType type, const QString& text, const QList<TextArgument>& arguments);

    // The first handler writes to the console. Whoever sets another keeps the former one to pass messages on.
    static std::shared_ptr<LogHandler> handler();
    static void setHandler(std::shared_ptr<LogHandler> handler);
    // From now on messages of Qt and of the engine's inside take the same way.
    static void takeQtMessages();
};

}  // namespace Engine
