#pragma once
#include "engine/reactive/subscription.h"
#include "game/map/gps_response.h"
#include "game/rewards/chest.h"

namespace UI::Screens::Map::Controllers {

// Keeps the player's chest on the map: where the player stood when it came, or has walked to since.
class ChestsController {
public:
    static constexpr double CHANGE_FOR_UPDATE_LOCATION_OFFSET = 50;  // metres

    // Until the screen is hidden.
    void Initialize(const Engine::Owner* screen);

private:
    void onPosition(const Services::GPS::GPSResponse& response);
    void onChest(const Models::Chests::ChestPtr& chest);

    Models::Chests::ChestPtr currentChest;
    std::optional<Models::GPS::Coordinates> lastPosition;
    Engine::Bag disposables;
};

}  // namespace UI::Screens::Map::Controllers
