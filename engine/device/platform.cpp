/*
 * Collects facts about the device, the system and the program from Qt, when the instance is first
 * used and again at each reset(). A reset first puts every field back to its default, so values
 * set by hand and the pose of poseAs() are lost.
 */
#include "engine/device/platform.h"

#include <QCoreApplication>
#include <QGuiApplication>
#include <QLocale>
#include <QSysInfo>
#ifdef Q_OS_UNIX
#include <unistd.h>
#endif

namespace Engine {
namespace {

int systemMemoryMegabytes()
{
#ifdef _SC_PHYS_PAGES
    // Multiplied in 64 bits, because the bytes would overflow an int: 1048576 pages of 4096 bytes
    // give 4096 megabytes.
    return int(qint64(::sysconf(_SC_PHYS_PAGES)) * ::sysconf(_SC_PAGESIZE) / (1 << 20));
#else
    return 4096;
#endif
}

QString systemLocale()
{
    const QLocale locale = QLocale::system();
    // The C locale names no real language, so it becomes American English; Qt's "en_GB" turns into
    // "en-GB".
    return locale.language() == QLocale::C ? QStringLiteral("en-US") : locale.name().replace(u'_', u'-');
}

}  // namespace

Platform& Platform::instance()
{
    static Platform* const platform = [] {
        auto* made = new Platform;
        made->reset();
        return made;
    }();
    return *platform;
}

void Platform::reset()
{
    *this = {};
#if defined(Q_OS_ANDROID)
    system = System::Android;
#elif defined(Q_OS_IOS)
    system = System::Ios;
#endif
    // Qt knows this name only once the application object exists, so the first use must come after
    // that.
    const QString drawnBy = QGuiApplication::platformName();
    headless = drawnBy == QLatin1String("offscreen") || drawnBy == QLatin1String("minimal");
    deviceModel = QSysInfo::prettyProductName();
    memoryMegabytes = systemMemoryMegabytes();
    operatingSystem = QSysInfo::prettyProductName();
    locale = systemLocale();
    productName = QCoreApplication::applicationName();
    version = QCoreApplication::applicationVersion();
}

bool Platform::poseAs(const QString& name)
{
    if (name == QLatin1String("editor"))
        system = System::Editor;
    else if (name == QLatin1String("android"))
        system = System::Android;
    else if (name == QLatin1String("ios"))
        system = System::Ios;
    else
        return false;
    return true;
}

}  // namespace Engine
