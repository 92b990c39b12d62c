#include "audio_source.h"
#include "client.h"
#include "desktopbackend.h"
#include "device.h"
#include "driven.h"
#include "folders.h"
#include "gallery.h"
#include "launch.h"
#include "options.h"
#include "phone_orders.h"
#include "platform.h"
#include "screenfacts.h"
#include "scriptplayer.h"

#include <QGuiApplication>

int main(int argc, char** argv)
{
    const Options options = Options::fromArguments(QStringList(argv, argv + argc));
    if (options.headless)
        return ScriptPlayer::main(options, argv);

    // Qt would read --platform as its own.
    int nameOnly = 1;
    QGuiApplication application(nameOnly, argv);
    QGuiApplication::setApplicationName(Client::NAME);  // names the folders
    const bool scripted = !options.driver.isEmpty();
    Engine::Platform::instance().poseAs(options.platform);
    Engine::Platform::instance().headless = scripted;
    Engine::AudioSource::silent = scripted;
    if (options.data.isEmpty())
        Engine::Folders::useSystem();
    else
        Engine::Folders::use(options.data);

    std::optional<DesktopBackend> standIn;
    if (options.backend.isEmpty())
        standIn.emplace();
    Engine::Launch::current().backend = standIn ? standIn->addresses() : readBackend(options.backend);

    Client client(options.size.isEmpty() ? QSize(480, 960) : options.size);
    if (options.gallery)
        Gallery::replaceScreens();
    if (!scripted)
        return client.play();
    Engine::ScreenFacts::instance().follow(&client.window());
    Engine::addDeviceOrders();
    addPhoneOrders();
    const Driven driven(client.window(), options.driver);
    return client.run();
}
