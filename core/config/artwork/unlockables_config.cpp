#include "core/config/artwork/unlockables_config.h"

#include "core/config/look/missing_fields.h"

namespace Config {

void UnlockablesConfig::Check() const
{
    if (bundles.isEmpty())
        qCritical("No bundles defined in config!");
    for (qsizetype i = 0; i < bundles.size(); ++i) {
        for (const QString& field : MissingFields::of(bundles[i]))
            qCritical("Bundle at index %d has no %s specified", int(i), qPrintable(field));
    }
}

}  // namespace Config
