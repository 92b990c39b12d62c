/*
 * Turns server traffic and screen changes into measurements at the performance bridge.
 * Initialize() attaches handlers to the connection, the navigator and a hidden object that reports
 * pauses; Dispose() takes them off again. A request starts an HTTP metric and leaves its id in
 * measuredRequests, and the response with that id adds attributes and stops the metric. Screens do
 * the same with a trace under their own name. _connection doubles as the sign that the listener is
 * attached.
 */
#include "ui/phone/traces/performance_trace_listener.h"

#include "core/services/current_player.h"
#include "core/session/game_session.h"
#include "engine/object/scene.h"
#include "engine/text/logging.h"
#include "game/navigation/screen_identifiers.h"
#include "platform/traces/app_performance_bridge.h"
#include "server/request/exchange_text.h"
#include "ui/navigation/screens_controller.h"

namespace UI {

using Bridge = Platform::AppPerformanceBridge;

namespace {

// A measurement that fails is only logged; it never disturbs the request that it belongs to.
void warn(const Bridge::TraceResult& result)
{
    if (!result.IsSuccess)
        Engine::Log::warning(QStringLiteral("Performance: ") + result.Message);
}

QString nameOf(int screen) { return Engine::enumName(Game::ScreenIdentifier(screen)); }

// Adds the player's level to the given attributes. Without a game, a player or a level above 0
// they come back unchanged, so no measurement is filed under level 0.
Bridge::Attributes withLevel(Bridge::Attributes attributes = {})
{
    const auto* const player =
        Core::GameSession::Game ? Core::GameSession::Game->FindService<Core::ICurrentPlayer>() : nullptr;
    if (const int level = player ? player->CurrentPlayerLevel() : 0; level > 0)
        attributes[QStringLiteral("level")] = QString::number(level);
    return attributes;
}

QString errorClass(const Server::IHttpResponse& response)
{
    const int status = response.StatusCode();
    // The first match wins, so the order decides where several apply: status 503 with
    // IsNetworkError gives "Server Error", but 404 with IsNetworkError gives "Network Error". An
    // empty result means no error.
    return response.IsTimeout               ? QStringLiteral("Timeout")
           : status >= 500                  ? QStringLiteral("Server Error")
           : response.IsNetworkError        ? QStringLiteral("Network Error")
           : status >= 400                  ? QStringLiteral("Content Error")
           : response.IsContentParsingError ? QStringLiteral("Content Parsing Error")
                                            : QString();
}

}  // namespace

PerformanceTraceListener& PerformanceTraceListener::Instance()
{
    static PerformanceTraceListener listener;
    return listener;
}

void PerformanceTraceListener::Initialize()
{
    // A second call starts over; otherwise each event would reach the handlers twice. The
    // session's connection must exist by now, since it is used below without a check.
    if (_connection)
        Dispose();
    _connection = Core::GameSession::ServerConnection.get();
    _stateReporter = Engine::Scene::instance().add(new PerformanceTraceStateReporter, nullptr);
    _stateReporter->OnPause.add({this, &PerformanceTraceListener::onPause});
    _connection->OnRequest().add({this, &PerformanceTraceListener::onRequest});
    _connection->OnResponse().add({this, &PerformanceTraceListener::onResponse});
    ScreensController::OnInstantiate().add({this, &PerformanceTraceListener::onNavigator});
    // OnInstantiate tells of navigators made from now on; one that exists already is attached by
    // hand.
    if (ScreensController* const navigator = ScreensController::Instance())
        onNavigator(navigator);
}

void PerformanceTraceListener::Dispose()
{
    if (_stateReporter)
        _stateReporter->destroy();
    // A session that ended took its connection with it.
    if (_connection && _connection == Core::GameSession::ServerConnection.get()) {
        _connection->OnRequest().remove({this, &PerformanceTraceListener::onRequest});
        _connection->OnResponse().remove({this, &PerformanceTraceListener::onResponse});
    }
    _connection = nullptr;
    ScreensController::OnInstantiate().remove({this, &PerformanceTraceListener::onNavigator});
    if (ScreensController* const navigator = ScreensController::Instance()) {
        navigator->OnScreenWillOpen.remove({this, &PerformanceTraceListener::onScreenWillOpen});
        navigator->OnScreenWillClose.remove({this, &PerformanceTraceListener::onScreenWillClose});
    }
}

void PerformanceTraceListener::onNavigator(ScreensController* navigator)
{
    navigator->OnScreenWillOpen.add({this, &PerformanceTraceListener::onScreenWillOpen});
    navigator->OnScreenWillClose.add({this, &PerformanceTraceListener::onScreenWillClose});
}

void PerformanceTraceListener::onRequest(Server::IHttpRequest& request)
{
    // The id is not noted either, so onResponse() passes over the answer.
    if (request.Req.Uri.isEmpty())
        return;
    const QString address = Server::withoutSecrets(request.Req.Uri);
    const qint64 size = request.Req.Content ? request.Req.Content->Bytes.size() : 0;
    measuredRequests.insert(request.Id);
    warn(Bridge::StartHttpMetric(request.Id, address, address, QString::fromLatin1(request.Req.Method), size));
}

void PerformanceTraceListener::onResponse(const Server::IHttpResponse& response)
{
    // The id is erased before the other check, so it doesn't stay in the set when the response
    // brings no raw answer.
    const bool isMeasured = measuredRequests.erase(response.RequestId) > 0;
    if (!response.Response || !isMeasured)
        return;
    const Server::RawHttpResponse& raw = *response.Response;
    const QString address = Server::withoutSecrets(raw.Request.Uri);
    Bridge::Attributes attributes;
    if (const QString error = errorClass(response); !error.isEmpty())
        attributes[QStringLiteral("Error")] = error;
    // Attributes go in before the metric is stopped. The address passes through withoutSecrets()
    // here as in onRequest(), so the same URI gives the same address at both ends.
    Bridge::AddAttributesToHttpMetric(response.RequestId, address, withLevel(attributes));
    // A missing or unreadable header counts as size 0.
    const qint64 size = raw.Headers.value(QStringLiteral("content-length")).toLongLong();
    warn(Bridge::StopHttpMetric(response.RequestId, address, size, raw.StatusCode,
                                raw.Headers.value(QStringLiteral("content-type"))));
}

// The name serves as both arguments, and onScreenWillClose() must build the same pair to reach
// this trace.
void PerformanceTraceListener::onScreenWillOpen(int screen) { Bridge::StartTrace(nameOf(screen), nameOf(screen)); }

void PerformanceTraceListener::onScreenWillClose(int screen)
{
    const QString name = nameOf(screen);
    Bridge::AddAttributesToTrace(name, name, withLevel());
    Bridge::StopTrace(name, name);
}

void PerformanceTraceListener::onPause(bool paused)
{
    // Coming back starts nothing anew: a screen that stayed open through the pause is measured
    // again only when it next opens.
    if (!paused)
        return;
    Bridge::StopAllTraces();
    Bridge::StopAllHttpMetrics();
}

}  // namespace UI
