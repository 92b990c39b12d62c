/*
 * Reports a problem for each sound address left empty, as gathered by MissingFields from Fields.
 */
#include "core/config/look/audio_config.h"

#include "core/config/look/missing_fields.h"

namespace Core {

void AudioConfig::Check() const
{
    for (const QString& field : MissingFields::Of(*this))
        report(QStringLiteral("null audio clip for %1 defined").arg(field));
}

}  // namespace Core
