/*
 * Turns the device's culture code into a culture, falling back step by step to a default one, so
 * callers get a result even when the native query throws a standard exception.
 */
#include "core/utils/device_culture.h"

#include "core/native/device_info.h"
#include "engine/text/logging.h"

namespace Core {

Engine::Culture Culture::GetCultureInfo()
{
    QString code;
    try {
        code = CultureInfoPlugin::GetCultureInfoCode();
    } catch (const std::exception& error) {
        const QString text =
            QStringLiteral("Caught an exception while getting native culture info via CultureInfoPlugin: {0}");
        Engine::Log::error(text, error);
    }
    if (code.trimmed().isEmpty())
        return Engine::Culture();
    // For "de-AT" the full name is tried first, then "de".
    for (const QString& name : {code, code.section(u'-', 0, 0)}) {
        if (const std::optional<Engine::Culture> culture = Engine::Culture::find(name))
            return *culture;
        Engine::Log::error("Could not create culture info of {0}: {1}", name, "no culture has this name");
    }
    return Engine::Culture();
}

}  // namespace Core
