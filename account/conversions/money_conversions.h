#pragma once
#include "game/account/discount_price.h"

// Prices, which answers of many services carry. They may be missing there, so nothing is logged.
namespace Account {

std::optional<Game::Discount::Price> toPrice(const std::optional<Server::Discount::Price>& price);

}  // namespace Account
