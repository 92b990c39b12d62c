#include "app/client.h"

#include "app/frame_timer.h"
#include "core/native/safe_area.h"
#include "engine/async/main_loop.h"
#include "engine/device/device.h"
#include "engine/device/files.h"
#include "engine/device/folders.h"
#include "engine/device/launch.h"
#include "engine/device/platform.h"
#include "engine/device/screen_facts.h"
#include "engine/object/scene.h"
#include "engine/ui/input/input.h"
#include "engine/web/web_request.h"
#include "platform/links/packages_name_config.h"
#include "startup/start_question.h"

#include <QGuiApplication>

namespace App {

namespace {

// Stored tokens are read before anything asks for them.
Engine::Task<> begin()
{
    co_await Startup::StartQuestion::ReadKeys();
    Engine::Scene::instance().copy(QUrl("qrc:/qt/qml/Startup/Layouts/StartScene.qml"), nullptr);
}

}  // namespace

Client::Client(const QSize& size)
{
    Engine::Platform::instance().productName = NAME;
    Engine::Platform::instance().version = VERSION;
    // Before the key store opens, which files the player's keys under it.
    using Packages = Platform::PackagesNameConfig;
    Engine::Platform::instance().applicationId =
        Engine::Platform::instance().isIos() ? Packages::IOSRelease : Packages::AndroidRelease;
    QList<QByteArray> addresses;
    for (const QString& address : std::as_const(Engine::Launch::current().backend))
        addresses += address.toUtf8();
    Engine::WebRequests::instance().rules().setBackend(addresses);
    // Where the system keeps no file of the authorities that https trusts, the program brings its own.
    Engine::WebRequests::instance().trust(
        Engine::readFileNow(Engine::Folders::shipped() + QStringLiteral("/certificates.pem")).bytes);

    m_window.setTitle(NAME);
    m_window.resize(size);
    // Qt tells it only when the window is on the screen; the splash is laid out before.
    m_window.contentItem()->setSize(size);
    Engine::Input::instance().listenTo(&m_window);
}

Client::~Client()
{
    // What the game holds goes while the window is still there.
    Engine::Scene::instance().clear();
    Engine::MainLoop::instance().clear();
    Engine::WebRequests::instance().stop();
}

int Client::Play()
{
    Engine::ScreenFacts::instance().targetFrameRate = 120;
    Engine::followDevice(&m_window);
    const FrameTimer frames;
    return Run();
}

int Client::Run()
{
    Engine::MainLoop::guarded("the phone's safe area", &Core::SafeArea::KeepClear);
#if defined(Q_OS_ANDROID) || defined(Q_OS_IOS)
    m_window.showFullScreen();
#else
    m_window.show();
#endif
    begin();
    return QGuiApplication::exec();
}

}  // namespace App
