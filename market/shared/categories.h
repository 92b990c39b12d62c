#pragma once
#include "game/balance/balance_lookup.h"

namespace UI::Market {

// Offers name a venue's category by its number alone; icons need its name and its collection.
inline std::optional<Models::Configs::CategoryConfig> categoryOf(const QString& number)
{
    bool isNumber = false;
    const int id = number.toInt(&isNumber);
    return isNumber ? BalanceLookup::category(BalanceLookup::current(), id) : std::nullopt;
}

}  // namespace UI::Market
