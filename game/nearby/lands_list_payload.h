#pragma once
#include "game/navigation/payload.h"

namespace UI::Screens::Map::Controllers {
class INearVenuesController;
}

namespace UI::Popups {

// What the list of the lands around the player or the agent is opened with.
struct LandsListPayload : Widget::IPopupPayload {
    using Controller = std::shared_ptr<Screens::Map::Controllers::INearVenuesController>;

    explicit LandsListPayload(Controller nearVenuesController) : NearVenuesController(std::move(nearVenuesController))
    {
    }

    Controller NearVenuesController;
};

}  // namespace UI::Popups
