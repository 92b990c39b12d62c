#pragma once
#include "engine/reactive/stream.h"
#include "engine/text/big_integer.h"

namespace Game {

// What an auction takes, and the bid that the player prepares.
struct AuctionViewModel {
    AuctionViewModel(qint64 minimumBid, qint64 maximumBid)
        : BidValue(minimumBid), MinimumBid(minimumBid), MaximumBid(maximumBid)
    {
    }

    Engine::Property<Engine::BigInteger> BidValue;  // cash
    Engine::Property<qint64> MinimumBid;
    Engine::Property<qint64> MaximumBid;
    Engine::Property<qint64> BidPrice{0};  // coins that placing a bid costs
};

}  // namespace Game
