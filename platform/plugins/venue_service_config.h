#pragma once
#include "engine/config/config_file.h"
#include "platform/blank_fields.h"

namespace Platform {

// The deployment's account at the service that knows the venues.
class VenueServiceConfig : public Engine::ConfigFile {
public:
    QString CLIENT_ID;
    QString CLIENT_SECRET;
    QString APP_FS_URI;
    QString ANDROID_KEY_HASH;

    void Check() const override
    {
        for (const QString& field : BlankFields::Of(*this))
            report(QStringLiteral("empty string defined for ") + field);
    }
    static void Fields(auto& model, auto& field)
    {
        field("CLIENT_ID", model.CLIENT_ID);
        field("CLIENT_SECRET", model.CLIENT_SECRET);
        field("APP_FS_URI", model.APP_FS_URI);
        field("ANDROID_KEY_HASH", model.ANDROID_KEY_HASH);
    }
};

}  // namespace Platform
