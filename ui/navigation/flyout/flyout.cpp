/*
 * Slides a sheet in and out by moving its anchors, and reports when it has arrived or left.
 * onCreated() fills parts the layout left unset from a SheetFrame. Open() and Close() both go
 * through MoveAnchors(), whose completion leads to arrived() or left(); these change the state
 * first and then raise the handlers. m_closing is never reset, so an object serves for one opening
 * and one closing.
 */
#include "ui/navigation/flyout/flyout.h"

#include "engine/text/logging.h"
#include "ui/navigation/flyout/sheet_frame.h"

namespace UI {

Flyout::Flyout(QQuickItem* parent) : Canvas(parent), m_cts(this) {}

void Flyout::onCreated()
{
    Canvas::onCreated();
    if (SheetFrame* const sheet = getBelow<SheetFrame>()) {
        if (!swipeUI)
            swipeUI = sheet;
        if (!content)
            content = sheet->content ? sheet->content : sheet;
        if (sheet->closeButton)
            sheet->closeButton->onClick.add([this] { Close(); });
    }
    if (!safeArea)
        safeArea = this;
    if (!swipeUI)
        Engine::Log::warning("{0} has nothing that slides", name());
}

void Flyout::SetSortOrder(int sortOrder)
{
    setOrder(sortOrder);
    m_sortOrder = sortOrder;
}

void Flyout::OnInstantiated(const Game::PayloadPtr& payload, int sortOrder, bool skipAnimation)
{
    m_payload = payload;
    SetSortOrder(sortOrder);
    Open(skipAnimation ? 0 : ANIMATION_TIME);
}

void Flyout::OnReopened(const Game::PayloadPtr& payload, int sortOrder)
{
    m_payload = payload;
    // Open() is not called here: the sheet stays where it is and only payload and order change.
    SetSortOrder(sortOrder);
}

void Flyout::MoveAnchors(const QPointF& anchorMin, const QPointF& anchorMax, float duration,
                         std::function<void()> completed)
{
    Engine::Behaviour* const moved = swipeUI ? swipeUI : this;
    // Only a change of the lower end unsettles it, so a move to where it already rests does not
    // uncover what lies below.
    if (anchorMin != moved->anchorMin())
        m_settled = false;
    Engine::Tween::anchors(moved, anchorMin, anchorMax, double(duration)).onComplete(std::move(completed)).start();
}

void Flyout::Open(float animationTime)
{
    if (m_closing)
        return;
    if (m_state.value() == FlyoutState::Opened) {
        // The slide below still runs: SheetMover calls Open() to bring a half-dragged sheet back
        // to rest.
        Engine::Log::warning("Flyout already opened!");
    } else if (swipeUI && !std::exchange(m_begun, true)) {
        // The first opening starts one full height lower, with ends at -1 and 0, and slides to 0
        // and 1. m_begun keeps later calls from jumping back there.
        swipeUI->setAnchorMin({swipeUI->anchorMin().x(), -1});
        swipeUI->setAnchorMax({swipeUI->anchorMax().x(), 0});
    }
    const QPointF from = swipeUI ? swipeUI->anchorMin() : QPointF(0, 0);
    const QPointF to = swipeUI ? swipeUI->anchorMax() : QPointF(1, 0);
    MoveAnchors({from.x(), 0}, {to.x(), 1}, animationTime, [this] { arrived(); });
}

void Flyout::arrived()
{
    m_settled = true;
    if (m_state.value() == FlyoutState::Opened) {
        Engine::Log::warning("Flyout already opened!");
        return;
    }
    onOpened();
    OnOpenedHandler.raise(this);
}

void Flyout::Close(bool skipAnimation, float animationTime)
{
    // Set before the slide starts, so presses and further Open() calls are refused while it moves.
    m_closing = true;
    MoveAnchors({0, -1}, {1, 0}, skipAnimation ? 0 : animationTime, [this] { left(); });
}

void Flyout::left()
{
    // m_state can't serve as the guard: a flyout closed while it slid in has never left Closed.
    if (std::exchange(m_reported, true)) {
        Engine::Log::warning("Flyout already closed!");
        return;
    }
    onClosed();
    // Must stay last, because FlyoutStack destroys the flyout in its handler.
    OnClosedHandler.raise(this);
}

void Flyout::onOpened()
{
    // Work that began while it slid in must end with it too, so a source that still serves is kept.
    if (m_cts.isCancelled())
        m_cts = Engine::CancellationSource(this);
    m_state = FlyoutState::Opened;
}

void Flyout::onClosed()
{
    m_state = FlyoutState::Closed;
    m_cts.cancel();
}

}  // namespace UI
