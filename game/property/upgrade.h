/*
 * One upgrade with its price, which counts as discounted only when the price details list a
 * discount.
 */
#pragma once
#include "game/account/discount_price.h"

#include <optional>

namespace Game::Portfolio {

struct Upgrade : IDiscountable {
    qint32 ID = 0;
    qint64 Price = 0;  // coins
    bool IsBought = false;
    std::optional<Discount::Price> PriceDetails;

    // The optional is tested first, so missing details give false and are never dereferenced.
    bool IsDiscount() const override { return PriceDetails && !PriceDetails->Discounts.isEmpty(); }
};

}  // namespace Game::Portfolio
