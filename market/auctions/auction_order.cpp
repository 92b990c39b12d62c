/*
 * Puts the auctions into the order in which the list shows them, with one pass over the input for
 * each standing. An auction has one standing for the given player, so it lands in one group and is
 * not repeated. The input stays as it is, and the result holds copies.
 */
#include "market/auctions/auction_order.h"

using Game::Auction;
using Game::Standing;

namespace Market {

std::vector<Auction> orderAuctions(const std::vector<Auction>& auctions, const VenuesById& venues,
                                   const QString& playerID, const UI::FilteringData& filter,
                                   const UI::SortingOptionsData& sorting)
{
    // For an unknown ID value() gives a default venue, so the tests below find no category and
    // answer false.
    const auto categoryOf = [&](const Auction& auction) { return venues.value(auction.VenueID).Category; };
    const UI::FilterTests<Auction> tests{.Collection =
                                             [&](const Auction& auction, const QString& collection) {
                                                 const auto category = categoryOf(auction);
                                                 return category && category->CollectionID == collection;
                                             },
                                         .Tier =
                                             [&](const Auction& auction, int tier) {
                                                 const auto category = categoryOf(auction);
                                                 return category && category->ValuationLevel == tier;
                                             }};
    const UI::SortingKeys<Auction> keys{
        .SharesAmount = &Auction::Shares,
        .Name = [&](const Auction& auction) { return venues.value(auction.VenueID).Name; },
        .Value = &Auction::SharesValue,
        .AuctionEnd = &Auction::EndDate,
        .BidPrice = &Auction::MaximumBid};

    std::vector<Auction> ordered;
    // This is the order on screen, whatever the sorting: a default auction A, a winning B and the
    // player's own C come out as C, B, A. A standing left out here would lose its auctions.
    for (const Standing standing :
         {Standing::PlayerProperty, Standing::LosingBid, Standing::WinningBid, Standing::Default}) {
        std::vector<Auction> group;
        std::copy_if(auctions.begin(), auctions.end(), std::back_inserter(group),
                     [&](const Auction& auction) { return auction.StandingOf(playerID) == standing; });
        // Auctions that the player owns or has bid on skip the filter, so they stay listed even
        // when it matches nothing.
        if (standing == Standing::Default)
            group = filter.Filter(group, tests);
        group = sorting.Sort(group, keys);
        ordered.insert(ordered.end(), group.begin(), group.end());
    }
    return ordered;
}

}  // namespace Market
