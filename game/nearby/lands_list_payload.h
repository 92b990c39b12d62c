#pragma once
#include "game/navigation/payload.h"

namespace Game {
class INearVenuesController;
}

namespace Game {

// What the list of the lands around the player or the agent is opened with.
struct LandsListPayload : IPopupPayload {
    using Controller = std::shared_ptr<INearVenuesController>;

    explicit LandsListPayload(Controller nearVenuesController) : NearVenuesController(std::move(nearVenuesController))
    {
    }

    Controller NearVenuesController;
};

}  // namespace Game
