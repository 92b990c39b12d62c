#pragma once
#include "game/navigation/payload.h"

#include <optional>

namespace UI::Screens::Map {

// The list that the map opens with.
enum class MapContext : int { None = 0, Buy = 1, Portfolio = 2 };
enum class FocusTarget : int { Player = 0, Agent = 1, CustomCoordinates = 2 };

// What the map screen is opened with.
struct MapScreenPayload : IScreenPayload {
    MapScreenPayload(std::optional<Map::MapContext> context, std::optional<FocusTarget> focus)
        : MapContext(context), FocusOnTarget(focus)
    {
    }

    std::optional<Map::MapContext> MapContext;
    std::optional<FocusTarget> FocusOnTarget;  // else the map stays where it is
};

}  // namespace UI::Screens::Map
