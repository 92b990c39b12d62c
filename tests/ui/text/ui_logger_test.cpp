/*
 * Checks the log shown on the screen of a test phone: when it is made at all, what it shows and
 * how shaking hides it. Platform, environment and log handler are global, so the fixture puts them
 * back.
 */
#include "ui/text/log/ui_logger.h"

#include "core/session/backend_environment.h"
#include "engine/device/motion.h"
#include "engine/device/platform.h"
#include "engine/object/scene.h"
#include "engine/text/logging.h"
#include "tests/support/log.h"
#include "tests/support/loop.h"

using namespace UI;

namespace {

class UILoggerTest : public TestSupport::LoopTest {
protected:
    // The scene is emptied first, so that the logger is gone before the handler from the start of
    // the test returns.
    ~UILoggerTest() override
    {
        Engine::Scene::instance().clear();
        Engine::Log::setHandler(before);
        Engine::Platform::instance().reset();
        Core::BackendEnvironmentInterpreter::Environment = Core::BackendEnvironment::Production;
    }
    // What makes the log on a phone that plays against the staging backend.
    UILogger* spawned()
    {
        Engine::Behaviour* const page =
            Engine::Scene::instance().copy(QUrl(QStringLiteral("qrc:/qt/qml/UI/Layouts/OnScreenLog.qml")), nullptr);
        return page ? page->getBelow<UILogger>() : nullptr;
    }
    const std::shared_ptr<Engine::LogHandler> before = Engine::Log::handler();
};

TEST_F(UILoggerTest, ShowsWhatOtherThreadsLogAndHidesWhenThePhoneIsShaken)
{
    Engine::Platform::instance().system = Engine::Platform::System::Android;
    EXPECT_FALSE(spawned()) << "players see no log";
    Core::BackendEnvironmentInterpreter::Environment = Core::BackendEnvironment::Staging;
    UILogger* const logger = spawned();
    ASSERT_TRUE(logger);

    TestSupport::expectLog(QStringLiteral("less <b> than"));
    // join() ensures that the line was logged before time passes here, where the main thread gets
    // to show it.
    std::thread([] { Engine::Log::warning(QStringLiteral("less <b> than {0}"), 7); }).join();
    pass(1.1);
    EXPECT_TRUE(logger->logText->text().contains(QStringLiteral("<color=yellow>")));
    // The yellow tag works as markup, while the logged <b> has to appear as written.
    EXPECT_TRUE(logger->logText->shownText().contains(QStringLiteral("less <b> than 7")));

    // The first shake hides the log and the second brings it back. The longer wait at the end
    // keeps the two apart.
    for (const bool shown : {false, true}) {
        Engine::Motion::instance().shake();
        pass(0.5);
        EXPECT_EQ(logger->canvasUI->isLive(), shown);
        pass(1);
    }
}

}  // namespace
