/*
 * Counts taps that follow each other quickly at one place and keeps the later ones from clicking
 * what was not there before. For a press the order is count, mayClick, remember: the second
 * compares with the neighbours that the previous tap stored, and the third replaces them.
 */
#include "engine/ui/input/quick_taps.h"

#include "engine/ui/input/control.h"
#include "engine/ui/surface.h"

namespace Engine {
namespace {

constexpr double TAP_SECONDS = 0.35;  // between the presses of a double tap
constexpr double SAME_PLACE = 8;

QPointF middleOf(const Behaviour* object) { return object->mapToScene(object->boundingRect().center()); }
double seconds(Clock::Nanoseconds time) { return std::chrono::duration<double>(time).count(); }
double distanceOf(const QPointF& a, const QPointF& b) { return std::hypot(a.x() - b.x(), a.y() - b.y()); }

}  // namespace

int QuickTaps::count(const Press& press, double distance)
{
    const double pause = seconds(press.time - m_last.time);
    const bool isThere = m_count > 0 && distanceOf(press.position, m_last.position) <= distance;
    m_last = press;
    // Presses at 0, 0.3 and 0.6 seconds count 1, 2, 3; one at 1.0 begins again at 1.
    return m_count = isThere && pause <= TAP_SECONDS ? m_count + 1 : 1;
}

bool QuickTaps::mayClick(Behaviour* clicked) const
{
    if (m_count < 2 || m_clicked == clicked || !clicked)
        return true;
    // A quick tap may go to another control only if that was near at the previous tap and has
    // moved less than 8 pixels.
    return std::ranges::any_of(m_neighbours, [&](const Neighbour& one) {
        return one.object == clicked && distanceOf(one.middle, middleOf(clicked)) < SAME_PLACE;
    });
}

void QuickTaps::remember(Behaviour* clicked, double distance)
{
    m_clicked = clicked;
    m_neighbours.clear();
    // Those on the same canvas: others may be covered.
    const Behaviour* canvas = clicked;
    while (canvas && canvas->parentObject() && !canvas->get<DrawOrder>())
        canvas = canvas->parentObject();
    if (!canvas)
        return;
    for (Control* const control : canvas->getAllBelow<Control>()) {
        Behaviour* const object = control->object();
        // For a control 100 wide and a distance of 40, middles up to 90 apart sideways count as
        // near.
        const QPointF half(object->width() / 2 + distance, object->height() / 2 + distance);
        const QPointF way = middleOf(object) - middleOf(clicked);
        if (object->isLive() && std::abs(way.x()) <= half.x() && std::abs(way.y()) <= half.y())
            m_neighbours.push_back({object, middleOf(object)});
    }
}

}  // namespace Engine
