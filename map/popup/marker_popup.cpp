#include "map/popup/marker_popup.h"

#include "engine/device/screen_facts.h"
#include "engine/text/logging.h"
#include "engine/ui/input/input.h"
#include "engine/ui/motion/timeline.h"
#include "game/navigation/popup_identifiers.h"
#include "ui/navigation/screens_controller.h"

namespace Map::Markers {
namespace {

constexpr double INCHES_A_MILLIMETRE = 0.03937;
constexpr double RISE = 48;
constexpr double RISE_SECONDS = 0.2;

}  // namespace

int MarkerPopup::Identifier() const { return UI::PopupIdentifier::MarkerPopup; }

void MarkerPopup::onCreated()
{
    Popup::onCreated();
    nearData->OnClosed.add({this, &MarkerPopup::Close});
    premiumMarkerData->OnClosed.add({this, &MarkerPopup::Close});
    setTicking(true);

    const QPointF home = background->anchoredPosition();
    background->setAnchoredPosition(home - QPointF(0, RISE));
    Engine::Tween::position(background, home, RISE_SECONDS).start();
}

void MarkerPopup::OnInstantiated(const UI::PayloadPtr& payload, int sortOrder)
{
    Popup::OnInstantiated(payload, sortOrder);
    Init(payload);
}

void MarkerPopup::OnReopened(const UI::PayloadPtr& payload, int sortOrder)
{
    Popup::OnReopened(payload, sortOrder);
    Init(payload);
}

void MarkerPopup::Init(const UI::PayloadPtr& payload)
{
    pressedAt.reset();
    hasJustOpened = true;
    const auto near = payloadAs<NearPayload>(payload);
    const auto premium = payloadAs<PremiumPayload>(payload);
    nearData->setActive(bool(near));
    premiumMarkerData->setActive(bool(premium));
    if (near)
        nearData->SetUI(near);
    else if (premium)
        premiumMarkerData->SetUI(premium);
    else
        Engine::Log::error(QStringLiteral("Wrong payload format"));
}

void MarkerPopup::onLateFrame(float frameTime)
{
    Popup::onLateFrame(frameTime);
    // A tap that closes a tip above it is that tip's alone.
    const bool isOnTop = ScreensController::Instance()->CurrentPopupReference().Object.get() == this;
    if (std::exchange(hasJustOpened, !isOnTop) || !isOnTop)
        return;
    const Engine::Input& input = Engine::Input::instance();
    if (input.isPointerPressed())
        pressedAt = input.pointerPosition();
    // Two fingers zoom the map behind it.
    const bool isCancelled = std::ranges::count(input.touches(), Engine::Touch::Cancelled, &Engine::Touch::phase) > 0;
    if (input.touches().size() > 1 || isCancelled)
        pressedAt.reset();
    if (!input.isPointerReleased())
        return;
    if (const auto pressed = std::exchange(pressedAt, {}); pressed && isTapBeside(*pressed, input.pointerPosition()))
        Close();
}

bool MarkerPopup::isTapBeside(const QPointF& pressed, const QPointF& released) const
{
    const Engine::Input& input = Engine::Input::instance();
    const Engine::Behaviour* const touched = input.objectAt(released);
    if (touched)
        return touched->getAbove<MarkerPopup>() != this;
    const double millimetre = Engine::ScreenFacts::instance().dotsPerInch.value() * INCHES_A_MILLIMETRE;
    return QLineF(pressed, released).length() < millimetre;
}

}  // namespace Map::Markers
