#include "core/session/order.h"

#include "core/session/backend_events.h"
#include "core/session/calling_player.h"

#include <map>

namespace Core::BackendCalls {
namespace {

// The kind, whose it is, and what was seen.
QStringList keyOf(const Order& order)
{
    QStringList key;
    for (const Engine::TextArgument& one : order)
        key += one.toString().value_or(QString());
    key.insert(1, callingPlayer().value());
    return key;
}

std::map<QStringList, Ordered>& orders()
{
    static std::map<QStringList, Ordered> all;
    return all;
}

}  // namespace

const std::any* Ordered::Find(const Order& order, Keep keep)
{
    std::erase_if(orders(), [](const auto& known) { return !known.second.isUnderWay() && !known.second.isKept(); });
    const auto found = orders().find(keyOf(order));
    if (found == orders().end())
        return nullptr;
    if (keep == Keep::Nothing)
        BackendEvents::OrderedAgain().raise();
    return &found->second.answer;
}

void Ordered::Remember(const Order& order, Ordered ordered) { orders()[keyOf(order)] = std::move(ordered); }

void forgetKept(const char* kind)
{
    std::erase_if(orders(), [&](const auto& known) {
        return known.first.first() == QLatin1String(kind) && !known.second.isUnderWay();
    });
}

}  // namespace Core::BackendCalls
