#pragma once
#include "engine/config/config_file.h"

namespace Core {

// How long downloaded bundles are kept without being used.
class BundlesCacheConfig : public Engine::ConfigFile {
public:
    QString timeSpan = QStringLiteral("150:00:00:00");  // days:hours:minutes:seconds

    // In seconds; 150 days, with an error in the log, when the text cannot be read.
    qint64 TTL() const;
    void Check() const override
    {
        if (timeSpan.isEmpty())
            report(QStringLiteral("empty timeSpan defined"));
    }

    static void Fields(auto& model, auto& field) { field("timeSpan", model.timeSpan); }
};

}  // namespace Core
