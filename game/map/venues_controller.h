#pragma once
#include "engine/async/task.h"
#include "engine/reactive/stream.h"
#include "game/map/near_venue.h"

namespace Game {

// A source of the venues that the map marks.
template <class T>
class IVenuesController {
public:
    virtual ~IVenuesController() = default;
    // What the map's filter leaves of them: the last list at once, then every later one.
    virtual Engine::Stream<std::vector<std::shared_ptr<const T>>> Venues() const = 0;
};

// The venues around the player and around the settled agent. Venues() has the agent's first; a venue near both is in it
// twice.
class INearVenuesController : public IVenuesController<NearVenue> {
public:
    // Unfiltered, and empty at first. Each gives its value to a new subscriber at once.
    virtual Engine::Stream<NearVenues> PlayerVenuesToDisplay() const = 0;
    virtual Engine::Stream<NearVenues> AgentVenuesToDisplay() const = 0;
    virtual Engine::Stream<bool> IsPlayerVenuesLoading() const = 0;
    virtual Engine::Stream<bool> IsAgentVenuesLoading() const = 0;
    // Nothing is known of them, and the last load has failed. They are loaded again by themselves, and now by the last.
    virtual Engine::Stream<bool> HavePlayerVenuesFailed() const = 0;
    virtual Engine::Stream<bool> HaveAgentVenuesFailed() const = 0;
    virtual Engine::Task<> ReloadVenues() = 0;
    // The player's, as published last.
    virtual NearVenues LastVenuesToDisplay() const = 0;
};

}  // namespace Game
