#include "platform/input/keyboard_lift.h"

#include "engine/device/screen_facts.h"
#include "engine/ui/input/input.h"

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
    const double step = UNITS_A_SECOND * double(frameTime);
    liftTo(m_lift + std::clamp(neededLift() - m_lift, -step, step));
    if (m_lift == 0 && Engine::ScreenFacts::instance().keyboardHeight.value() == 0)
        setTicking(false);
}

double KeyboardLift::neededLift() const
{
    const int keyboard = Engine::ScreenFacts::instance().keyboardHeight.value();
    const Engine::Behaviour* const field = Engine::Input::instance().focus();
    if (keyboard <= 0 || !field || !object()->isAncestorOf(field))
        return 0;
    // The keyboard is measured in pixels of the window, the lift in units of the layout.
    const double bottom = field->toScreen(QPointF(0, -field->pivot().y() * field->height())).y();
    const double pixelsPerUnit = field->toScreen(QPointF(0, 1)).y() - field->toScreen(QPointF(0, 0)).y();
    return std::max(m_lift + m_room + (keyboard - bottom) / pixelsPerUnit, 0.0);
}

void KeyboardLift::liftTo(double height)
{
    if (height == m_lift)
        return;
    const QPointF place = object()->anchoredPosition();
    object()->setAnchoredPosition({place.x(), place.y() + height - std::exchange(m_lift, height)});
}

void KeyboardLift::onDisabled()
{
    liftTo(0);
    Behaviour::onDisabled();
}
