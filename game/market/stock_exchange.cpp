/*
 * Picks the latest prices of a graph by their timestamps, whatever order the backend sent them in.
 */
#include "game/market/stock_exchange.h"

#include <algorithm>

namespace Game {

QList<StampPrice> PriceGraph::Newest(int count) const
{
    // Sorts a copy, so Prices keeps the backend's order; prices with equal timestamps stay in that
    // order, too.
    QList<StampPrice> ordered = Prices;
    std::stable_sort(ordered.begin(), ordered.end(), [](const StampPrice& a, const StampPrice& b) {
        return a.ExchangeRateInTime.Timestamp < b.ExchangeRateInTime.Timestamp;
    });
    // The clamp keeps last() in range: of 3 prices, a count of 5 gives all 3 and a count of -1
    // gives none.
    return ordered.last(std::clamp<qsizetype>(count, 0, ordered.size()));
}

}  // namespace Game
