#pragma once
#include "map/markers/marker.h"
#include "ui/avatars/player_avatar.h"

namespace Map {

// A pin, which tells whether it is on the screen.
class PositionMarker : public Map::Marker, public Game::IPositionMarker {
    Q_OBJECT
    QML_ELEMENT

public:
    using Marker::Marker;
    Engine::Stream<bool> OnVisibilityChange() const override { return isOnScreen; }

protected:
    void onDisabled() override;
    void onVisible() override;
    void onInvisible() override;

private:
    Engine::Property<bool> isOnScreen{false};
};

// Keeps an avatar on the picture and the level of the signed-in player. In its `components`.
class OwnAvatar : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT

public:
    using Engine::Behaviour::Behaviour;

protected:
    void onEnabled() override;
    void onDisabled() override;

private:
    Engine::CancellationSource loads;
};

}  // namespace Map
