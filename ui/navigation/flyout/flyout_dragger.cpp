/*
 * Settles at the start of a drag whether the list or the sheet gets it. dragBegins() only notes
 * whether a pull is possible, the first vertical movement seen in onFrame() decides, and
 * dragEnds() gives the list its scrolling back. If the sheet wins, OnBeginDragged reaches
 * FlyoutMover::pulled(), which starts the sheet's movement.
 */
#include "ui/navigation/flyout/flyout_dragger.h"

#include "engine/ui/input/input.h"

using UI::DragHandler;

namespace UI {

void FlyoutDragger::onCreated()
{
    Behaviour::onCreated();
    m_relay = get<DragHandler>();
    if (const Flyout* const around = getAbove<Flyout>(); around && !topHandlerMover)
        topHandlerMover = around->getBelow<TopHandlerMover>();
    setTicking(true);
}

void FlyoutDragger::onEnabled()
{
    Behaviour::onEnabled();
    if (!m_relay)
        return;
    m_relay->OnBeginDragged.add({this, &FlyoutDragger::dragBegins});
    m_relay->OnEndDragged.add({this, &FlyoutDragger::dragEnds});
}

void FlyoutDragger::onDisabled()
{
    Behaviour::onDisabled();
    if (!m_relay)
        return;
    m_relay->OnBeginDragged.remove({this, &FlyoutDragger::dragBegins});
    m_relay->OnEndDragged.remove({this, &FlyoutDragger::dragEnds});
}

void FlyoutDragger::dragBegins(const Engine::PointerEvent& event)
{
    if (IsHandleMoved())
        return;
    // The list is looked up from what lies under the pointer, and once found it is kept for later
    // drags.
    if (const FlyoutViewer* const viewer = event.over && !m_scroll ? event.over->getAbove<FlyoutViewer>() : nullptr)
        m_scroll = viewer->ScrollRect();
    const Engine::Behaviour* const list = m_scroll ? m_scroll->content : nullptr;
    // Without a list a pull is always possible. With one, an offset of 0 counts as its top, while
    // 40 leaves the drag to scrolling.
    m_isPossibleCloseWithDrag = !list || list->anchoredPosition().y() <= DRAG_OFFSET_VERTICAL;
}

// Only the first movement after the beginning decides.
void FlyoutDragger::onFrame(float frameTime)
{
    Behaviour::onFrame(frameTime);
    const auto& touches = Engine::Input::instance().touches();
    if (!m_isPossibleCloseWithDrag || touches.size() != 1 || touches.front().phase != Engine::Touch::Moved)
        return;
    const double movement = touches.front().movement.y();
    // A purely sideways movement decides nothing; the next frame is tried.
    if (movement == 0)
        return;
    if (movement < 0)
        OnBeginDragged.raise();
    // Downwards turns the list off so that it doesn't scroll along with the sheet; upwards leaves
    // it on.
    if (m_scroll)
        m_scroll->setOn(movement > 0);
    // Cleared only after the raise, since pulled() still asks for this flag.
    m_isPossibleCloseWithDrag = false;
}

void FlyoutDragger::dragEnds(const Engine::PointerEvent&)
{
    m_isPossibleCloseWithDrag = false;
    // Needed after a pull, or the list would stay switched off.
    if (m_scroll)
        m_scroll->setOn(true);
}

void FlyoutMover::onEnabled()
{
    SheetMover::onEnabled();
    if (auto* const dragger = get<FlyoutDragger>())
        dragger->OnBeginDragged.add({this, &FlyoutMover::pulled});
}

void FlyoutMover::onDisabled()
{
    SheetMover::onDisabled();
    if (auto* const dragger = get<FlyoutDragger>())
        dragger->OnBeginDragged.remove({this, &FlyoutMover::pulled});
}

void FlyoutMover::pulled()
{
    const auto* const dragger = get<FlyoutDragger>();
    // While the handle itself is being moved this passes false, so two movers don't drag one
    // sheet.
    begin(dragger && dragger->IsPossibleCloseWithDrag() && !dragger->IsHandleMoved());
}

}  // namespace UI
