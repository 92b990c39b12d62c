/*
 * Turns the server's price into the game's own type: no price stays no price, and absent discounts
 * become an empty list.
 */
#include "account/conversions/money_conversions.h"

namespace Account {

std::optional<Game::Discount::Price> toPrice(const std::optional<Server::Discount::Price>& price)
{
    if (!price)
        return std::nullopt;
    return Game::Discount::Price{price->Net, price->List, price->Currency,
                                 price->Discounts.value_or(QList<Game::Discount::Discount>())};
}

}  // namespace Account
