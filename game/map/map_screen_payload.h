#pragma once
#include "game/navigation/payload.h"
#include "game/nearby/category_trends.h"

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
    // Acted on once: coming back to the map does not repeat it.
    virtual bool IsSingleUsePayload() const { return false; }

    std::optional<Map::MapContext> MapContext;
    std::optional<FocusTarget> FocusOnTarget;  // else the map stays where it is
};

// Lets the player pick where the agent goes.
struct SetRelocationPayload : MapScreenPayload {
    SetRelocationPayload() : MapScreenPayload(Map::MapContext::None, std::nullopt) {}
    bool IsSingleUsePayload() const override { return true; }
};

// Offers to send the agent to a venue.
struct RelocateToVenuePayload : MapScreenPayload {
    explicit RelocateToVenuePayload(std::optional<Models::Categories::Venue> venueData)
        : MapScreenPayload(Map::MapContext::None, std::nullopt), VenueData(std::move(venueData))
    {
    }
    bool IsSingleUsePayload() const override { return true; }

    std::optional<Models::Categories::Venue> VenueData;
};

}  // namespace UI::Screens::Map
