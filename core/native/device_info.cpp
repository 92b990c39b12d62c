#include "core/native/device_info.h"

#include "engine/device/native_calls.h"
#include "engine/device/platform.h"

namespace Core {

namespace {

const QString CULTURE_CLASS = QStringLiteral("com.morveskgames.appbase.CultureInfo");
const QString CULTURE_METHOD = QStringLiteral("getDeviceLocaleCode");
const QString DEVICE_CLASS = QStringLiteral("com.morveskgames.appbase.DeviceInfo");
const QString DEVICE_METHOD = QStringLiteral("getDeviceModelName");

// Without a phone the engine's platform knows these facts.
[[maybe_unused]] const bool PROVIDED = [] {
    auto& calls = Engine::NativeCalls::instance();
    calls.provide(CULTURE_CLASS, CULTURE_METHOD,
                  [](const QVariantList&) { return Engine::Platform::instance().locale; });
    calls.provide(DEVICE_CLASS, DEVICE_METHOD,
                  [](const QVariantList&) { return Engine::Platform::instance().deviceModel; });
    return true;
}();

}  // namespace

QString CultureInfoPlugin::GetCultureInfoCode()
{
    return Engine::NativeCalls::instance().call(CULTURE_CLASS, CULTURE_METHOD).toString();
}

QString DeviceInfoPlugin::GetDeviceInfoCode()
{
    return Engine::NativeCalls::instance().call(DEVICE_CLASS, DEVICE_METHOD).toString();
}

}  // namespace Core
