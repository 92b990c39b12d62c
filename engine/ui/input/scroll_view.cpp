/*
 * Moves a content item inside a viewport by finger, wheel and scrollbar. A drag places the content
 * from where finger and content stood at its start, while onLateFrame() measures the speed;
 * afterwards glide() goes on with that speed or draws the content back to an end. The limits come
 * from range(), which measures one axis afresh, and beyond(), which gives the way back inside.
 * Whoever moved the content, onLateFrame() finds it by comparing with what was told last, then
 * places the bars and raises onValueChanged.
 */
#include "engine/ui/input/scroll_view.h"

namespace Engine {
namespace {

constexpr double NOTCH = 300;  // units a notch of the wheel
constexpr double SLOWEST = 1;  // units a second; slower is still
// Lengths below this count as none, so that rounding neither starts a way back nor makes fitting
// content scrollable.
constexpr double NOTHING = 0.01;
constexpr double GLIDING = 100;  // units a second; slower, a row stays under the finger that taps it

// How far the finger's way beyond an end is held back.
double heldBack(double beyond, double view)
{
    // Grows ever more slowly and stays below the view's length: in a view of 1000, a finger 100
    // beyond the end moves the content 52, one 1000 beyond it 355.
    const double amount = (1 - 1 / (std::abs(beyond) * 0.55 / std::max(1.0, view) + 1)) * view;
    return beyond < 0 ? -amount : amount;
}

// A step of a spring that comes to rest without swinging.
double springTo(double target, double position, double& velocity, double time, double seconds)
{
    // The critically damped spring is solved exactly for the step, so a long frame does not make
    // it burst. The floor of 1e-4 keeps a time of 0 from dividing by zero.
    const double pull = 2 / std::max(1e-4, time);
    const double away = position - target;
    const double fading = std::exp(-pull * seconds);
    const double change = (velocity + pull * away) * seconds;
    velocity = (velocity - pull * change) * fading;
    const double now = (away + change) * fading;
    // A high speed toward the target can still carry it across within one step; then it stops
    // there at once.
    if (away != 0 && now * away < 0) {
        velocity = 0;
        return target;
    }
    return target + now;
}

}  // namespace

void ScrollView::onCreated()
{
    Behaviour::onCreated();
    if (!viewport)
        viewport = object();
    viewport->setClip(true);
    if (content && content->pivot() == QPointF(0.5, 0.5))
        content->setPivot(QPointF(0, 1));
    if (horizontalScrollbar)
        horizontalScrollbar->onDragged.add({this, &ScrollView::setHorizontalNormalizedPosition});
    if (verticalScrollbar)
        verticalScrollbar->onDragged.add({this, &ScrollView::setVerticalNormalizedPosition});
    setTicking(true);
}

void ScrollView::onDisabled()
{
    Behaviour::onDisabled();
    m_outer.letGo();
    // Left true, this would keep glide() from running once the view is enabled again.
    m_dragging = false;
    m_velocity = QPointF();
}

// --- Geometry

double ScrollView::Range::beyond(double moved) const
{
    // Gives the correction, not the overshoot: a gap of 20 at the low end returns -20. As range()
    // makes the content at least as long as the view, both ends cannot have a gap at once.
    if (low + moved > NOTHING)
        return -(low + moved);
    return high + moved < view - NOTHING ? view - (high + moved) : 0;
}

ScrollView::Range ScrollView::range(Qt::Orientation axis) const
{
    Range range;
    if (!content || !viewport)
        return range;
    const QRectF rect = viewport->mapRectFromItem(content, QRectF(QPointF(), content->rectSize()));
    double pivot = content->pivot().x();
    if (axis == Qt::Horizontal) {
        range.view = viewport->width();
        range.low = rect.left();
        range.high = rect.right();
    } else {
        range.view = viewport->height();
        // Items count y downward, the game upward, so the edges change places: in a view of 1000,
        // a bottom at 1200 is a low of -200.
        range.low = range.view - rect.bottom();
        range.high = range.view - rect.top();
        pivot = content->pivot().y();
    }
    const double missing = range.view - (range.high - range.low);
    range.fits = missing >= -NOTHING;
    // Content shorter than the view counts as stretched to its length about the pivot. In a view
    // of 1000, content of 600 at the top with pivot 1 has low 400 and high 1000; low becomes 0, so
    // it is in place and stays at the top.
    if (missing > 0) {
        range.low -= missing * pivot;
        range.high += missing * (1 - pivot);
    }
    return range;
}

QPointF ScrollView::beyond(const QPointF& moved) const
{
    if (movementType == Unrestricted)
        return QPointF();
    return QPointF(horizontal ? range(Qt::Horizontal).beyond(moved.x()) : 0,
                   vertical ? range(Qt::Vertical).beyond(moved.y()) : 0);
}

void ScrollView::setContentPosition(const QPointF& anchoredPosition)
{
    if (!content)
        return;
    QPointF position = content->anchoredPosition();
    // An axis that is switched off keeps its position.
    if (horizontal)
        position.setX(anchoredPosition.x());
    if (vertical)
        position.setY(anchoredPosition.y());
    if (position != content->anchoredPosition())
        content->setAnchoredPosition(position);
}

double ScrollView::normalized(Qt::Orientation axis) const
{
    const Range r = range(axis);
    // The length left to scroll, the divisor below, is about 0 here.
    if (r.fits)
        return r.low < -NOTHING ? 1 : 0;
    // Content of 3000 in a view of 1000 has 2000 to scroll; with low at -500 it stands at 0.25.
    return -r.low / (r.high - r.low - r.view);
}

double ScrollView::horizontalNormalizedPosition() const { return normalized(Qt::Horizontal); }
double ScrollView::verticalNormalizedPosition() const { return normalized(Qt::Vertical); }

double ScrollView::shiftTo(Qt::Orientation axis, double normalized) const
{
    const Range r = range(axis);
    // The inverse of normalized(), as a way from the present place: with 2000 to scroll and low at
    // -500, a wanted 1 gives -2000 + 500 = -1500.
    return -normalized * (r.high - r.low - r.view) - r.low;
}

void ScrollView::setHorizontalNormalizedPosition(double position)
{
    m_velocity.setX(0);
    // Written directly and not by setContentPosition(), so it also moves an axis that is switched
    // off for the finger.
    if (content)
        content->setAnchoredPosition(content->anchoredPosition() + QPointF(shiftTo(Qt::Horizontal, position), 0));
}

void ScrollView::setVerticalNormalizedPosition(double position)
{
    m_velocity.setY(0);
    if (content)
        content->setAnchoredPosition(content->anchoredPosition() + QPointF(0, shiftTo(Qt::Vertical, position)));
}

void ScrollView::setNormalizedPosition(const QPointF& position)
{
    setHorizontalNormalizedPosition(position.x());
    setVerticalNormalizedPosition(position.y());
}

// --- Pointers

QPointF ScrollView::inView(const PointerEvent& event) const { return viewport->fromScreen(event.position); }

void ScrollView::onPossibleDrag(const PointerEvent& event)
{
    m_velocity = QPointF();
    if (passesCrossingDrags)
        OuterDrag::possible(this, event);
}

void ScrollView::onBeginDrag(const PointerEvent& event)
{
    const QPointF way = event.position - event.pressPosition;
    // A view that scrolls both ways keeps its drags, one that scrolls neither way tries to give
    // them away. With only vertical set, a way of (30, 10) is across; if begin() then returns
    // false, the drag stays here.
    const bool across = horizontal == vertical ? !horizontal : (std::abs(way.x()) > std::abs(way.y())) != horizontal;
    if (passesCrossingDrags && across && m_outer.begin(this, event))
        return;
    if (!content)
        return;
    m_pointerStart = inView(event);
    m_contentStart = content->anchoredPosition();
    m_dragging = true;
}

void ScrollView::onDrag(const PointerEvent& event)
{
    if (m_outer.step(event) || !m_dragging || !content)
        return;
    QPointF position = m_contentStart + inView(event) - m_pointerStart;
    // range() measures from where the content is now, so the wanted position is passed as a way
    // from there.
    const QPointF back = beyond(position - content->anchoredPosition());
    // First put exactly at the end, then, if elastic, let out again by the held back part. As
    // position is reckoned from the start of the drag, the holding back does not add up from event
    // to event.
    position += back;
    if (movementType == Elastic)
        position -= QPointF(heldBack(back.x(), viewport->width()), heldBack(back.y(), viewport->height()));
    setContentPosition(position);
}

void ScrollView::onEndDrag(const PointerEvent& event)
{
    m_outer.end(event);
    m_dragging = false;
}

bool ScrollView::isGliding() const { return !m_dragging && std::hypot(m_velocity.x(), m_velocity.y()) > GLIDING; }

void ScrollView::onWheel(const PointerEvent&, const QPointF& notches)
{
    if (!content)
        return;
    QPointF moved(notches.x(), -notches.y());
    if (horizontal != vertical) {
        // A wheel with one direction serves a view with the other.
        const double most = std::abs(notches.x()) > std::abs(notches.y()) ? notches.x() : notches.y();
        moved = horizontal ? QPointF(most, 0) : QPointF(0, -most);
    }
    moved *= NOTCH * scrollSensitivity;
    // Cut to what is left before the end, unless movement is unrestricted: 50 before it, a notch
    // of 300 moves only 50.
    moved += beyond(moved);
    m_velocity = QPointF();
    setContentPosition(content->anchoredPosition() + moved);
}

// --- Each frame

void ScrollView::glide(double seconds)
{
    const QPointF back = beyond(QPointF());
    if (back.isNull() && m_velocity.isNull())
        return;
    QPointF position = content->anchoredPosition();
    const auto move = [&](double& at, double& speed, double way) {
        // Beyond its end an elastic axis belongs to the spring, which takes over the gliding
        // speed: content flung against the end runs out a little and comes back.
        if (movementType == Elastic && way != 0) {
            const double end = at + way;
            at = springTo(end, at, speed, returnTime(), seconds);
            // The spring only ever nears its end, so the last bit is jumped and the content comes
            // to rest.
            if (std::abs(speed) < SLOWEST && std::abs(end - at) < 0.1) {
                at = end;
                speed = 0;
            }
        } else if (inertia) {
            // The power makes the loss independent of the frame rate: at a rate of 0.135, a speed
            // of 1000 is 135 after a second, in however many frames.
            speed *= std::pow(decelerationRate, seconds);
            if (std::abs(speed) < SLOWEST)
                speed = 0;
            at += speed * seconds;
        } else {
            speed = 0;
        }
    };
    move(position.rx(), m_velocity.rx(), back.x());
    move(position.ry(), m_velocity.ry(), back.y());
    if (movementType == Clamped)
        position += beyond(position - content->anchoredPosition());
    setContentPosition(position);
}

void ScrollView::onLateFrame(float frameTime)
{
    Behaviour::onLateFrame(frameTime);
    if (!content)
        return;
    if (!m_dragging)
        glide(double(frameTime));
    const QPointF position = content->anchoredPosition();
    // This must come before the return below and before m_toldPosition is overwritten: a finger
    // that rests gives a speed of 0, which lets the velocity fade, so letting go then flings
    // nothing. At 60 frames a second, each frame takes over a sixth of the difference.
    if (m_dragging && inertia && frameTime > 0) {
        const QPointF speed = (position - m_toldPosition) / double(frameTime);
        m_velocity += (speed - m_velocity) * std::min(1.0, double(frameTime) * 10);
    }
    if (m_told && position == m_toldPosition && content->size() == m_toldSize && viewport->size() == m_toldView)
        return;
    // Stored before anyone is told: if a listener moves the content, or a bar changes the
    // viewport's size, the next frame notices and tells it.
    m_told = true;
    m_toldPosition = position;
    m_toldSize = content->size();
    m_toldView = viewport->size();
    showBars();
    onValueChanged.raise(normalizedPosition());
}

void ScrollView::showBars()
{
    const auto show = [&](Scrollbar* bar, Qt::Orientation axis, BarVisibility visibility, double spacing) {
        if (!bar)
            return;
        const Range r = range(axis);
        const bool needed = visibility == Permanent || !r.fits;
        bar->setActive(needed);
        bar->show(normalized(axis), r.view / std::max(1.0, r.high - r.low));
        // Only a viewport of its own gives way to a bar; otherwise these would be the offsets of
        // the whole scroll view.
        if (visibility != AutoHideAndExpandViewport || viewport == object())
            return;
        QPointF corner = viewport->offsetMax();
        QPointF low = viewport->offsetMin();
        // The vertical bar takes its room at the right, the horizontal one below: 20 wide with a
        // spacing of 5, it sets the right offset to -25.
        if (axis == Qt::Vertical)
            corner.setX(needed ? -(bar->width() + spacing) : 0);
        else
            low.setY(needed ? bar->height() + spacing : 0);
        viewport->setOffsetMin(low);
        viewport->setOffsetMax(corner);
    };
    show(horizontalScrollbar, Qt::Horizontal, horizontalScrollbarVisibility, horizontalScrollbarSpacing);
    show(verticalScrollbar, Qt::Vertical, verticalScrollbarVisibility, verticalScrollbarSpacing);
}

}  // namespace Engine
