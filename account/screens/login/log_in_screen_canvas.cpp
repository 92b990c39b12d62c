#include "account/screens/login/log_in_screen_canvas.h"

#include "account/screens/login/guest_attention_popup.h"
#include "account/screens/login/leave_guest_popup.h"
#include "account/sign_in/deletion_requests.h"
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

using Config::SignInProvider;
using Engine::Log;
using GameServices::AnalyticsLogger;
using UI::PopupIdentifier;

int LogInScreenCanvas::Identifier() const { return UI::ScreenIdentifier::LogInScreen; }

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
    for (const Provider& entry : providers()) {
        if (entry.button)
            entry.button->onClick.add([this, provider = entry.provider] { RegisterAccount(provider); });
    }
    if (guestLogin)
        guestLogin->onClick.add({this, &LogInScreenCanvas::LoginAsGuest});
}

void LogInScreenCanvas::onEnabled()
{
    ScreenCanvas::onEnabled();
    SignInEvents::Registered().add({this, &LogInScreenCanvas::onRegistered});
}

void LogInScreenCanvas::onDisabled()
{
    SignInEvents::Registered().remove({this, &LogInScreenCanvas::onRegistered});
    ScreenCanvas::onDisabled();
}

void LogInScreenCanvas::OnWillEnter(const ScreenPayloadPtr& payload)
{
    ui->setActive(true);
    UI::showLoader(loadersParent, false);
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

void LogInScreenCanvas::LoginAsGuest()
{
    if (isSigningIn)
        return;
    ScreensController::Instance()->EnqueuePopup(
        PopupIdentifier::GuestAttentionPopup,
        std::make_shared<GuestAttentionPopup::Payload>([this] { RegisterAccount(SignInProvider::GUEST); }));
}

bool LogInScreenCanvas::isKnownGuest()
{
    // The mark alone is no account: the key store may have lost the token. And who asked for his deletion may be gone.
    return ProviderController::IsGuest() && ProviderController::IsPlayerRegistered()
           && !DeletionRequests::has(service<Services::IPlayerService>()->CurrentPlayerID());
}

// For a guest who came from the settings, and thinks better of it.
void LogInScreenCanvas::goBack()
{
    if (!isSigningIn && isKnownGuest())
        openMap();
}

// --- Sign-in

Engine::Task<> LogInScreenCanvas::RegisterAccount(SignInProvider provider)
{
    if (std::exchange(isSigningIn, true))
        co_return;
    const Engine::CancellationToken token = CTS().token();
    UI::showLoader(loadersParent, true);
    const auto* const players = service<Services::IPlayerService>();
    const QString guest = isKnownGuest() ? players->CurrentPlayerID() : QString();
    const bool isSignedIn = co_await SignIn(provider, token);
    std::optional<bool> isCompleted;
    if (isSignedIn) {
        const auto answer = IsProfileCompleted(provider, token);
        if (provider != SignInProvider::GUEST)
            isCompleted = co_await answer;
    }
    if (token.isCancelled())
        co_return;
    UI::showLoader(loadersParent, false);
    isSigningIn = false;
    unanswered = isSignedIn ? std::nullopt : std::optional(provider);
    if (!isSignedIn)
        co_return;
    if (provider == SignInProvider::GUEST && players->CurrentPlayerID() == guest)
        openMap();
    else if (provider == SignInProvider::GUEST)
        HandleGuest();
    else if (isCompleted && *isCompleted)
        HandleReturningPlayer();
    else if (isCompleted)
        ScreensController::Instance()->OpenScreen(UI::ScreenIdentifier::FinishRegistrationScreen);
}

// The answer to a sign-in that this screen had given up.
void LogInScreenCanvas::onRegistered(const SignInResultEventArgs& player)
{
    if (!isSigningIn && player.Provider == unanswered)
        RegisterAccount(player.Provider);
}

// Whether there is an account now. A failure has been shown and reported.
Engine::Task<bool> LogInScreenCanvas::SignIn(SignInProvider provider, Engine::CancellationToken token)
{
    AnalyticsLogger::LogEvent(AnalyticsLogger::Events::SIGN_UP_ATTEMPT,
                              {{AnalyticsLogger::EventParams::SIGN_UP_SERVICE, Engine::enumName(provider)}});
    std::optional<Services::UserInfoResponse> response;
    try {
        response = co_await ProviderController::SignIn(token, provider, [=, this] { return leavesGuest(provider); });
    } catch (const Engine::Abandoned&) {
        throw;
    } catch (const std::exception& error) {
        AnalyticsLogger::LogException(error);
        AnalyticsLogger::LogRegisteredFailed(provider, QString::fromUtf8(error.what()), {});
    }
    if (!response)
        co_return false;
    if (response->HasNoErrors())
        co_return true;
    const Server::Models::ErrorResponse error = response->Error.value_or(Server::Models::ErrorResponse());
    AnalyticsLogger::LogRegisteredFailed(provider, error.Reason, error.Subcode);
    if (!token.isCancelled())
        UI::showFailure(response->Error);
    co_return false;
}

// Who stays goes on playing at once.
Engine::Task<bool> LogInScreenCanvas::leavesGuest(SignInProvider provider)
{
    const Engine::CancellationToken token = CTS().token();
    const auto answer = std::make_shared<std::optional<bool>>();
    ScreensController::Instance()->EnqueuePopup(
        PopupIdentifier::LeaveGuestPopup,
        std::make_shared<LeaveGuestPayload>([answer](bool isLeaving) { *answer = isLeaving; },
                                            provider == SignInProvider::GUEST));
    co_await Engine::until([answer] { return answer->has_value(); }, token);
    const bool isLeaving = answer->value_or(false);
    if (!isLeaving && provider != SignInProvider::GUEST && !token.isCancelled())
        openMap();
    co_return isLeaving;
}

// Asked for guests as well, though they need no profile and do not wait for it. Whoever cannot be told apart from a new
// player stays here, and his next tap asks again.
Engine::Task<std::optional<bool>> LogInScreenCanvas::IsProfileCompleted(SignInProvider provider,
                                                                        Engine::CancellationToken token)
{
    auto* const player = service<Services::IPlayerService>();
    const auto response = co_await player->GetPlayerProfileCompleted(token);
    if (token.isCancelled())
        co_return std::nullopt;
    if (response.Content)
        co_return response.Content->ProfileCompleted;
    if (provider != SignInProvider::GUEST)
        UI::showFailure(response.Error);
    if (response.HasNoErrors()) {
        Log::error(QStringLiteral("Failed to get the ProfileCompleted data due to result is null"));
        co_return std::nullopt;
    }
    const QString reason = response.Error ? response.Error->Reason : QString();
    Log::error(QStringLiteral("Failed to get the ProfileCompleted data due to error: {0} - {1}"), response.ErrorCode,
               reason.isEmpty() ? QStringLiteral("Unknown") : reason);
    co_return std::nullopt;
}

// --- Where the player goes on

void LogInScreenCanvas::HandleGuest()
{
    const Engine::Action<UI::Widget::Popup*> proceed([this](UI::Widget::Popup*) {
        reportMap();
        openMap();
    });
    UI::Widget::Popup* const offer =
        ScreensController::Instance()->EnqueuePopup(PopupIdentifier::SkipOnlineTutorialPopup);
    if (offer)
        offer->OnClose.add(proceed);
    else
        proceed(nullptr);
}

void LogInScreenCanvas::HandleReturningPlayer()
{
    service<Services::IOnlineTutorial>()->Complete();
    reportMap();
    openMap();
}

void LogInScreenCanvas::reportMap() const
{
    AnalyticsLogger::LogEvent(AnalyticsLogger::Events::SCREEN_VIEW,
                              {{AnalyticsLogger::EventParams::SCREEN_TYPE, QString(SCREEN)},
                               {AnalyticsLogger::EventParams::SOURCE, QString(SOURCE)}});
}

void LogInScreenCanvas::openMap()
{
    using namespace UI::Screens::Map;
    ScreensController::Instance()->OpenScreen(UI::ScreenIdentifier::MapScreen,
                                              std::make_shared<MapScreenPayload>(MapContext::None, std::nullopt));
}
