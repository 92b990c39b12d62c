/*
 * Keeps a number within two limits and shows it as a part from 0 to 1 in the anchors of fill and
 * handle. Taps and drags become such a part in partAt() and go through setNormalizedValue() to
 * change(), where values set by code arrive too; there they are limited, shown and told. Between
 * classBegin() and componentComplete() values are stored as they come.
 */
#include "engine/ui/input/slider.h"

namespace Engine {

void Slider::onCreated()
{
    Control::onCreated();
    showValue();
}

void Slider::classBegin()
{
    Control::classBegin();
    m_reading = true;
}

void Slider::componentComplete()
{
    Control::componentComplete();
    m_reading = false;
    // With both limits known, the value is limited now, without telling anyone.
    m_value = clamped(m_value);
}

void Slider::onDisabled()
{
    Control::onDisabled();
    m_outer.letGo();
}

double Slider::clamped(double value) const
{
    // A value of 50 read before its maximum of 100 would otherwise be cut to the default maximum
    // of 1.
    if (m_reading)
        return value;
    // Rounded before the limits apply, so a fractional limit can still be the result.
    if (m_whole)
        value = std::nearbyint(value);
    if (value < m_minimum)
        return m_minimum;
    return value > m_maximum ? m_maximum : value;
}

void Slider::setMinimum(double minimum)
{
    m_minimum = minimum;
    change(m_value, true);
    showValue();
}

void Slider::setMaximum(double maximum)
{
    m_maximum = maximum;
    change(m_value, true);
    // Needed also when the value stays: 5 of 10 is shown at 0.5, 5 of 20 at 0.25.
    showValue();
}

void Slider::setWhole(bool whole)
{
    m_whole = whole;
    change(m_value, true);
}

void Slider::change(double value, bool tell)
{
    const double now = clamped(value);
    // NaN passes both comparisons in clamped() and is stopped here.
    if (now == m_value || std::isnan(now))
        return;
    m_value = now;
    showValue();
    if (tell && !m_reading)
        onValueChanged.raise(now);
}

double Slider::normalizedValue() const
{
    return m_maximum == m_minimum ? 0 : std::clamp((m_value - m_minimum) / (m_maximum - m_minimum), 0.0, 1.0);
}

void Slider::setNormalizedValue(double part)
{
    setValue(m_minimum + (m_maximum - m_minimum) * std::clamp(part, 0.0, 1.0));
}

void Slider::showValue()
{
    const double part = normalizedValue();
    if (fill) {
        RectPlace place = fill->place();
        place.anchorMin.setX(0);
        place.anchorMax.setX(part);
        fill->setPlace(place);
    }
    if (handle) {
        RectPlace place = handle->place();
        place.anchorMin.setX(part);
        place.anchorMax.setX(part);
        handle->setPlace(place);
    }
}

double Slider::partAt(const QPointF& screen) const
{
    const Behaviour* const track = way();
    // fromScreen() counts from the pivot: on a track of 400 with pivot 0.5, -100 is 100 from the
    // left, a part of 0.25.
    const double fromLeft = track->fromScreen(screen).x() + track->pivot().x() * track->width();
    return track->width() > 0 ? fromLeft / track->width() : 0;
}

void Slider::onPointerClick(const PointerEvent& event)
{
    if (isUsable())
        setNormalizedValue(partAt(event.position));
}

void Slider::onPossibleDrag(const PointerEvent& event)
{
    // Held near its handle it does not jump, but keeps the finger's distance from it.
    const double off = partAt(event.position) - normalizedValue();
    // The reach is at least 48 to each side. On a track of 400, a press 40 beside the handle's
    // middle keeps a grip of 0.1; beyond the reach the grip is 0 and the handle goes to the
    // finger.
    const double reach = handle ? std::max(handle->width(), 96.0) / 2 : 0;
    m_grip = std::abs(off) * way()->width() <= reach ? off : 0;
    m_outer.possible(this, event);
}

void Slider::onBeginDrag(const PointerEvent& event)
{
    const QPointF moved = event.position - event.pressPosition;
    // A slider that is not usable offers its drags to the outside whatever their direction.
    if (!isUsable() || std::abs(moved.x()) < std::abs(moved.y()))
        m_outer.begin(this, event);
}

void Slider::onDrag(const PointerEvent& event)
{
    if (!m_outer.step(event) && isUsable())
        setNormalizedValue(partAt(event.position) - m_grip);
}

void Slider::onEndDrag(const PointerEvent& event) { m_outer.end(event); }

}  // namespace Engine
