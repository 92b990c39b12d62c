#include "engine/ui/input/quick_taps.h"

#include "engine/ui/input/control.h"
#include "engine/ui/surface.h"

namespace Engine {
namespace {

constexpr double TAP_SECONDS = 0.35;  // between the presses of a double tap
constexpr double SAME_PLACE = 8;

QPointF middleOf(const Behaviour* object) { return object->mapToScene(object->boundingRect().center()); }
double distanceOf(const QPointF& a, const QPointF& b) { return std::hypot(a.x() - b.x(), a.y() - b.y()); }

bool hasPrice(const Behaviour* clicked)
{
    const auto* const control = clicked ? clicked->get<Control>() : nullptr;
    return control && !control->terms().isEmpty();
}

bool isOff(const Behaviour* clicked)
{
    const auto* const control = clicked ? clicked->get<Control>() : nullptr;
    return control && !control->isUsable();
}

}  // namespace

int QuickTaps::count(const Press& press, double distance)
{
    const bool again = m_count > 0 && std::chrono::duration<double>(press.time - m_last.time).count() <= TAP_SECONDS
                       && distanceOf(press.position, m_last.position) <= distance;
    m_last = press;
    return m_count = again ? m_count + 1 : 1;
}

bool QuickTaps::mayClick(Behaviour* clicked) const
{
    if (m_count < 2 || !clicked)
        return true;
    if (m_clicked == clicked)
        return !m_wasOff || !hasPrice(clicked);
    return std::ranges::any_of(m_neighbours, [&](const Neighbour& one) {
        return one.object == clicked && distanceOf(one.middle, middleOf(clicked)) < SAME_PLACE;
    });
}

void QuickTaps::remember(Behaviour* clicked, double distance)
{
    if (hasPrice(clicked) && !mayClick(clicked))
        return;
    if (m_count < 2 || m_clicked != clicked)
        m_wasOff = isOff(clicked);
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
