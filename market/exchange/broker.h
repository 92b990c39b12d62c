#pragma once
#include "core/session/game_session.h"
#include "game/market/stock_exchange_service.h"

// The one pair of currencies that the game exchanges.
namespace Market {

inline constexpr QLatin1String SELL_CURRENCY{"coin"};
inline constexpr QLatin1String BUY_CURRENCY{"influence"};

}  // namespace Market
