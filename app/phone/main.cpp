// The program on a phone: as deployed, without options, scripts or a backend of its own.
#include "app/client.h"
#include "engine/device/fake_service.h"
#include "engine/device/folders.h"

#include <QGuiApplication>
#include <QScreen>

int main(int argc, char** argv)
{
    QGuiApplication application(argc, argv);
    QGuiApplication::setApplicationName(App::Client::NAME);  // names the folders
    Engine::Folders::useSystem();
    // A fake's videos would be paid for by the real backend.
    if (auto* const adverts = Engine::FakeService::find(QStringLiteral("adverts")))
        adverts->set(Engine::FakeService::Manner::Absent);
    App::Client client(application.primaryScreen()->size());
    return client.Play();
}
