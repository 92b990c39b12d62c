/*
 * Checks the list of unlock pictures: an empty list is logged, and so is each missing field, with
 * the entry's index counted from 0.
 */
#include "core/config/artwork/unlockables_config.h"

#include "core/config/look/missing_fields.h"
#include "engine/text/logging.h"

namespace Core {

void UnlockablesConfig::Check() const
{
    if (bundles.isEmpty())
        Engine::Log::error("No bundles defined in config!");
    for (qsizetype i = 0; i < bundles.size(); ++i) {
        for (const QString& field : MissingFields::Of(bundles[i]))
            Engine::Log::error("Bundle at index {0} has no {1} specified", int(i), field);
    }
}

}  // namespace Core
