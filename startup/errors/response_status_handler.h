#pragma once
#include "engine/reactive/operators.h"
#include "server/config/server_connection_config.h"
#include "server/response/http_response.h"

#include <QSet>

#include <chrono>

namespace Startup {

using Server::IHttpResponse;
using Outcomes = Engine::Stream<const IHttpResponse*>;

// What the outcomes of the backend say about the whole game. Each policy tells its one thing, for one outcome or for a
// window of six that came within a minute.
struct MaintenanceHandler {
    static constexpr int MAINTENANCE_STATUS_CODE = 503;
    static constexpr const char* MAINTENANCE_REASON = "MAINTENANCE";
    static bool Matches(const IHttpResponse& outcome);
};
struct NetworkErrorHandler {
    static constexpr std::size_t NETWORK_ERROR_COUNT = 6;
    static constexpr double NETWORK_ERROR_RATIO = 0.8;
    static bool Matches(const IHttpResponse& outcome);
};
struct ServerErrorHandler {
    static constexpr int SERVER_RESPONSES_COUNT = 6;
    static constexpr int SERVER_ERROR_CODE = 500;
    static constexpr double SERVER_ERROR_RESPONSES_RATIO = 0.8;
    static bool Matches(const IHttpResponse& outcome);
};
struct InternetConnectionHandler {
    static bool Matches(const IHttpResponse& outcome);
};

// Watches every outcome of the backend and stops the game with one popup when the service is under maintenance, keeps
// failing, or cannot be reached. One service that is ill alone may fail as often as all together, so before the game
// stops for failures, the backend is asked whether it is there. Only one such popup is open or waiting at a time; a
// trigger meanwhile is dropped.
class ResponseStatusHandler : public Engine::Owner {
public:
    ResponseStatusHandler(const Server::ServerConnectionConfig& serverConnectionConfig, const Outcomes& onResponse);
    // The player has left the program, or is back.
    void OnFocusChanged(bool focused);
    bool IsBackendServiceResponse(const QString& host) const { return serverConnectionHosts.contains(host); }

private:
    // What the window keeps of an outcome, which itself is gone by then.
    struct Verdict {
        std::chrono::nanoseconds at{0};
        bool isNetworkFailure = false;
        bool isServerError = false;
    };

    void judge(const IHttpResponse& outcome);
    Engine::Task<> showIfStillOffline(IHttpResponse outcome);
    Engine::Task<> showUnlessBackendIsThere(int popup);
    static bool isStopped();
    // Whether the popup opened or waits.
    static bool show(int popup);
    // A phone cuts off what is under way when the game is left; that tells nothing of the connection.
    bool isCutOff(const IHttpResponse& outcome) const;

    QSet<QString> serverConnectionHosts;  // without those of artwork
    std::vector<Verdict> window;
    bool isAsking = false;
    bool maintenanceShown = false;
    bool isAway = false;
    std::optional<std::chrono::nanoseconds> back;  // when the player was last back
};

}  // namespace Startup
