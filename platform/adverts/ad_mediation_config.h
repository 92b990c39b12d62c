/*
 * Holds the two application keys of the advert service, reports blank ones and lists both by name
 * for code that walks the fields.
 */
#pragma once
#include "engine/config/config_file.h"

namespace Platform {

// The deployment's keys of the advert service.
class AdMediationConfig : public Engine::ConfigFile {
public:
    QString AndroidAppKey;
    QString IOSAppKey;

    void Check() const override
    {
        // Trimming makes a key of nothing but spaces count as missing too.
        if (AndroidAppKey.trimmed().isEmpty())
            report(QStringLiteral("empty string for AndroidAppKey"));
        if (IOSAppKey.trimmed().isEmpty())
            report(QStringLiteral("empty string for IOSAppKey"));
    }
    static void Fields(auto& model, auto& field)
    {
        field("AndroidAppKey", model.AndroidAppKey);
        field("IOSAppKey", model.IOSAppKey);
    }
};

}  // namespace Platform
