#include "core/config/look/button_animation_config.h"

#include "core/config/look/missing_fields.h"

namespace Config {

void ButtonAnimationConfig::Check() const
{
    for (const QString& field : MissingFields::of(*this))
        report(QStringLiteral("null %1 defined").arg(field));
}

}  // namespace Config
