#pragma once
#include "engine/ui/input/pointer.h"

#include <QObject>

#include <functional>
#include <memory>
#include <vector>

class QQuickWindow;

namespace Engine {

class Control;

// A finger on the screen during this frame, or the held left mouse button.
struct Touch {
    enum Phase { Began, Moved, Stationary, Ended, Cancelled };

    int id = 0;
    QPointF position;  // window pixels from the lower left
    QPointF movement;  // since the last frame
    Phase phase = Began;
    int tapCount = 1;        // 2 or more for quick taps at one place; a swipe begins anew
    bool isResting = false;  // it has hardly moved for a moment, or not at all since it came down
    bool isMouse = false;
    bool hasMoved = false;  // farther than a resting finger strays; it stays so
};

// What the player does. It is gathered between frames and told at the beginning of the next one, in its order; then the
// polled state is fixed for the frame. Tests and scripts post the same events without a window.
class Input : public QObject {
    Q_OBJECT
public:
    enum { Mouse = -1 };

    static Input& instance();
    // Listens to a window. Whatever it hears is taken from Qt; only keys reach the text field that has the focus.
    void listenTo(QQuickWindow* window);

    // --- Events by hand; positions are window pixels from the lower left
    void press(const QPointF& position, int pointer = Mouse);
    void move(const QPointF& position, int pointer = Mouse);
    void release(const QPointF& position, int pointer = Mouse);
    // The system took the pointer away: up comes, but neither click nor drop.
    void cancel(int pointer = Mouse);
    void wheel(const QPointF& position, const QPointF& notches);
    void pressKey(Qt::Key key);
    void releaseKey(Qt::Key key);
    // A press and a release at once.
    void tap(const QPointF& position, int pointer = Mouse);
    // Something that counts as input, such as what a text field reports.
    void post(std::function<void()> call);

    // --- The state of this frame
    // Began and ended both show for a frame, however short the touch was.
    const std::vector<Touch>& touches() const;
    // The mouse, or the finger that went down first.
    bool isPointerPressed() const;
    bool isPointerHeld() const;
    bool isPointerReleased() const;
    bool isPointerResting() const;
    QPointF pointerPosition() const;
    QPointF wheel() const;
    // Arrow keys or W, A, S, D: -1, 0 or 1 each, right and up positive.
    QPointF axes() const;
    // Keys that no text field took. The back key of a phone is Qt::Key_Back, and so is Escape.
    bool isKeyPressed(Qt::Key key) const;
    bool isKeyHeld(Qt::Key key) const;
    bool isKeyReleased(Qt::Key key) const;
    // Whether the primary pointer, or a point, is over something of the interface that catches pointers.
    bool isOverInterface() const;
    bool isOverInterface(const QPointF& position) const;
    // The object of the topmost surface there, or none.
    Behaviour* objectAt(const QPointF& position) const;
    // Not what has a price and has only just come there.
    bool takesTap(const QPointF& position) const;
    // From now on this has terms, and the input looks since when they can be seen.
    void watchTerms(Control* control);
    // Whether all groups above an object let it be used.
    static bool allowsInteraction(const Behaviour* object);

    // The object that has the keyboard, or none. It loses it with the next press outside it. Until then only the back
    // key shows in the polled state, and its first press takes the keyboard away instead.
    Behaviour* focus() const;
    void setFocus(Behaviour* object);

    // Forgets all that is held and waits. For tests.
    void clear();

    bool eventFilter(QObject* watched, QEvent* event) override;

private:
    Input();
    ~Input() override;
    void runFrame(float frameTime);
    void cancelFingers();
    void releaseKeys();
    struct Private;
    std::unique_ptr<Private> d;
    // Of the window's event that is being heard, in milliseconds; 0 when it names none. A page that opens slowly makes
    // the game hear late of what was quick.
    quint64 m_heardTime = 0;
};

}  // namespace Engine
