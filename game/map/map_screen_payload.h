#pragma once
#include "game/navigation/payload.h"
#include "game/nearby/category_trends.h"

#include <optional>

namespace Game {

// The list that the map opens with.
enum class MapContext : int { None = 0, Buy = 1, Portfolio = 2 };
enum class FocusTarget : int { Player = 0, Agent = 1, CustomCoordinates = 2 };

// What the map screen is opened with.
struct MapScreenPayload : IScreenPayload {
    MapScreenPayload(std::optional<Game::MapContext> context, std::optional<FocusTarget> focus)
        : MapContext(context), FocusOnTarget(focus)
    {
    }
    // Acted on once: coming back to the map does not repeat it.
    virtual bool IsSingleUsePayload() const { return false; }

    std::optional<Game::MapContext> MapContext;
    std::optional<FocusTarget> FocusOnTarget;  // else the map stays where it is
};

// Lets the player pick where the agent goes.
struct SetRelocationPayload : MapScreenPayload {
    SetRelocationPayload() : MapScreenPayload(Game::MapContext::None, std::nullopt) {}
    bool IsSingleUsePayload() const override { return true; }
};

// Offers to send the agent to a venue.
struct RelocateToVenuePayload : MapScreenPayload {
    explicit RelocateToVenuePayload(std::optional<Categories::Venue> venueData)
        : MapScreenPayload(Game::MapContext::None, std::nullopt), VenueData(std::move(venueData))
    {
    }
    bool IsSingleUsePayload() const override { return true; }

    std::optional<Categories::Venue> VenueData;
};

}  // namespace Game
