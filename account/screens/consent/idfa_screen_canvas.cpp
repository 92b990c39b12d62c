/*
 * Leads the player past the tracking question and on to the ReturningPlayer screen. On entry the
 * screen decides whether it has to be seen at all; if so, it waits for the button, asks the system
 * and moves on with the answer. isWaiting ties a late answer to a screen that is still open, and
 * isAsking keeps a second request from starting.
 */
#include "account/screens/consent/idfa_screen_canvas.h"

#include "core/config/remote/remote_config_key.h"
#include "engine/device/platform.h"
#include "game/navigation/screen_identifiers.h"
#include "platform/analytics/analytics_logger.h"
#include "platform/remote/remote_config_handler.h"
#include "ui/navigation/screens_controller.h"

namespace Account {

using Platform::AnalyticsLogger;

int IDFAScreenCanvas::Identifier() const { return Game::ScreenIdentifier::IDFAScreen; }

void IDFAScreenCanvas::OnWillEnter(const Game::ScreenPayloadPtr&)
{
    // Hidden first, so that a player who is led straight on does not see the explanation.
    Root()->setActive(false);
    if (Engine::Platform::instance().isAndroid()) {
        moveToNextScreen();
        return;
    }
    bool isExplained = true;
    Platform::RemoteConfigHandler::GetValue(Core::RemoteConfigKey::IDFA_POPUP_STATUS(), isExplained);
    if (!isExplained) {
        AnalyticsLogger::LogEvent(AnalyticsLogger::Events::ATT_DISPLAYED);
        // Nobody waits for this answer: the next screen opens at once, and ATT_ACCEPTED is not
        // logged on this path.
        Platform::TrackingConsent::Instance().Request();
        moveToNextScreen();
    } else if (Platform::TrackingConsent::Instance().GetStatus() != Platform::TrackingConsent::Status::NOT_DETERMINED) {
        moveToNextScreen();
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
    continueButton->onClick.add({this, &IDFAScreenCanvas::onContinued});
}

void IDFAScreenCanvas::onContinued()
{
    // A second press during the request would log the display twice and ask again.
    if (isAsking)
        return;
    AnalyticsLogger::LogEvent(AnalyticsLogger::Events::ATT_DISPLAYED);
    ask();
}

Engine::Task<> IDFAScreenCanvas::ask()
{
    isAsking = true;
    const Platform::TrackingConsent::Status status = co_await Platform::TrackingConsent::Instance().Request();
    isAsking = false;
    // OnExit clears isWaiting, so an answer that comes after the player has left neither logs nor
    // opens a screen over the current one.
    if (isWaiting)
        onAuthorizationRequestDone(status);
}

void IDFAScreenCanvas::onAuthorizationRequestDone(Platform::TrackingConsent::Status status)
{
    const QString success = QLatin1String(status == Platform::TrackingConsent::Status::AUTHORIZED ? "true" : "false");
    AnalyticsLogger::LogEvent(AnalyticsLogger::Events::ATT_ACCEPTED,
                              {{AnalyticsLogger::EventParams::SUCCESS, success}});
    moveToNextScreen();
}

void IDFAScreenCanvas::moveToNextScreen()
{
    isWaiting = false;
    UI::ScreensController::Instance()->OpenScreen(Game::ScreenIdentifier::ReturningPlayer);
}

}  // namespace Account
