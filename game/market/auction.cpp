/*
 * Derives an auction's total value, its leading bid and a player's standing from the lists it
 * holds.
 */
#include "game/market/auction.h"

#include "engine/text/big_integer.h"

#include <algorithm>

namespace Game {

// Big integers keep the product of two 64-bit numbers from overflowing before the conversion back.
qint64 Auction::SharesValue() const { return (Engine::BigInteger(Shares) * ShareValue).toInt64(); }

const Bid* Auction::HighestBid() const
{
    const auto highest =
        std::max_element(Bids.begin(), Bids.end(), [](const Bid& a, const Bid& b) { return a.Amount < b.Amount; });
    return highest == Bids.end() ? nullptr : &*highest;
}

Standing Auction::StandingOf(const QString& playerID) const
{
    // Comes first, so the seller gets PlayerProperty whatever the bids say.
    if (UserID == playerID)
        return Standing::PlayerProperty;
    if (!HasBidder(playerID))
        return Standing::Default;
    const Bid* const highest = HighestBid();
    // A listed bidder counts as losing while Bids is empty.
    return highest && highest->Bidder == playerID ? Standing::WinningBid : Standing::LosingBid;
}

}  // namespace Game
