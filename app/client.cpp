#include "client.h"

#include "desktopbackend.h"
#include "device.h"
#include "driven.h"
#include "folders.h"
#include "frametimer.h"
#include "input.h"
#include "launch.h"
#include "mainloop.h"
#include "platform.h"
#include "scene.h"
#include "screenfacts.h"
#include "web_request.h"

#include <QFile>
#include <QGuiApplication>
#include <QJsonDocument>
#include <QJsonObject>

namespace {

const QString NAME = "Block by Block";
const QString VERSION = "1.0.0";
constexpr int FRAMES_PER_SECOND = 120;

QMap<QString, QString> readAddresses(const QString& name)
{
    QFile file(name);
    const QJsonDocument document = file.open(QIODevice::ReadOnly) ? QJsonDocument::fromJson(file.readAll()) : QJsonDocument();
    if (!document.isObject())
        qFatal("%s: no JSON object with the backend's addresses", qPrintable(name));
    QMap<QString, QString> addresses;
    const QJsonObject all = document.object();
    for (auto address = all.begin(); address != all.end(); ++address)
        addresses[address.key()] = address->toString();
    return addresses;
}

}  // namespace

Client::Client(const Options& options) : m_options(options)
{
    Engine::Platform& platform = Engine::Platform::instance();
    platform.poseAs(options.platform);
    platform.productName = NAME;
    platform.version = VERSION;
    platform.headless = isScripted();
    if (options.data.isEmpty())
        Engine::Folders::useSystem();
    else
        Engine::Folders::use(options.data);
    chooseBackend();

    m_window.setTitle(NAME);
    m_window.resize(options.size.isEmpty() ? QSize(480, 960) : options.size);
    Engine::Input::instance().listenTo(&m_window);
    if (isScripted()) {
        Engine::ScreenFacts::instance().follow(&m_window);
        Engine::addDeviceOrders();
    } else {
        Engine::ScreenFacts::instance().targetFrameRate = FRAMES_PER_SECOND;
        Engine::followDevice(&m_window);
    }
}

void Client::chooseBackend()
{
    QMap<QString, QString>& backend = Engine::Launch::current().backend;
    if (m_options.backend.isEmpty()) {
        m_standIn = std::make_unique<DesktopBackend>();
        backend = m_standIn->addresses();
    } else {
        backend = readAddresses(m_options.backend);
    }
    QList<QByteArray> addresses;
    for (auto service = backend.cbegin(); service != backend.cend(); ++service) {
        // Pictures and tiles come from elsewhere: the player's token does not go there.
        if (service.key() != "PICTURES" && service.key() != "TILES")
            addresses += service.value().toUtf8();
    }
    Engine::WebRequests::instance().rules().setBackend(addresses);
}

Client::~Client()
{
    // What the game holds goes while the window is still there.
    Engine::Scene::instance().clear();
    Engine::MainLoop::instance().clear();
    Engine::WebRequests::instance().stop();
}

int Client::run()
{
    m_window.show();
    std::unique_ptr<QObject> frames;
    if (isScripted())
        frames = std::make_unique<Driven>(m_window, m_options.driver);
    else
        frames = std::make_unique<FrameTimer>();
    openFirstScene();
    return QGuiApplication::exec();
}

void Client::openFirstScene()
{
    Engine::Scene::instance().copy(QUrl("qrc:/qt/qml/App/Layouts/BootScene.qml"), nullptr);
}
