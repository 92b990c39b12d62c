/*
 * Lets a finger drag a flyout's sheet and decides on release whether it opens again or closes.
 * After begin(), onFrame() reads the touches, hands movement to follow() and finishes in letGo().
 * A closing flyout or a cancelled touch ends the drag without letGo().
 */
#include "ui/navigation/flyout/sheet_mover.h"

#include "engine/text/logging.h"
#include "engine/ui/input/input.h"

namespace UI {

void SheetMover::onCreated()
{
    Behaviour::onCreated();
    if (!flyout)
        flyout = getAbove<Flyout>();
    if (!flyout || !flyout->SwipeUI()) {
        Engine::Log::error("Flyout mover:{0} needs to have specified flyout!", object()->name());
        return;
    }
    // Measured once, at creation, as the height that letGo() takes half of.
    m_maxYPos = flyout->SwipeUI()->screenPosition().y();
    // Reached only with a flyout and its sliding part, because the frame code uses both unchecked.
    setTicking(true);
}

void SheetMover::begin(bool interacting)
{
    m_isInteracting = interacting && flyout && !flyout->IsClosing();
    m_finger.reset();
}

void SheetMover::onFrame(float frameTime)
{
    Behaviour::onFrame(frameTime);
    const auto& touches = Engine::Input::instance().touches();
    // Closed under the finger: following it would break the slide off, and the sheet would never be gone.
    if (flyout->IsClosing())
        m_isInteracting = false;
    if (!m_isInteracting)
        return;
    if (std::ranges::count(touches, Engine::Touch::Cancelled, &Engine::Touch::phase) > 0) {
        m_isInteracting = false;
        flyout->Open(Flyout::ANIMATION_TIME);
        return;
    }
    // Several may leave at once.
    if (std::ranges::count(touches, Engine::Touch::Ended, &Engine::Touch::phase) == std::ssize(touches)) {
        // Only the finger that was followed can swipe; otherwise the way is 0 and the sheet's
        // position decides.
        const bool isSwipe = touches.size() == 1 && touches.front().id == m_finger;
        const double way = isSwipe ? touches.front().position.y() - m_beginPosition.y() : 0;
        letGo(way / Engine::Canvas::scaleFactor());
        return;
    }
    if (touches.size() != 1) {
        // Forgetting the finger makes the one that remains start measuring anew.
        m_finger.reset();
        return;
    }
    const Engine::Touch& touch = touches.front();
    // A rest restarts the swipe, so only the way since then counts.
    if (touch.isResting || m_finger != touch.id)
        m_beginPosition = touch.position;
    m_finger = touch.id;
    if (touch.phase == Engine::Touch::Moved)
        follow(touch.movement.y());
}

void SheetMover::follow(double movement)
{
    const Engine::Behaviour* const sheet = flyout->SwipeUI();
    // Screen length of one whole anchor step. With height 800 and scale 2 it is 1600, so a
    // movement of -160 shifts both ends by -0.1, from 0 and 1 to -0.1 and 0.9.
    const double way = flyout->SafeArea()->rectSize().height() * Engine::Canvas::scaleFactor();
    if (way <= 0)
        return;
    const auto moved = [&](double anchor, const YAnchorPositions& range) {
        return qBound(range.anchorLowestValue, anchor + movement / way, range.anchorHighestValue);
    };
    flyout->MoveAnchors({0, moved(sheet->anchorMin().y(), flyout->MinAnchorPos())},
                        {1, moved(sheet->anchorMax().y(), flyout->MaxAnchorPos())}, 0);
}

void SheetMover::letGo(double swiped)
{
    m_isInteracting = false;
    // A swipe longer than MAX_DELTA goes by its direction. Otherwise the place decides: with
    // m_maxYPos at 1000, a sheet let go at 600 opens and one at 400 closes.
    const bool opens =
        std::abs(swiped) > MAX_DELTA ? swiped > 0 : flyout->SwipeUI()->screenPosition().y() > m_maxYPos * 0.5;
    if (opens)
        flyout->Open(Flyout::ANIMATION_TIME);
    else
        flyout->Close(false, Flyout::ANIMATION_TIME);
}

}  // namespace UI
