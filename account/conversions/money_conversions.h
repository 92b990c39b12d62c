#pragma once
#include "game/account/discount_price.h"
#include "game/account/player_summary.h"
#include "server/models/discount.h"
#include "server/models/player.h"

#include <optional>

// The balance and prices, which answers of many services carry. Both may be missing there, so nothing is logged.
namespace Services::MoneyConversions {

std::optional<Models::Summary::PlayerBalance>
ToBalance(const std::optional<Server::Models::Summary::PlayerBalance>& balance);
std::optional<Models::Discount::Price> ToPrice(const std::optional<Server::Models::Discount::Price>& price);

}  // namespace Services::MoneyConversions
