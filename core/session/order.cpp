#include "core/session/order.h"

#include "core/session/calling_player.h"

#include <map>

namespace BackendCalls {
namespace {

// The kind, whose it is, and what was seen.
QStringList keyOf(const Order& order)
{
    QStringList key;
    for (const Engine::TextArgument& one : order)
        key += one.toString().value_or(QString());
    key.insert(1, CallingPlayer().value());
    return key;
}

std::map<QStringList, Detail::Ordered>& orders()
{
    static std::map<QStringList, Detail::Ordered> all;
    return all;
}

}  // namespace

const std::any* Detail::find(const Order& order)
{
    std::erase_if(orders(), [](const auto& known) { return !known.second.isUnderWay() && !known.second.isKept(); });
    const auto found = orders().find(keyOf(order));
    return found == orders().end() ? nullptr : &found->second.answer;
}

void Detail::remember(const Order& order, Ordered ordered) { orders()[keyOf(order)] = std::move(ordered); }

void forgetKept(const char* kind)
{
    std::erase_if(orders(), [&](const auto& known) {
        return known.first.first() == QLatin1String(kind) && !known.second.isUnderWay();
    });
}

bool isUnderWay(const Order& order)
{
    const auto found = orders().find(keyOf(order));
    return found != orders().end() && found->second.isUnderWay();
}

}  // namespace BackendCalls
