/*
 * Adjusts how the engine's scroll view answers to touch, wheel and drags. While it is enabled, the
 * events of an optional DragHandler run into the same drag methods as its own, so dragging another
 * object moves this content too.
 */
#include "ui/lists/scroll/custom_scroll_rect.h"

#include "engine/ui/input/input.h"

namespace UI {

void CustomScrollRect::onEnabled()
{
    ScrollView::onEnabled();
    followRelay(true);
}

void CustomScrollRect::onDisabled()
{
    ScrollView::onDisabled();
    followRelay(false);
}

void CustomScrollRect::followRelay(bool follow)
{
    if (!dragHandler)
        return;
    using Handler = Engine::Action<const Engine::PointerEvent&>;
    // One table serves both directions, so what is added on enabling is exactly what is removed on
    // disabling.
    const std::pair<DragHandler::DragEvent*, Handler> handlers[] = {
        {&dragHandler->OnInitializePotentialDragged, {this, &CustomScrollRect::onPossibleDrag}},
        {&dragHandler->OnBeginDragged, {this, &CustomScrollRect::onBeginDrag}},
        {&dragHandler->OnDragged, {this, &CustomScrollRect::onDrag}},
        {&dragHandler->OnEndDragged, {this, &CustomScrollRect::onEndDrag}},
    };
    for (const auto& [event, handler] : handlers) {
        if (follow)
            event->add(handler);
        else
            event->remove(handler);
    }
}

// Touching it does not stop it.
void CustomScrollRect::onPossibleDrag(const Engine::PointerEvent& event)
{
    // Kept across the base call, so a list in motion glides on under a touch until onLateFrame()
    // finds the pointer resting.
    const QPointF speed = velocity();
    ScrollView::onPossibleDrag(event);
    setVelocity(speed);
}

void CustomScrollRect::onDrag(const Engine::PointerEvent& event)
{
    if (!OnDragging || !OnDragging(event.movement)) {
        ScrollView::onDrag(event);
        return;
    }
    // A swallowed step also holds the content at its origin, without speed.
    stopMovement();
    if (content)
        content->setAnchoredPosition({0, 0});
}

void CustomScrollRect::onLateFrame(float frameTime)
{
    if (Engine::Input::instance().isPointerResting())
        stopMovement();
    ScrollView::onLateFrame(frameTime);
}

double CustomScrollRect::returnTime() const
{
    return Engine::Input::instance().wheel().isNull() ? elasticity : elasticity * scrollSpeed;
}

}  // namespace UI
