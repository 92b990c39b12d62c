#pragma once
#include "engine/reactive/stream.h"
#include "engine/text/big_integer.h"
#include "game/map/venue.h"
#include "game/market/auction.h"

namespace UI::Screens::Marketplace::Model {

// What a list of auctions builds its rows from. It is replaced, never edited.
struct MarketplaceViewModel {
    explicit MarketplaceViewModel(const QList<Models::Marketplace::Auction>& auctions);

    Engine::Collection<Models::Marketplace::Auction> Auctions;
};

// One auction on its card, and the bid that the player prepares.
struct AuctionViewModel {
    AuctionViewModel(qint64 minimumBid, qint64 maximumBid)
        : BidValue(minimumBid), MinimumBid(minimumBid), MaximumBid(maximumBid)
    {
    }

    // The bid and its price stay.
    void Update(const Models::Marketplace::Auction& auction, const Models::Venues::Venue& venue,
                std::optional<qint64> level);

    Engine::Property<QString> VenueName{QString()};
    Engine::Property<qint64> Shares{0};
    Engine::Property<std::optional<Models::Venues::Address>> Adress{std::nullopt};  // sic
    Engine::Property<qint64> SharesValue{0};
    Engine::Property<Engine::BigInteger> BidValue;  // cash
    Engine::Property<qint64> MinimumBid;
    Engine::Property<qint64> MaximumBid;
    Engine::Property<qint64> BidPrice{0};  // coins that placing a bid costs
    Engine::Property<qint64> Level{0};
};

}  // namespace UI::Screens::Marketplace::Model

namespace UI::New {

// What the player has, and what a bid takes.
struct AuctionPrice {
    Engine::BigInteger Cash;
    qint64 Coins = 0;
    qint64 RequiredCoins = 0;
    Engine::BigInteger RequiredCash;
};

}  // namespace UI::New
