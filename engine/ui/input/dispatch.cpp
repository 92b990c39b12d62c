/*
 * Carries one pointer from press to release and decides which objects hear of it. The object hit
 * is only the start: the nearest one at or above it with a switched-on receiver of the wanted kind
 * is told. aim() has to come first, since press() reads the object it found and release() compares
 * the terms it noted. press() settles who gets the up, the click and the drag, and later calls
 * tell those same objects while they are still shown.
 */
#include "engine/ui/input/dispatch.h"

#include "engine/async/main_loop.h"
#include "engine/ui/input/control.h"
#include "engine/ui/input/hit_test.h"
#include "engine/ui/input/input.h"
#include "engine/ui/input/outer_drag.h"
#include "engine/ui/input/touch_filter.h"

#include <QPointer>

namespace Engine {
namespace {

template <class R>
std::vector<QPointer<Behaviour>> receiversOn(Behaviour* object)
{
    std::vector<QPointer<Behaviour>> all;
    if (object->isOn() && dynamic_cast<R*>(object))
        all.emplace_back(object);
    for (Behaviour* component : object->components()) {
        if (component->isOn() && dynamic_cast<R*>(component))
            all.emplace_back(component);
    }
    return all;
}

// Climbs from the object itself through its parents. One whose receivers are all switched off is
// passed over, so an object further up gets its turn.
template <class R>
Behaviour* nearest(Behaviour* from)
{
    for (Behaviour* object = from; object; object = object->parentObject()) {
        if (!receiversOn<R>(object).empty())
            return object;
    }
    return nullptr;
}

// The list is made before the first call, so a receiver switched on by an earlier one is not told
// this time. Null tells nobody.
template <class R, class F>
void tell(Behaviour* object, const F& call)
{
    if (!object)
        return;
    for (const QPointer<Behaviour>& receiver : receiversOn<R>(object)) {
        // An earlier one may have hidden, switched off or destroyed it.
        if (receiver && receiver->isOn() && receiver->isLive() && !receiver->isDestroyed())
            MainLoop::guarded("a pointer event", [&] { call(*dynamic_cast<R*>(receiver.data())); });
    }
}

bool isUsable(const Behaviour* clicked)
{
    const auto* const control = clicked->get<Control>();
    return control ? control->isUsable() : Input::allowsInteraction(clicked);
}

QString termsOf(const Behaviour* clicked)
{
    const auto* const control = clicked ? clicked->get<Control>() : nullptr;
    return control ? control->terms() : QString();
}

// A press on a list that glides stops it, and is for none of its rows.
bool isGliding(const Behaviour* object)
{
    for (; object; object = object->parentObject()) {
        if (const auto* const dragged = object->get<DragReceiver>(); dragged && dragged->isGliding())
            return true;
    }
    return false;
}

TouchFilter* filterOf(int pointer) { return pointer == Input::Mouse ? nullptr : TouchFilter::installed(); }

}  // namespace

// Kept behind a shared pointer, so its address stays the same when a Held is copied or exchanged:
// the callback holds that address until the destructor cuts the link.
struct PointerDispatch::Held::Watch {
    explicit Watch(Behaviour* held) : object(held) { follow(); }
    ~Watch() { link.cut(); }
    void follow()
    {
        // When this life ends and the object is still live, its next one is followed. Otherwise
        // lost stays set, and showing the object again does not bring it back.
        link = object->shownLife().atEnd([this] {
            link = {};
            if (object && object->isLive())
                follow();
            else
                lost = true;
        });
    }
    Ref<Behaviour> object;
    Life::Link link;
    bool lost = false;
};

PointerDispatch::Held::Held(Behaviour* object) : m_watch(object ? std::make_shared<Watch>(object) : nullptr) {}

Behaviour* PointerDispatch::Held::get() const
{
    return m_watch && !m_watch->lost && m_watch->object && m_watch->object->isLive() ? m_watch->object.get() : nullptr;
}

void PointerDispatch::take(const Point& point, bool lookUnder)
{
    // Reckoned before the old position is overwritten: from (100, 50) to (103, 48) gives (3, -2).
    m_event.movement = point.position - m_event.position;
    m_event.position = point.position;
    if (lookUnder)
        m_event.over = topmostObjectAt(point.scene);
}

void PointerDispatch::aim(const Point& point, int tapCount)
{
    // Set before take(), so that a press starts with a movement of zero.
    m_event.position = m_event.pressPosition = point.position;
    m_event.tapCount = tapCount;
    take(point, true);
    m_event.pressed = m_event.over;
    const Behaviour* const target = clicked();
    m_event.mayClick = !isGliding(m_event.over) && (!target || isUsable(target));
    m_terms = termsOf(target);
}

Behaviour* PointerDispatch::clicked() const { return nearest<ClickReceiver>(m_event.over); }

Behaviour* PointerDispatch::clickedAt(const Point& point)
{
    return nearest<ClickReceiver>(topmostObjectAt(point.scene));
}

void PointerDispatch::press()
{
    Behaviour* const over = m_event.over;
    const TouchFilter* const filter = filterOf(pointer());
    Behaviour* const toPress = !filter || filter->allowsPress(over) ? over : nullptr;
    Behaviour* const toDrag = !filter || filter->allowsDrag(over) ? over : nullptr;
    Behaviour* const down = nearest<PointerDownReceiver>(toPress);
    // If nobody hears the down, the nearest one for an up gets that alone. Otherwise the up is for
    // the object that heard the down, and is not passed on to a parent.
    m_pressed = Held(down ? down : nearest<PointerUpReceiver>(toPress));
    m_clicked = Held(nearest<ClickReceiver>(toPress));
    m_dragged = Held(nearest<DragReceiver>(toDrag));
    m_event.dragged = m_dragged.get();
    tell<PointerDownReceiver>(down, [&](PointerDownReceiver& receiver) { receiver.onPointerDown(m_event); });
    tell<DragReceiver>(m_dragged.get(), [&](DragReceiver& receiver) { receiver.onPossibleDrag(m_event); });
}

void PointerDispatch::move(const Point& point, double dragThreshold, bool isAnotherBusy)
{
    // Most moves concern nobody, such as those on the map.
    take(point, m_dragged.get());
    const QPointF way = m_event.position - m_event.pressPosition;
    const bool isFar = std::hypot(way.x(), way.y()) >= dragThreshold;
    // Stays set even when the pointer comes back. With a threshold of 10, a way of (6, 8) is
    // exactly 10 long and already far.
    m_isBusy = m_isBusy || (isFar && m_event.pressed && !isAnotherBusy);
    if (!m_dragged.get())
        return;
    if (!m_event.isDragging) {
        if (!isFar)
            return;
        refuseClick();
        // What was pressed on the way to the dragged object is let go.
        if (m_pressed.get() != m_dragged.get())
            letGo();
        // The click is gone by now, but a later move can still begin the drag once the other
        // finger is no longer busy.
        if (isAnotherBusy)
            return;
        m_event.isDragging = true;
        tell<DragReceiver>(m_dragged.get(), [&](DragReceiver& receiver) { receiver.onBeginDrag(m_event); });
    }
    // The move that begins the drag comes through here too. The object is fetched again, as
    // onBeginDrag() may have hidden it.
    tell<DragReceiver>(m_dragged.get(), [&](DragReceiver& receiver) { receiver.onDrag(m_event); });
}

bool PointerDispatch::release(const Point& point)
{
    take(point, true);
    // The up goes out before the clicked object is fetched, so one that it hides gets no click.
    letGo();
    Behaviour* const clicked = m_clicked.get();
    // Press and release have to agree on the object and on the terms: a price of 5 at the press
    // and 6 at the release makes no click.
    const bool clicks = m_event.mayClick && clicked && clicked == this->clicked() && Input::allowsInteraction(clicked)
                        && termsOf(clicked) == m_terms;
    if (clicks) {
        Behaviour* const target = m_event.over;
        tell<ClickReceiver>(clicked, [&](ClickReceiver& receiver) { receiver.onPointerClick(m_event); });
        if (TouchFilter* const filter = filterOf(pointer()))
            MainLoop::guarded("a pointer event", [&] { filter->onTapped(target); });
    }
    // The drop is told before the end of the drag, so the dragged object hears last.
    if (m_event.isDragging) {
        Behaviour* const below = nearest<DropReceiver>(m_event.over);
        tell<DropReceiver>(below, [&](DropReceiver& receiver) { receiver.onDrop(m_event); });
    }
    endDrag();
    return clicks && !m_terms.isEmpty();
}

void PointerDispatch::cancel()
{
    // Set first, so that the receivers of the up and of the drag's end can tell this from a
    // release.
    m_event.isCancelled = true;
    letGo();
    endDrag();
}

void PointerDispatch::letGo()
{
    // Emptied before the call, so the up is heard at most once, though both move() and release()
    // come here.
    Behaviour* const pressed = std::exchange(m_pressed, {}).get();
    tell<PointerUpReceiver>(pressed, [&](PointerUpReceiver& receiver) { receiver.onPointerUp(m_event); });
}

void PointerDispatch::endDrag()
{
    if (m_event.isDragging)
        tell<DragReceiver>(m_dragged.get(), [&](DragReceiver& receiver) { receiver.onEndDrag(m_event); });
}

void PointerDispatch::wheel(const Point& point, const QPointF& notches)
{
    PointerEvent event;
    event.pointer = Input::Mouse;
    event.position = event.pressPosition = point.position;
    event.over = topmostObjectAt(point.scene);
    tell<WheelReceiver>(nearest<WheelReceiver>(event.over),
                        [&](WheelReceiver& receiver) { receiver.onWheel(event, notches); });
}

void OuterDrag::possible(const Behaviour* from, const PointerEvent& event)
{
    // The search starts at the parent, since the object itself would otherwise be found again.
    tell<DragReceiver>(nearest<DragReceiver>(from->object()->parentObject()),
                       [&](DragReceiver& receiver) { receiver.onPossibleDrag(event); });
}

bool OuterDrag::begin(const Behaviour* from, const PointerEvent& event)
{
    m_object = nearest<DragReceiver>(from->object()->parentObject());
    m_last = event;
    tell<DragReceiver>(m_object, [&](DragReceiver& receiver) { receiver.onBeginDrag(event); });
    return bool(m_object);
}

bool OuterDrag::step(const PointerEvent& event)
{
    if (!m_object)
        return false;
    m_last = event;
    tell<DragReceiver>(m_object, [&](DragReceiver& receiver) { receiver.onDrag(event); });
    return bool(m_object);
}

bool OuterDrag::end(const PointerEvent& event)
{
    const Ref<Behaviour> object = std::exchange(m_object, {});
    tell<DragReceiver>(object, [&](DragReceiver& receiver) { receiver.onEndDrag(event); });
    return bool(object);
}

}  // namespace Engine
