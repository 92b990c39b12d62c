/*
 * Fetches everything stored in one native call and parses it as JSON. The same call is also given
 * an answer here, an empty string, which GetAll() turns into nullopt.
 */
#include "core/native/persistence.h"

#include "engine/async/main_loop.h"
#include "engine/device/native_calls.h"
#include "engine/json/json.h"

namespace Core {
namespace {

// Both names must stay above PERSISTENCE_PROVIDED: statics of one file are initialized from top to
// bottom, and its initializer reads them.
const QString PERSISTENCE = QStringLiteral("co.morvesk.pallwix.persistence.Persistence");
const QString GET_ALL = QStringLiteral("getAllAsJSON");

// Where no earlier version was, nothing is stored.
[[maybe_unused]] const bool PERSISTENCE_PROVIDED = [] {
    Engine::NativeCalls::instance().provide(PERSISTENCE, GET_ALL,
                                            [](const QVariantList&) { return QVariant(QString()); });
    return true;
}();

}  // namespace

std::optional<Engine::JsonValue> Persistence::GetAll()
{
    const QString text = Engine::NativeCalls::instance().call(PERSISTENCE, GET_ALL).toString();
    // Tested before parsing, so that an empty store is told apart from unreadable text, which
    // throws.
    if (text.isEmpty())
        return std::nullopt;
    const Engine::JsonResult<Engine::JsonValue> all = Engine::readJson<Engine::JsonValue>(text.toUtf8());
    if (all.error || !all.value || !all.value->isRecord())
        throw Engine::Error(QStringLiteral("The stored values are no record"));
    return all.value;
}

}  // namespace Core
