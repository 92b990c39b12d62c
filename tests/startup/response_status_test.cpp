/*
 * Checks which popup the player gets when requests fail, and when none may open. The fixture feeds
 * made-up outcomes into a stream that is handed to the ResponseStatusHandler, moves the clock by
 * hand and reads the open popups from the navigator. Before a status popup opens the backend is
 * asked, so take has to let time pass before it looks. The tests change reachability and focus to
 * tell a lost connection from a failing service.
 */
#include "core/balance/configs_service.h"
#include "core/session/backend_events.h"
#include "engine/device/outside.h"
#include "engine/device/reachability.h"
#include "engine/object/scene.h"
#include "engine/ui/input/input.h"
#include "game/navigation/popup_identifiers.h"
#include "game/navigation/screen_identifiers.h"
#include "startup/errors/app_health_check.h"
#include "startup/errors/error_popup.h"
#include "startup/errors/response_status_handler.h"
#include "tests/support/log.h"
#include "tests/support/session.h"
#include "ui/navigation/screens_controller.h"

using namespace Server;
using Game::PopupIdentifier;

namespace {

constexpr const char* BACKEND = "https://player.example/x";

class ResponseStatusTest : public TestSupport::SessionTest {
protected:
    ResponseStatusTest()
    {
        supply<Core::ConfigsService>();
        start();
        // With CONFIGS_URL dropped the question to the backend fails, which lets the popups open;
        // OneIllServiceStopsNobodyWhileTheBackendIsThere sends another command to see both
        // outcomes.
        backend.command(QStringLiteral("drop CONFIGS_URL"));
        TestSupport::expectLog(
            QStringLiteral("Failed to instantiate RemoteConfigAppHealthCheckScreen due to payload is null"));
        config.PLAYER_URL = QStringLiteral("https://player.example");
        config.ASSET_BUNDLES_URL = QStringLiteral("https://assets.example/tarvenor-go/assetbundles");
        handler = std::make_unique<Startup::ResponseStatusHandler>(config, outcomes.stream());
        navigator = new UI::ScreensController;
        navigator->SetFirstScreen(Game::ScreenIdentifier::RemoteConfigAppHealthCheck);
        Engine::Scene::instance().add(navigator, nullptr);
        frame();
        frame();
    }
    // Reachability, scene and input are shared instances, so they are put back for the next test.
    ~ResponseStatusTest() override
    {
        Engine::Reachability::instance().isReachable = true;
        Engine::Scene::instance().clear();
        Engine::Input::instance().clear();
    }
    void network(int times, const char* uri = BACKEND)
    {
        for (int i = 0; i < times; ++i) {
            // The outcome lives for one turn of the loop, so a subscriber can use the pointer
            // during publish only.
            const Server::NetworkErrorHttpResponse outcome(QStringLiteral("no answer"), QString::fromLatin1(uri));
            outcomes.publish(&outcome);
        }
    }
    void status(int code, int times, const char* reason = "")
    {
        auto raw = std::make_shared<RawHttpResponse>();
        raw->StatusCode = code;
        raw->ReasonPhrase = QString::fromLatin1(reason);
        raw->Request.Uri = QString::fromLatin1(BACKEND);
        for (int i = 0; i < times; ++i) {
            const Server::ParsedHttpResponse<int, int> outcome(raw, {}, {});
            outcomes.publish(&outcome);
        }
    }
    // The status popups that have opened after the backend was asked; closes them.
    std::vector<int> take()
    {
        TestSupport::expectLog(QStringLiteral("before next retry"));
        TestSupport::expectLog(QStringLiteral("is not defined in IInitializable"));  // nobody has signed in
        // Eleven seconds leave room for the retries. They also count towards the minute in which
        // failures add up, so several calls in a row use it up.
        pass(11);
        const std::vector<int> open = navigator->OpenPopups();
        for (auto* popup : Engine::Scene::instance().findAll<UI::Popup>())
            popup->Close();
        frame();
        return open;
    }

    // Members are destroyed in reverse order, so the handler goes before the stream and the config
    // it was made from.
    Server::ServerConnectionConfig config;
    Engine::Subject<const Server::IHttpResponse*> outcomes;
    std::unique_ptr<Startup::ResponseStatusHandler> handler;
    UI::ScreensController* navigator = nullptr;
};

TEST_F(ResponseStatusTest, EachTroubleBringsItsOwnPopupOnce)
{
    using Ids = std::vector<int>;
    network(5);
    pass(61);
    status(200, 1);
    EXPECT_EQ(take(), Ids()) << "only what came within a minute counts together";
    // Four failures open nothing and a fifth does, although take has moved the clock by 11 seconds
    // in between.
    network(4);
    EXPECT_EQ(take(), Ids());
    network(1);
    EXPECT_EQ(take(), Ids({PopupIdentifier::NetworkErrorPopup}));
    network(4);
    status(200, 2);
    EXPECT_EQ(take(), Ids()) << "four of six are not enough";
    status(500, 6);
    EXPECT_EQ(take(), Ids()) << "500 itself is not counted";
    status(502, 5);
    status(200, 1);
    EXPECT_EQ(take(), Ids({PopupIdentifier::ServerErrorPopup}));
    // Twelve is well above the five that sufficed before. The first host is the one in
    // ASSET_BUNDLES_URL, which does not count either.
    network(12, "https://assets.example/picture.png");
    network(12, "https://elsewhere.example/");
    EXPECT_EQ(take(), Ids()) << "only hosts of services count";

    Engine::Reachability::instance().isReachable = false;
    network(1);
    pass(1);
    Engine::Reachability::instance().isReachable = true;
    EXPECT_EQ(take(), Ids()) << "the phone has only changed to another network";
    // One second offline was too short to report, 2.1 seconds are enough.
    Engine::Reachability::instance().isReachable = false;
    network(2);
    pass(2.1);
    EXPECT_EQ(navigator->OpenPopups(), Ids({PopupIdentifier::InternetConnectionFailedPopup}));
    // This trigger meets an open popup and is dropped. The next one opens the maintenance popup,
    // and the one after that finds it already spent.
    status(503, 1, "MAINTENANCE");
    EXPECT_EQ(take(), Ids({PopupIdentifier::InternetConnectionFailedPopup})) << "one at a time";
    status(503, 1, "MAINTENANCE");
    EXPECT_EQ(take(), Ids({PopupIdentifier::MaintenancePopup})) << "a dropped trigger does not spend it";
    status(503, 1, "MAINTENANCE");
    EXPECT_EQ(take(), Ids());
}

TEST_F(ResponseStatusTest, OneIllServiceStopsNobodyWhileTheBackendIsThere)
{
    TestSupport::expectLog(QStringLiteral("Request response code is"));
    for (const bool isThere : {true, false}) {
        // An answer of 401 still shows that the backend is there, so six failures open nothing;
        // 502 does not, and the same six open a popup.
        backend.command(isThere ? QStringLiteral("fail CONFIGS_URL 401") : QStringLiteral("fail CONFIGS_URL 502"));
        network(6);
        EXPECT_EQ(take().empty(), isThere);
        status(502, 6);
        EXPECT_EQ(take().empty(), isThere);
    }
}

TEST_F(ResponseStatusTest, WhatWasCutOffWhileThePlayerWasAwayTellsNothingOfTheConnection)
{
    handler->OnFocusChanged(false);
    network(6);
    handler->OnFocusChanged(true);
    network(6);
    Engine::Reachability::instance().isReachable = false;
    network(1);
    EXPECT_EQ(navigator->OpenPopups(), std::vector<int>()) << "the phone's connection comes a moment later";
    Engine::Reachability::instance().isReachable = true;
    pass(10);
    network(6);
    EXPECT_EQ(take(), std::vector<int>({PopupIdentifier::NetworkErrorPopup}));
}

TEST_F(ResponseStatusTest, WithoutInternetOkStaysUntilTheDeviceIsBack)
{
    int retries = 0;
    const Engine::Action<> count([&] { ++retries; });
    Core::BackendEvents::Retry().add(count);
    Engine::Reachability::instance().isReachable = false;
    network(1);
    pass(2.1);
    auto* const popup = Engine::Scene::instance().find<Startup::InternetConnectionFailedPopup>();
    ASSERT_TRUE(popup);
    // Offline the press leaves the popup open; the second press, with the device back, closes it,
    // and the two together raise Retry once.
    popup->okButton->onClick.raise();
    EXPECT_FALSE(popup->IsClosed());
    Engine::Reachability::instance().isReachable = true;
    popup->okButton->onClick.raise();
    EXPECT_TRUE(popup->IsClosed());
    EXPECT_EQ(retries, 1);
    // count refers to the local retries, so it has to leave the event before the test ends.
    Core::BackendEvents::Retry().remove(count);
}

}  // namespace
