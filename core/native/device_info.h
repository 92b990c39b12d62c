#pragma once
#include <QString>

// Facts that the phone's own classes tell. A missing class or a failure there reaches the caller as an error.

namespace Scripts::Plugins {

struct CultureInfoPlugin {
    // "en-GB"
    static QString GetCultureInfoCode();
};

}  // namespace Scripts::Plugins

namespace Plugins {

struct DeviceInfoPlugin {
    static QString GetDeviceInfoCode();
};

}  // namespace Plugins
