/*
 * Holds the application's id for each system; AppLinks passes both on when it has a link
 * shortened. The constants are no defaults: both fields stay empty until Fields or a setter fills
 * them.
 */
#pragma once
#include "engine/config/config_file.h"

namespace Platform {

// The application's ids on each system.
class PackagesNameConfig : public Engine::ConfigFile {
public:
    static constexpr QLatin1String AndroidRelease{"co.morvesk.pallwix"};
    static constexpr QLatin1String AndroidDev{"co.morvesk.pallwix.debug"};
    static constexpr QLatin1String IOSRelease{"com.morveskgames.tarvenorgo"};
    static constexpr QLatin1String IOSDev{"com.morveskgames.tarvenorgo.beta"};
    static constexpr QLatin1String ProductName{"Tarvenor GO"};
    static constexpr QLatin1String ProductDebugName{"Tarvenor GO Debug"};

    QString AndroidPackage;  // in use
    QString IOSPackage;

    void SetAndroid(const QString& name) { AndroidPackage = name; }
    void SetiOS(const QString& name) { IOSPackage = name; }
    // Empty ids aren't reported here; GetShortLink adds a warning to the link instead.
    void Check() const override {}
    static void Fields(auto& model, auto& field)
    {
        field("AndroidPackage", model.AndroidPackage);
        field("IOSPackage", model.IOSPackage);
    }
};

}  // namespace Platform
