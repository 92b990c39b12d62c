#pragma once
#include "game/map/venue.h"
#include "game/market/auction.h"
#include "ui/filters/filtering_data.h"
#include "ui/filters/sorting_options_data.h"

#include <QHash>

namespace Market {

using VenuesById = QHash<QString, Game::Venues::Venue>;

// The player's own auctions, those in which the player was outbid, those that the player leads, and all others. Each
// group is sorted on its own; only the last is filtered. An auction whose venue is unknown passes no filter.
std::vector<Game::Auction> orderAuctions(const std::vector<Game::Auction>& auctions, const VenuesById& venues,
                                         const QString& playerID, const UI::FilteringData& filter,
                                         const UI::SortingOptionsData& sorting);

}  // namespace Market
