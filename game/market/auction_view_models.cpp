#include "game/market/auction_view_models.h"

namespace UI::Screens::Marketplace::Model {

MarketplaceViewModel::MarketplaceViewModel(const QList<Models::Marketplace::Auction>& auctions)
{
    for (const Models::Marketplace::Auction& auction : auctions)
        Auctions.add(auction);
}

void AuctionViewModel::Update(const Models::Marketplace::Auction& auction, const Models::Venues::Venue& venue,
                              std::optional<qint64> level)
{
    MinimumBid = auction.MinimumBid;
    MaximumBid = auction.MaximumBid;
    Level = level.value_or(0);
    VenueName = venue.Name;
    Adress = venue.Address;
    Shares = auction.Shares;
    SharesValue = auction.SharesValue();
}

}  // namespace UI::Screens::Marketplace::Model
