#pragma once
#include "engine/async/main_loop.h"
#include "engine/reactive/stream.h"
#include "game/map/owned_venue.h"
#include "map/venues/venue_map_markers.h"
#include "ui/filters/filtering_data.h"

namespace Map {

// The markers for the venues of the map, by kind. A venue that is of two kinds gets both; a premium one of none gets
// none.
struct VenueMarkers {
    // Each venue once: as owned while the filter shows the portfolio, else as the player's, else as the agent's.
    static VenueMarkers Of(const Game::NearVenues& nearby, const Game::OwnedVenues& owned,
                           const UI::FilterValues& filter, bool isFocusOnAgent);

    std::vector<std::shared_ptr<VenueMapMarker>> Venues;
    std::vector<std::shared_ptr<BuildingMapMarker>> Buildings;
    std::vector<std::shared_ptr<AreaMapMarker>> Areas;
    std::vector<std::shared_ptr<NonNftPremiumMapMarker>> NonNftPremium;
};

// Replaces the venues' markers whenever one of the two lists changes. Lists that come while the map is not shown wait
// for the next pass.
class VenuesMarkerSpawner {
public:
    VenuesMarkerSpawner(std::function<bool()> isMapShown, const Engine::Stream<Game::NearVenues>& nearby,
                        const Engine::Stream<Game::OwnedVenues>& owned);
    ~VenuesMarkerSpawner() { pass.cancel(); }

    // In the next frame: most changes come several at once.
    void SpawnNearby();

private:
    void spawn() const;

    std::function<bool()> isMapShown;
    Game::NearVenues nearbyVenues;
    Game::OwnedVenues ownedVenues;
    Engine::MainLoop::Ticket pass;
    Engine::Bag disposables;
};

}  // namespace Map
