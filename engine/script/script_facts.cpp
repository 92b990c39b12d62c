/*
 * Looks up facts and orders by name in one shared instance; an unknown name yields a text that
 * says so.
 */
#include "engine/script/script_facts.h"

namespace Engine {

ScriptFacts& ScriptFacts::instance()
{
    static ScriptFacts facts;
    return facts;
}

ScriptFacts::Answer ScriptFacts::ask(const QString& name, const QStringList& words) const
{
    const Fact fact = m_facts.value(name);
    return fact ? fact(words) : Answer{false, QStringLiteral("nothing that knows '%1'").arg(name)};
}

QString ScriptFacts::order(const QStringList& words) const
{
    // For "device network off" all three words are tried first, then "device network", which is
    // handed "off".
    for (qsizetype length = words.size(); length > 0; --length) {
        if (const Order order = m_orders.value(words.first(length).join(u' ')))
            return order(words.mid(length));
    }
    return QStringLiteral("nothing obeys '%1'").arg(words.join(u' '));
}

}  // namespace Engine
