/*
 * Fills the model from a list of auctions, adding them one by one in the list's order.
 */
#include "game/market/auction_view_models.h"

namespace UI::Screens::Marketplace::Model {

MarketplaceViewModel::MarketplaceViewModel(const QList<Models::Marketplace::Auction>& auctions)
{
    for (const Models::Marketplace::Auction& auction : auctions)
        Auctions.add(auction);
}

}  // namespace UI::Screens::Marketplace::Model
