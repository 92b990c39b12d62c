#pragma once
#include "core/services/push_messages.h"
#include "core/services/service.h"
#include "engine/reactive/stream.h"

namespace Game {

// Decides when the player may be asked for a store rating: once at each chosen level, and never again after a rating.
class IRateUsService : public virtual Core::IService, public Core::ILocationProvider {
public:
    virtual bool IsRateUsAvailable(int currentPlayerLevel) = 0;
    // True when a push message asked for the request; the map publishes false once it has handled it.
    virtual Engine::Replay<bool>& IsRateUsAwaiting() = 0;
};

}  // namespace Game
