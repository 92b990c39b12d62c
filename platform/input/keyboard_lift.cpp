/*
 * Follows the keyboard frame by frame instead of playing a fixed movement. A height above 0 starts
 * the ticking; each late frame then works out the lift the focused field needs, hides the spare
 * part if the top would leave the window, and goes one limited step nearer. Ticking goes on while
 * the keyboard is open, so a change of focus is followed too.
 */
#include "platform/input/keyboard_lift.h"

#include "engine/device/screen_facts.h"
#include "engine/ui/input/input.h"
#include "engine/ui/layout/window_room.h"

namespace Platform {

void KeyboardLift::onEnabled()
{
    Behaviour::onEnabled();
    Engine::ScreenFacts::instance()
        .keyboardHeight
        .subscribe([this](int height) {
            if (height > 0)
                setTicking(true);
        })
        .untilHidden(this);
}

void KeyboardLift::onLateFrame(float frameTime)
{
    Behaviour::onLateFrame(frameTime);
    // What a finger is pressing must not move away from it.
    if (Engine::Input::instance().isPointerHeld())
        return;
    spareRoom(neededLift());
    // At 60 frames a second a step is 40 units, so a lift of 134 passes 40, 80 and 120 and arrives
    // in the fourth frame.
    const double step = UNITS_A_SECOND * double(frameTime);
    liftTo(m_lift + std::clamp(neededLift() - m_lift, -step, step));
    if (m_lift == 0 && Engine::ScreenFacts::instance().keyboardHeight.value() == 0)
        setTicking(false);
}

const Engine::Behaviour* KeyboardLift::typedField() const
{
    const Engine::Behaviour* const field = Engine::Input::instance().focus();
    const bool isOpen = Engine::ScreenFacts::instance().keyboardHeight.value() > 0;
    return isOpen && field && object()->isAncestorOf(field) ? field : nullptr;
}

double KeyboardLift::neededLift() const
{
    const Engine::Behaviour* const field = typedField();
    if (!field)
        return 0;
    const int keyboard = Engine::ScreenFacts::instance().keyboardHeight.value();
    // The keyboard is measured in pixels of the window, the lift in units of the layout.
    const double bottom = field->toScreen(QPointF(0, -field->pivot().y() * field->height())).y();
    const double pixelsPerUnit = field->toScreen(QPointF(0, 1)).y() - field->toScreen(QPointF(0, 0)).y();
    // The field's bottom is measured with the present lift in it, so m_lift is added to get the
    // whole lift. Keyboard 600, bottom 500, 2 pixels a unit and room 84 give 84 + 50 = 134; once
    // lifted, the bottom is at 768 and 134 + 84 - 84 is 134 again.
    return std::max(m_lift + m_room + (keyboard - bottom) / pixelsPerUnit, 0.0);
}

void KeyboardLift::spareRoom(double lift)
{
    if (!spare)
        return;
    // The spare part comes back only when typing ends, not as soon as it would fit, so it can't
    // flicker.
    if (!typedField())
        return spare->setActive(true);
    const Engine::Behaviour* const card = object();
    // Where the upper end will be after the full lift, counted from the pivot; toScreen already
    // includes m_lift, so that is taken off.
    const double top = (1 - card->pivot().y()) * card->rectSize().height() + m_above + lift - m_lift;
    if (card->toScreen(QPointF(0, top)).y() > Engine::roomInWindow().bottom())
        spare->setActive(false);
}

void KeyboardLift::liftTo(double height)
{
    if (height == m_lift)
        return;
    const QPointF place = object()->anchoredPosition();
    // Moves by the difference only, which keeps whatever else has changed the object's position.
    object()->setAnchoredPosition({place.x(), place.y() + height - std::exchange(m_lift, height)});
}

void KeyboardLift::onDisabled()
{
    liftTo(0);
    if (spare)
        spare->setActive(true);
    Behaviour::onDisabled();
}

}  // namespace Platform
