#include "device_info.h"

#include "nativecalls.h"

QString Scripts::Plugins::CultureInfoPlugin::GetCultureInfoCode()
{
    return Engine::NativeCalls::instance()
        .call(QStringLiteral("com.morveskgames.appbase.CultureInfo"), QStringLiteral("getDeviceLocaleCode"))
        .toString();
}

QString Plugins::DeviceInfoPlugin::GetDeviceInfoCode()
{
    return Engine::NativeCalls::instance()
        .call(QStringLiteral("com.morveskgames.appbase.DeviceInfo"), QStringLiteral("getDeviceModelName"))
        .toString();
}
