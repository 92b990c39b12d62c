#include "app/client.h"
#include "app/desktop/advert_cover.h"
#include "app/desktop/desktop_backend.h"
#include "app/desktop/desktop_keys.h"
#include "app/desktop/folder_lock.h"
#include "app/desktop/log_file.h"
#include "app/desktop/options.h"
#include "app/desktop/refusal.h"
#include "app/desktop/remote_control/remote_control.h"
#include "app/desktop/remote_control/wording.h"
#include "app/desktop/script/script_player.h"
#include "app/gallery/gallery.h"
#include "engine/device/device.h"
#include "engine/device/folders.h"
#include "engine/device/launch.h"
#include "engine/device/platform.h"
#include "engine/device/screen_facts.h"
#include "engine/ui/sound/audio_source.h"
#include "map/map_script.h"
#include "platform/phone_orders.h"
#include "ui/navigation/navigation_script.h"

#include <QDir>
#include <QGuiApplication>
#include <QLocale>
#include <QScreen>
#include <QStandardPaths>

#include <malloc.h>

// That of a phone, or less where the display has no room for it.
namespace {

QSize sizeOfWindow()
{
    constexpr int FRAME = 40;  // its title bar
    const QSize size(480, 960);
    const int room = QGuiApplication::primaryScreen()->availableSize().height() - FRAME;
    return room < size.height() ? size.scaled(size.width(), room, Qt::KeepAspectRatio) : size;
}

}  // namespace

int main(int argc, char** argv)
{
    const App::Options options = App::Options::FromArguments(QStringList(argv, argv + argc));
    if (options.headless)
        return App::ScriptPlayer::Main(options, argv);

    // Pictures go back to the system when they are freed. By itself the C library soon takes them from the heap, whose
    // holes then grow with every screen.
    mallopt(M_MMAP_THRESHOLD, 1 << 20);
    mallopt(M_TRIM_THRESHOLD, 8 << 20);

    // Qt would read --platform as its own.
    int nameOnly = 1;
    QGuiApplication application(nameOnly, argv);
    QGuiApplication::setApplicationName(App::Client::NAME);  // names the folders
    // Qt's software renderer, which a session may ask for, draws no shapes and leaves the window empty.
    QQuickWindow::setSceneGraphBackend("rhi");
    const bool scripted = !options.driver.isEmpty();
    Engine::Platform::instance().poseAs(options.platform);
    Engine::Platform::instance().headless = scripted;
    if (!options.language.isEmpty())
        Engine::Platform::instance().locale = QLocale(options.language).name().replace(u'_', u'-');
    Engine::AudioSource::silent = scripted;

    // Only who has the lock may use the folders: that removes unfinished files.
    const QString data =
        options.data.isEmpty() ? QStandardPaths::writableLocation(QStandardPaths::AppLocalDataLocation) : options.data;
    QDir().mkpath(data);
    const App::FolderLock lock(data);
    if (lock.IsTaken())
        return App::refuse("The game is running already on " + data
                               + ". End it, or give this one a folder of its own with --data.",
                           !scripted);
    if (options.data.isEmpty())
        Engine::Folders::useSystem();
    else
        Engine::Folders::use(options.data);

    // A script reads the log as it is printed.
    if (!scripted && !options.logToTerminal)
        App::logToFile(Engine::Folders::persistentData() + "/log.txt");
    if (!lock.Error().isEmpty())
        qWarning("Cannot lock the data folder, so a second game could use it, too: %s", qUtf8Printable(lock.Error()));

    std::optional<App::DesktopBackend> sandbox;
    if (options.backend.isEmpty()) {
        App::DesktopKeys::SkipAgain();
        sandbox.emplace();
    }
    const auto addresses = sandbox ? sandbox->Addresses() : App::readBackend(options.backend);
    if (!addresses)
        return App::refuse(options.backend + ": no JSON object with the backend's addresses", !scripted);
    Engine::Launch::current().backend = *addresses;
    if (!options.tiles.isEmpty())
        Engine::Launch::current().backend["TILE_ADDRESS"] = options.tiles;

    App::Client client(options.size.isEmpty() ? sizeOfWindow() : options.size / application.devicePixelRatio());
    // Qt would end the program without a word on the terminal.
    const auto refuseToDraw = [](QQuickWindow::SceneGraphError, const QString& reason) {
        QCoreApplication::exit(
            App::refuse("The game needs OpenGL, which this display does not offer. " + reason, false));
    };
    QObject::connect(&client.GetWindow(), &QQuickWindow::sceneGraphError, &application, refuseToDraw,
                     Qt::QueuedConnection);
    App::AdvertCover adverts;
    const App::DesktopKeys keys(client.GetWindow(), sandbox.has_value());
    if (options.gallery)
        App::replaceScreens();
    if (!scripted)
        return client.Play();
    Engine::ScreenFacts::instance().follow(&client.GetWindow());
    if (!options.language.isEmpty())
        App::Wording::readAsEnglish();
    Engine::addDeviceOrders();
    Platform::addPhoneOrders();
    UI::addNavigationToScripts();
    Map::addMapToScripts();
    const App::RemoteControl remoteControl(client.GetWindow(), options.driver);
    return client.Run();
}
