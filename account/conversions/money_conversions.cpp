#include "account/conversions/money_conversions.h"

namespace Services::MoneyConversions {

std::optional<Models::Summary::PlayerBalance>
ToBalance(const std::optional<Server::Models::Summary::PlayerBalance>& balance)
{
    if (!balance)
        return std::nullopt;
    const auto& w = *balance;
    return Models::Summary::PlayerBalance{w.Cash,      w.Coins,     w.Influence, w.Contract1,
                                          w.Contract2, w.Contract3, w.Contract4, w.Contract5};
}

std::optional<Models::Discount::Price> ToPrice(const std::optional<Server::Models::Discount::Price>& price)
{
    if (!price)
        return std::nullopt;
    Models::Discount::Price made{price->Net, price->List, price->Currency, {}};
    for (const auto& w : price->Discounts.value_or(QList<Server::Models::Discount::Discount>()))
        made.Discounts += Models::Discount::Discount{w.Value, w.Name};
    return made;
}

}  // namespace Services::MoneyConversions
