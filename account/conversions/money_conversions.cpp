#include "account/conversions/money_conversions.h"

namespace Services::MoneyConversions {

std::optional<Models::Discount::Price> ToPrice(const std::optional<Server::Models::Discount::Price>& price)
{
    if (!price)
        return std::nullopt;
    return Models::Discount::Price{price->Net, price->List, price->Currency,
                                   price->Discounts.value_or(QList<Models::Discount::Discount>())};
}

}  // namespace Services::MoneyConversions
