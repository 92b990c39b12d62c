#include "startup/errors/response_status_handler.h"

#include "core/session/game_session.h"
#include "engine/async/clock.h"
#include "engine/device/reachability.h"
#include "engine/text/addresses.h"
#include "game/navigation/popup_identifiers.h"
#include "ui/navigation/screens_controller.h"

namespace ResponseHandlers {
namespace {

bool isOnline() { return Engine::Reachability::instance().isReachable.value(); }

// What the windows keep of an outcome, which itself is gone by then.
struct Verdict {
    bool isNetworkFailure = false;
    bool isServerError = false;
};

template <class F>
bool exceeds(const std::vector<Verdict>& window, double ratio, F isBad)
{
    return double(std::count_if(window.begin(), window.end(), isBad)) / double(window.size()) > ratio;
}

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

ResponseStatusHandler::ResponseStatusHandler(const Config::ServerConnectionConfig& serverConnectionConfig,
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
                maintenanceShown = show(UI::PopupIdentifier::MaintenancePopup);
        })
        .until(this);

    const Outcomes telling =
        Engine::filter(backend, [this](const IHttpResponse* outcome) { return !isCutOff(*outcome); });
    const auto verdicts = Engine::map(telling, [](const IHttpResponse* outcome) {
        return Verdict{NetworkErrorHandler::Matches(*outcome), ServerErrorHandler::Matches(*outcome)};
    });
    Engine::windows(verdicts, NetworkErrorHandler::NETWORK_ERROR_COUNT)
        .subscribe([this](const std::vector<Verdict>& window) {
            if (exceeds(window, NetworkErrorHandler::NETWORK_ERROR_RATIO,
                        [](const Verdict& v) { return v.isNetworkFailure; }))
                show(UI::PopupIdentifier::NetworkErrorPopup);
            if (exceeds(window, ServerErrorHandler::SERVER_ERROR_RESPONSES_RATIO,
                        [](const Verdict& v) { return v.isServerError; }))
                show(UI::PopupIdentifier::ServerErrorPopup);
        })
        .until(this);
    backend
        .subscribe([this](const IHttpResponse* outcome) {
            if (InternetConnectionHandler::Matches(*outcome))
                show(UI::PopupIdentifier::InternetConnectionFailedPopup);
        })
        .until(this);
}

void ResponseStatusHandler::OnFocusChanged(bool focused)
{
    isAway = !focused;
    if (focused)
        back = Engine::Clock::instance().steady();
}

bool ResponseStatusHandler::isCutOff(const IHttpResponse& outcome) const
{
    constexpr std::chrono::milliseconds longest(GameSession::SERVER_TIMEOUT_MILLISECONDS);
    return (outcome.IsNetworkError || outcome.IsTimeout)
           && (isAway || (back && Engine::Clock::instance().steady() - *back < longest));
}

bool ResponseStatusHandler::show(int popup)
{
    ScreensController* const navigator = ScreensController::Instance();
    if (!navigator)
        return false;
    for (const int status : {UI::PopupIdentifier::InternetConnectionFailedPopup, UI::PopupIdentifier::NetworkErrorPopup,
                             UI::PopupIdentifier::ServerErrorPopup, UI::PopupIdentifier::MaintenancePopup}) {
        if (navigator->HasPopup(status))
            return false;
    }
    navigator->EnqueuePopup(popup);
    return navigator->HasPopup(popup);
}

}  // namespace ResponseHandlers
