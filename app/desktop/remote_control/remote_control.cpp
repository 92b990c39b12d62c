/*
 * Lets a script drive the game over a local socket, with a clock that moves only on request. The
 * constructor sets up clock, window and keyboard, registers facts and orders with ScriptFacts, and
 * then connects. From there read takes one JSON question per line, answer picks the matching
 * action, and one JSON line goes back before the next question is read. Input is passed to Qt as
 * window system events, while time and game frames advance through frame and order. A running
 * meter takes the place of the main loop in runFrame.
 */
#include "app/desktop/remote_control/remote_control.h"

#include "app/desktop/remote_control/books.h"
#include "app/desktop/remote_control/flaws.h"
#include "app/desktop/remote_control/hands.h"
#include "app/desktop/remote_control/objects.h"
#include "app/desktop/remote_control/reading.h"
#include "app/desktop/remote_control/reload.h"
#include "app/window.h"
#include "engine/async/clock.h"
#include "engine/async/main_loop.h"
#include "engine/device/foreground.h"
#include "engine/device/outside.h"
#include "engine/device/platform.h"
#include "engine/device/screen_facts.h"
#include "engine/object/scene.h"
#include "engine/script/script_facts.h"
#include "engine/ui/input/slider.h"
#include "engine/ui/layout/canvas.h"
#include "engine/web/web_request.h"
#include "platform/analytics/analytics_sdk.h"
#include "ui/loading/loadable.h"
#include "ui/navigation/popup/toast.h"

#include <QCoreApplication>
#include <QImage>
#include <QJsonArray>
#include <QJsonDocument>
#include <QRegularExpression>
#include <qpa/qplatformwindow.h>
#include <qpa/qwindowsysteminterface.h>

namespace App {

using Engine::Clock;
using Engine::ScriptFacts;
using Events = QWindowSystemInterface;

namespace {

constexpr qint64 BEGIN_TICKS = 638'501'616'000'000'000;
constexpr int FRAMES_A_DRAWING = 600;  // nobody looks on, but what draws must be run too

ScriptFacts::Answer isShown(const Wanted& wanted)
{
    // The Sight is built anew for each question, and seen points into its list, so the pointer
    // must not outlive it.
    const Sight sight;
    const SeenObject* const seen = sight.Find(wanted);
    if (!seen)
        return {false, sight.WhyNot(wanted)};
    return {true, wanted.isText ? "there is \"" + seen->text + '"' : QString("it shows")};
}

ScriptFacts::Answer isUsable(const Wanted& wanted)
{
    const Sight sight;
    const SeenObject* const seen = sight.Find(wanted);
    if (!seen)
        return {false, sight.WhyNot(wanted)};
    const bool usable = sight.IsTappable(*seen);
    return {usable, usable ? "it is usable" : "it shows, but takes no tap"};
}

// expect toast any, expect toast "a part of its text"
ScriptFacts::Answer isToastShown(const QStringList& words)
{
    const auto* const toast = Engine::Scene::instance().find<UI::Toast>();
    if (!toast)
        return {false, "there is no toast"};
    const QString text = toast->text->shownText();
    // Without a word, value(0) is an empty string rather than an error, here and in the other
    // facts that use it.
    return {words.value(0) == "any" || showsText(text, words.value(0)), "a toast says \"" + text + '"'};
}

// expect no loader any
ScriptFacts::Answer isLoaderShown(const QStringList&)
{
    const Sight sight;
    for (const SeenObject& seen : sight.All()) {
        // The type is tested first, since finding what covers an object is the costly part. A
        // loader that lets presses through counts as well; just a covered one doesn't.
        if (seen.object->get<UI::ILoadable>() && sight.CoverOf(seen) != Sight::Covered)
            return {true, QString("a loader turns at %1 %2").arg(seen.rect.center().x()).arg(seen.rect.center().y())};
    }
    return {false, "nothing loads"};
}

// expect colour X Y "#1FA971": what is drawn at a place, in layout units from the upper left.
ScriptFacts::Answer isColourShown(Window& window, const QStringList& words)
{
    const QImage drawn = Engine::ScreenFacts::instance().screenshot();
    const QPointF place(words.value(0).toDouble(), words.value(1).toDouble());
    // From layout units to pixels of the picture: with a scale factor of 2 and a ratio of 1.5, the
    // place 100 50 is pixel 300 150.
    const QPoint pixel = (place * Engine::Canvas::scaleFactor() * drawn.devicePixelRatio()).toPoint();
    // Must come before pixelColor, which needs a pixel inside the picture. Missing words have been
    // read as 0 by then, which does no harm because the count is checked here.
    if (words.size() != 3 || !drawn.valid(pixel))
        return {false, "this takes a place in the window and a colour in quotes"};
    const QString colour = drawn.pixelColor(pixel).name();
    return {colour.compare(words[2], Qt::CaseInsensitive) == 0, "there is " + colour};
}

// expect reads NAME "what one of the parts of that name says … somewhere in it"
ScriptFacts::Answer isRead(const QStringList& words)
{
    if (words.size() != 2 || words[1].isEmpty())
        return {false, "this takes a name and a text in quotes"};
    const QString& text = words[1];
    // A border is asked for just where the wanted text itself begins or ends with a letter or
    // digit: "5 rooms" is not found in "15 rooms", while "+5" may follow a letter directly.
    const auto edge = [](QChar sign, const char* border) { return sign.isLetterOrNumber() ? border : ""; };
    // Escaping puts a backslash before the ellipsis too, so it is the escaped form that is
    // replaced by "anything". "Rent … paid" thus finds "Rent 300 paid", and other signs stand for
    // themselves.
    const QRegularExpression wanted(edge(text.front(), "(?<![\\p{L}\\p{N}])")
                                    + QRegularExpression::escape(text).replace("\\…", ".*")
                                    + edge(text.back(), "(?![\\p{L}\\p{N}])"));
    const QStringList readings = readingsOf(Sight(), words[0]);
    return {!readings.filter(wanted).isEmpty(),
            readings.isEmpty() ? "nothing of that name shows" : "it reads \"" + readings.join("\", \"") + '"'};
}

// expect slider NAME VALUE: one of that name stands there; a bar is one that only code moves.
ScriptFacts::Answer isSliderAt(const QStringList& words)
{
    bool isNumber = false;
    const double wanted = words.value(1).toDouble(&isNumber);
    if (words.size() != 2 || !isNumber)
        return {false, "this takes a name and a number"};
    QStringList found;
    for (const Sight sight; const SeenObject& seen : sight.All()) {
        const auto* const slider = answersTo(seen.object, words[0]) ? seen.object->getBelow<Engine::Slider>() : nullptr;
        // The tolerance absorbs the rounding of floating point values. The first slider that fits
        // ends the search; otherwise the values of all that were found go into the answer.
        if (slider && std::abs(slider->value() - wanted) < 0.001)
            return {true, "it stands at " + words[1]};
        if (slider)
            found += QString::number(slider->value());
    }
    return {false, found.isEmpty() ? "no slider of that name shows" : "it stands at " + found.join(", ")};
}

// expect opened "a part of the address": what the system was last asked to open.
ScriptFacts::Answer isOpened(const QStringList& words)
{
    const QStringList& all = Engine::Outside::instance().opened();
    // Just the latest address counts; an earlier one that would fit does not.
    return {!all.isEmpty() && all.last().contains(words.value(0)), all.isEmpty() ? "nothing was opened" : all.last()};
}

ScriptFacts::Answer isAtMost(int count, const QStringList& words)
{
    // The word is the highest number allowed: with 3, a count of 3 holds and 4 does not. A word
    // that is no number is read as 0.
    return {count <= words.value(0).toInt(), QString("there are %1").arg(count)};
}

}  // namespace

RemoteControl::RemoteControl(Window& window, const QString& socket) : m_window(window)
{
    // Comes first, so that what follows in the constructor already runs on the manual clock.
    Clock::instance().setManual(BEGIN_TICKS);
    window.SetDrawnByHand(true);
    // A hidden display gives nobody the focus.
    Events::handleWindowActivated<Events::SynchronousDelivery>(&window);
    // In the editor m_keyboard stays empty, so every use of it has to ask first whether it is
    // there.
    if (!Engine::Platform::instance().isEditor())
        m_keyboard.emplace();
    ScriptFacts::instance().addFact("text", [](const QStringList& words) { return isShown({words.value(0), true}); });
    ScriptFacts::instance().addFact("colour",
                                    [this](const QStringList& words) { return isColourShown(m_window, words); });
    ScriptFacts::instance().addFact("reads", &isRead);
    ScriptFacts::instance().addFact("slider", &isSliderAt);
    ScriptFacts::instance().addFact("opened", &isOpened);
    ScriptFacts::instance().addFact("books", showsBooks);
    // meter() throws when nothing is measured; answer catches that and sends the message back as a
    // fault.
    ScriptFacts::instance().addFact("drawings",
                                    [this](const QStringList& words) { return isAtMost(meter().Drawings(), words); });
    ScriptFacts::instance().addFact("leftovers",
                                    [this](const QStringList& words) { return isAtMost(meter().NewObjects(), words); });
    ScriptFacts::instance().addFact("keyboard", [this](const QStringList& words) {
        const bool isOpen = m_keyboard && m_keyboard->isInputPanelVisible();
        return ScriptFacts::Answer{isOpen && words.value(0) == "open", isOpen ? "it is open" : "it is closed"};
    });
    ScriptFacts::instance().addFact("toast", &isToastShown);
    ScriptFacts::instance().addFact("loader", &isLoaderShown);
    ScriptFacts::instance().addOrder("reload", &reloadPlayer);
    ScriptFacts::instance().addOrder("device forget events", [](const QStringList&) {
        Platform::AnalyticsSdk::Instance().Forget();
        return QString();
    });
    // How far it is ahead of the world's.
    ScriptFacts::instance().addOrder("device clock", [this](const QStringList& words) {
        // The lead is absolute, not added up: the previous one is taken off in the same step.
        // After "60", the order "10" moves the clock back by 50 seconds, or 500,000,000 ticks.
        const qint64 ahead = qint64(words.value(0).toDouble() * 1e7);
        Clock::instance().set(Clock::instance().utcTicks() + ahead - std::exchange(m_clockAhead, ahead));
        return QString();
    });
    // As on a phone that is folded. The display tells it to the window a little later.
    ScriptFacts::instance().addOrder("device window", [this](const QStringList& words) {
        // The words are pixels of the display, while resize takes Qt's units: 1080 by 2400 at a
        // ratio of 3 becomes 360 by 800.
        m_window.resize(QSize(words.value(0).toInt(), words.value(1).toInt()) / m_window.effectiveDevicePixelRatio());
        return QString();
    });
    // A message over the game leaves it inactive, another program suspends it.
    addStates("device focus", {{"off", {Qt::ApplicationInactive}}, {"on", {Qt::ApplicationActive}}});
    addStates("device pause", {{"on", {Qt::ApplicationInactive, Qt::ApplicationSuspended}},
                               {"off", {Qt::ApplicationInactive, Qt::ApplicationActive}}});
    connect(&m_socket, &QLocalSocket::readyRead, this, &RemoteControl::read);
    // When the script's side goes away the program ends too, so no client is left running without
    // anyone to move its clock.
    connect(&m_socket, &QLocalSocket::disconnected, qApp, &QCoreApplication::quit);
    m_socket.connectToServer(socket);
    if (!m_socket.waitForConnected())
        qFatal("Nobody plays a script at %s", qPrintable(socket));
}

void RemoteControl::read()
{
    // One signal may stand for several lines, hence the loop. An unfinished line stays in the
    // socket until its rest arrives.
    while (m_socket.canReadLine()) {
        const QJsonObject question = QJsonDocument::fromJson(m_socket.readLine()).object();
        if (question["do"] == "quit") {
            // Stops further calls of read while the program winds down. This question gets no
            // answer.
            m_socket.disconnect(this);
            QCoreApplication::quit();
            return;
        }
        m_socket.write(QJsonDocument(answer(question)).toJson(QJsonDocument::Compact) + '\n');
    }
}

QJsonObject RemoteControl::answer(const QJsonObject& question)
{
    const QString what = question["do"].toString(), name = question["name"].toString();
    // An empty fault means success, which is why the functions that return a QString give back an
    // empty one when all went well.
    const auto done = [](const QString& fault) { return QJsonObject{{"fault", fault}}; };
    const auto words = [&] { return question["words"].toVariant().toStringList(); };
    if (what == "clock") {
        // Sets the time counted from the start, where frame adds to it. A second has 1e7 ticks, so
        // 2.5 seconds are 25,000,000 ticks after BEGIN_TICKS.
        Clock::instance().setManual(BEGIN_TICKS + qint64(question["seconds"].toDouble() * 1e7));
        return {};
    }
    if (what == "frame")
        return frame(question["seconds"].toDouble(), question["held"].toInt());
    const Wanted wanted{question["word"].toString(), question["quoted"].toBool()};
    // These two need to know whether the word was quoted, which the plain word list of a
    // registered fact does not carry.
    if (what == "fact" && (name == "shown" || name == "usable")) {
        const ScriptFacts::Answer answer = name == "shown" ? isShown(wanted) : isUsable(wanted);
        return {{"holds", answer.holds}, {"found", answer.found}};
    }
    if (what == "fact") {
        if (!ScriptFacts::instance().knowsFact(name))
            return done("nothing knows '" + name + '\'');
        // A fact may throw over its words or its state. Caught here, it becomes a fault in the
        // answer instead of leaving the socket's slot.
        try {
            const ScriptFacts::Answer answer = ScriptFacts::instance().ask(name, words());
            return {{"holds", answer.holds}, {"found", answer.found}};
        } catch (const std::exception& wrongWords) {
            return done(QString::fromUtf8(wrongWords.what()));
        }
    }
    if (what == "order")
        return done(order(words()));
    if (what == "find")
        return Hands::placeOf(wanted);
    if (what == "slider")
        return Hands::wayOfSlider(wanted, question["value"].toDouble());
    if (what == "list")
        return Hands::wayInList(wanted, question["pages"].toDouble());
    if (what == "money")
        return moneyInSight(wanted);
    if (what == "targets")
        return Hands::targets();
    if (what == "touch") {
        touch(question["fingers"].toArray());
        return {};
    }
    if (what == "cancel touches") {
        cancelTouches();
        return {};
    }
    if (what == "wheel") {
        const QPointF at = inWindow(question);
        // 120 is Qt's measure for one notch of a wheel, so half a step gives 60. The event may be
        // queued, and the flush has it handled before the answer goes out.
        Events::handleWheelEvent(&m_window, milliseconds(), at, m_window.handle()->mapToGlobalF(at), {},
                                 QPoint(0, qRound(120 * question["steps"].toDouble())));
        Events::flushWindowSystemEvents();
        return {};
    }
    if (what == "press")
        return done(pointer(QEvent::MouseButtonPress, question));
    if (what == "move")
        return done(pointer(QEvent::MouseMove, question));
    if (what == "release")
        return done(pointer(QEvent::MouseButtonRelease, question));
    if (what == "type") {
        type(question["text"].toString());
        return {};
    }
    if (what == "key")
        return done(press(name, question["down"].toBool()));
    if (what == "measure") {
        // A second "measure" replaces the running meter and begins from nothing.
        m_meter.emplace(m_window);
        return {};
    }
    if (what == "report") {
        const QJsonObject figures = m_meter ? m_meter->Figures() : done("nothing is being measured");
        // The figures are copied out above, before the meter goes. From here on frames run through
        // the main loop again.
        m_meter.reset();
        return figures;
    }
    if (what == "dump")
        return {{"text", Sight().Describe()}};
    if (what == "texts")
        return {{"text", Sight().Texts()}};
    if (what == "flaws")
        return {{"all", QJsonArray::fromStringList(flawsInSight())}};
    if (what == "picture")
        return done(picture(question["file"].toString()));
    return done("the client does not know '" + what + '\'');
}

QJsonObject RemoteControl::frame(double seconds, int held)
{
    // A game in the background still ages: the clock moves, but no frame is run and m_frames is
    // not counted.
    if (hasNoFrames()) {
        // The half rounds to the nearest nanosecond instead of cutting off: 0.0166666667 seconds
        // become 16,666,667.
        Clock::instance().advance(std::chrono::nanoseconds(qint64(seconds * 1e9 + 0.5)));
        return {{"passed", true}};
    }
    Engine::WebRequests& requests = Engine::WebRequests::instance();
    // True from the moment the script holds at least as many requests as are under way: with three
    // under way, two held give false and three give true. With none held it is false.
    requests.releaseTime(held > 0 && held >= requests.underWay());
    // What is on its way may need frames to arrive, but no time passes in them.
    const bool passes = Clock::holds() == 0;
    // The frame below is run either way; the answer tells the script whether its seconds were
    // spent or have to be asked for again.
    if (passes) {
        Clock::instance().advance(std::chrono::nanoseconds(qint64(seconds * 1e9 + 0.5)));
        // The count goes on during a measurement, but no drawing is asked for then, so that it
        // doesn't add to what the meter sees.
        if (++m_frames % FRAMES_A_DRAWING == 0 && !m_meter)
            m_window.DrawSoon();
    }
    runFrame();
    return {{"passed", passes}};
}

void RemoteControl::runFrame()
{
    // Frames that frame and order run both come through here, so a measurement takes in the ones
    // that carry out orders.
    if (m_meter)
        m_meter->Frame();
    else
        Engine::MainLoop::instance().frame();
}

const Meter& RemoteControl::meter() const
{
    if (!m_meter)
        throw std::runtime_error("nothing is being measured");
    return *m_meter;
}

QString RemoteControl::order(const QStringList& words)
{
    // The game hears of it inside a frame, in which no time passes.
    QString fault;
    const auto carryOut = [&] { fault = ScriptFacts::instance().order(words); };
    if (hasNoFrames()) {
        carryOut();
    } else {
        // The posted call refers to the local fault, so it has to run within the runFrame that
        // follows, before this function returns.
        Engine::MainLoop::instance().post(carryOut);
        runFrame();
    }
    // Told after the order has been carried out. The exchange empties the list, so the next order
    // doesn't repeat these states.
    for (const Qt::ApplicationState state : std::exchange(m_states, {}))
        Engine::Foreground::instance().hear(state);
    return fault;
}

// The states that the system leads the game through, which hears of each between two frames.
void RemoteControl::addStates(const QString& name, const QHash<QString, QList<Qt::ApplicationState>>& ways)
{
    ScriptFacts::instance().addOrder(name, [this, ways](const QStringList& words) {
        // Just notes the states, and order passes them on afterwards. An unknown word finds an
        // empty list, which doubles as the sign of a wrong word.
        m_states = ways.value(words.value(0));
        return m_states.isEmpty() ? "say on or off" : QString();
    });
}

// One of the two systems stops a program's timers as soon as anything else is in front, the other when it is out of
// sight.
bool RemoteControl::hasNoFrames()
{
    const Engine::Platform& platform = Engine::Platform::instance();
    const Qt::ApplicationState state = Engine::Foreground::instance().state();
    // Qt numbers the states suspended, hidden, inactive, active in rising order, so "less than
    // inactive" means out of sight. On a platform that is neither of the two this is false, and
    // frames go on.
    return platform.isAndroid() ? state != Qt::ApplicationActive : platform.isIos() && state < Qt::ApplicationInactive;
}

// --- What a window system would tell

ulong RemoteControl::milliseconds() { return ulong(Clock::instance().steady().count() / 1'000'000); }

// In the pixels of its display.
QPointF RemoteControl::inWindow(const QJsonObject& place) const
{
    return QPointF(place["x"].toDouble(), place["y"].toDouble()) * Engine::Canvas::scaleFactor()
           * m_window.effectiveDevicePixelRatio();
}

// Each finger: id, state (down, move or up), x, y. Those that are down and not named rest.
void RemoteControl::touch(const QJsonArray& fingers)
{
    // Made at the first touch and kept, since all events of a gesture must come from the same
    // device. This object owns it as its parent.
    if (!m_touchScreen) {
        m_touchScreen = new QPointingDevice("script", 1, QInputDevice::DeviceType::TouchScreen,
                                            QPointingDevice::PointerType::Finger, QInputDevice::Capability::Position, 5,
                                            0, {}, {}, this);
        Events::registerInputDevice(m_touchScreen);
    }
    QMap<int, QEventPoint::State> states;
    for (const QJsonValue& finger : fingers) {
        const int id = finger["id"].toInt();
        const QString state = finger["state"].toString();
        // Places are remembered between calls, so a finger that the script doesn't name still has
        // one to report.
        m_fingers[id] = m_window.handle()->mapToGlobalF(inWindow(finger.toObject()));
        states[id] = state == "down" ? QEventPoint::Pressed
                     : state == "up" ? QEventPoint::Released
                                     : QEventPoint::Updated;
    }
    QList<Events::TouchPoint> points;
    for (auto finger = m_fingers.cbegin(); finger != m_fingers.cend(); ++finger) {
        Events::TouchPoint point;
        point.id = finger.key();
        // Qt wants every finger that is down in each event. If 1 and 2 are down and just 2 is
        // named as moving, 1 goes along as stationary.
        point.state = states.value(finger.key(), QEventPoint::Stationary);
        point.area = QRectF(finger.value(), QSizeF(0, 0));
        points += point;
    }
    Events::handleTouchEvent<Events::SynchronousDelivery>(&m_window, milliseconds(), m_touchScreen, points);
    // Lifted fingers are removed after the event, not before, as it has to carry their release and
    // last place.
    for (auto state = states.cbegin(); state != states.cend(); ++state) {
        if (state.value() == QEventPoint::Released)
            m_fingers.remove(state.key());
    }
}

void RemoteControl::cancelTouches()
{
    // Without a finger down there is nothing to cancel, and before the first touch there is no
    // device to name either.
    if (m_fingers.isEmpty())
        return;
    Events::handleTouchCancelEvent<Events::SynchronousDelivery>(&m_window, milliseconds(), m_touchScreen);
    m_fingers.clear();
}

QString RemoteControl::pointer(QEvent::Type type, const QJsonObject& place)
{
    const QPointF at = inWindow(place);
    // Qt is told the buttons held after the event, then the one that caused it. A release
    // therefore holds none, and a move has no cause but keeps the left button held, which makes it
    // a drag.
    Events::handleMouseEvent<Events::SynchronousDelivery>(
        &m_window, milliseconds(), at, m_window.handle()->mapToGlobalF(at),
        type == QEvent::MouseButtonRelease ? Qt::NoButton : Qt::LeftButton,
        type == QEvent::MouseMove ? Qt::NoButton : Qt::LeftButton, type);
    return {};
}

bool RemoteControl::key(int key, const QString& text, bool down)
{
    return Events::handleKeyEvent<Events::SynchronousDelivery>(
        &m_window, milliseconds(), down ? QEvent::KeyPress : QEvent::KeyRelease, key, Qt::NoModifier, text);
}

QString RemoteControl::press(const QString& name, bool down)
{
    // Both halves of the press are swallowed, and the keyboard closes on the release. Closing it
    // on the way down would let the release through to the game as a "back" of its own.
    if (name == "back" && m_keyboard && m_keyboard->isInputPanelVisible() && Engine::Platform::instance().isAndroid()) {
        // The system takes it, and puts the keyboard away.
        if (!down)
            m_keyboard->hideInputPanel();
        return {};
    }
    static const QHash<QString, int> keys{
        {"back", Qt::Key_Back},     {"enter", Qt::Key_Return},
        {"tab", Qt::Key_Tab},       {"backspace", Qt::Key_Backspace},
        {"delete", Qt::Key_Delete}, {"left", Qt::Key_Left},
        {"right", Qt::Key_Right},   {"up", Qt::Key_Up},
        {"down", Qt::Key_Down},     {"space", Qt::Key_Space},
        {"home", Qt::Key_Home},     {"end", Qt::Key_End},
        {"f2", Qt::Key_F2},
    };
    if (!keys.contains(name))
        return "there is no such key; there are " + QStringList(keys.keys()).join(", ");
    const bool isTaken = key(keys[name], {}, down);
    // As a phone does with the window.
    if (name == "back" && !isTaken && !down)
        m_window.close();
    return {};
}

void RemoteControl::type(const QString& text)
{
    // Goes by code points, not by UTF-16 units, so that a sign made of a surrogate pair stays
    // whole. Such a sign has a size of 2 below.
    for (const char32_t letter : text.toUcs4()) {
        const QString typed = QString::fromUcs4(&letter, 1);
        if (QObject* const field = m_window.focusObject(); field && typed.size() > 1) {
            // No key has an emoji: the phone's keyboard hands it over.
            QInputMethodEvent given;
            given.setCommitString(typed);
            QCoreApplication::sendEvent(field, &given);
            continue;
        }
        const QChar sign = typed[0];
        // Qt's codes for ASCII keys are those of the capital letters: "a" is sent as key 65 with
        // the text "a". A letter such as "é" has no such code here and is carried by its text
        // alone.
        for (const bool down : {true, false})
            key(sign.toUpper().unicode() < 0x80 ? sign.toUpper().unicode() : Qt::Key_unknown, sign, down);
    }
}

QString RemoteControl::picture(const QString& file)
{
    const QImage image = Engine::ScreenFacts::instance().screenshot();
    // Without a format given, Qt takes it from the file's ending. A missing screenshot and a
    // failed write give the same message.
    return !image.isNull() && image.save(file, nullptr, 80) ? QString() : "cannot write " + file;
}

}  // namespace App
