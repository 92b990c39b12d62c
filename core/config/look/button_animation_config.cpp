/*
 * Reports the highlight shapes that hold nothing; MissingFields passes over the float fields.
 */
#include "core/config/look/button_animation_config.h"

#include "core/config/look/missing_fields.h"

namespace Core {

void ButtonAnimationConfig::Check() const
{
    for (const QString& field : MissingFields::Of(*this))
        report(QStringLiteral("null %1 defined").arg(field));
}

}  // namespace Core
