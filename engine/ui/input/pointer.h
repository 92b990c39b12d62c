#pragma once
#include "engine/object/behaviour.h"

#include <QPointF>

namespace Engine {

// What a finger or the mouse does, as objects hear it. Positions are window pixels from the lower left.
// A component that has an event may pass it on: scroll.onBeginDrag(event).
struct PointerEvent {
    int pointer = 0;  // Input::Mouse, or the finger's number
    QPointF position;
    QPointF pressPosition;
    QPointF movement;  // since this pointer's last event
    int tapCount = 1;  // 2 for the second of two quick taps
    bool isDragging = false;
    bool mayClick = true;      // not when the control was off, or its list glided, as the finger came down
    bool isCancelled = false;  // the system took the finger away
    Ref<Behaviour> over;       // the object under the pointer now
    Ref<Behaviour> pressed;    // the object that was under it when it went down
    Ref<Behaviour> dragged;    // the object that hears the drag
};

// An object or a component hears of pointers by deriving from these. The topmost surface under the pointer decides:
// from its object upward, the nearest object with a receiver gets the event, with all its components that are on. Not
// clickable, itself or by its group, means: no click, but down and up still come.

class PointerDownReceiver {
public:
    virtual ~PointerDownReceiver() = default;
    virtual void onPointerDown(const PointerEvent& event) = 0;
};

// Told to the object that heard the press, wherever the pointer is by then; earlier when a drag begins on another
// object.
class PointerUpReceiver {
public:
    virtual ~PointerUpReceiver() = default;
    virtual void onPointerUp(const PointerEvent& event) = 0;
};

// Down and up on the same object, without a drag between them.
class ClickReceiver {
public:
    virtual ~ClickReceiver() = default;
    virtual void onPointerClick(const PointerEvent& event) = 0;
};

// The object on which the finger went down keeps the drag until it ends, wherever the finger goes.
class DragReceiver {
public:
    virtual ~DragReceiver() = default;
    virtual void onPossibleDrag(const PointerEvent& event) { Q_UNUSED(event) }  // the finger went down here
    virtual void onBeginDrag(const PointerEvent& event) { Q_UNUSED(event) }
    virtual void onDrag(const PointerEvent& event) { Q_UNUSED(event) }
    virtual void onEndDrag(const PointerEvent& event) { Q_UNUSED(event) }
    // It still moves from the last drag.
    virtual bool isGliding() const { return false; }
};

// A drag has ended over the object. Comes before the drag's own end.
class DropReceiver {
public:
    virtual ~DropReceiver() = default;
    virtual void onDrop(const PointerEvent& event) = 0;
};

// Notches of a wheel, away from the user positive: x and y.
class WheelReceiver {
public:
    virtual ~WheelReceiver() = default;
    virtual void onWheel(const PointerEvent& event, const QPointF& notches) = 0;
};

// Has the keyboard until something else is pressed: see Input::setFocus.
class FocusReceiver {
public:
    virtual ~FocusReceiver() = default;
    virtual void onFocusLost() = 0;
};

}  // namespace Engine
