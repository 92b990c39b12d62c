#include "account/screens/consent/idfa_screen_canvas.h"

#include "core/config/remote/remote_config_key.h"
#include "engine/device/platform.h"
#include "game/navigation/screen_identifiers.h"
#include "platform/analytics/analytics_logger.h"
#include "platform/remote/remote_config_handler.h"
#include "ui/navigation/screens_controller.h"

using GameServices::AnalyticsLogger;

int IDFAScreenCanvas::Identifier() const { return UI::ScreenIdentifier::IDFAScreen; }

void IDFAScreenCanvas::OnWillEnter(const ScreenPayloadPtr&)
{
    Root()->setActive(false);
    if (Engine::Platform::instance().isAndroid()) {
        MoveToNextScreen();
        return;
    }
    bool isExplained = true;
    RemoteConfigHandler::GetValue(Config::RemoteConfigKey::IDFA_POPUP_STATUS(), isExplained);
    if (!isExplained) {
        AnalyticsLogger::LogEvent(AnalyticsLogger::Events::ATT_DISPLAYED);
        TrackingConsent::instance().request();
        MoveToNextScreen();
    } else if (TrackingConsent::instance().status() != TrackingConsent::Status::NOT_DETERMINED) {
        MoveToNextScreen();
    } else {
        isWaiting = true;
        Root()->setActive(true);
    }
}

void IDFAScreenCanvas::OnExit()
{
    isWaiting = false;
    ScreenCanvas::OnExit();
}

void IDFAScreenCanvas::onCreated()
{
    ScreenCanvas::onCreated();
    continueButton->onClick.add({this, &IDFAScreenCanvas::OnContinued});
}

void IDFAScreenCanvas::OnContinued()
{
    if (isAsking)
        return;
    AnalyticsLogger::LogEvent(AnalyticsLogger::Events::ATT_DISPLAYED);
    ask();
}

Engine::Task<> IDFAScreenCanvas::ask()
{
    isAsking = true;
    const TrackingConsent::Status status = co_await TrackingConsent::instance().request();
    isAsking = false;
    if (isWaiting)
        OnAuthorizationRequestDone(status);
}

void IDFAScreenCanvas::OnAuthorizationRequestDone(TrackingConsent::Status status)
{
    const QString success = QLatin1String(status == TrackingConsent::Status::AUTHORIZED ? "true" : "false");
    AnalyticsLogger::LogEvent(AnalyticsLogger::Events::ATT_ACCEPTED,
                              {{AnalyticsLogger::EventParams::SUCCESS, success}});
    MoveToNextScreen();
}

void IDFAScreenCanvas::MoveToNextScreen()
{
    isWaiting = false;
    ScreensController::Instance()->OpenScreen(UI::ScreenIdentifier::ReturningPlayer);
}
