/*
 * Runs the player's sign-in, one attempt at a time. SignIn() puts an Attempt into the shared
 * State, starts the provider and waits until the attempt has a response. A guest is registered
 * with the backend directly; other providers report to OnLoggedInFromService(), which matches the
 * report to the attempt and registers the identity. A provider that stays silent fails its attempt
 * but leaves a substitute behind, through which a late success can still sign in. Initialize() has
 * to come first, as it makes the providers and listens for their reports.
 */
#include "account/sign_in/provider_controller.h"

#include "account/sign_in/deletion_requests.h"
#include "account/sign_in/identity_provider.h"
#include "core/services/focus_teller.h"
#include "core/session/backend_environment.h"
#include "core/session/game_session.h"
#include "core/session/order.h"
#include "core/settings/settings_service.h"
#include "engine/device/platform.h"
#include "engine/object/scene.h"
#include "engine/reactive/patience.h"
#include "engine/text/enum_names.h"
#include "engine/text/logging.h"
#include "game/account/player_service.h"
#include "platform/analytics/analytics_logger.h"

#include <map>

namespace Account {

using Core::SignInProvider;
using Platform::AnalyticsLogger;
using Game::UserInfoResponse;
using Game::AuthenticationResponseHandler;
using Core::SettingsKey;

namespace {

constexpr const char* GUEST = "guest";
constexpr double PROFILE_PATIENCE_SECONDS = 5;

// One call of SignIn(). What comes too late for it finds only this and disturbs no later one.
struct Attempt {
    SignInProvider provider = SignInProvider::GUEST;
    Engine::CancellationToken cancellationToken;
    // May be empty. Then nobody can be asked, and a guest stays the guest he is unless he has
    // asked for his deletion.
    ProviderController::LeavingQuestion leavesGuest;
    // Set by the first report; it drops further ones and ends the watch for silence.
    bool isReported = false;
    // Empty while the sign-in is under way; filling it ends the wait in SignIn().
    std::optional<UserInfoResponse> resp;
};
using AttemptPtr = std::shared_ptr<Attempt>;

struct State {
    std::map<SignInProvider, std::unique_ptr<ServiceProvider>> availableProviders;
    AttemptPtr running;
    AttemptPtr unanswered;  // given up, but a late success still counts

    // Drops both sources of a late success: the provider that was given up and the kept
    // registration of a guest. Otherwise either could replace a player who has registered since.
    void ForgetLateAnswers()
    {
        unanswered.reset();
        Core::BackendCalls::forgetKept(GUEST);
    }
};

State& state()
{
    static State all;
    return all;
}

// Holds the place of the running attempt for as long as the coroutine lives, and frees it on every
// way out, exceptions included. It overwrites what is there, so whoever makes one must know that
// nothing runs.
struct Running {
    explicit Running(const AttemptPtr& attempt) { state().running = attempt; }
    ~Running() { state().running.reset(); }
};

QString platformName() { return Engine::enumName(Engine::Platform::instance().system); }

Core::GameSession::PlayerInfo storedPlayer()
{
    const auto* const settings = Core::registeredSettings();
    return settings ? Core::GameSession::GetPlayerInfo(*settings) : Core::GameSession::PlayerInfo();
}

void InitAvailableProviders()
{
    Engine::Log::info("Setting up {0} providers", platformName());
    std::vector<SignInProvider> offered;
    const Engine::Platform& platform = Engine::Platform::instance();
    if (platform.isAndroid())
        offered = {SignInProvider::FACEBOOK, SignInProvider::GOOGLE_PLAY_GAMES, SignInProvider::GOOGLE_SIGN_IN};
    else if (platform.isIos())
        offered = {SignInProvider::FACEBOOK, SignInProvider::APPLE_SIGN_IN, SignInProvider::GAME_CENTER};
    auto& providers = state().availableProviders;
    // Destroys the former providers, so pointers from ChooseProvider() end here.
    providers.clear();
    for (const SignInProvider provider : offered)
        providers[provider] = IdentityProvider::Make(provider);
    // Offered everywhere; on a platform that is neither Android nor iOS it is the only one.
    providers[SignInProvider::GUEST] = std::make_unique<GuestSignInProvider>();
}

// The map keeps ownership. Null means that this platform does not offer the provider, which
// SignIn() turns into a failed response.
ServiceProvider* ChooseProvider(SignInProvider provider)
{
    const auto found = state().availableProviders.find(provider);
    if (found != state().availableProviders.end())
        return found->second.get();
    Engine::Log::error("Provider: {0} No provider specified on this platform: {1}!", Engine::enumName(provider),
                       platformName());
    return nullptr;
}

UserInfoResponse failure(const QString& reason)
{
    return AuthenticationResponseHandler::HandleProviderLoginFailed({reason, QString()});
}

Game::IAuthenticationService& authentication()
{
    auto* const authentication = Core::GameSession::Game ? service<Game::IAuthenticationService>() : nullptr;
    // Thrown inside a registration, this ends in answer() as a failed response.
    if (!authentication)
        throw Engine::Error(QStringLiteral("There is no authentication service"));
    return *authentication;
}

void UserRegistered(const Game::UserInfo& user, SignInProvider provider)
{
    // Comes before the event, so that listeners already find no late answer that could replace
    // this player.
    state().ForgetLateAnswers();
    Core::SignInEvents::Registered().raise({user.PlayerId, user.Token, provider});
}

bool isUnknownPlayer(const Server::IHttpResponse& response)
{
    const int status = response.StatusCode();
    return status == 401 || status == 403 || status == 404;
}

// A gateway may refuse a single call while a service is replaced. Whom the backend does not deny in time is known.
Engine::Task<bool> isForgotten(Engine::CancellationToken token)
{
    const auto profile = co_await Engine::orNothing(service<Game::IPlayerService>()->GetPlayerProfileCompleted(token),
                                                    PROFILE_PATIENCE_SECONDS, token);
    // No answer within the patience counts as known, so a slow backend never costs a guest his
    // game.
    if (!profile)
        co_return false;
    // A 401 is enough by itself. A 403 or 404 counts only if its error is a refusal too, and any
    // other status, such as 500, means that the guest is still known.
    co_return profile->StatusCode() == 401 || (isUnknownPlayer(*profile) && Server::isRefusal(profile->Error));
}

// A refused token alone deletes nothing: whoever has not asked for his deletion is asked now.
Engine::Task<bool> beginsAnew(Engine::CancellationToken token, ProviderController::LeavingQuestion leavesGuest)
{
    // Asks the backend only about a guest, and goes on only if it has forgotten him.
    if (!ProviderController::IsGuest() || !co_await isForgotten(token))
        co_return false;
    // The question is put only when no deletion request is stored for this player.
    const bool isLeaving = DeletionRequests::has(storedPlayer().Id) || (leavesGuest && co_await leavesGuest());
    // Only now he signs up again: one who goes on as the guest that he is makes no attempt.
    if (isLeaving)
        AnalyticsLogger::LogEvent(
            AnalyticsLogger::Events::SIGN_UP_ATTEMPT,
            {{AnalyticsLogger::EventParams::SIGN_UP_SERVICE, Engine::enumName(SignInProvider::GUEST)}});
    co_return isLeaving;
}

Engine::Task<UserInfoResponse> RegisterAsGuest(Engine::CancellationToken token)
{
    // The call may outlast the wait below. Its success is kept under GUEST, so that a guest who
    // tries again can get that player instead of registering a second one.
    const Engine::Task<UserInfoResponse> registration = Core::BackendCalls::once(
        {GUEST}, [] { return authentication().RegisterGuest({}); }, Core::BackendCalls::Keep::Success);
    const bool isAnswered =
        co_await Engine::endsWithin(registration, ProviderController::GUEST_PATIENCE_SECONDS, token);
    // Nothing is registered on this way out, even if the answer arrived just as the token was
    // cancelled.
    if (token.isCancelled() || !isAnswered)
        co_return UserInfoResponse(Server::NetworkErrorHttpResponse(QStringLiteral("Request timeout"), {}));
    // The answer is used now; kept any longer, it would be given to a later sign-up as a guest.
    Core::BackendCalls::forgetKept(GUEST);
    const UserInfoResponse response = registration.result();
    if (response.HasNoErrors()) {
        UserRegistered(*response.Content, SignInProvider::GUEST);
        AnalyticsLogger::LogRegistered(SignInProvider::GUEST, {}, {});
    }
    co_return response;
}

// Once another player's credentials are stored, a guest's game is lost. One that was deleted as asked is no question.
Engine::Task<bool> staysGuest(AttemptPtr attempt, QString playerID, bool isForgotten)
{
    const Core::GameSession::PlayerInfo guest = storedPlayer();
    // Nothing is lost, and no question needed, if the player is no guest, if his stored data is
    // incomplete, if the backend answered with the same player id, or if he is forgotten and had
    // asked for his deletion.
    if (!ProviderController::IsGuest() || !guest.IsComplete() || guest.Id == playerID
        || (isForgotten && DeletionRequests::has(guest.Id)))
        co_return false;
    const bool canAsk = attempt->leavesGuest && !attempt->cancellationToken.isCancelled();
    // When he cannot be asked, the guest stays: no question or a cancelled token gives true, and
    // so does the answer no. Only a yes gives false.
    co_return !canAsk || !co_await attempt->leavesGuest();
}

Engine::Task<UserInfoResponse> RegisterAsProvider(Game::ProviderSignInResult result, AttemptPtr attempt)
{
    const Engine::CancellationToken token = attempt->cancellationToken;
    // Sent along so that the backend can join the new identity to the guest's game; empty for
    // anybody else.
    const QString guestToken = ProviderController::IsGuest() ? storedPlayer().Token : QString();
    UserInfoResponse response = co_await authentication().RegisterWithProvider(token, result, guestToken);
    // Of a guest whom the backend has forgotten nothing can come along. One whom it knows keeps the identity for later.
    const bool isGuestForgotten = !guestToken.isEmpty() && isUnknownPlayer(response) && co_await isForgotten(token);
    // The second try leaves out the guest's token, which the backend has just refused.
    if (isGuestForgotten)
        response = co_await authentication().RegisterWithProvider(token, result, {});
    if (response.HasNoErrors() && co_await staysGuest(attempt, response.Content->PlayerId, isGuestForgotten)) {
        // The guest goes on, so the identity must not stay signed in. UserRegistered() is skipped,
        // and the stored player remains.
        IdentitySdk::Instance().SignOut();
        response.IsAborted = true;
    } else if (response.HasNoErrors()) {
        UserRegistered(*response.Content, result.SignInProvider);
    } else {
        const auto& error = response.Error;
        const QString reason = QStringLiteral("Social login not successful: ") + (error ? error->Reason : QString());
        AnalyticsLogger::LogRegisteredFailed(result.SignInProvider, reason, error ? error->Subcode : QString());
    }
    co_return response;
}

// Whatever happens on the way, whoever waits for the sign-in gets a result.
Engine::Task<> answer(AttemptPtr attempt, Engine::Task<UserInfoResponse> registration)
{
    try {
        attempt->resp = co_await registration;
    } catch (const std::exception& error) {
        Engine::Log::exception(error);
        attempt->resp = failure(QString::fromUtf8(error.what()));
    }
}

// Nobody waits for this response; the game learns of a success through the Registered event.
// Meanwhile the place is taken, and a new SignIn() returns empty.
Engine::Task<> signInLate(AttemptPtr attempt, Game::ProviderSignInResult result)
{
    const Running running(attempt);
    attempt->isReported = true;
    co_await answer(attempt, RegisterAsProvider(result, attempt));
}

bool isAwaitedLate(const Game::ProviderSignInResult& result)
{
    // A running attempt goes first, and only a success of the same provider counts. A late failure
    // was already reported as silence.
    const AttemptPtr& attempt = state().unanswered;
    return !state().running && attempt && result.Success && attempt->provider == result.SignInProvider
           && !attempt->cancellationToken.isCancelled();
}

// A provider may report more than once, and late. The first report of the running attempt counts.
void OnLoggedInFromService(const Game::ProviderSignInResult& result)
{
    if (isAwaitedLate(result)) {
        // Taken out of the state before use, so that a second late report finds nothing.
        signInLate(std::exchange(state().unanswered, nullptr), result);
        return;
    }
    const AttemptPtr attempt = state().running;
    // The exchange stands last on purpose: a report of another provider stops before it and does
    // not use up the attempt's only report.
    if (!attempt || attempt->provider != result.SignInProvider || std::exchange(attempt->isReported, true)) {
        Engine::Log::info("Nobody waits for the sign-in of {0}", Engine::enumName(result.SignInProvider));
        return;
    }
    if (!result.Success)
        Engine::Log::error("Social login not successful!");
    // A failed report goes the same way, so the attempt gets its response and SignIn() stops
    // waiting.
    answer(attempt, RegisterAsProvider(result, attempt));
}

// A player takes any time in the provider's own sheet; only the time that the game is in front counts.
Engine::Task<> giveUpWhenSilent(AttemptPtr attempt)
{
    const Engine::Ref<Core::FocusTeller> focus = Engine::Scene::instance().add(new Core::FocusTeller, nullptr);
    // Compares the attempt itself, not its provider, so a later attempt with the same provider is
    // not ended by this watch.
    const auto isAwaited = [&] { return state().running == attempt && !attempt->isReported; };
    for (int seconds = 0; seconds < ProviderController::PROVIDER_PATIENCE_SECONDS && isAwaited();) {
        co_await Engine::delay(1);
        // Leaving starts the count over: after three seconds in front it stands at 3, a tick while
        // the player is away sets it to 0, and the full patience runs again once he is back.
        seconds = focus && focus->HasLeft() ? 0 : seconds + 1;
    }
    if (focus)
        focus->destroy();
    // The loop also ends when the report came or the attempt was replaced; only real silence goes
    // on.
    if (!isAwaited())
        co_return;
    // A fresh attempt with the same provider, token and question but no report yet, since the old
    // one is about to be used up by the failure below.
    state().unanswered = std::make_shared<Attempt>(
        Attempt{attempt->provider, attempt->cancellationToken, attempt->leavesGuest, false, {}});
    OnLoggedInFromService({false, {}, attempt->provider, QStringLiteral("SignIn failed, there was no answer")});
}

// One lasting object, so that Destroy() removes the very handler that Initialize() added.
const Engine::Action<const Game::ProviderSignInResult&>& reportHandler()
{
    static const Engine::Action<const Game::ProviderSignInResult&> handler(OnLoggedInFromService);
    return handler;
}

}  // namespace

void ProviderController::Initialize()
{
    state().ForgetLateAnswers();
    InitAvailableProviders();
    ServiceProvider::OnSignedIn().add(reportHandler());
    Core::GameSession::signOutOfProvider = SignOut;
}

void ProviderController::Destroy()
{
    ServiceProvider::OnSignedIn().remove(reportHandler());
    Core::GameSession::signOutOfProvider = nullptr;
}

bool ProviderController::IsPlayerRegistered() { return storedPlayer().IsComplete(); }

// Staging has a key of its own, so the two environments do not share this mark. Without a stored
// value the player is no guest.
bool ProviderController::IsGuest()
{
    return (Core::BackendEnvironmentInterpreter::IsStaging() ? SettingsKey::STG_IS_GUEST_KEY
                                                             : SettingsKey::IS_GUEST_KEY)
        .GetValue(false);
}

Engine::Task<std::optional<UserInfoResponse>>
ProviderController::SignIn(Engine::CancellationToken token, SignInProvider provider, LeavingQuestion leavesGuest)
{
    // A registered player who is no guest gets his stored data back, whatever provider he chose. A
    // guest who chooses guest again does too, unless beginsAnew() lets him start over; a guest who
    // chooses another provider goes on below.
    if (IsPlayerRegistered()
        && (!IsGuest() || (provider == SignInProvider::GUEST && !co_await beginsAnew(token, leavesGuest)))) {
        const Core::GameSession::PlayerInfo player = storedPlayer();
        co_return AuthenticationResponseHandler::HandleProviderIsLogged(player.Id, player.Token);
    }
    // Tested after the wait above, during which another attempt may have begun. Nothing suspends
    // between here and Running, so two attempts cannot both pass.
    if (state().running)
        co_return std::nullopt;

    const auto attempt = std::make_shared<Attempt>(Attempt{provider, token, leavesGuest, false, {}});
    const Running running(attempt);
    if (ServiceProvider* const chosen = ChooseProvider(provider); !chosen) {
        attempt->resp = failure(QStringLiteral("Not supported platform"));
    } else if (provider == SignInProvider::GUEST) {
        answer(attempt, RegisterAsGuest(token));
    } else {
        // Starts before the provider is initialized, so a provider that never calls back from
        // Initialize() is given up too.
        giveUpWhenSilent(attempt);
        chosen->Initialize([chosen] { chosen->SignIn(); });
    }
    co_await Engine::until([attempt] { return attempt->resp.has_value(); }, token);
    // The order matters: cancelling can end the wait with no response, and the second test would
    // then read an empty one.
    const bool isGivenUp = token.isCancelled() || attempt->resp->IsAborted;
    // A success that arrived in spite of the cancelling is still returned, as the game may already
    // have been told of the player.
    if (isGivenUp && !(attempt->resp && attempt->resp->HasNoErrors()))
        co_return std::nullopt;
    co_return attempt->resp;
}

void ProviderController::SignOut()
{
    // A guest registers without the identity service, so there is nothing to sign out of there;
    // the event is raised for him as well.
    if (!IsGuest())
        IdentitySdk::Instance().SignOut();
    Core::SignInEvents::SignedOut().raise();
}

}  // namespace Account
