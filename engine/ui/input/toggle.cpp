/*
 * Keeps an on/off state, shows it with two marks and a sliding knob, and lets a group hold one
 * switch on at a time. Clicks and code both end in change(), which stores the state, has the group
 * switch the others off, shows the result and then tells its listeners. The group holds plain
 * pointers, so a toggle has to leave it before it dies.
 */
#include "engine/ui/input/toggle.h"

#include "engine/ui/motion/timeline.h"

namespace Engine {
namespace {

constexpr double SWITCH_SECONDS = 0.16;

}  // namespace

Toggle::~Toggle() { setGroup(nullptr); }

void Toggle::onCreated()
{
    Control::onCreated();
    // Read before the knob is first moved, as slideKnob() overwrites the place it comes from.
    if (knob)
        m_knobGap = knob->x();
    showChecked(0);
}

void Toggle::onDestroyed()
{
    setGroup(nullptr);
    Control::onDestroyed();
}

void Toggle::setGroup(ToggleGroup* group)
{
    if (m_group == group)
        return;
    if (m_group)
        std::erase(m_group->m_toggles, this);
    m_group = group;
    if (!group)
        return;
    group->m_toggles.push_back(this);
    // A toggle that joins while on wins over the one that was on.
    if (m_checked)
        group->switchOthersOff(this, true);
}

void Toggle::onPointerClick(const PointerEvent&)
{
    if (!isUsable() || (m_checked && m_group && !m_group->allowSwitchOff))
        return;
    setChecked(!m_checked);
}

void Toggle::change(bool checked, bool tell)
{
    if (m_checked == checked)
        return;
    m_checked = checked;
    if (checked && m_group) {
        m_group->switchOthersOff(this, tell);
        // A listener of the old one may have decided otherwise.
        if (!m_checked)
            return;
    }
    showChecked(SWITCH_SECONDS);
    if (tell)
        onValueChanged.raise(checked);
}

void Toggle::showChecked(double seconds)
{
    if (!isCreated())
        return;
    if (checkedMark)
        checkedMark->setActive(m_checked);
    if (uncheckedMark)
        uncheckedMark->setActive(!m_checked);
    if (!knob)
        return;
    const double end = m_checked ? 1 : 0;
    if (seconds > 0 && isLive()) {
        Tween::value(
            knob, Tween::Property::AnchorsX, seconds, [this] { return m_knobAt; }, end,
            [this](double at) { slideKnob(at); })
            .start();
    } else {
        slideKnob(end);
    }
}

void Toggle::slideKnob(double at)
{
    // The gap that the layout left of it is kept at both ends.
    const double width = knob->width();
    RectPlace place = knob->place();
    place.anchorMin.setX(at);
    place.anchorMax.setX(at);
    // With a gap of 5 and a width of 40 the offset is 5 at the left end and 5 - 50 = -45 at the
    // right one, which leaves 5 there too.
    place.offsetMin.setX(m_knobGap - at * (width + 2 * m_knobGap));
    place.offsetMax.setX(place.offsetMin.x() + width);
    knob->setPlace(place);
    m_knobAt = at;
}

Toggle* ToggleGroup::chosen() const
{
    const auto found = std::find_if(m_toggles.begin(), m_toggles.end(), [](const Toggle* t) { return t->isChecked(); });
    return found == m_toggles.end() ? nullptr : *found;
}

void ToggleGroup::switchOthersOff(const Toggle* but, bool tell)
{
    // Listeners may add or remove toggles.
    const std::vector<Toggle*> all = m_toggles;
    // Each pointer is looked up in the live list before use, since one that has left may already
    // be deleted.
    for (Toggle* toggle : all) {
        if (toggle != but && std::find(m_toggles.begin(), m_toggles.end(), toggle) != m_toggles.end())
            toggle->change(false, tell);
    }
}

}  // namespace Engine
