/*
 * Leads the player from the location request to the next screen. A press starts the location
 * updates and subscribes to the responses; a good response opens the offline tutorial or the
 * log-in, while an error shows a hint and may store a step in OnMoveForward. The next press takes
 * that stored step instead of asking from the start, and its outcome comes back through the
 * subscription that is still running.
 */
#include "map/screen/enable_gps_screen_canvas.h"

#include "core/session/game_session.h"
#include "engine/reactive/operators.h"
#include "engine/text/enum_names.h"
#include "engine/text/logging.h"
#include "game/navigation/screen_identifiers.h"
#include "game/tutorial/tutorials.h"
#include "platform/analytics/analytics_logger.h"
#include "ui/location/location_dialogs.h"
#include "ui/navigation/screens_controller.h"

using Engine::Log;
using Platform::AnalyticsLogger;
using Game::ResponseError;

namespace Map {
namespace {

constexpr double SHORT_SEARCH = 2;  // seconds

}  // namespace

int EnableGPSScreenCanvas::Identifier() const { return Game::ScreenIdentifier::EnableGPSScreen; }

void EnableGPSScreenCanvas::onCreated()
{
    ScreenCanvas::onCreated();
    gpsService = service<Game::IGPSService>();
    enableGPS->onClick.add({this, &EnableGPSScreenCanvas::moveToNextStep});
}

void EnableGPSScreenCanvas::OnEnter(const Game::ScreenPayloadPtr& given)
{
    ScreenCanvas::OnEnter(given);
    payload = Game::payloadAs<Payload>(given);
    hint->setActive(false);
}

void EnableGPSScreenCanvas::moveToNextStep()
{
    Log::info("EnableGpsStep MoveToNextStep");
    // The handler is emptied before it runs, so a stored step serves one press; unless a new error
    // stores another, the press after that starts a fresh request.
    if (const auto step = std::exchange(OnMoveForward, nullptr)) {
        step();
        return;
    }
    AnalyticsLogger::LogEvent(AnalyticsLogger::Events::TUTORIAL_GPS_ALLOW);
    // Reset before subscribing, because a response can arrive inside subscribe(), when the new
    // subscription is not yet held in responses and the clear() in onResponse cannot reach it. The
    // flag lets the check below end it afterwards.
    hasMovedOn = false;
    gpsService->StartLocationUpdate();
    responses = gpsService->GpsResponse()
                    .subscribe([this](const Game::GPSResponsePtr& response) { onResponse(response); })
                    .untilHidden(this);
    // The first one may already have led on.
    if (hasMovedOn)
        responses.clear();
}

void EnableGPSScreenCanvas::onResponse(const Game::GPSResponsePtr& response)
{
    if (!response) {
        Log::info("EnableGpsStep: GPS response was null, returning");
        return;
    }
    if (!response->HasNoErrors()) {
        onError(*response);
        return;
    }
    Log::info("EnableGpsStep: GPS response success");
    AnalyticsLogger::LogEvent(AnalyticsLogger::Events::TUTORIAL_GPS_ACCEPTED);
    OnMoveForward = nullptr;
    hasMovedOn = true;
    responses.clear();
    moveOn();
}

void EnableGPSScreenCanvas::moveOn()
{
    // Without a payload the player counts as a returning one and goes to the log-in.
    if (payload && payload->IsNewPlayer) {
        service<Game::IOfflineTutorial>()->Initialize();
        UI::ScreensController::Instance()->OpenScreen(Game::ScreenIdentifier::OfflineTutorial, {}, false);
    } else {
        UI::ScreensController::Instance()->OpenScreen(Game::ScreenIdentifier::LogInScreen, {}, false);
    }
}

void EnableGPSScreenCanvas::onError(const Game::GPSResponse& response)
{
    Log::info("EnableGpsStep: Handling GPS response error: {0}", response.Error);
    showHint(response.Error);
    switch (response.Error) {
    case ResponseError::PermissionPostponed:
        Log::info("Permission postponed");
        OnMoveForward = [this] { gpsService->CheckPermissions(); };
        break;
    case ResponseError::PermissionDenied:
        Log::info("Permission denied");
        OnMoveForward = [this] { openSettings(); };
        break;
    case ResponseError::LocationDisabled:
        Log::info("Location disabled");
        OnMoveForward = [this] { openSettings(); };
        break;
    // No step is stored here, as neither a permission nor a setting is at fault; showHint delays
    // the message for this case.
    case ResponseError::LocationNull:
        Log::info("Location null");
        break;
    default:
        Log::info("GPS response error: {0}", response.Reason());
        break;
    }
}

void EnableGPSScreenCanvas::showHint(ResponseError error)
{
    const auto show = [this, error] {
        UI::showLocationMessage(*hint, error);
        hint->setActive(true);
    };
    // A definite error stops the waiting and shows its hint at once. LocationNull starts the 2
    // second interval, and further ones do not restart it while it is active, so repeated empty
    // answers cannot put the hint off for good.
    if (error != ResponseError::LocationNull) {
        search.clear();
        show();
    } else if (!search.isActive()) {
        // Most receivers find a place at once.
        hint->setActive(false);
        search = Engine::interval(SHORT_SEARCH).subscribe([show](qint64) { show(); }).untilHidden(this);
    }
}

void EnableGPSScreenCanvas::openSettings()
{
    Log::info("EnableGpsStep: Opening settings");
    gpsService->OpenSettings();
}

}  // namespace Map
