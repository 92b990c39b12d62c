#pragma once
#include "engine/reactive/subscription.h"
#include "game/map/gps_response.h"
#include "game/rewards/chest.h"

namespace Map {

// Keeps the player's chest on the map: where the player stood when it came, or has walked to since.
class ChestsController {
public:
    static constexpr double CHANGE_FOR_UPDATE_LOCATION_OFFSET = 50;  // metres

    // Until the screen is hidden.
    void Initialize(const Engine::Owner* screen);

private:
    void onPosition(const Game::GPSResponse& response);
    void onChest(const Game::ChestPtr& chest);

    Game::ChestPtr currentChest;
    std::optional<Core::Coordinates> lastPosition;
    Engine::Bag disposables;
};

}  // namespace Map
