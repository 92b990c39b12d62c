/*
 * Describes a venue found around the player or the agent as a record fixed at construction: its
 * members are const, so a change of share or ownership needs a new record. The two derived structs
 * add no data and differ by type alone, which the virtual destructor of their base lets a dynamic
 * cast tell apart.
 */
#pragma once
#include "game/map/venue.h"
#include "game/portfolio/rent_models.h"
#include "game/property/shares.h"

#include <memory>
#include <vector>

namespace Game {

struct VenueData {
    virtual ~VenueData() = default;
};

// A venue around a position. Its class tells around whom it was found.
struct NearVenue : VenueData {
    NearVenue(Venues::Venue venue, std::optional<Game::Share> share, bool isOwned,
              std::optional<Profit::BuyEstimation> buyEstimation = {})
        : Venue(std::move(venue)), Share(share), IsOwned(isOwned), BuyEstimation(buyEstimation)
    {
    }
    // Only the venue's id counts, here and in the hash, so a player's and an agent's record of one
    // venue are equal even if their shares differ. Comparing two NearVenuePtr compares addresses
    // instead.
    friend bool operator==(const NearVenue& a, const NearVenue& b) { return a.Venue.Id == b.Venue.Id; }
    friend size_t qHash(const NearVenue& record, size_t seed = 0) { return qHash(record.Venue.Id, seed); }

    const Venues::Venue Venue;
    const std::optional<Game::Share> Share;
    const bool IsOwned;
    const std::optional<Profit::BuyEstimation> BuyEstimation;
};

struct PlayerNearVenue : NearVenue {
    using NearVenue::NearVenue;
};

struct AgentNearVenue : NearVenue {
    using NearVenue::NearVenue;
};

using NearVenuePtr = std::shared_ptr<const NearVenue>;
using NearVenues = std::vector<NearVenuePtr>;

}  // namespace Game
