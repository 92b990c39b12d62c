/*
 * Checks that requests and screens end up as measurements in the performance plugin. The trace
 * listener hears the events of the server connection, the screens controllers and the scene, and
 * starts or stops a measurement for them; the tests raise those events, partly by hand, and then
 * read the finished measurements and the number still running. The last test goes past the
 * listener and asks the bridge directly for its results.
 */
#include "engine/object/scene.h"
#include "game/navigation/screen_identifiers.h"
#include "platform/traces/app_performance_bridge.h"
#include "platform/traces/performance_plugin.h"
#include "tests/account/account.h"
#include "ui/navigation/screens_controller.h"
#include "ui/phone/traces/performance_trace_listener.h"

namespace {

using Measurement = Platform::PerformancePlugin::Measurement;
using Result = Server::IHttpResponse;

class TracesTest : public AccountTest {
protected:
    TracesTest()
    {
        plugin.Forget();
        UI::PerformanceTraceListener::Instance().Initialize();
    }
    // The listener goes first and Forget comes last, so that measurements ended by the cleanup are
    // wiped as well.
    ~TracesTest() override
    {
        UI::PerformanceTraceListener::Instance().Dispose();
        Engine::Scene::instance().clear();
        plugin.Forget();
    }
    // Members are set up before the constructor's body runs, so the body can already use it
    // although it is declared last.
    Platform::PerformancePlugin& plugin = Platform::PerformancePlugin::Instance();
};

TEST_F(TracesTest, EveryRequestIsMeasuredWithWhatBecameOfIt)
{
    signIn();
    pass(2);
    ASSERT_FALSE(plugin.FinishedRequests().isEmpty());
    for (const Measurement& request : plugin.FinishedRequests())
        EXPECT_EQ(request.attributes.value(QStringLiteral("Error")), QString()) << request.name.toStdString();
    EXPECT_EQ(plugin.Running(), 0);
    EXPECT_NE(plugin.FinishedRequests().last().attributes.value(QStringLiteral("level")), QStringLiteral("0"));

    // A content error is split by its status: 404 is reported as "Content Error", 503 as "Server
    // Error". The other flags decide by themselves even at status 200, and an answer from the
    // cache is no error.
    const std::tuple<int, bool Result::*, const char*> outcomes[] = {
        {404, &Result::IsContentError, "Content Error"},
        {503, &Result::IsContentError, "Server Error"},
        {200, &Result::IsTimeout, "Timeout"},
        {200, &Result::IsContentParsingError, "Content Parsing Error"},
        {200, &Result::IsFromCache, ""}};
    for (const auto& [status, flag, error] : outcomes) {
        const QString address = QStringLiteral("https://a.example/?token=secret");
        const auto request = Core::GameSession::ServerConnection->CreateGet<Engine::JsonValue>(address, {});
        Core::GameSession::ServerConnection->OnRequest().raise(*request);
        Result response;
        response.*flag = true;
        // The id is what ties the answer to the request raised above, and so to its running
        // measurement.
        response.RequestId = request->Id;
        Server::RawHttpResponse raw;
        raw.StatusCode = status;
        raw.Request.Uri = address;
        response.Response = std::make_shared<const Server::RawHttpResponse>(raw);
        Core::GameSession::ServerConnection->OnResponse().raise(response);
        EXPECT_EQ(plugin.FinishedRequests().last().attributes.value(QStringLiteral("Error")),
                  QString::fromLatin1(error));
        // The value of the token must be masked before the address becomes a name.
        EXPECT_EQ(plugin.FinishedRequests().last().name, QStringLiteral("https://a.example/?token=***"));
    }
}

TEST_F(TracesTest, AScreenIsMeasuredWhileItIsOpenAndAPauseEndsAll)
{
    UI::ScreensController navigator;
    // Makes the controller known to the listener, so it has to come before the screen events.
    UI::ScreensController::OnInstantiate().raise(&navigator);
    navigator.OnScreenWillOpen.raise(Game::ScreenIdentifier::MapScreen);
    navigator.OnScreenWillOpen.raise(Game::ScreenIdentifier::DashboardScreen);
    navigator.OnScreenWillClose.raise(Game::ScreenIdentifier::MapScreen);
    // Both screens were open, but closing one ends only its own trace. The dashboard's keeps
    // running until the pause below brings the number to 0.
    ASSERT_EQ(plugin.FinishedTraces().size(), 1);
    EXPECT_EQ(plugin.FinishedTraces().first().name, QStringLiteral("MapScreen"));
    EXPECT_FALSE(plugin.FinishedTraces().first().attributes.contains(QStringLiteral("level")))
        << "no level is known yet";
    pass(0.1);
    Engine::Scene::instance().setPaused(true);
    EXPECT_EQ(plugin.Running(), 0);
    Engine::Scene::instance().setPaused(false);
}

TEST_F(TracesTest, FailuresAreToldAndAPhoneWithoutTheServiceIsNone)
{
    const QString id = QStringLiteral("a");
    EXPECT_EQ(Platform::AppPerformanceBridge::StopTrace(id, id).Message,
              QStringLiteral("StopTrace Trace with the given traceName:a does not exist."));
    EXPECT_TRUE(Platform::AppPerformanceBridge::StartTrace(id, id).IsSuccess);
    EXPECT_EQ(Platform::AppPerformanceBridge::StartTrace(id, id).Message,
              QStringLiteral("StartTrace Trace with the given traceName:a is already running."));
    Engine::FakeService* const service = Engine::FakeService::find(QStringLiteral("performance"));
    service->set(Engine::FakeService::Manner::Failing);
    EXPECT_EQ(Platform::AppPerformanceBridge::StopAllTraces().Message, QStringLiteral("StopAllTraces Plugin error."));
    // With no service at all, stopping a metric that was never started counts as a success,
    // whereas a failing service gives an error.
    service->set(Engine::FakeService::Manner::Absent);
    EXPECT_TRUE(Platform::AppPerformanceBridge::StopHttpMetric(id, id, 0, 200, {}).IsSuccess);
}

}  // namespace
