/*
 * Takes a player from a tap on a sign-in button to the next screen. A tap runs registerAccount,
 * for guests after a warning popup; it awaits signIn, then the profile check, and picks the map,
 * the tutorial offer or the registration form. The flag isSigningIn lets one attempt run at a
 * time, and the provider of a failed attempt is kept so that a late success can pick it up. Every
 * await may outlast the visit, so the token is checked before anything on the screen changes.
 */
#include "account/screens/login/log_in_screen_canvas.h"

#include "account/screens/login/guest_attention_popup.h"
#include "account/screens/login/leave_guest_popup.h"
#include "account/sign_in/provider_controller.h"
#include "core/session/game_session.h"
#include "engine/device/platform.h"
#include "engine/text/logging.h"
#include "game/account/player_service.h"
#include "game/map/map_screen_payload.h"
#include "game/navigation/popup_identifiers.h"
#include "game/navigation/screen_identifiers.h"
#include "game/tutorial/tutorials.h"
#include "platform/analytics/analytics_logger.h"
#include "ui/loading/show_loader.h"
#include "ui/navigation/popup/failure.h"
#include "ui/navigation/screens_controller.h"

namespace Account {

using Core::SignInProvider;
using Engine::Log;
using Platform::AnalyticsLogger;
using Game::PopupIdentifier;

int LogInScreenCanvas::Identifier() const { return Game::ScreenIdentifier::LogInScreen; }

// Pairs each button with its provider and tells whether this platform offers it: Android gets
// three, iOS three, with the Facebook one on both, and other platforms none. The buttons are
// optional parts and may be null, so callers check them.
std::vector<LogInScreenCanvas::Provider> LogInScreenCanvas::providers() const
{
    const bool android = Engine::Platform::instance().isAndroid();
    const bool ios = Engine::Platform::instance().isIos();
    return {{gamesAccountLogin, SignInProvider::GOOGLE_PLAY_GAMES, android},
            {deviceAccountLogin, SignInProvider::GOOGLE_SIGN_IN, android},
            {gameCentreLogin, SignInProvider::GAME_CENTER, ios},
            {systemAccountLogin, SignInProvider::APPLE_SIGN_IN, ios},
            {socialAccountLogin, SignInProvider::FACEBOOK, android || ios}};
}

void LogInScreenCanvas::onCreated()
{
    ScreenCanvas::onCreated();
    // Handlers go on every button the layout has, offered or not; OnWillEnter hides those that
    // this platform lacks.
    for (const Provider& entry : providers()) {
        if (entry.button)
            entry.button->onClick.add([this, provider = entry.provider] { registerAccount(provider); });
    }
    if (guestLogin)
        guestLogin->onClick.add({this, &LogInScreenCanvas::loginAsGuest});
}

void LogInScreenCanvas::onEnabled()
{
    ScreenCanvas::onEnabled();
    Core::SignInEvents::Registered().add({this, &LogInScreenCanvas::onRegistered});
}

void LogInScreenCanvas::onDisabled()
{
    Core::SignInEvents::Registered().remove({this, &LogInScreenCanvas::onRegistered});
    ScreenCanvas::onDisabled();
}

void LogInScreenCanvas::OnWillEnter(const Game::ScreenPayloadPtr& payload)
{
    ui->setActive(true);
    UI::showLoader(loadersParent, false);
    // A cancelled registerAccount returns without clearing this flag or hiding the loader, so each
    // entry has to do both, or taps would stay without effect.
    isSigningIn = false;
    unanswered.reset();
    ScreenCanvas::OnWillEnter(payload);
    for (const Provider& entry : providers()) {
        if (entry.button)
            entry.button->setActive(entry.isOffered);
    }
    AnalyticsLogger::LogEvent(AnalyticsLogger::Events::SIGN_UP_SCREEN_OPENED);
}

// --- Guests

void LogInScreenCanvas::loginAsGuest()
{
    if (isSigningIn)
        return;
    // Nothing is registered yet: registerAccount runs from the payload's action, once the guest
    // confirms.
    UI::ScreensController::Instance()->EnqueuePopup(
        PopupIdentifier::GuestAttentionPopup,
        std::make_shared<GuestAttentionPopup::Payload>([this] { registerAccount(SignInProvider::GUEST); }));
}

bool LogInScreenCanvas::isKnownGuest()
{
    // The mark alone is no account: the key store may have lost the token.
    return ProviderController::IsGuest() && ProviderController::IsPlayerRegistered();
}

// For a guest who came from the settings, and thinks better of it.
void LogInScreenCanvas::goBack()
{
    // Anyone else has no account to play with, so going back does nothing, as it does during a
    // sign-in.
    if (!isSigningIn && isKnownGuest())
        openMap();
}

// --- Sign-in

Engine::Task<> LogInScreenCanvas::registerAccount(SignInProvider provider)
{
    // Tests and sets the flag in one step, so a second call leaves before it touches the loader or
    // the token.
    if (std::exchange(isSigningIn, true))
        co_return;
    // Taken once, before the first await, so that the whole attempt is tied to this visit even if
    // CTS() gets a new source later.
    const Engine::CancellationToken token = CTS().token();
    UI::showLoader(loadersParent, true);
    const auto* const players = service<Game::IPlayerService>();
    // The ID has to be read before signIn, which may change the current player. It stays empty
    // when there was no known guest.
    const QString guest = isKnownGuest() ? players->CurrentPlayerID() : QString();
    const bool isSignedIn = co_await signIn(provider, token);
    // Stays empty for guests and whenever the backend gave no usable answer.
    std::optional<bool> isCompleted;
    if (isSignedIn) {
        const auto answer = isProfileCompleted(provider, token);
        if (provider != SignInProvider::GUEST)
            isCompleted = co_await answer;
    }
    // The flag and the loader may belong to a newer visit by now, so a cancelled attempt leaves
    // them alone.
    if (token.isCancelled())
        co_return;
    UI::showLoader(loadersParent, false);
    isSigningIn = false;
    // Kept for onRegistered after a failure, and emptied by a success.
    unanswered = isSignedIn ? std::nullopt : std::optional(provider);
    if (!isSignedIn)
        co_return;
    // A guest whose ID was "7" before and is "7" now goes straight to the map; one who had none
    // and is now "8" gets the tutorial offer. For the other providers true leads to the map and
    // false to the registration form. An empty isCompleted opens nothing, and as isSigningIn is
    // already false, the next tap starts again.
    if (provider == SignInProvider::GUEST && players->CurrentPlayerID() == guest)
        openMap();
    else if (provider == SignInProvider::GUEST)
        handleGuest();
    else if (isCompleted && *isCompleted)
        handleReturningPlayer();
    else if (isCompleted)
        UI::ScreensController::Instance()->OpenScreen(Game::ScreenIdentifier::FinishRegistrationScreen);
}

// The answer to a sign-in that this screen had given up.
void LogInScreenCanvas::onRegistered(const Core::SignInResultEventArgs& player)
{
    // An empty unanswered equals no provider, so without a failed attempt the event is ignored.
    // After a failed Facebook sign-in, a Facebook event starts registerAccount again, while one
    // for Game Center does not. Events during a running attempt are left to that attempt.
    if (!isSigningIn && player.Provider == unanswered)
        registerAccount(player.Provider);
}

// Whether there is an account now. A failure has been shown and reported.
Engine::Task<bool> LogInScreenCanvas::signIn(SignInProvider provider, Engine::CancellationToken token)
{
    // A known guest who goes on as one signs up for nothing.
    if (provider != SignInProvider::GUEST || !isKnownGuest())
        AnalyticsLogger::LogEvent(AnalyticsLogger::Events::SIGN_UP_ATTEMPT,
                                  {{AnalyticsLogger::EventParams::SIGN_UP_SERVICE, Engine::enumName(provider)}});
    // Still empty after an exception or when SignIn gives no response; both count as no account.
    std::optional<Game::UserInfoResponse> response;
    try {
        // leavesGuest goes along as a callback, so its popup appears only if ProviderController
        // asks for it. An exception is caught here, since registerAccount must still reach the
        // lines that hide the loader and free the buttons.
        response = co_await ProviderController::SignIn(token, provider, [=, this] { return leavesGuest(provider); });
    } catch (const std::exception& error) {
        AnalyticsLogger::LogException(error);
        AnalyticsLogger::LogRegisteredFailed(provider, QString::fromUtf8(error.what()), {});
    }
    if (!response)
        co_return false;
    if (response->HasNoErrors())
        co_return true;
    // An error without details becomes an empty ErrorResponse, so the report can read its fields.
    const Server::ErrorResponse error = response->Error.value_or(Server::ErrorResponse());
    AnalyticsLogger::LogRegisteredFailed(provider, error.Reason, error.Subcode);
    // The failure is reported even after a cancel, but a popup would then disturb whatever the
    // player sees next.
    if (!token.isCancelled())
        UI::showFailure(response->Error);
    co_return false;
}

// False for a guest who keeps his game: he goes on playing at once.
Engine::Task<bool> LogInScreenCanvas::leavesGuest(SignInProvider provider)
{
    const Engine::CancellationToken token = CTS().token();
    // Shared by the popup's callback and this coroutine, because the popup may answer after the
    // wait has been cancelled and the coroutine is gone.
    const auto answer = std::make_shared<std::optional<bool>>();
    UI::ScreensController::Instance()->EnqueuePopup(
        PopupIdentifier::LeaveGuestPopup,
        std::make_shared<LeaveGuestPayload>([answer](bool isLeaving) { *answer = isLeaving; },
                                            provider == SignInProvider::GUEST));
    co_await Engine::until([answer] { return answer->has_value(); }, token);
    // A wait that ended without an answer counts as staying.
    const bool isLeaving = answer->value_or(false);
    // A guest who declines another account still has his game, so the map opens. One who was
    // signing in as a guest is forgotten by the backend and has no game to go on with, so he stays
    // on this screen.
    if (!isLeaving && provider != SignInProvider::GUEST && !token.isCancelled())
        openMap();
    co_return isLeaving;
}

// Asked for guests as well, though they need no profile and do not wait for it. Whoever cannot be told apart from a new
// player stays here, and his next tap asks again.
Engine::Task<std::optional<bool>> LogInScreenCanvas::isProfileCompleted(SignInProvider provider,
                                                                        Engine::CancellationToken token)
{
    auto* const player = service<Game::IPlayerService>();
    const auto response = co_await player->GetPlayerProfileCompleted(token);
    if (token.isCancelled())
        co_return std::nullopt;
    if (response.Content)
        co_return response.Content->ProfileCompleted;
    // Guests have not waited for this answer, so a popup would come out of nowhere; for them the
    // failure is just logged.
    if (provider != SignInProvider::GUEST)
        UI::showFailure(response.Error);
    // Neither content nor error: the backend answered but left the result out, which is logged
    // apart from real errors.
    if (response.HasNoErrors()) {
        Log::error("Failed to get the ProfileCompleted data due to result is null");
        co_return std::nullopt;
    }
    const QString reason = response.Error ? response.Error->Reason : QString();
    Log::error("Failed to get the ProfileCompleted data due to error: {0} - {1}", response.ErrorCode,
               reason.isEmpty() ? QStringLiteral("Unknown") : reason);
    co_return std::nullopt;
}

// --- Where the player goes on

void LogInScreenCanvas::handleGuest()
{
    // Takes a popup argument because it also serves as the OnClose handler.
    const Engine::Action<UI::Popup*> proceed([this](UI::Popup*) {
        reportMap();
        openMap();
    });
    UI::Popup* const offer = UI::ScreensController::Instance()->EnqueuePopup(PopupIdentifier::SkipOnlineTutorialPopup);
    // With a popup the map waits until it closes; without one the guest goes on at once instead of
    // being stuck here.
    if (offer)
        offer->OnClose.add(proceed);
    else
        proceed(nullptr);
}

// A completed profile means that he has played before, so the tutorial is marked complete before
// the map opens.
void LogInScreenCanvas::handleReturningPlayer()
{
    service<Game::IOnlineTutorial>()->Complete();
    reportMap();
    openMap();
}

// Used for new guests and returning players. A guest who keeps his game reaches the map without
// this event.
void LogInScreenCanvas::reportMap() const
{
    AnalyticsLogger::LogEvent(AnalyticsLogger::Events::SCREEN_VIEW,
                              {{AnalyticsLogger::EventParams::SCREEN_TYPE, QString(SCREEN)},
                               {AnalyticsLogger::EventParams::SOURCE, QString(SOURCE)}});
}

void LogInScreenCanvas::openMap()
{
    UI::ScreensController::Instance()->OpenScreen(
        Game::ScreenIdentifier::MapScreen,
        std::make_shared<Game::MapScreenPayload>(Game::MapContext::None, std::nullopt));
}

}  // namespace Account
