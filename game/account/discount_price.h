#pragma once
#include "server/models/discount.h"

// Something for sale whose price may be lowered.
class IDiscountable {
public:
    virtual ~IDiscountable() = default;
    virtual bool IsDiscount() const = 0;
};

namespace Models::Discount {

using Server::Models::Discount::Discount;

struct Price {
    double Net = 0;   // with the discounts
    double List = 0;  // without them
    QString Currency;
    QList<Discount> Discounts;
};

}  // namespace Models::Discount
