/*
 * Queues what is reported between frames and plays it in order when the Input phase of the main
 * loop runs. runFrame first ages the polled state in beginFrame, then gives the waiting events to
 * take, which turns them into touches, wheel, keys or posted calls. A press makes a Touch, its
 * Record and a PointerDispatch; later events of that pointer find them by its number, update the
 * first two and let the third tell the objects. Whether a press may click is checked against the
 * other pointers, PaidTap and QuickTaps before any object hears of it.
 */
#include "engine/ui/input/input.h"

#include "engine/async/clock.h"
#include "engine/async/main_loop.h"
#include "engine/object/scene.h"
#include "engine/ui/input/dispatch.h"
#include "engine/ui/input/hit_test.h"
#include "engine/ui/input/paid_tap.h"
#include "engine/ui/input/quick_taps.h"
#include "engine/ui/surface.h"

#include <QGuiApplication>
#include <QQuickWindow>
#include <QScreen>

#include <deque>
#include <set>

namespace Engine {
namespace {

constexpr double THUMB = 0.6;  // inches
// A finger rests when it has not come this far in this time. Frames without news of it prove nothing: a screen may tell
// of it less often than the game draws.
constexpr double REST_INCHES = 0.01;
// Just under three frames at 60 a second: these add up to 0.05, so a finger that stops rests from
// the third frame on.
constexpr double REST_SECONDS = 0.049;

// Makes the back key and Escape one key. Events pass through here when they are queued and
// questions when they are asked, so either name finds the other.
Qt::Key plainKey(int key) { return key == Qt::Key_Back ? Qt::Key_Escape : Qt::Key(key); }

}  // namespace

struct Input::Private {
    struct Event {
        enum Kind { Press, Move, Release, Cancel, Wheel, KeyDown, KeyUp, Call } kind = Call;
        int pointer = Mouse;
        QPointF position = {};
        QPointF notches = {};
        Qt::Key key = Qt::Key_unknown;
        std::function<void()> call = {};
        Clock::Nanoseconds time{0};  // of a press
    };
    struct Record {
        // Where the touch was as the frame began. Movement is measured from here, so several moves
        // within a frame add up.
        QPointF lastFrame;
        QPointF pressed;
        bool primary = false;
        bool endsNext = false;  // it began and ended within one frame
        // Follows the finger only when it has gone farther than REST_INCHES from here, so slow
        // creeping still counts once its small steps add up.
        QPointF restingPlace;
        // Starts full, so a finger that stays where it came down rests from the next frame on.
        double restingTime = REST_SECONDS;
        // The phase to show in the next frame if endsNext is set.
        Touch::Phase end = Touch::Ended;
    };

    std::deque<Event> queue;
    std::vector<Touch> touches;
    // Index i here belongs to index i in touches, so whatever adds to, drops from or clears one
    // must do the same to the other.
    std::vector<Record> records;  // beside the touches
    // Holds the pointers that are down. press and follow keep one out of the list while its
    // receivers run.
    std::vector<PointerDispatch> pointers;
    QPointF pointerPosition;
    QPointF wheel;
    // pressed and released are emptied at each frame's beginning; held keeps a key until it comes
    // up.
    std::set<Qt::Key> pressed, held, released;
    Ref<Behaviour> focus;

    QuickTaps taps;
    PaidTap paid;

    static bool isOver(const Touch& touch) { return touch.phase == Touch::Ended || touch.phase == Touch::Cancelled; }

    // Turns the y axis round: the input counts from the lower edge, the scene from the upper. In a
    // window 600 high, y = 100 becomes 500.
    QPointF toScene(const QPointF& position) const
    {
        const QQuickItem* const stage = Scene::instance().stage();
        const double height = stage && stage->window() ? stage->window()->height() : 0;
        return QPointF(position.x(), height - position.y());
    }
    PointerDispatch::Point point(const QPointF& position) const { return {toScene(position), position}; }

    // Zero without a screen; then the limits below fall back to 10 pixels for a drag and 40
    // between taps. At 160 dots an inch they are 12.8 and 96, and a step over 1.6 pixels ends a
    // rest.
    static double dotsPerInch()
    {
        const QScreen* const screen = QGuiApplication::primaryScreen();
        return screen ? screen->physicalDotsPerInch() : 0;
    }
    // How far a finger may stray without dragging: a thickness of it, not a number of pixels.
    static double dragThreshold() { return std::clamp(dotsPerInch() * 0.08, 10.0, 40.0); }
    // How far from each other two taps may be that are meant for one place.
    static double tapDistance() { return std::max(dotsPerInch() * THUMB, 40.0); }
    static double length(const QPointF& way) { return std::hypot(way.x(), way.y()); }

    // Finds the touch of a pointer that is still down, or returns touches.size(). One that ended
    // in the frame it began still shows Began but no longer counts, so the same pointer can come
    // down again within that frame.
    std::size_t heldTouch(int pointer) const
    {
        for (std::size_t i = touches.size(); i-- > 0;) {
            if (touches[i].id == pointer && !isOver(touches[i]) && !records[i].endsNext)
                return i;
        }
        return touches.size();
    }

    // While one finger moves something of the interface, others neither drag nor click there.
    bool isAnotherBusy(int than) const
    {
        return std::ranges::any_of(
            pointers, [than](const PointerDispatch& one) { return one.pointer() != than && one.isBusy(); });
    }

    // Must run before the frame's events: it drops touches whose end has been shown, and clears
    // what lasts for one frame.
    void beginFrame(double frameTime)
    {
        paid.lookAround(frameTime);
        // Looks before new presses are taken, so that a change under the finger since the last
        // frame is known when the next tap is judged.
        if (paid.isWatched())
            paid.look(PointerDispatch::clickedAt(point(paid.position())));
        std::vector<Touch> kept;
        std::vector<Record> keptRecords;
        for (std::size_t i = 0; i < touches.size(); ++i) {
            if (isOver(touches[i]))
                continue;
            Touch touch = touches[i];
            Record record = records[i];
            touch.movement = QPointF();
            // A tap within one frame shows Began in that frame, its end in this one, and is
            // dropped in the next.
            touch.phase = record.endsNext ? record.end : Touch::Stationary;
            record.lastFrame = touch.position;
            record.restingTime += frameTime;
            touch.isResting = record.restingTime >= REST_SECONDS;
            kept.push_back(touch);
            keptRecords.push_back(record);
        }
        touches = std::move(kept);
        records = std::move(keptRecords);
        wheel = QPointF();
        pressed.clear();
        released.clear();
    }

    void press(const Event& event)
    {
        // A pointer that is already down cannot come down again; the second press is ignored.
        if (heldTouch(event.pointer) != touches.size())
            return;
        Touch touch;
        touch.id = event.pointer;
        touch.isMouse = event.pointer == Mouse;
        touch.position = event.position;
        // Has to come before count, which replaces the last press by this one. Two fingers that
        // are down together are no double tap.
        if (heldTouch(taps.last().pointer) != touches.size())
            taps.breakOff(taps.last().pointer);
        touch.tapCount = taps.count({event.time, event.position, event.pointer}, tapDistance());
        Record record;
        record.lastFrame = record.pressed = record.restingPlace = event.position;
        // Primary if no other touch is left but those showing their end. A tap that began and
        // ended in this same frame still shows Began, so a second one beside it is not primary.
        record.primary = std::all_of(touches.begin(), touches.end(), &isOver);
        touches.push_back(touch);
        records.push_back(record);
        if (record.primary)
            pointerPosition = event.position;

        std::erase_if(pointers, [&](const PointerDispatch& pointer) { return pointer.pointer() == event.pointer; });
        // Kept apart while its receivers run: they may post events or clear the input.
        PointerDispatch pointer(event.pointer);
        // Aiming comes first: the checks below need to know what would be clicked.
        pointer.aim(point(event.position), touch.tapCount);
        // Called on a line of its own because it also records the press. Inside the condition
        // below it would be skipped whenever another pointer is busy.
        const bool isSeen = paid.press(event.position, tapDistance(), pointer.clicked());
        if (isAnotherBusy(event.pointer) || !isSeen || !taps.mayClick(pointer.clicked()))
            pointer.refuseClick();
        // After mayClick, which compares with what the previous tap left here.
        taps.remember(pointer.clicked(), tapDistance());
        // Only now: what loses the keyboard may switch on what the finger is on.
        dropFocusFor(pointer.over());
        pointer.press();
        pointers.push_back(std::move(pointer));
    }

    // Serves moves, releases and cancels. The touch is brought up to date before objects hear of
    // the event, so receivers that poll the input see the new state.
    void follow(const Event& event)
    {
        const std::size_t i = heldTouch(event.pointer);
        if (i == touches.size()) {
            // A mouse without its button held still moves the pointer. Other events of a pointer
            // that is not down are dropped.
            if (event.kind == Event::Move && event.pointer == Mouse)
                pointerPosition = event.position;
            return;
        }
        Touch& touch = touches[i];
        Record& record = records[i];
        const bool ends = event.kind != Event::Move;
        // A cancel brings no position, so the touch stays where it was last.
        if (event.kind != Event::Cancel)
            touch.position = event.position;
        touch.movement = touch.position - record.lastFrame;
        touch.hasMoved |= length(touch.position - record.pressed) > dragThreshold();
        if (record.primary)
            pointerPosition = touch.position;
        if (length(touch.position - record.restingPlace) > dotsPerInch() * REST_INCHES) {
            record.restingPlace = touch.position;
            record.restingTime = 0;
            touch.isResting = false;
        }
        if (event.kind == Event::Cancel || length(touch.position - taps.last().position) > dragThreshold())
            taps.breakOff(event.pointer);
        if (ends) {
            record.end = event.kind == Event::Release ? Touch::Ended : Touch::Cancelled;
            // Began has to stay visible for its whole frame, so the end waits in the record until
            // beginFrame.
            if (touch.phase == Touch::Began)
                record.endsNext = true;
            else
                touch.phase = record.end;
        } else if (touch.phase != Touch::Began) {
            // Back at the place where the frame began counts as not moved, even if there were
            // moves in between.
            touch.phase = touch.movement.isNull() ? Touch::Stationary : Touch::Moved;
        }

        const auto found = std::find_if(pointers.begin(), pointers.end(), [&](const PointerDispatch& pointer) {
            return pointer.pointer() == event.pointer;
        });
        if (found == pointers.end())
            return;
        // Taken out before receivers run, since they may clear the list that found points into.
        PointerDispatch pointer = std::move(*found);
        pointers.erase(found);
        switch (event.kind) {
        case Event::Move:
            pointer.move(point(event.position), dragThreshold(), isAnotherBusy(event.pointer));
            break;
        case Event::Release: {
            // Asked again on release: another finger may have begun to move something since the
            // press.
            if (isAnotherBusy(event.pointer))
                pointer.refuseClick();
            if (pointer.release(point(event.position)))
                paid.pay();
            break;
        }
        default:
            pointer.cancel();
            break;
        }
        if (!ends)
            pointers.push_back(std::move(pointer));
    }

    void key(const Event& event)
    {
        // Handled before the focus is looked at, so a key that was held when a text field got the
        // keyboard still comes up. Keys that were not held are not reported as released.
        if (event.kind == Event::KeyUp) {
            if (held.erase(event.key))
                released.insert(event.key);
            return;
        }
        if (focus) {
            if (event.key == Qt::Key_Escape)
                dropFocusFor(nullptr);
            return;
        }
        // A repeated key down while the key is held does not count as another press.
        if (held.insert(event.key).second)
            pressed.insert(event.key);
    }

    // Keeps the focus if the pressed object is the focused one or lies below it. With nullptr the
    // walk finds nothing, so the focus goes.
    void dropFocusFor(const Behaviour* pressedObject)
    {
        Behaviour* const had = focus;
        for (const Behaviour* object = pressedObject; object; object = object->parentObject()) {
            if (object == had)
                return;
        }
        // Cleared before the call, so that onFocusLost already finds the keyboard free.
        focus = nullptr;
        if (auto* const receiver = dynamic_cast<FocusReceiver*>(had))
            MainLoop::guarded("onFocusLost", [&] { receiver->onFocusLost(); });
    }

    void take(const Event& event)
    {
        switch (event.kind) {
        case Event::Press:
            press(event);
            break;
        case Event::Move:
        case Event::Release:
        case Event::Cancel:
            follow(event);
            break;
        case Event::Wheel:
            wheel += event.notches;
            if (touches.empty())
                pointerPosition = event.position;
            PointerDispatch::wheel(point(event.position), event.notches);
            break;
        case Event::KeyDown:
        case Event::KeyUp:
            key(event);
            break;
        case Event::Call:
            MainLoop::guarded("input", event.call);
            break;
        }
    }

    // Two touches can be primary in one frame: one showing its end and one that came down after
    // it. Pressed and released are then both true.
    bool any(bool (*matches)(const Touch&)) const
    {
        for (std::size_t i = 0; i < touches.size(); ++i) {
            if (records[i].primary && matches(touches[i]))
                return true;
        }
        return false;
    }
};

Input& Input::instance()
{
    // Never deleted, so the callback that the constructor gives to the main loop keeps a valid
    // this.
    static Input* const input = new Input;
    return *input;
}

Input::~Input() = default;

Input::Input() : d(std::make_unique<Private>())
{
    MainLoop::instance().during(Phase::Input, [this](float frameTime) { runFrame(frameTime); });
}

void Input::runFrame(float frameTime)
{
    d->beginFrame(double(frameTime));
    // What is posted meanwhile belongs to the next frame.
    for (std::size_t waiting = d->queue.size(); waiting > 0 && !d->queue.empty(); --waiting) {
        // Moved out and removed before it is taken, because a receiver may post events or clear
        // the queue. The loop checks for an empty queue for the same reason.
        const Private::Event event = std::move(d->queue.front());
        d->queue.pop_front();
        d->take(event);
    }
}

void Input::press(const QPointF& position, int pointer)
{
    Private::Event event{Private::Event::Press, pointer, position};
    // Prefers the time of the window's event, so that two quick taps heard late, after a long
    // frame, are still counted as quick.
    event.time = m_heardTime > 0 ? std::chrono::milliseconds(m_heardTime) : Clock::instance().steady();
    d->queue.push_back(std::move(event));
}

// Merges only with the very last entry. A press, or another pointer's move, between two moves
// keeps them apart and in order.
void Input::move(const QPointF& position, int pointer)
{
    // Only the last place before a frame counts.
    if (!d->queue.empty() && d->queue.back().kind == Private::Event::Move && d->queue.back().pointer == pointer)
        d->queue.back().position = position;
    else
        d->queue.push_back({Private::Event::Move, pointer, position});
}

void Input::release(const QPointF& position, int pointer)
{
    d->queue.push_back({Private::Event::Release, pointer, position});
}

void Input::cancel(int pointer) { d->queue.push_back({Private::Event::Cancel, pointer}); }

void Input::wheel(const QPointF& position, const QPointF& notches)
{
    d->queue.push_back({Private::Event::Wheel, Mouse, position, notches});
}

void Input::pressKey(Qt::Key key) { d->queue.push_back({Private::Event::KeyDown, Mouse, {}, {}, plainKey(key)}); }
void Input::releaseKey(Qt::Key key) { d->queue.push_back({Private::Event::KeyUp, Mouse, {}, {}, plainKey(key)}); }

void Input::tap(const QPointF& position, int pointer)
{
    press(position, pointer);
    release(position, pointer);
}

void Input::post(std::function<void()> call)
{
    Private::Event event;
    event.call = std::move(call);
    d->queue.push_back(std::move(event));
}

const std::vector<Touch>& Input::touches() const { return d->touches; }

bool Input::isPointerPressed() const
{
    return d->any([](const Touch& touch) { return touch.phase == Touch::Began; });
}

bool Input::isPointerHeld() const
{
    // True also in the frame of a tap that has already ended, as its phase is still Began.
    return d->any([](const Touch& touch) { return !Private::isOver(touch); });
}

bool Input::isPointerReleased() const { return d->any(&Private::isOver); }
bool Input::isPointerResting() const
{
    return d->any([](const Touch& touch) { return touch.isResting && !Private::isOver(touch); });
}
QPointF Input::pointerPosition() const { return d->pointerPosition; }
QPointF Input::wheel() const { return d->wheel; }

QPointF Input::axes() const
{
    const auto axis = [this](Qt::Key back, Qt::Key backLetter, Qt::Key forward, Qt::Key forwardLetter) {
        // Left and A together give -1, not -2; Left and D cancel out to 0.
        return int(isKeyHeld(forward) || isKeyHeld(forwardLetter)) - int(isKeyHeld(back) || isKeyHeld(backLetter));
    };
    return QPointF(axis(Qt::Key_Left, Qt::Key_A, Qt::Key_Right, Qt::Key_D),
                   axis(Qt::Key_Down, Qt::Key_S, Qt::Key_Up, Qt::Key_W));
}

bool Input::isKeyPressed(Qt::Key key) const { return d->pressed.count(plainKey(key)) > 0; }
bool Input::isKeyHeld(Qt::Key key) const { return d->held.count(plainKey(key)) > 0; }
bool Input::isKeyReleased(Qt::Key key) const { return d->released.count(plainKey(key)) > 0; }

Behaviour* Input::objectAt(const QPointF& position) const { return topmostObjectAt(d->toScene(position)); }
bool Input::takesTap(const QPointF& position) const
{
    // Asks about prices alone and records no press. A real press can still be refused for quick
    // taps or a busy pointer.
    return d->paid.mayClick(position, Private::tapDistance(), PointerDispatch::clickedAt(d->point(position)));
}
void Input::watchTerms(Control* control) { d->paid.watchTerms(control); }
bool Input::isOverInterface(const QPointF& position) const { return objectAt(position) != nullptr; }
bool Input::isOverInterface() const { return isOverInterface(d->pointerPosition); }

// Walks upward from the object, which must not be null. A group that forbids wins at once; one
// that allows and ignores those above ends the walk, so a forbidding group farther up no longer
// matters.
bool Input::allowsInteraction(const Behaviour* object)
{
    for (const Behaviour* at = object->object(); at; at = at->parentObject()) {
        if (const auto* const rules = at->get<InteractionRules>()) {
            if (!rules->allowsInteraction())
                return false;
            if (rules->ignoresGroupsAbove())
                return true;
        }
    }
    return true;
}

Behaviour* Input::focus() const { return d->focus; }

void Input::setFocus(Behaviour* object)
{
    // Without this an object that already has the focus would be told that it lost it.
    if (d->focus == object)
        return;
    d->dropFocusFor(nullptr);
    d->focus = object;
}

// Drops the focus without calling onFocusLost, and forgets the prices registered through
// watchTerms too.
void Input::clear()
{
    d->queue.clear();
    d->touches.clear();
    d->records.clear();
    d->pointers.clear();
    d->pressed.clear();
    d->held.clear();
    d->released.clear();
    d->wheel = d->pointerPosition = QPointF();
    d->taps = {};
    d->paid = {};
    d->focus = nullptr;
}

void Input::cancelFingers()
{
    // Posted, so that presses already waiting are taken first and then cancelled as well.
    post([this] {
        // Goes through a copy, since receivers called by follow may change the list. Touches that
        // have ended are in it too, but follow ignores them.
        for (const Touch& touch : std::vector(d->touches)) {
            if (!touch.isMouse)
                d->follow({Private::Event::Cancel, touch.id});
        }
    });
}

void Input::releaseKeys()
{
    // Only queues the releases; held itself changes when the next frame takes them, so the loop is
    // not disturbed.
    for (const Qt::Key key : d->held)
        releaseKey(key);
}

}  // namespace Engine
