#pragma once
#include "engine/async/main_loop.h"
#include "engine/reactive/stream.h"
#include "game/map/owned_venue.h"
#include "map/venues/venue_map_markers.h"
#include "ui/filters/filtering_data.h"

namespace UI::Screens::Map::Spawners {

// The markers for the venues of the map, by kind. A venue that is of two kinds gets both; a premium one of none gets
// none.
struct VenueMarkers {
    // Each venue once: as owned while the filter shows the portfolio, else as the player's, else as the agent's.
    static VenueMarkers of(const Data::NearVenues& nearby, const Data::OwnedVenues& owned,
                           const Popups::SortingAndFiltering::FilterValues& filter, bool isFocusOnAgent);

    std::vector<std::shared_ptr<Services::Map::Markers::Properties::VenueMapMarker>> Venues;
    std::vector<std::shared_ptr<Services::Map::Markers::Properties::BuildingMapMarker>> Buildings;
    std::vector<std::shared_ptr<Services::Map::Markers::Properties::AreaMapMarker>> Areas;
    std::vector<std::shared_ptr<Services::Map::Markers::Properties::NonNftPremiumMapMarker>> NonNftPremium;
};

// Replaces the venues' markers whenever one of the two lists changes. Lists that come while the map is not shown wait
// for the next pass.
class VenuesMarkerSpawner {
public:
    VenuesMarkerSpawner(std::function<bool()> isMapShown, const Engine::Stream<Data::NearVenues>& nearby,
                        const Engine::Stream<Data::OwnedVenues>& owned);
    ~VenuesMarkerSpawner() { pass.cancel(); }

    // In the next frame: most changes come several at once.
    void SpawnNearby();

private:
    void spawn() const;

    std::function<bool()> isMapShown;
    Data::NearVenues nearbyVenues;
    Data::OwnedVenues ownedVenues;
    Engine::MainLoop::Ticket pass;
    Engine::Bag disposables;
};

}  // namespace UI::Screens::Map::Spawners
