/*
 * Checks that a game which cannot be set up ends with the relaunch notice on screen. The scene is
 * made from the QML text in BOOT; asksForRelaunch lets the test alter its Bootstrap, runs one
 * frame and reports whether the notice became live. One run adds a BrokenGame, whose services
 * throw, the other adds no game at all.
 */
#include "engine/object/scene.h"
#include "startup/bootstrap.h"
#include "startup/game_initializer.h"
#include "tests/support/log.h"
#include "tests/support/session.h"

#include <QQmlComponent>

namespace {

// The notice starts inactive, so finding it live means that something switched it on during the
// run.
constexpr const char* BOOT = R"(
    import Engine.Ui
    import Startup
    Canvas {
        Bootstrap {
            screensControllerScenePath: "Startup/Layouts/ScreensScene.qml"
            bootLoader: loader
            splashCanvas: splash
            relaunchNotice: notice
            BootLoader {
                id: loader
                loaderPrefab: progress
                BundleLoadingContent { id: progress; active: false; runner: splash }
            }
            Node { id: splash }
            Node { id: notice; objectName: "notice"; active: false }
        }
    })";

// A game whose services cannot be made.
class BrokenGame : public Engine::Behaviour, public Startup::IInitializable {
public:
    QString ConfigPath() const override { return QStringLiteral("Config"); }
    Core::ServiceRegistry::ServiceList Services() const override
    {
        throw Engine::Error(QStringLiteral("no service today"));
    }
    int InitialScreen() const override { return 0; }
};

class BootstrapTest : public TestSupport::SessionTest {
protected:
    // Runs before the base class is torn down, so the scene is emptied while the session is still
    // there.
    ~BootstrapTest() override { Engine::Scene::instance().clear(); }
    bool asksForRelaunch(const std::function<void(Startup::Bootstrap*)>& change)
    {
        QQmlComponent component(Engine::Scene::instance().qmlEngine());
        component.setData(BOOT, QUrl());
        const Engine::Behaviour* const boot = Engine::Scene::instance().copy(
            &component, nullptr, Engine::Scene::As::LastChild,
            [&](Engine::Behaviour* made) { change(made->getBelow<Startup::Bootstrap>()); });
        frame();
        // The search starts at this copy, because nothing clears the scene between two calls and
        // the earlier copy has a notice of the same name.
        return boot->findBelow(QStringLiteral("notice"))->isLive();
    }
};

TEST_F(BootstrapTest, WhateverKeepsTheGameFromBeingSetUpIsToldToThePlayer)
{
    TestSupport::expectLog(QStringLiteral("Could not set up the game: no service today"));
    EXPECT_TRUE(asksForRelaunch([](Startup::Bootstrap* boot) { boot->addComponent(new BrokenGame); }));
    TestSupport::expectLog(QStringLiteral("missing IInitializable component"));
    TestSupport::expectLog(QStringLiteral("Could not set up the game"));
    EXPECT_TRUE(asksForRelaunch([](Startup::Bootstrap*) {}));
}

}  // namespace
