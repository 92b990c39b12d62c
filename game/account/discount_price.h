#pragma once
#include "server/models/discount.h"

namespace Game {

// Something for sale whose price may be lowered.
class IDiscountable {
public:
    virtual ~IDiscountable() = default;
    virtual bool IsDiscount() const = 0;
};

}  // namespace Game

namespace Game::Discount {

using Server::Discount::Discount;

struct Price {
    double Net = 0;   // with the discounts
    double List = 0;  // without them
    QString Currency;
    QList<Discount> Discounts;
};

}  // namespace Game::Discount
