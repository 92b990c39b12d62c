#include "persistence.h"

#include "json.h"
#include "mainloop.h"
#include "nativecalls.h"

namespace Native {

std::optional<Engine::JsonValue> Persistence::GetAll()
{
    const QString text = Engine::NativeCalls::instance()
                             .call(QStringLiteral("co.morvesk.pallwix.persistence.Persistence"),
                                   QStringLiteral("getAllAsJSON"))
                             .toString();
    if (text.isEmpty())
        return std::nullopt;
    const Engine::JsonResult<Engine::JsonValue> all = Engine::readJson<Engine::JsonValue>(text.toUtf8());
    if (all.error || !all.value || !all.value->isRecord())
        throw Engine::Error(QStringLiteral("The stored values are no record"));
    return all.value;
}

}  // namespace Native
