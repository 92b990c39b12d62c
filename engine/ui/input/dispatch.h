#pragma once
#include "engine/ui/input/pointer.h"

#include <memory>

namespace Engine {

// The way of one pointer from press to release: who hears what.
class PointerDispatch {
public:
    // Points are Qt's, of the window; positions in the event the game's.
    struct Point {
        QPointF scene;
        QPointF position;
    };
    explicit PointerDispatch(int pointer) { m_event.pointer = pointer; }

    int pointer() const { return m_event.pointer; }
    void press(const Point& point, int tapCount);
    void move(const Point& point, double dragThreshold);
    void release(const Point& point);
    void cancel();

    static void wheel(const Point& point, const QPointF& notches);

private:
    // An object that is told to the end, unless it is hidden or destroyed meanwhile. Switching it off and on again, as
    // scroll views do with each other in mid-drag, does not count.
    class Held {
    public:
        Held() = default;
        explicit Held(Behaviour* object);
        Behaviour* get() const;

    private:
        struct Watch;
        std::shared_ptr<Watch> m_watch;
    };
    void take(const Point& point, bool lookUnder);
    void letGo();
    void endDrag();

    PointerEvent m_event;
    Held m_pressed;  // hears up
    Held m_clicked;
    Held m_dragged;
    bool m_mayClick = false;
};

}  // namespace Engine
