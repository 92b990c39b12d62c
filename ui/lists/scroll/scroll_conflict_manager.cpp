/*
 * Settles once per drag whether the inner or the outer scroll view moves. onBeginDrag() stores the
 * decision and switches the other view off; for a drag handed over, onFrame() then feeds the outer
 * view the latest event until onEndDrag() undoes the switch. Drags come from its own object or, if
 * the inner view listens to a relay further up, from that relay as well.
 */
#include "ui/lists/scroll/scroll_conflict_manager.h"

namespace UI {
namespace {

constexpr double AT_TOP = 0.01;

}  // namespace

void ScrollConflictManager::onCreated()
{
    Behaviour::onCreated();
    m_own = get<CustomScrollRect>();
    m_outer = getFromParentUp<CustomScrollRect>();
    m_outerHelper = getFromParentUp<ScrollRectHelper>();
    if (!m_own)
        return;
    // Read once: decide() does not notice axes that are changed later.
    m_vertical = m_own->vertical;
    m_horizontal = m_own->horizontal;
    m_own->passesCrossingDrags = false;  // that is decided here
    setTicking(true);
}

DragHandler* ScrollConflictManager::relay() const
{
    DragHandler* const above = getFromParentUp<DragHandler>();
    return above && m_own && m_own->dragHandler == above ? above : nullptr;
}

void ScrollConflictManager::onEnabled()
{
    Behaviour::onEnabled();
    if (DragHandler* const handler = relay()) {
        handler->OnBeginDragged.add({this, &ScrollConflictManager::onBeginDrag});
        handler->OnDragged.add({this, &ScrollConflictManager::onDrag});
        handler->OnEndDragged.add({this, &ScrollConflictManager::onEndDrag});
    }
}

void ScrollConflictManager::onDisabled()
{
    Behaviour::onDisabled();
    if (DragHandler* const handler = relay()) {
        handler->OnBeginDragged.remove({this, &ScrollConflictManager::onBeginDrag});
        handler->OnDragged.remove({this, &ScrollConflictManager::onDrag});
        handler->OnEndDragged.remove({this, &ScrollConflictManager::onEndDrag});
    }
    // Disabled in the middle of a drag, it ends the drag itself, or one of the views would stay
    // switched off.
    if (IsDragged)
        onEndDrag(Engine::PointerEvent(m_event));
}

ScrollConflictManager::Decision ScrollConflictManager::decide(const Engine::PointerEvent& event) const
{
    const QPointF way = event.position - event.pressPosition;
    const double across = std::abs(way.x());
    const double down = std::abs(way.y());
    // Sideways comes first if both axes are on. A way of (30, 10) is kept, (10, 30) handed over,
    // and (20, 20) leaves both views as they are.
    if (m_horizontal) {
        if (across == down)
            return Decision::None;
        return across > down ? Decision::Keep : Decision::HandOver;
    }
    if (!m_vertical)
        return Decision::None;
    const double position = m_own->verticalNormalizedPosition();
    const bool atTop = position >= 1 || (m_own->content && m_own->content->anchoredPosition().y() <= AT_TOP);
    const bool atBottom = position <= 0;
    // Ends count before steepness: (2, -40) is handed over at the top but kept in the middle. A
    // tie further down is handed over, unlike above.
    if ((atTop && way.y() < 0) || (atBottom && way.y() > 0))
        return Decision::HandOver;
    return down > across ? Decision::Keep : Decision::HandOver;
}

void ScrollConflictManager::onBeginDrag(const Engine::PointerEvent& event)
{
    if (!m_own || !m_outer)
        return;
    IsDragged = true;
    // onFrame() may need an event before the first onDrag() brings one.
    m_event = event;
    m_decision = decide(event);
    if (m_decision == Decision::Keep) {
        m_outer->setOn(false);
    } else if (m_decision == Decision::HandOver) {
        m_own->setOn(false);
        // The outer view is told of the beginning here, as the steps and the end will reach it
        // from this class too.
        m_outer->onBeginDrag(event);
        if (m_outerHelper)
            m_outerHelper->OnBeginDrag(event);
    }
}

void ScrollConflictManager::onFrame(float frameTime)
{
    Behaviour::onFrame(frameTime);
    if (m_decision == Decision::HandOver && m_outer)
        m_outer->onDrag(m_event);
}

void ScrollConflictManager::onEndDrag(const Engine::PointerEvent& event)
{
    IsDragged = false;
    // Cleared first, so onFrame() stops feeding the outer view and a second end changes nothing.
    const Decision decision = std::exchange(m_decision, Decision::None);
    if (decision == Decision::Keep && m_outer)
        m_outer->setOn(true);
    if (decision != Decision::HandOver)
        return;
    m_own->setOn(true);
    if (m_outer)
        m_outer->onEndDrag(event);
    if (m_outerHelper)
        m_outerHelper->OnEndDrag(event);
}

}  // namespace UI
