#include "app/client.h"
#include "app/desktop/advert_cover.h"
#include "app/desktop/desktop_backend.h"
#include "app/desktop/driven/driven.h"
#include "app/desktop/options.h"
#include "app/desktop/script/script_player.h"
#include "app/gallery/gallery.h"
#include "engine/device/device.h"
#include "engine/device/folders.h"
#include "engine/device/launch.h"
#include "engine/device/platform.h"
#include "engine/device/screen_facts.h"
#include "engine/ui/sound/audio_source.h"
#include "platform/phone_orders.h"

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
    AdvertCover adverts;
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
