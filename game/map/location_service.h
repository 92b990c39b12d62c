#pragma once
#include "engine/reactive/stream.h"
#include "game/map/location_data.h"

namespace Game {

// The two places that the game is played from. They follow the device and the agent between Initialize and End, and
// keep their last values outside of that.
class ILocationService : public virtual Core::IService {
public:
    using Place = Engine::Property<std::optional<LocationData>>;

    // The last known place at once, then each report, equal or not.
    virtual Engine::Stream<LocationData> PlayerLocationModel() const = 0;
    virtual Engine::Stream<LocationData> AgentLocationModel() const = 0;
    // Nothing before the first good position, and before the agent was placed.
    virtual const Place& PlayerLocation() const = 0;
    virtual const Place& AgentLocation() const = 0;
    virtual void Initialize() = 0;
    virtual void End() = 0;
};

}  // namespace Game
