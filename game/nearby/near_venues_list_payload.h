/*
 * Carries the controller of the nearby venues and three button actions to the flyout that lists
 * them, which calls back through them without knowing who opened it.
 */
#pragma once
#include "game/navigation/payload.h"

#include <functional>

namespace Game {
// A declaration is enough for a shared_ptr member; sources that call the controller need its full
// header.
class INearVenuesController;
}

namespace Game {

// What the list of nearby venues is opened with. Each action may be left out.
struct NearVenuesListPayload : IFlyoutPayload {
    using Controller = std::shared_ptr<INearVenuesController>;

    NearVenuesListPayload(Controller nearVenuesController, std::function<void()> relocateButtonClickCallback,
                          std::function<void()> onAgentSwitch, std::function<void()> onPlayerSwitch)
        : NearVenuesController(std::move(nearVenuesController)),
          RelocateButtonClickCallback(std::move(relocateButtonClickCallback)),
          OnAgentSwitch(std::move(onAgentSwitch)),
          OnPlayerSwitch(std::move(onPlayerSwitch))
    {
    }

    Controller NearVenuesController;
    // An action that was left out is an empty std::function, and calling that throws, so test each
    // one before the call.
    std::function<void()> RelocateButtonClickCallback;
    std::function<void()> OnAgentSwitch;
    std::function<void()> OnPlayerSwitch;
};

}  // namespace Game
