#pragma once
#include "core/utils/coordinates.h"
#include "engine/reactive/stream.h"
#include "engine/ui/input/button.h"

namespace Map {

// Where an indicator stands.
struct MarkerScreenPosition {
    float YAnchor = 0;  // 0 at the lower end of its edge, 1 at the upper
    bool IsLeftAlignment = false;
};

// Stands at the left or right edge of the screen, and points to a pin that is out of sight.
class MarkerPositionIndicator : public Engine::Button {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Behaviour, westItemsContainer)
    LAYOUT_PART(Engine::Behaviour, eastItemsContainer)
    LAYOUT_PART(Engine::Behaviour, directionIndicatorImage)  // points to the right while it is not turned

public:
    static constexpr float SIBLING_MARKER_POSITION_OFFSET = 0.1f;

    using Engine::Button::Button;

    // Both keep clear of the other indicator, if that is shown.
    void SetMarkerPosition(const Core::Coordinates& mapCoordinates, const Core::Coordinates& markerCoordinates,
                           const std::optional<MarkerScreenPosition>& sibling, float mapRotationDegrees);
    void SetStaticPosition(MarkerScreenPosition position, const std::optional<MarkerScreenPosition>& sibling);

    MarkerScreenPosition ScreenPosition;

private:
    void standAt(MarkerScreenPosition position, const std::optional<MarkerScreenPosition>& sibling);
};

// Shows the indicators of player and agent while their pins are off the screen. A tap on one centres the map there.
class MapMarkerPositionIndicatorsController : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Map::MarkerPositionIndicator, playerPositionIndicator)
    LAYOUT_PART(Map::MarkerPositionIndicator, agentPositionIndicator)

public:
    static constexpr MarkerScreenPosition StaticPlayerMarkerPosition{0.9f, false};

    using Engine::Behaviour::Behaviour;
    void UpdatePositionIndicator();

    // While set, that indicator is shown at the fixed spot, wherever its pin is.
    Engine::Property<bool> MockPlayerPositionIndicator{false};
    Engine::Property<bool> MockAgentPositionIndicator{false};

protected:
    void onCreated() override;
    void onEnabled() override;

private:
    struct Pin {
        bool isOnMap = false;
        Engine::Slot visibility;
    };

    Pin playerPin;
    Pin agentPin;
};

}  // namespace Map
