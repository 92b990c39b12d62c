#pragma once
#include "game/navigation/payload.h"

#include <functional>

namespace UI::Screens::Map::Controllers {
class INearVenuesController;
}

namespace UI::Flyout {

// What the list of nearby venues is opened with. Each action may be left out.
struct NearVenuesListPayload : IFlyoutPayload {
    using Controller = std::shared_ptr<Screens::Map::Controllers::INearVenuesController>;

    NearVenuesListPayload(Controller nearVenuesController, std::function<void()> relocateButtonClickCallback,
                          std::function<void()> onAgentSwitch, std::function<void()> onPlayerSwitch)
        : NearVenuesController(std::move(nearVenuesController)),
          RelocateButtonClickCallback(std::move(relocateButtonClickCallback)),
          OnAgentSwitch(std::move(onAgentSwitch)),
          OnPlayerSwitch(std::move(onPlayerSwitch))
    {
    }

    Controller NearVenuesController;
    std::function<void()> RelocateButtonClickCallback;
    std::function<void()> OnAgentSwitch;
    std::function<void()> OnPlayerSwitch;
};

}  // namespace UI::Flyout
