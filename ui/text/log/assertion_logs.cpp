/*
 * Builds the message that names an object, its root and the checked names; without an object it
 * logs a warning and returns that same warning as the message.
 */
#include "ui/text/log/assertion_logs.h"

#include "engine/object/behaviour.h"
#include "engine/text/logging.h"

namespace UI::Utils {

QString AssertionLogs::GenerateMessage(const Engine::Behaviour* object, const QStringList& names)
{
    if (!object) {
        const QString missing = QStringLiteral("Cannot generate a message: the object is missing");
        Engine::Log::warning(missing);
        return missing;
    }
    // All three values go into one arg() call, so a "%2" inside a name is not taken for a
    // placeholder.
    return QStringLiteral("Template: <b>%1</b>, object: <b>%2</b>, names: <b>%3</b>")
        .arg(object->root()->name(), object->name(), names.join(QStringLiteral(", ")));
}

}  // namespace UI::Utils
