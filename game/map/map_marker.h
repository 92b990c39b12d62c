#pragma once
#include "core/utils/coordinates.h"
#include "game/map/venue_icon_payload.h"

#include <functional>
#include <memory>

// The models of markers. The map service gives each a view, chosen by its kind.
namespace Game {

// Where a marker stands, how it scales and what a tap does.
class IMapMarker {
public:
    explicit IMapMarker(Engine::Vector2d position) : Position(position) {}
    virtual ~IMapMarker() = default;

    // Its view's scale is the map's zoom divided by this.
    virtual float ScaleFactor() const { return 1; }
    virtual void OnClick() = 0;

    Engine::Vector2d Position;  // latitude, longitude
};
using MapMarkerPtr = std::shared_ptr<IMapMarker>;

class IIconMarker {
public:
    virtual ~IIconMarker() = default;
    virtual VenueIconPayload GetIcon() const = 0;
};

class IPremiumIconMarker {
public:
    virtual ~IPremiumIconMarker() = default;
    virtual PremiumVenueIconPayload GetIcon() const = 0;
};

// A pin.
class PositionMapMarker : public IMapMarker {
public:
    PositionMapMarker(Engine::Vector2d position, std::function<void()> onClickAction)
        : IMapMarker(position), onClick(std::move(onClickAction))
    {
    }
    void OnClick() override
    {
        if (onClick)
            onClick();
    }

private:
    std::function<void()> onClick;
};

class PlayerPositionMarker : public PositionMapMarker {
public:
    using PositionMapMarker::PositionMapMarker;
};

class AgentPositionMarker : public PositionMapMarker {
public:
    using PositionMapMarker::PositionMapMarker;
};

enum class AgentPathMarkerType : int { StartPoint = 0, EndPoint = 1 };

// An end of the agent's route. Both ends are of one kind: spawn them in one call.
class AgentPathMarkerData : public IMapMarker {
public:
    AgentPathMarkerData(const Core::Coordinates& coordinates, Game::AgentPathMarkerType type)
        : IMapMarker(coordinates), AgentPathMarkerType(type)
    {
    }
    float ScaleFactor() const override { return 10; }
    void OnClick() override {}

    const Game::AgentPathMarkerType AgentPathMarkerType;
};

}  // namespace Game
