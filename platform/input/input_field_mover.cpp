/*
 * Moves a list and the spacer at its end together whenever the keyboard's height changes.
 * OnKeyboardHeightChanged works out the goal, startMoving records where both stand and turns
 * ticking on, and onFrame lets moveTo set both by the same share of the way. While that runs the
 * list can't be scrolled; reaching the end unlocks it.
 */
#include "platform/input/input_field_mover.h"

#include "engine/device/screen_facts.h"

namespace Platform {

void InputFieldMover::onCreated()
{
    Behaviour::onCreated();
    if (!emptyBottomSpace)
        return;
    Engine::Behaviour* const spacer = emptyBottomSpace->object();
    spacer->setActive(true);
    spacer->setSizeDelta(QSizeF(0, 0));
    emptyBottomSpace->setPreferredHeight(0);
}

void InputFieldMover::onEnabled()
{
    Behaviour::onEnabled();
    Engine::ScreenFacts::instance()
        .keyboardHeight.subscribe([this](int height) { OnKeyboardHeightChanged(height); })
        .untilHidden(this);
}

void InputFieldMover::OnKeyboardHeightChanged(int height)
{
    if (!emptyBottomSpace || !scrollRect || !rectTransformToShow)
        return;
    const double position = scrollRect->content->anchoredPosition().y();
    // The state before this report decides the case. Only the step from closed to open saves
    // restingPosition, so a keyboard that grows while open doesn't overwrite the place to return
    // to.
    const bool wasOpen = std::exchange(isKeyboardOpen, height >= 1);
    if (!isKeyboardOpen) {
        // A target size of 0 means that opening moved nothing, or that the way back has begun
        // already.
        if (wasOpen && bottomTargetSize > 0)
            startMoving(restingPosition, 0);
        return;
    }
    if (!wasOpen)
        restingPosition = position;

    // The keyboard is measured in pixels of the window, the list in units of the layout.
    const Engine::Behaviour& field = *rectTransformToShow;
    const double bottom = field.toScreen(QPointF(0, -field.pivot().y() * field.height())).y();
    const double pixelsPerUnit = field.toScreen(QPointF(0, 1)).y() - field.toScreen(QPointF(0, 0)).y();
    // With a keyboard of 600 pixels, a field's bottom at 500 and 2 pixels a unit, this is 40 + 50
    // = 90 units up. A bottom at 700 gives 40 - 50 = -10, and nothing moves.
    const double overlap = verticalSpaceOffset + (height - bottom) / pixelsPerUnit;
    if (overlap > 0)
        startMoving(position + overlap, height / pixelsPerUnit);
}

void InputFieldMover::startMoving(double position, double space)
{
    scrollRect->vertical = false;
    scrollRect->stopMovement();
    // Starting from the present place and size lets a new movement take over from an unfinished
    // one without a jump.
    startPosition = scrollRect->content->anchoredPosition().y();
    targetHeight = position;
    bottomInitialSize = emptyBottomSpace->preferredHeight();
    bottomTargetSize = space;
    currentTime = 0;
    setTicking(true);
}

void InputFieldMover::onFrame(float frameTime)
{
    Behaviour::onFrame(frameTime);
    // The cap makes the last share exactly 1, on which moveTo relies to unlock the list and stop
    // ticking.
    currentTime = std::min(currentTime + double(frameTime), TRANSITION_DURATION);
    moveTo(currentTime / TRANSITION_DURATION);
}

void InputFieldMover::moveTo(double share)
{
    const auto between = [share](double from, double to) { return from + (to - from) * share; };
    Engine::Behaviour* const content = scrollRect->content;
    const double space = between(bottomInitialSize, bottomTargetSize);
    Engine::Behaviour* const spacer = emptyBottomSpace->object();
    spacer->setSizeDelta(QSizeF(spacer->sizeDelta().width(), space));
    emptyBottomSpace->setPreferredHeight(space);
    content->setAnchoredPosition(QPointF(content->anchoredPosition().x(), between(startPosition, targetHeight)));
    if (share >= 1) {
        scrollRect->vertical = true;
        setTicking(false);
    }
}

void InputFieldMover::onDisabled()
{
    // A movement that is cut short would leave the list locked.
    if (currentTime < TRANSITION_DURATION) {
        currentTime = TRANSITION_DURATION;
        moveTo(1);
    }
    Behaviour::onDisabled();
}

}  // namespace Platform
