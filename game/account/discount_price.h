#pragma once
#include <QList>
#include <QString>

// Something for sale whose price may be lowered.
class IDiscountable {
public:
    virtual ~IDiscountable() = default;
    virtual bool IsDiscount() const = 0;
};

namespace Models::Discount {

struct Discount {
    double Value = 0;
    QString Name;
};

struct Price {
    double Net = 0;   // with the discounts
    double List = 0;  // without them
    QString Currency;
    QList<Discount> Discounts;
};

}  // namespace Models::Discount
