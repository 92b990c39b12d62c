#pragma once
#include <QString>

namespace Platform {

// What the phone's store knows of something that it sells for money.
struct Product {
    QString ID;
    QString LocalizedPriceString;  // as the player reads it: "£4.99"
    double LocalizedPrice = 0;
    QString IsoCurrencyCode;
};

}  // namespace Platform
