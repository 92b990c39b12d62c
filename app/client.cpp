#include "client.h"

#include "driven.h"
#include "frametimer.h"
#include "input.h"
#include "launch.h"
#include "mainloop.h"
#include "scene.h"
#include "standin.h"
#include "web_request.h"

#include <QFile>
#include <QGuiApplication>
#include <QJsonDocument>
#include <QJsonObject>

using Engine::Launch;

namespace {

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
    Launch& launch = Launch::current();
    launch.platform = options.platform;
    launch.dataFolder = options.data;
    launch.scripted = !options.driver.isEmpty();
    if (options.backend.isEmpty())
        m_standIn = std::make_unique<StandIn>();
    launch.backend = m_standIn ? m_standIn->addresses() : readAddresses(options.backend);
    QList<QByteArray> addresses;
    for (const QString& address : std::as_const(launch.backend))
        addresses += address.toUtf8();
    Engine::WebRequests::instance().rules().setBackend(addresses);

    m_window.setTitle("Block by Block");
    m_window.resize(options.size.isEmpty() ? QSize(480, 960) : options.size);
    Engine::Input::instance().listenTo(&m_window);
    Engine::MainLoop::instance().during(Engine::Phase::Input, [this](float) {
        Engine::Scene::instance().setFocused(m_window.isActive());
        Engine::Scene::instance().setPaused(!m_window.isExposed());
    });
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
    if (m_options.driver.isEmpty())
        frames = std::make_unique<FrameTimer>(FRAMES_PER_SECOND);
    else
        frames = std::make_unique<Driven>(m_window, m_options.driver);
    openFirstScene();
    return QGuiApplication::exec();
}

void Client::openFirstScene()
{
    Engine::Scene::instance().copy(QUrl("qrc:/qt/qml/App/BootScene.qml"), nullptr);
}
