#pragma once
#include "game/account/discount_price.h"

// Prices, which answers of many services carry. They may be missing there, so nothing is logged.
namespace Services::MoneyConversions {

std::optional<Models::Discount::Price> ToPrice(const std::optional<Server::Models::Discount::Price>& price);

}  // namespace Services::MoneyConversions
