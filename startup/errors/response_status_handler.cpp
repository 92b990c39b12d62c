#include "startup/errors/response_status_handler.h"

#include "core/session/game_session.h"
#include "engine/async/clock.h"
#include "engine/device/reachability.h"
#include "engine/text/addresses.h"
#include "game/navigation/popup_identifiers.h"
#include "ui/navigation/screens_controller.h"

namespace Startup {
namespace {

bool isOnline() { return Engine::Reachability::instance().isReachable.value(); }

constexpr std::chrono::minutes TOGETHER{1};

}  // namespace

bool MaintenanceHandler::Matches(const IHttpResponse& outcome)
{
    return outcome.Response && outcome.Response->StatusCode == MAINTENANCE_STATUS_CODE
           && outcome.Response->ReasonPhrase == QLatin1String(MAINTENANCE_REASON);
}

bool NetworkErrorHandler::Matches(const IHttpResponse& outcome)
{
    return (outcome.IsNetworkError || outcome.IsTimeout) && isOnline();
}

bool ServerErrorHandler::Matches(const IHttpResponse& outcome)
{
    return outcome.Response && outcome.Response->StatusCode > SERVER_ERROR_CODE
           && !MaintenanceHandler::Matches(outcome);
}

bool InternetConnectionHandler::Matches(const IHttpResponse& outcome) { return outcome.IsNetworkError && !isOnline(); }

ResponseStatusHandler::ResponseStatusHandler(const Server::ServerConnectionConfig& serverConnectionConfig,
                                             const Outcomes& onResponse)
{
    for (const QString& address : serverConnectionConfig.Addresses()) {
        const QString host = Engine::hostOf(address);
        if (!host.isEmpty() && !host.contains(QLatin1String("assets")))
            serverConnectionHosts.insert(host);
    }
    const Outcomes backend = Engine::filter(onResponse, [this](const IHttpResponse* outcome) {
        return outcome && !outcome->IsAborted && IsBackendServiceResponse(Engine::hostOf(outcome->RequestUri));
    });
    backend
        .subscribe([this](const IHttpResponse* outcome) {
            if (!maintenanceShown && MaintenanceHandler::Matches(*outcome))
                maintenanceShown = show(Game::PopupIdentifier::MaintenancePopup);
        })
        .until(this);

    backend.subscribe([this](const IHttpResponse* outcome) { judge(*outcome); }).until(this);
    backend
        .subscribe([this](const IHttpResponse* outcome) {
            if (InternetConnectionHandler::Matches(*outcome))
                show(Game::PopupIdentifier::InternetConnectionFailedPopup);
        })
        .until(this);
}

void ResponseStatusHandler::judge(const IHttpResponse& outcome)
{
    if (isCutOff(outcome))
        return;
    const auto now = Engine::Clock::instance().steady();
    std::erase_if(window, [&](const Verdict& one) { return now - one.at > TOGETHER; });
    window.push_back({now, NetworkErrorHandler::Matches(outcome), ServerErrorHandler::Matches(outcome)});
    if (window.size() < NetworkErrorHandler::NETWORK_ERROR_COUNT)
        return;
    const std::vector<Verdict> full = std::exchange(window, {});
    const auto exceeds = [&](double ratio, bool Verdict::*isBad) {
        return double(std::ranges::count(full, true, isBad)) / double(full.size()) > ratio;
    };
    if (exceeds(NetworkErrorHandler::NETWORK_ERROR_RATIO, &Verdict::isNetworkFailure))
        show(Game::PopupIdentifier::NetworkErrorPopup);
    if (exceeds(ServerErrorHandler::SERVER_ERROR_RESPONSES_RATIO, &Verdict::isServerError))
        show(Game::PopupIdentifier::ServerErrorPopup);
}

void ResponseStatusHandler::OnFocusChanged(bool focused)
{
    isAway = !focused;
    if (focused)
        back = Engine::Clock::instance().steady();
}

bool ResponseStatusHandler::isCutOff(const IHttpResponse& outcome) const
{
    constexpr std::chrono::milliseconds longest(Core::GameSession::SERVER_TIMEOUT_MILLISECONDS);
    return (outcome.IsNetworkError || outcome.IsTimeout)
           && (isAway || (back && Engine::Clock::instance().steady() - *back < longest));
}

bool ResponseStatusHandler::show(int popup)
{
    UI::ScreensController* const navigator = UI::ScreensController::Instance();
    if (!navigator)
        return false;
    for (const int status :
         {Game::PopupIdentifier::InternetConnectionFailedPopup, Game::PopupIdentifier::NetworkErrorPopup,
          Game::PopupIdentifier::ServerErrorPopup, Game::PopupIdentifier::MaintenancePopup}) {
        if (navigator->HasPopup(status))
            return false;
    }
    navigator->EnqueuePopup(popup);
    return navigator->HasPopup(popup);
}

}  // namespace Startup
