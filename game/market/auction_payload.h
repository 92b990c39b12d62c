#pragma once
#include "game/market/auction.h"
#include "game/property/property_payload.h"

namespace UI::New {

// Opens the card on which the player bids.
struct AuctionPayload : Property::PropertyPayload {
    AuctionPayload(const Models::Marketplace::Auction& auction, const Models::Venues::Venue& venue)
        : AuctionPayload(auction, venue, venue.Category.value_or(Models::Venues::Category()),
                         venue.Location.value_or(Models::Venues::Location()))
    {
    }

    Models::Marketplace::Auction Auction;
    Models::Venues::Venue Venue;

private:
    AuctionPayload(const Models::Marketplace::Auction& auction, const Models::Venues::Venue& venue,
                   const Models::Venues::Category& category, const Models::Venues::Location& location)
        : PropertyPayload(venue.Id, venue.Name, venue.Address.value_or(Models::Venues::Address()),
                          category.CollectionID, category.FsCategoryID, 0, location.Latitude, location.Longitude,
                          category.NameID, Property::PurchaseContext::Undefined, Property::OpenFromContext::Undefined),
          Auction(auction),
          Venue(venue)
    {
    }
};

}  // namespace UI::New
