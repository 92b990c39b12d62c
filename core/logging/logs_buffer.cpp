#include "core/logging/logs_buffer.h"

#include "core/logging/logger_config.h"
#include "engine/device/platform.h"
#include "server/request/exchange_text.h"

#include <QDateTime>

#include <vector>

namespace Core {
namespace {

#ifdef QT_NO_DEBUG
constexpr bool IS_DEBUG_BUILD = false;
#else
constexpr bool IS_DEBUG_BUILD = true;
#endif

struct Shared {
    QMutex mutex;
    std::shared_ptr<LogsBuffer> instance;
    std::vector<LogsBuffer::Listener> listeners;
};

Shared& shared()
{
    // Never destroyed: messages come until the very end of the program.
    static Shared& instance = *new Shared;
    return instance;
}

}  // namespace

QString LogsBuffer::LogItem::ToString() const
{
    return Engine::filled(QStringLiteral("[{0}][{1}] {2}"), time, logType, message);
}

std::shared_ptr<LogsBuffer> LogsBuffer::Instance()
{
    const QMutexLocker lock(&shared().mutex);
    return shared().instance;
}

void LogsBuffer::Init(const ILoggerConfig* config)
{
    Settings settings;
    if (config) {
        settings = {std::size_t(std::max(config->BufferSize(), 0)), config->BufferLogLevel(),
                    config->ShouldLogToConsole(), config->ConsoleLogLevel()};
    }
    if (IS_DEBUG_BUILD && !Engine::Platform::instance().isEditor())
        settings.shouldLogToConsole = true;

    std::shared_ptr<LogsBuffer> buffer = Instance();
    const bool isNew = !buffer;
    if (isNew)
        buffer.reset(new LogsBuffer(Engine::Log::handler()));
    {
        const QMutexLocker lock(&buffer->m_mutex);
        buffer->m_items.clear();
        buffer->m_settings = settings;
    }
    if (isNew) {
        const QMutexLocker lock(&shared().mutex);
        shared().instance = buffer;
        Engine::Log::setHandler(buffer);
    }
    Engine::Log::takeQtMessages();
}

void LogsBuffer::AddOnLog(const Listener& listener)
{
    const QMutexLocker lock(&shared().mutex);
    shared().listeners.push_back(listener);
}

void LogsBuffer::RemoveOnLog(const Listener& listener)
{
    const QMutexLocker lock(&shared().mutex);
    std::erase(shared().listeners, listener);
}

std::vector<LogsBuffer::LogItem> LogsBuffer::Logs() const
{
    const QMutexLocker lock(&m_mutex);
    return {m_items.begin(), m_items.end()};
}

void LogsBuffer::ClearBufferedLogs()
{
    const QMutexLocker lock(&m_mutex);
    m_items.clear();
}

LogsBuffer::Settings LogsBuffer::settings() const
{
    const QMutexLocker lock(&m_mutex);
    return m_settings;
}

void LogsBuffer::message(Engine::LogType type, const QString& format, const QList<Engine::TextArgument>& arguments)
{
    const Settings current = settings();
    const bool isShown = current.shouldLogToConsole && type <= current.consoleLogLevel;
    const bool isKept = type <= current.bufferLogLevel;
    if (!isShown && !isKept)
        return;
    const QString text = Engine::fillText(format, arguments).text;
    const QString clean = Server::withoutSecrets(text);
    if (isKept)
        keep(type, clean, current.bufferSize);
    if (!isShown)
        return;
    if (clean == text)
        m_previous->message(type, format, arguments);
    else
        m_previous->message(type, QStringLiteral("{0}"), {clean});
}

void LogsBuffer::exception(const std::exception& error)
{
    const Settings current = settings();
    const QString clean = Server::withoutSecrets(QString::fromUtf8(error.what()));
    keep(Engine::LogType::Exception, clean, current.bufferSize);
    if (current.shouldLogToConsole)
        m_previous->exception(std::runtime_error(clean.toStdString()));
}

void LogsBuffer::keep(Engine::LogType type, const QString& text, std::size_t limit)
{
    // The system's own clock: the program's is for the main thread.
    const qint64 now = QDateTime::currentMSecsSinceEpoch();
    const LogItem item{type, Engine::DateTime::fromUnixMilliseconds(now).toLocal(), text};
    {
        const QMutexLocker lock(&m_mutex);
        m_items.push_back(item);
        while (m_items.size() > limit)
            m_items.pop_front();
    }
    std::vector<Listener> listeners;
    {
        const QMutexLocker lock(&shared().mutex);
        listeners = shared().listeners;
    }
    for (const Listener& listener : listeners)
        listener(item);
}

}  // namespace Core
