/*
 * Sets up the game's session and the scene of its screens inside a window, and takes both down
 * again. The constructor goes from configuration files and the stage to the session, then loads
 * the fallback assets, copies the scene and opens the first screen. Tests then build layouts on
 * that screen, tap them and read the sprites they show.
 */
#pragma once
#include "app/gallery/gallery.h"
#include "core/assets/assets_service.h"
#include "core/utils/destroyer.h"
#include "engine/assets/asset_bundles.h"
#include "engine/device/fake_service.h"
#include "engine/device/platform.h"
#include "engine/object/scene.h"
#include "engine/ui/input/input.h"
#include "engine/ui/look/image.h"
#include "game/navigation/screen_identifiers.h"
#include "startup/game_initializer.h"
#include "tests/support/folders.h"
#include "tests/support/log.h"
#include "tests/support/session.h"
#include "ui/navigation/screens_controller.h"

#include <QQmlComponent>
#include <QQuickWindow>

// The game's services, its shipped artwork and the scene of its screens, with the gallery's pages as first screen.
class ScreensTest : public TestSupport::SessionTest {
protected:
    enum class Flyouts { OfGallery, OfGame };

    explicit ScreensTest(const char* popupsConfig = nullptr, Flyouts flyouts = Flyouts::OfGallery)
    {
        // Written before the session is created, so that the session finds it; null writes
        // nothing.
        if (popupsConfig)
            writeConfig("PopupsConfig", popupsConfig);
        Engine::Folders::setShipped(TestSupport::buildPath("app/shipped"));
        Engine::Platform::instance().version = QStringLiteral("1.0.0");
        m_window.resize(1080, 2160);
        // The window is never shown here, so its content item gets the size by hand.
        m_window.contentItem()->setSize({1080, 2160});
        Engine::Scene::instance().setStage(m_window.contentItem());
        App::replaceScreens();
        if (flyouts == Flyouts::OfGame) {
            // Copied alone into a folder of its own, so that the other files of content/config do
            // not come along.
            QFile::copy(TestSupport::sourcePath("content/config/FlyoutsConfig.json"),
                        m_flyouts.filePath("FlyoutsConfig.json"));
            Engine::Configs::addFolder(m_flyouts.path());
        }
        Core::Destroyer::Initialize();
        Core::GameSession::Initialize();
        Core::GameSession::RegisterConfiguration(std::make_unique<Engine::Configs>(QStringLiteral("Config"), false));
        // The services come from the game's initializer. makeServices() is not asked, so what a
        // test names with supply() has no effect on this session.
        Core::GameSession::CreateSession(
            std::make_unique<Core::ServiceRegistry>(Startup::GameInitializer().Services()));
        EXPECT_TRUE(finish(service<Core::AssetsService>()->LoadInitialFallbacks({})));
        Engine::Scene::instance().copy(QUrl(QStringLiteral("qrc:/qt/qml/Startup/Layouts/ScreensScene.qml")), nullptr);
        navigator().SetFirstScreen(Game::ScreenIdentifier::DashboardScreen);
        frame();
    }
    // Runs before the destructor of SessionTest, so the scene is emptied while the session that
    // its objects use still stands.
    ~ScreensTest() override
    {
        Engine::Scene::instance().clear();
        Engine::Scene::instance().setStage(nullptr);
        Engine::Input::instance().clear();
        Engine::AssetBundles::instance().unloadAll();
        Engine::Platform::instance().reset();
        Engine::FakeService::resetAll();
    }

    static UI::ScreensController& navigator() { return *UI::ScreensController::Instance(); }
    Engine::Template layout(const QByteArray& text)
    {
        auto* const component = new QQmlComponent(Engine::Scene::instance().qmlEngine(), &m_components);
        component->setData("import Engine.Ui\nimport Gallery\nimport UI\nimport UI.Layouts\n" + text, QUrl());
        EXPECT_FALSE(component->isError()) << component->errorString().toStdString();
        return component;
    }
    // On the screen that is open.
    template <class T = Engine::Behaviour>
    T* make(const QByteArray& text)
    {
        return Engine::Scene::instance().copy<T>(layout(text), navigator().CurrentScreenReference().Object);
    }
    void tapAt(const QPointF& place)
    {
        // The place may still be covered or moving; frames run until the input would take a tap
        // there.
        while (!Engine::Input::instance().takesTap(place))
            frame();
        Engine::Input::instance().tap(place);
        // 0.05 s are three whole frames, enough for the tap to take effect before the test looks.
        pass(0.05);
    }
    // The name of the sprite that the object shows; "-" while it is hidden.
    static QString shown(const Engine::Behaviour* part)
    {
        // A live object must carry an Image.
        return part->object()->isLive() ? part->get<Engine::Image>()->sprite().name : QStringLiteral("-");
    }

private:
    QQuickWindow m_window;
    QObject m_components;
    QTemporaryDir m_flyouts;
};
