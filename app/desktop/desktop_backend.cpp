/*
 * Owns the sandbox server, keeps its time equal to the game's clock, and reads a list of backend
 * addresses from a file. The server gets its first time on construction; after that a step in the
 * main loop's input phase renews it.
 */
#include "app/desktop/desktop_backend.h"

#include "engine/async/clock.h"
#include "engine/async/main_loop.h"
#include "engine/device/folders.h"

#include <QFile>
#include <QJsonDocument>
#include <QJsonObject>

namespace App {

QString shippedBundles() { return Engine::Folders::shipped() + QStringLiteral("/Bundles"); }

static Engine::DateTime now()
{
    return Engine::DateTime::fromTicks(Engine::Clock::instance().utcTicks(), Engine::DateKind::Utc);
}

DesktopBackend::DesktopBackend()
    : m_server(std::make_shared<Sandbox::Server>(
        Sandbox::Server::Options{.bundleFolder = shippedBundles(),
                                 .stateFile = Engine::Folders::persistentData() + QStringLiteral("/backend.json"),
                                 .now = now()}))
{
    // The loop holds only a weak reference, so this step does not keep the server alive and does
    // nothing once it is gone.
    Engine::MainLoop::instance().during(Engine::Phase::Input, [server = std::weak_ptr(m_server)](float) {
        if (const auto running = server.lock())
            running->setNow(now());
    });
}

}  // namespace App

App::DesktopBackend::~DesktopBackend() = default;

namespace App {

std::optional<QMap<QString, QString>> readBackend(const QString& name)
{
    QFile file(name);
    QJsonDocument document;
    if (file.open(QIODevice::ReadOnly))
        document = QJsonDocument::fromJson(file.readAll());
    // A file that cannot be opened leaves the document empty, so it ends here like broken JSON or
    // an array.
    if (!document.isObject())
        return std::nullopt;
    QMap<QString, QString> addresses;
    const QJsonObject all = document.object();
    for (auto address = all.begin(); address != all.end(); ++address) {
        // Other values are skipped: {"a": "x", "b": 5} gives one address.
        if (address->isString())
            addresses[address.key()] = address->toString();
    }
    return addresses;
}

}  // namespace App
