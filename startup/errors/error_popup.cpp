/*
 * Asks the backend whether it answers again and, from the popups that stop the game, lets the
 * player try again or leave. RetryPopup wires the two buttons, and its subclasses decide what
 * trying again means: a look at the device's reachability, or a request through AskBackend.
 * Success ends in succeed(), which tells the rest of the game through the Retry event; otherwise
 * the popup stays open.
 */
#include "startup/errors/error_popup.h"

#include "account/sign_in/provider_controller.h"
#include "core/balance/configs_service.h"
#include "core/session/backend_events.h"
#include "core/session/game_session.h"
#include "engine/device/outside.h"
#include "engine/device/reachability.h"
#include "engine/text/logging.h"
#include "game/account/player_service.h"
#include "game/navigation/popup_identifiers.h"
#include "platform/analytics/analytics_logger.h"
#include "server/client/web_request_http_client.h"
#include "ui/buttons/busy_button.h"
#include "ui/navigation/popup/failure.h"
#include "ui/navigation/popup/notices.h"
#include "ui/navigation/screens_controller.h"

using Platform::AnalyticsLogger;

namespace Startup {
namespace {

// A refusal proves that somebody answered: 404 gives IsBack true, while 503, or a status of 0 with
// errors, gives false. The error is passed on in either case, for the caller to show.
template <class Response>
ErrorPopup::Answer answerOf(const Response& response)
{
    const int status = response.StatusCode();
    return {response.HasNoErrors() || (status > 0 && status < 500), response.Error};
}

}  // namespace

Engine::Task<ErrorPopup::Answer> ErrorPopup::AskBackend(Engine::CancellationToken token)
{
    auto* const player = service<Game::IPlayerService>();
    // The summary belongs to a player, so without a registered one the configs are requested
    // instead.
    if (player && Account::ProviderController::IsPlayerRegistered())
        co_return answerOf(co_await player->GetPlayerSummary(token));
    auto* const balance = service<Core::IConfigsService>();
    if (balance->Configs().value())
        balance->ForgetConfigs();
    co_return answerOf(co_await balance->GetConfigs(token));
}

void ErrorPopup::showUnreachable() { UI::showToastOfKey(QStringLiteral("error_still_offline_text")); }

void ErrorPopup::exit() { Engine::Outside::instance().quit(); }

void ErrorPopup::succeed()
{
    // Failures are forgotten before Retry is raised, so that whoever reacts to the event starts
    // after the reset.
    Server::WebRequestHttpClient::ForgetFailures();
    Core::BackendEvents::Retry().raise();
    Close();
}

void RetryPopup::onEnabled()
{
    ErrorPopup::onEnabled();
    okButton->onClick.add({this, &RetryPopup::okClicked});
    exitButton->onClick.add({this, &RetryPopup::onCancelClicked});
}

// --- No internet

int InternetConnectionFailedPopup::Identifier() const { return Game::PopupIdentifier::InternetConnectionFailedPopup; }

void InternetConnectionFailedPopup::onEnabled()
{
    RetryPopup::onEnabled();
    AnalyticsLogger::LogEvent(AnalyticsLogger::Events::INTERNET_CONNECTION_FAILED_ERROR);
}

void InternetConnectionFailedPopup::onOkClicked()
{
    // No request is sent here; a reachable network is enough to close the popup.
    if (Engine::Reachability::instance().isReachable.value())
        succeed();
    else
        showUnreachable();
}

// --- Network errors

int NetworkErrorPopup::Identifier() const { return Game::PopupIdentifier::NetworkErrorPopup; }

void NetworkErrorPopup::onEnabled()
{
    RetryPopup::onEnabled();
    AnalyticsLogger::LogEvent(AnalyticsLogger::Events::NETWORK_ERROR);
}

Engine::Task<> NetworkErrorPopup::retry()
{
    // Lives in the coroutine, so it spans the wait and ends on every branch below.
    const UI::BusyButton busy(okButton);
    const Engine::CancellationToken token = CTS().token();
    const Answer answer = co_await AskBackend(token);
    UI::ScreensController* const navigator = UI::ScreensController::Instance();
    // Cancellation is checked first, so that a retry given up during the wait opens and closes
    // nothing.
    if (token.isCancelled()) {
        Engine::Log::info("Retry canceled!");
    } else if (!answer.IsBack) {
        UI::showFailure(answer.Error);
    } else if (!Engine::Reachability::instance().isReachable.value()) {
        showUnreachable();
    } else {
        // The current screen is opened again with the payload it already had, before succeed()
        // raises Retry and closes the popup.
        if (const UI::ScreenReference screen = navigator->CurrentScreenReference())
            navigator->OpenScreen(*screen.ID(), screen->ScreenPayload(), false);
        succeed();
    }
}

// --- Maintenance

int MaintenancePopup::Identifier() const { return Game::PopupIdentifier::MaintenancePopup; }

Engine::Task<> MaintenancePopup::retry()
{
    const UI::BusyButton busy(okButton);
    const Engine::CancellationToken token = CTS().token();
    const Answer answer = co_await AskBackend(token);
    // An answer of 503 leaves IsBack false, so the popup stays and the player can press again.
    if (!token.isCancelled() && answer.IsBack)
        succeed();
}

}  // namespace Startup
