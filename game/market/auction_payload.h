/*
 * Combines an auction and its venue into the payload of a property, filling in defaults for an
 * address, category or location that the venue lacks.
 */
#pragma once
#include "game/market/auction.h"
#include "game/property/property_payload.h"

namespace Game {

// Opens the card on which the player bids.
struct AuctionPayload : PropertyPayload {
    // Resolves the optional category and location once, so that the private constructor can read
    // several fields of each. The temporaries live only until that constructor returns.
    AuctionPayload(const Game::Auction& auction, const Venues::Venue& venue)
        : AuctionPayload(auction, venue, venue.Category.value_or(Venues::Category()),
                         venue.Location.value_or(Venues::Location()))
    {
    }

    // Both are copies, so the payload does not depend on the lifetime of the arguments.
    Game::Auction Auction;
    Venues::Venue Venue;

private:
    AuctionPayload(const Game::Auction& auction, const Venues::Venue& venue, const Venues::Category& category,
                   const Venues::Location& location)
        : PropertyPayload(venue.Id, venue.Name, venue.Address.value_or(Venues::Address()), category.CollectionID,
                          category.Id, 0, location.Latitude, location.Longitude, category.NameID,
                          Game::PurchaseContext::Undefined, OpenFromContext::Undefined),
          Auction(auction),
          Venue(venue)
    {
    }
};

}  // namespace Game
