#include "engine/ui/input/quick_taps.h"

#include "engine/ui/input/control.h"
#include "engine/ui/surface.h"

namespace Engine {
namespace {

constexpr double TAP_SECONDS = 0.35;   // between the presses of a double tap
constexpr double WAITING_SECONDS = 1;  // between those of somebody who taps again because nothing has come yet
constexpr double SEEING_SECONDS = 0.3;
constexpr double SAME_PLACE = 8;

QPointF middleOf(const Behaviour* object) { return object->mapToScene(object->boundingRect().center()); }
double seconds(Clock::Nanoseconds time) { return std::chrono::duration<double>(time).count(); }
double distanceOf(const QPointF& a, const QPointF& b) { return std::hypot(a.x() - b.x(), a.y() - b.y()); }

bool hasPrice(const Behaviour* clicked)
{
    const auto* const control = clicked ? clicked->get<Control>() : nullptr;
    return control && !control->terms().isEmpty();
}

bool isUnseen(const Behaviour* clicked)
{
    return hasPrice(clicked)
           && seconds(Clock::instance().steady() - clicked->get<Control>()->termsSince()) < SEEING_SECONDS;
}

}  // namespace

int QuickTaps::count(const Press& press, double distance)
{
    const double pause = seconds(press.time - m_last.time);
    const bool isThere = m_count > 0 && distanceOf(press.position, m_last.position) <= distance;
    m_last = press;
    m_isWaiting = isThere && pause <= WAITING_SECONDS;
    return m_count = isThere && pause <= TAP_SECONDS ? m_count + 1 : 1;
}

bool QuickTaps::mayClick(Behaviour* clicked) const
{
    if (m_isWaiting && isUnseen(clicked))
        return false;
    if (m_count < 2 || !clicked)
        return true;
    if (m_clicked == clicked)
        return !hasPrice(clicked);
    return std::ranges::any_of(m_neighbours, [&](const Neighbour& one) {
        return one.object == clicked && distanceOf(one.middle, middleOf(clicked)) < SAME_PLACE;
    });
}

void QuickTaps::remember(Behaviour* clicked, double distance)
{
    if (hasPrice(clicked) && !mayClick(clicked))
        return;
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
        const QPointF half(object->width() / 2 + distance, object->height() / 2 + distance);
        const QPointF way = middleOf(object) - middleOf(clicked);
        if (object->isLive() && std::abs(way.x()) <= half.x() && std::abs(way.y()) <= half.y())
            m_neighbours.push_back({object, middleOf(object)});
    }
}

}  // namespace Engine
