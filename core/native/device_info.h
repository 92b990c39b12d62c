#pragma once
#include <QString>

// Facts that the phone's own classes tell. A missing class or a failure there reaches the caller as an error.

namespace Core {

struct CultureInfoPlugin {
    // "en-GB"
    static QString GetCultureInfoCode();
};

struct DeviceInfoPlugin {
    static QString GetDeviceInfoCode();
};

}  // namespace Core
