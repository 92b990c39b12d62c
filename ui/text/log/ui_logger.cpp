/*
 * Collects log messages from any thread and shows the latest on the screen about once a second. A
 * listener placed in front of the current log handler adds each message to the shared Lines and
 * passes it on; the updateLogText() routine takes the waiting lines and redraws the text. The
 * routine runs only while the component is enabled, but the listener collects from creation on.
 * The spawner copies the logger into the scene on staging builds outside the editor.
 */
#include "ui/text/log/ui_logger.h"

#include "core/session/backend_environment.h"
#include "engine/device/platform.h"
#include "engine/object/scene.h"
#include "engine/text/culture.h"
#include "engine/text/logging.h"

#include <QTime>

#include <mutex>

namespace UI {

// Filled from any thread.
struct UILogger::Lines {
    std::mutex mutex;
    QStringList waiting;

    void Add(Engine::LogType type, const QString& text)
    {
        // Only the time of day is wanted; the date given below is a filler.
        const QTime now = QTime::currentTime();
        const QString time =
            Engine::Culture::current().timeOfDay(Engine::DateTime(1, 1, 1, now.hour(), now.minute(), now.second()));
        // Tags inside a message would otherwise be drawn and could break the colour tags put
        // around it.
        const QString plain = Engine::Markup::plain(text);
        QString line = QStringLiteral("<color=#808080>") + time + QStringLiteral(":</color> ");
        if (type == Engine::LogType::Log)
            line += plain;
        else if (type == Engine::LogType::Warning)
            line += QStringLiteral("<color=yellow>") + plain + QStringLiteral("</color>");
        else
            line += QStringLiteral("<color=red>") + plain + QStringLiteral("</color>");
        // The line is complete by now, so the lock covers no more than the append.
        const std::lock_guard lock(mutex);
        waiting += line;
    }
    QStringList Take()
    {
        const std::lock_guard lock(mutex);
        // Swaps in an empty list under the lock, so each line is handed out once and none is lost
        // between reading and clearing.
        return std::exchange(waiting, {});
    }
};

void UILogger::onCreated()
{
    Behaviour::onCreated();
    sb = std::make_shared<Lines>();
    if (logText)
        logText->setFit(false);  // the newest lines show, whatever hangs over

    // Passes everything on, also when the log on the screen is gone.
    struct Listener : Engine::LogHandler {
        std::shared_ptr<LogHandler> next;
        // Weak, because the handler can outlive the component: once sb is gone, lock() gives null
        // and messages are just passed on.
        std::weak_ptr<Lines> lines;
        void message(Engine::LogType type, const QString& format, const QList<Engine::TextArgument>& arguments) override
        {
            // A message without arguments is not run through fillText(), so braces in it stay as
            // they are.
            if (const auto open = lines.lock())
                open->Add(type, arguments.isEmpty() ? format : Engine::fillText(format, arguments).text);
            if (next)
                next->message(type, format, arguments);
        }
        void exception(const std::exception& error) override
        {
            if (const auto open = lines.lock())
                open->Add(Engine::LogType::Exception, QString::fromUtf8(error.what()));
            if (next)
                next->exception(error);
        }
    };
    const auto listener = std::make_shared<Listener>();
    // The handler in place must be read before setHandler() replaces it, or the chain to it would
    // be lost.
    listener->next = Engine::Log::handler();
    listener->lines = sb;
    Engine::Log::setHandler(listener);
}

void UILogger::onEnabled()
{
    Behaviour::onEnabled();
    if (shakeToggle)
        shakeToggle->OnShake.add({this, &UILogger::shakeToggle_OnShake});
    refresh = Engine::startRoutine(this, [this] { return updateLogText(); });
}

void UILogger::onDisabled()
{
    Behaviour::onDisabled();
    if (shakeToggle)
        shakeToggle->OnShake.remove({this, &UILogger::shakeToggle_OnShake});
    // Lines that arrive after this wait in sb and show once the component is enabled again.
    refresh.stop();
}

void UILogger::shakeToggle_OnShake()
{
    if (canvasUI)
        canvasUI->setActive(!canvasUI->isLive());
}

Engine::Task<> UILogger::updateLogText()
{
    constexpr double SECONDS = 1;
    while (logText) {
        if (const QStringList lines = sb->Take(); !lines.isEmpty()) {
            // Keeps the last MAX_LINES: 150 shown and 80 new make 230, so the first 30 go. With
            // fewer than 200 the start is held at 0.
            shown = (shown + lines).mid(std::max<qsizetype>(0, shown.size() + lines.size() - MAX_LINES));
            logText->setText(shown.join(u'\n'));
        }
        co_await Engine::delay(SECONDS);
    }
}

void UILoggerSpawner::onCreated()
{
    Behaviour::onCreated();
    if (Core::BackendEnvironmentInterpreter::IsStaging() && !Engine::Platform::instance().isEditor())
        Engine::Scene::instance().copy(logger, object());
}

}  // namespace UI
