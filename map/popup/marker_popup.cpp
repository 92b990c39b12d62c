/*
 * Shows one of two cards for a tapped marker and closes on a tap outside it. The type of the
 * payload picks the card, both when the popup is created and when it is reopened. After that,
 * onLateFrame follows the pointer: a press outside the popup is remembered in press, and the
 * release decides whether it was a tap. The cards ask for closing through OnClosed.
 */
#include "map/popup/marker_popup.h"

#include "engine/device/screen_facts.h"
#include "engine/text/logging.h"
#include "engine/ui/input/input.h"
#include "engine/ui/motion/timeline.h"
#include "game/navigation/popup_identifiers.h"
#include "ui/navigation/screens_controller.h"

namespace Map {
namespace {

constexpr double INCHES_A_MILLIMETRE = 0.03937;
constexpr double RISE = 48;
constexpr double RISE_SECONDS = 0.2;

}  // namespace

int MarkerPopup::Identifier() const { return Game::PopupIdentifier::MarkerPopup; }

void MarkerPopup::onCreated()
{
    Popup::onCreated();
    nearData->OnClosed.add({this, &MarkerPopup::Close});
    premiumMarkerData->OnClosed.add({this, &MarkerPopup::Close});
    setTicking(true);

    // The resting place has to be read before the shift, as the movement ends there.
    const QPointF home = background->anchoredPosition();
    background->setAnchoredPosition(home - QPointF(0, RISE));
    Engine::Tween::position(background, home, RISE_SECONDS).start();
}

void MarkerPopup::OnInstantiated(const Game::PayloadPtr& payload, int sortOrder)
{
    Popup::OnInstantiated(payload, sortOrder);
    init(payload);
}

void MarkerPopup::OnReopened(const Game::PayloadPtr& payload, int sortOrder)
{
    Popup::OnReopened(payload, sortOrder);
    init(payload);
}

void MarkerPopup::init(const Game::PayloadPtr& payload)
{
    press.reset();
    // Starting as covered makes the first frame unreachable, so a press in that frame is not taken
    // as one outside the popup.
    wasCovered = true;
    const auto near = payloadAs<NearPayload>(payload);
    const auto premium = payloadAs<PremiumPayload>(payload);
    // Both cards are switched every time, because a reopened popup may change from one kind to the
    // other. With a wrong payload both stay hidden.
    nearData->setActive(bool(near));
    premiumMarkerData->setActive(bool(premium));
    if (near)
        nearData->SetUI(near);
    else if (premium)
        premiumMarkerData->SetUI(premium);
    else
        Engine::Log::error("Wrong payload format");
}

void MarkerPopup::onLateFrame(float frameTime)
{
    Popup::onLateFrame(frameTime);
    const Engine::Input& input = Engine::Input::instance();
    const bool isCovered = UI::ScreensController::Instance()->CurrentPopupReference().Object.get() != this;
    // A tap that closes a tip above it is that tip's alone.
    const bool isReachable = !std::exchange(wasCovered, isCovered) && !isCovered;
    if (input.isPointerPressed() && isReachable) {
        const Engine::Behaviour* const touched = input.objectAt(input.pointerPosition());
        // A press on the popup's own parts is not recorded. Nothing under the pointer counts as
        // the map.
        if (!touched || touched->getAbove<MarkerPopup>() != this)
            press = Press{input.pointerPosition(), !touched};
    }
    // Two fingers zoom the map behind it, and of two quick taps the second was meant for the marker, too.
    const auto isNoTap = [](const Engine::Touch& touch) {
        return touch.phase == Engine::Touch::Cancelled || touch.tapCount > 1;
    };
    // Done before the release is looked at, so the end of a pinch finds no press and does not
    // close the popup.
    if (input.touches().size() > 1 || std::ranges::any_of(input.touches(), isNoTap))
        press.reset();
    if (!input.isPointerReleased())
        return;
    // At 254 dots per inch this is about 10 dots.
    const double millimetre = Engine::ScreenFacts::instance().dotsPerInch.value() * INCHES_A_MILLIMETRE;
    const auto last = std::exchange(press, {});
    // On the map, a pointer that has moved a millimetre or more was dragging it, and the popup
    // stays. A press on another object closes it at any distance. The press is used up either way.
    if (last && (!last->isOnMap || QLineF(last->at, input.pointerPosition()).length() < millimetre))
        Close();
}

}  // namespace Map
