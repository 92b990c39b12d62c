#pragma once
#include "engine/map/map_view.h"
#include "engine/object/layout_part.h"
#include "game/map/map_service.h"

namespace Map {

namespace Markers {
class Marker;
}

// Gives marker models their views from the pools, and keeps these in their places while the camera moves. They stand
// below its own object.
class MarkersController : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::MapView, map)

public:
    static constexpr float MARKER_Y_POSITION = 10;
    static constexpr int MAX_REQUESTS_PER_FRAME = 10;  // refreshes of one spawn that run at once
    static constexpr int REFRESH_DELAY_MS = 1500;

    using Engine::Behaviour::Behaviour;

    // A model for which there is no view is left out, with an error in the log.
    std::vector<Markers::IMarker*> SpawnMarkers(const std::vector<Services::Map::MapMarkerPtr>& models);
    void Clear(Services::IMapService::MarkerKind kind);
    void ClearAll();
    std::vector<Markers::IMarker*> ActiveMarkers() const;

    void UpdateMarkers(const Services::MapUpdateParams& args);
    bool AreMarkersClickable() const { return areMarkersClickable; }
    void UpdateMarkersCickable(bool value);

private:
    Markers::Marker* SpawnMarker(const Services::Map::IMapMarker& model);
    void place(Markers::Marker& marker) const;

    std::vector<Markers::Marker*> activeMarkers;
    Services::MapUpdateParams lastUpdate;
    bool areMarkersClickable = true;
};

}  // namespace Map
