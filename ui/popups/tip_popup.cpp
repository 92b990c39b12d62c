/*
 * Shows a tip's text and puts its panel beside the target, shifted back where it would leave the
 * room. Opening and reopening both end in show(). It sets the text at once and leaves the placing
 * to a routine that waits for the end of the frame.
 */
#include "ui/popups/tip_popup.h"

#include "engine/text/logging.h"
#include "engine/ui/layout/window_room.h"
#include "game/navigation/popup_identifiers.h"

namespace UI {
namespace {

// By how much a stretch around `middle` reaches over the limit, or (negative) below 0.
double overshoot(double middle, double length, double limit)
{
    // With a limit of 1000, a middle of 950 and a length of 200 give 50; a middle of 60 gives -40.
    // Subtracting the result brings the stretch back inside.
    return std::max(0.0, middle + length / 2 - limit) + std::min(0.0, middle - length / 2);
}

}  // namespace

TipPopup::Payload::Payload(const QString& textKey, Transformation transformation, Engine::Behaviour* objRect,
                           const QSizeF& size, const QPointF& offset)
    : TextKey(textKey), TranslationKeyTransformationFunc(std::move(transformation)), Size(size), Offset(offset)
{
    // A target outside a canvas is dropped, so placePanel() falls back to the middle of the room.
    if (objRect && !objRect->getAbove<Engine::Canvas>())
        Engine::Log::error("{0} object doesn't have canvas component", objRect->root()->name());
    else
        ObjectRect = objRect;
}

int TipPopup::Identifier() const { return Game::PopupIdentifier::TipPopup; }

void TipPopup::OnInstantiated(const Game::PayloadPtr& payload, int sortOrder)
{
    Popup::OnInstantiated(payload, sortOrder);
    background->onClick.add({this, &TipPopup::Close});
    show(payload);
}

void TipPopup::OnReopened(const Game::PayloadPtr& payload, int sortOrder)
{
    Popup::OnReopened(payload, sortOrder);
    show(payload);
}

void TipPopup::show(const Game::PayloadPtr& payload)
{
    const auto tip = Game::payloadAs<Payload>(payload);
    if (!tip) {
        Engine::Log::error("Invalid payload provided to popup {0} - {1}", Identifier(), name());
        return;
    }
    text->SetKey(tip->TextKey, tip->TranslationKeyTransformationFunc);
    // A placing still waiting from an earlier payload must not move the panel after the new one.
    m_placing.stop();
    m_placing = Engine::startRoutine(this, [this, tip] { return placePanel(tip); });
}

Engine::Task<> TipPopup::placePanel(std::shared_ptr<Payload> payload)
{
    panel->setActive(false);
    co_await Engine::endOfFrame();
    const double scale = scaleFactor();
    const QRectF room = Engine::roomInWindow();
    const QSizeF size = payload->Size * scale;
    const QPointF middle =
        payload->ObjectRect ? payload->ObjectRect->screenPosition() + payload->Offset * scale : room.center();
    const QPointF inRoom = middle - room.topLeft();
    const QPointF limit = safeArea->anchorMax();
    panel->setSizeDelta(payload->Size);
    // A negative offset puts the panel below its target, so the words go to its top edge.
    panel->setAlign(payload->Offset.y() < 0 ? Engine::Group::UpperCenter : Engine::Group::LowerCenter);
    panel->setScreenPosition(middle
                             - QPointF(overshoot(inRoom.x(), size.width(), limit.x() * room.width()),
                                       overshoot(inRoom.y(), size.height(), limit.y() * room.height())));
    panel->setActive(true);
}

}  // namespace UI
