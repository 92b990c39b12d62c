/*
 * Ties the singletons that hold the device's state to two sources: the running system and script
 * orders. followDevice() connects signals of Qt and the window to them, part of it only after the
 * first picture. addDeviceOrders() registers named orders with ScriptFacts, whose handlers write
 * into the same singletons. A handler gets the words after the order's name and answers an error
 * text, or an empty one when it was carried out.
 */
#include "engine/device/device.h"

#include "engine/device/fake_service.h"
#include "engine/device/files.h"
#include "engine/device/foreground.h"
#include "engine/device/motion.h"
#include "engine/device/platform.h"
#include "engine/device/positioning.h"
#include "engine/device/reachability.h"
#include "engine/device/screen_facts.h"
#include "engine/script/script_facts.h"

#include <QGuiApplication>
#include <QQuickWindow>

namespace Engine {
namespace {

using Words = QStringList;

// An order that switches something on or off.
void addSwitch(const QString& name, std::function<void(bool)> set)
{
    // The whole list is compared, so a missing word or a second one is refused as well, and the
    // setter isn't called.
    ScriptFacts::instance().addOrder(name, [set = std::move(set)](const Words& words) {
        const bool on = words == Words{QStringLiteral("on")};
        if (!on && words != Words{QStringLiteral("off")})
            return QStringLiteral("say on or off");
        set(on);
        return QString();
    });
}

// An order with a fixed count of numbers; what may be left out is 0.
void addNumbers(const QString& name, qsizetype count, std::function<void(const QList<double>&)> set,
                qsizetype optional = 0)
{
    ScriptFacts::instance().addOrder(name, [count, optional, set = std::move(set)](const Words& words) {
        QList<double> numbers;
        for (const QString& word : words) {
            bool isNumber = false;
            numbers += word.toDouble(&isNumber);
            if (!isNumber)
                return QStringLiteral("'%1' is no number").arg(word);
        }
        // Nothing between the two counts passes: with a count of 2 and 2 optional ones, two or
        // four numbers are taken and three are refused.
        if (numbers.size() != count && numbers.size() != count + optional)
            return QStringLiteral("say %1 numbers").arg(count);
        // New places are filled with 0, so the setter may index up to count + optional without
        // checking: {40, 20} becomes {40, 20, 0, 0}.
        numbers.resize(count + optional);
        set(numbers);
        return QString();
    });
}

QString orderPermission(const Words& words)
{
    static const QHash<QString, PositionPermission> answers{
        {QStringLiteral("granted"), PositionPermission::Granted},
        {QStringLiteral("refused"), PositionPermission::Refused},
        {QStringLiteral("refused-for-good"), PositionPermission::RefusedForGood}};
    if (words.size() != 1 || !answers.contains(words[0]))
        return QStringLiteral("say granted, refused or refused-for-good");
    // A permission settled by an earlier order is put back to NotAsked, so each order starts from
    // the same point.
    Positioning::instance().setPermission(PositionPermission::NotAsked);
    Positioning::instance().setAnswer(answers[words[0]]);
    return {};
}

// Focus counts once the window has had it: some displays never give it.
Qt::ApplicationState stateOf(const QWindow& window)
{
    static bool hadFocus = false;
    const Qt::ApplicationState state = QGuiApplication::applicationState();
    // Remembered for the whole run and updated before the minimized check, so no early return can
    // miss the first focus. Until then an Inactive from the system is answered as Active, and the
    // game isn't taken for one that was left.
    hadFocus = hadFocus || state == Qt::ApplicationActive;
    if (window.windowStates().testFlag(Qt::WindowMinimized))
        return Qt::ApplicationHidden;
    return hadFocus ? state : Qt::ApplicationActive;
}

}  // namespace

void followDevice(QQuickWindow* window)
{
    // The state is read afresh instead of taken from the signal, because the two signals carry
    // different things. The window is the context of the connections, so they end with it and the
    // captured pointer isn't used afterwards.
    const auto hear = [window] { Foreground::instance().hear(stateOf(*window)); };
    QObject::connect(qApp, &QGuiApplication::applicationStateChanged, window, hear);
    QObject::connect(window, &QWindow::windowStateChanged, window, hear);
    ScreenFacts::instance().follow(window);
    // These load plug-ins, for which the first picture need not wait.
    const auto followPlugins = [] {
        Reachability::instance().followSystem();
        Motion::instance().followSensor();
    };
    // The signal may come from the render thread: queued, the call runs in the window's thread.
    // Single-shot, because it is emitted for every frame.
    QObject::connect(window, &QQuickWindow::frameSwapped, window, followPlugins,
                     Qt::ConnectionType(Qt::QueuedConnection | Qt::SingleShotConnection));
#if defined(Q_OS_ANDROID) || defined(Q_OS_IOS)
    Positioning::instance().followReceiver();
#endif
}

void addDeviceOrders()
{
    ScriptFacts& script = ScriptFacts::instance();
    script.addOrder(QStringLiteral("sdk"), &FakeService::order);
    script.addOrder(QStringLiteral("device permission"), &orderPermission);
    script.addOrder(QStringLiteral("device shake"), [](const Words&) {
        Motion::instance().shake();
        return QString();
    });
    addSwitch(QStringLiteral("device network"), [](bool on) { Reachability::instance().isReachable = on; });
    addSwitch(QStringLiteral("device location"), [](bool on) {
        Positioning& positioning = Positioning::instance();
        positioning.isEnabled = on;
        if (on)
            positioning.report(positioning.place());  // as a receiver would, once it is back
    });
    addSwitch(QStringLiteral("device disk"), &setDiskWritable);
    addNumbers(QStringLiteral("device position"), 2,
               [](const QList<double>& place) { Positioning::instance().moveTo(place[0], place[1]); });
    // QMarginsF takes left, top, right, bottom, hence the changed order. With a pixel ratio of 3,
    // `device margins 90 60` gives the sides {90, 60, 0, 0} and so a top of 30 and a bottom of 20.
    addNumbers(
        QStringLiteral("device margins"), 2,
        [](const QList<double>& sides) {  // top, bottom, left, right
            ScreenFacts& screen = ScreenFacts::instance();
            screen.safeMargins = QMarginsF(sides[2], sides[0], sides[3], sides[1]) / screen.pixelRatio();
        },
        2);
}

}  // namespace Engine
