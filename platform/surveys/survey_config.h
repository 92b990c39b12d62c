/*
 * Holds the two survey keys as a config file, binds each to its name in the file, and reports the
 * blank ones.
 */
#pragma once
#include "engine/config/config_file.h"

namespace Platform {

// The deployment's keys of the survey service.
class SurveyConfig : public Engine::ConfigFile {
public:
    QString AndroidAPIKey;
    QString IOSAPIKey;

    void Check() const override
    {
        // Trimming makes a key of spaces alone count as empty. The two checks are independent, so
        // one pass can report both keys.
        if (AndroidAPIKey.trimmed().isEmpty())
            report(QStringLiteral("AndroidAPIKey is empty!"));
        if (IOSAPIKey.trimmed().isEmpty())
            report(QStringLiteral("IOSAPIKey is empty!"));
    }
    static void Fields(auto& model, auto& field)
    {
        field("AndroidAPIKey", model.AndroidAPIKey);
        field("IOSAPIKey", model.IOSAPIKey);
    }
};

}  // namespace Platform
