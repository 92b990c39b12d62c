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
    // Finds what is under the finger, as it stands there before anything hears of the press.
    void aim(const Point& point, int tapCount);
    Behaviour* over() const { return m_event.over; }
    Behaviour* clicked() const;
    // Whatever happens, this press will be no click.
    void refuseClick() { m_event.mayClick = false; }
    void press();
    // A finger begins no drag while another one is busy.
    void move(const Point& point, double dragThreshold, bool isAnotherBusy);
    // Answers whether a click has agreed to something.
    bool release(const Point& point);
    void cancel();

    // It moves on the interface.
    bool isBusy() const { return m_isBusy; }

    // What a press there would click.
    static Behaviour* clickedAt(const Point& point);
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
    QString m_terms;  // of what would be clicked
    bool m_isBusy = false;
};

}  // namespace Engine
