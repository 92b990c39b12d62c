#pragma once
#include "game/balance/balance_lookup.h"

namespace Market {

// Offers name a venue's category by its number alone; icons need its name and its collection.
inline std::optional<Core::CategoryConfig> categoryOf(const QString& number)
{
    bool isNumber = false;
    const int id = number.toInt(&isNumber);
    return isNumber ? Game::BalanceLookup::category(Game::BalanceLookup::current(), id) : std::nullopt;
}

}  // namespace Market
