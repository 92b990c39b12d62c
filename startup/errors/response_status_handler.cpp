/*
 * Sorts the outcomes of backend requests and opens a blocking popup when they show that the game
 * cannot go on. The constructor filters the stream down to known hosts and feeds three watchers:
 * maintenance acts on a single response, lost internet is confirmed after a short wait, and other
 * failures are gathered in a window by judge(). A full window that looks bad leads to a direct
 * question to the backend before a popup appears. All paths end in show(), which refuses while
 * another of these popups is present.
 */
#include "startup/errors/response_status_handler.h"

#include "core/session/game_session.h"
#include "engine/async/clock.h"
#include "engine/async/waits.h"
#include "engine/device/reachability.h"
#include "engine/reactive/patience.h"
#include "engine/text/addresses.h"
#include "game/navigation/popup_identifiers.h"
#include "startup/errors/error_popup.h"
#include "ui/navigation/screens_controller.h"

namespace Startup {
namespace {

bool isOnline() { return Engine::Reachability::instance().isReachable.value(); }

constexpr std::chrono::minutes TOGETHER{1};
constexpr double SECONDS_TO_ANSWER = 10;
constexpr double SECONDS_TO_RECONNECT = 2;

}  // namespace

bool MaintenanceHandler::Matches(const IHttpResponse& outcome)
{
    return outcome.Response && outcome.Response->StatusCode == MAINTENANCE_STATUS_CODE
           && outcome.Response->ReasonPhrase == QLatin1String(MAINTENANCE_REASON);
}

// Being online separates this from InternetConnectionHandler: at a given moment a network error
// matches just one of the two.
bool NetworkErrorHandler::Matches(const IHttpResponse& outcome)
{
    return (outcome.IsNetworkError || outcome.IsTimeout) && isOnline();
}

// Maintenance has its own popup, so its 503 must not count towards the ratio of server errors as
// well.
bool ServerErrorHandler::Matches(const IHttpResponse& outcome)
{
    return outcome.Response && outcome.Response->StatusCode > SERVER_ERROR_CODE
           && !MaintenanceHandler::Matches(outcome);
}

bool InternetConnectionHandler::Matches(const IHttpResponse& outcome) { return outcome.IsNetworkError && !isOnline(); }

ResponseStatusHandler::ResponseStatusHandler(const Server::ServerConnectionConfig& serverConnectionConfig,
                                             const Outcomes& onResponse)
{
    // Hosts containing "assets" are left out, so failed artwork downloads cannot stop the game.
    for (const QString& address : serverConnectionConfig.Addresses()) {
        const QString host = Engine::hostOf(address);
        if (!host.isEmpty() && !host.contains(QLatin1String("assets")))
            serverConnectionHosts.insert(host);
    }
    // Null outcomes are dropped here, which lets the watchers below dereference the pointer
    // unchecked.
    const Outcomes backend = Engine::filter(onResponse, [this](const IHttpResponse* outcome) {
        return outcome && !outcome->IsAborted && IsBackendServiceResponse(Engine::hostOf(outcome->RequestUri));
    });
    backend
        .subscribe([this](const IHttpResponse* outcome) {
            // The flag is set only if show() succeeded; when another popup stood in the way, the
            // next maintenance response tries again.
            if (!maintenanceShown && MaintenanceHandler::Matches(*outcome))
                maintenanceShown = show(Game::PopupIdentifier::MaintenancePopup);
        })
        .until(this);

    backend.subscribe([this](const IHttpResponse* outcome) { judge(*outcome); }).until(this);
    backend
        .subscribe([this](const IHttpResponse* outcome) {
            if (!isCutOff(*outcome) && InternetConnectionHandler::Matches(*outcome))
                showIfStillOffline(*outcome);
        })
        .until(this);
}

// A phone that walks out of its Wi-Fi needs a moment to find another network.
Engine::Task<> ResponseStatusHandler::showIfStillOffline(IHttpResponse outcome)
{
    co_await Engine::delay(SECONDS_TO_RECONNECT);
    // Both conditions are tested anew, since the player may have left the game or the network may
    // have returned during the wait.
    if (!isCutOff(outcome) && InternetConnectionHandler::Matches(outcome))
        show(Game::PopupIdentifier::InternetConnectionFailedPopup);
}

void ResponseStatusHandler::judge(const IHttpResponse& outcome)
{
    // While the backend is being asked, outcomes are not collected, so one bad spell cannot start
    // a second question.
    if (isAsking || isCutOff(outcome))
        return;
    const auto now = Engine::Clock::instance().steady();
    std::erase_if(window, [&](const Verdict& one) { return now - one.at > TOGETHER; });
    window.push_back({now, NetworkErrorHandler::Matches(outcome), ServerErrorHandler::Matches(outcome)});
    if (window.size() < NetworkErrorHandler::NETWORK_ERROR_COUNT)
        return;
    // Taking the whole window empties it, so an outcome is judged once and the next verdict needs
    // six new ones. With a ratio of 0.8, five bad out of six (0.83) exceed it and four (0.67) do
    // not.
    const std::vector<Verdict> full = std::exchange(window, {});
    const auto exceeds = [&](double ratio, bool Verdict::*isBad) {
        return double(std::ranges::count(full, true, isBad)) / double(full.size()) > ratio;
    };
    if (exceeds(NetworkErrorHandler::NETWORK_ERROR_RATIO, &Verdict::isNetworkFailure))
        showUnlessBackendIsThere(Game::PopupIdentifier::NetworkErrorPopup);
    else if (exceeds(ServerErrorHandler::SERVER_ERROR_RESPONSES_RATIO, &Verdict::isServerError))
        showUnlessBackendIsThere(Game::PopupIdentifier::ServerErrorPopup);
}

Engine::Task<> ResponseStatusHandler::showUnlessBackendIsThere(int popup)
{
    if (isStopped())
        co_return;
    isAsking = true;
    // No answer within ten seconds yields an empty result, which counts as the backend being away.
    const auto answer = co_await Engine::orNothing(ErrorPopup::AskBackend({}), SECONDS_TO_ANSWER);
    isAsking = false;
    if (!answer || !answer->IsBack)
        show(popup);
}

void ResponseStatusHandler::OnFocusChanged(bool focused)
{
    // A start is no return.
    if (std::exchange(isAway, !focused) && focused)
        back = Engine::Clock::instance().steady();
}

// Requests begun before the player left may still fail after the return, so failures are ignored
// until one full server timeout has passed since then. Real responses are never treated as cut
// off.
bool ResponseStatusHandler::isCutOff(const IHttpResponse& outcome) const
{
    constexpr std::chrono::milliseconds longest(Core::GameSession::SERVER_TIMEOUT_MILLISECONDS);
    return (outcome.IsNetworkError || outcome.IsTimeout)
           && (isAway || (back && Engine::Clock::instance().steady() - *back < longest));
}

bool ResponseStatusHandler::isStopped()
{
    using Game::PopupIdentifier;
    const UI::ScreensController* const navigator = UI::ScreensController::Instance();
    // A missing navigator counts as stopped, which is why show() may use the pointer after this
    // check.
    return !navigator
           || std::ranges::any_of(std::initializer_list<int>{PopupIdentifier::InternetConnectionFailedPopup,
                                                             PopupIdentifier::NetworkErrorPopup,
                                                             PopupIdentifier::ServerErrorPopup,
                                                             PopupIdentifier::MaintenancePopup},
                                  [&](int status) { return navigator->HasPopup(status); });
}

bool ResponseStatusHandler::show(int popup)
{
    if (isStopped())
        return false;
    UI::ScreensController* const navigator = UI::ScreensController::Instance();
    navigator->EnqueuePopup(popup);
    // Reports what the navigator really holds after the call, as the maintenance watcher relies on
    // it.
    return navigator->HasPopup(popup);
}

}  // namespace Startup
