#pragma once
#include "game/map/venue.h"
#include "game/market/auction.h"
#include "ui/filters/filtering_data.h"
#include "ui/filters/sorting_options_data.h"

#include <QHash>

namespace UI::Screens::Marketplace {

using VenuesById = QHash<QString, Models::Venues::Venue>;

// The player's own auctions, those in which the player was outbid, those that the player leads, and all others. Each
// group is sorted on its own; only the last is filtered. An auction whose venue is unknown passes no filter.
std::vector<Models::Marketplace::Auction>
orderAuctions(const std::vector<Models::Marketplace::Auction>& auctions, const VenuesById& venues,
              const QString& playerID, const UI::Popups::SortingAndFiltering::FilteringData& filter,
              const UI::Popups::SortingAndFiltering::SortingOptionsData& sorting);

}  // namespace UI::Screens::Marketplace
