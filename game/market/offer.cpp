/*
 * Computes what shares are worth and the price range for them, using big integers where two 64-bit
 * numbers are multiplied.
 */
#include "game/market/offer.h"

#include "engine/text/big_integer.h"

namespace Game::Offers {

qint64 Property::SharesValue() const { return (Engine::BigInteger(ShareValue) * Shares).toInt64(); }

qint64 Property::TotalValue() const { return (Engine::BigInteger(ShareValue) * TotalShares).toInt64(); }

PriceLimits PropertyOffers::LimitsFor(qint64 value) const
{
    const auto times = [value](float factor) {
        // A float holds whole numbers exactly only up to 16,777,216, so 16,777,217 times 1 gives
        // 16,777,216.
        const float product = factor * float(value);
        return Engine::BigInteger::fromDouble(double(product)).toInt64();
    };
    return {times(MinimalOffer), times(MaximalOffer)};
}

}  // namespace Game::Offers
