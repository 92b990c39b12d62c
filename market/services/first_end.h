#pragma once
#include "engine/text/date_time.h"

#include <QList>

#include <algorithm>
#include <optional>

namespace Market {

// A list is out of date as soon as one of its entries is over:  offers.EndsAt(firstEnd(&Offer::ActiveUntil));
template <class Entry>
auto firstEnd(Engine::DateTime Entry::*end)
{
    return [end](const std::optional<QList<Entry>>& list) -> std::optional<Engine::DateTime> {
        if (!list || list->isEmpty())
            return std::nullopt;
        return (std::ranges::min(*list, {}, end).*end).toUtc();
    };
}

}  // namespace Market
