/*
 * Sends texts and exceptions to one shared handler, at first a Console. Log's functions fetch that
 * handler under a lock and call it after the lock is released. Once takeQtMessages has run, Qt's
 * messages enter through takeFromQt and take the same way, and Console prints through the handler
 * Qt had before.
 */
#include "engine/text/logging.h"

#include <QMutex>
#include <QtDebug>

#include <atomic>

namespace Engine {
namespace {

// Where Qt's messages went before they were taken over.
std::atomic<QtMessageHandler> qtConsole = nullptr;

class Console : public LogHandler {
    void message(LogType type, const QString& format, const QList<TextArgument>& arguments) override
    {
        // Not filled(): that logs a fault through Log, which would lead back here. On a fault,
        // text is the unfilled format, so it still gets printed.
        const FilledText filled = fillText(format, arguments);
        print(type, filled.text);
        if (!filled.fault.isEmpty())
            print(LogType::Error, QStringLiteral("Cannot fill the text above: ") + filled.fault);
    }
    void exception(const std::exception& error) override { print(LogType::Exception, QString::fromUtf8(error.what())); }

    static void print(LogType type, const QString& text)
    {
        const QtMsgType qtType = type == LogType::Log       ? QtInfoMsg
                                 : type == LogType::Warning ? QtWarningMsg
                                                            : QtCriticalMsg;
        // Not through Qt's own functions then: they would come back here.
        if (const QtMessageHandler console = qtConsole)
            console(qtType, QMessageLogContext(), text);
        else
            QDebug(qtType).noquote() << text;
    }
};

struct Current {
    QMutex mutex;
    std::shared_ptr<LogHandler> handler = std::make_shared<Console>();
};

Current& current()
{
    // Never destroyed: messages come until the very end of the program.
    static Current& instance = *new Current;
    return instance;
}

void takeFromQt(QtMsgType type, const QMessageLogContext&, const QString& text)
{
    const bool quiet = type == QtDebugMsg || type == QtInfoMsg;
    Log::write(quiet ? LogType::Log : type == QtWarningMsg ? LogType::Warning : LogType::Error, text, {});
}

}  // namespace

void Log::write(LogType type, const QString& text, const QList<TextArgument>& arguments)
{
    // The text becomes an argument itself, so braces in it, as in "a {b}", are not taken for
    // places.
    if (arguments.isEmpty())
        handler()->message(type, QStringLiteral("{0}"), {text});
    else
        handler()->message(type, text, arguments);
}

void Log::exception(const std::exception& error) { handler()->exception(error); }

std::shared_ptr<LogHandler> Log::handler()
{
    // The lock covers only the copy. The caller's shared_ptr keeps the handler alive if another
    // thread replaces it meanwhile.
    const QMutexLocker lock(&current().mutex);
    return current().handler;
}

void Log::setHandler(std::shared_ptr<LogHandler> handler)
{
    const QMutexLocker lock(&current().mutex);
    current().handler = std::move(handler);
}

void Log::takeQtMessages()
{
    const QtMessageHandler former = qInstallMessageHandler(takeFromQt);
    // On a second call the former handler is takeFromQt itself; kept as the console, it would send
    // each printed line back into the log without end.
    if (former != takeFromQt)
        qtConsole = former;
}

}  // namespace Engine
