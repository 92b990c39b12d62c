#pragma once
#include "engine/map/map_view.h"
#include "engine/object/layout_part.h"
#include "game/map/map_service.h"

namespace Pooling {
class Pool;
}

namespace Map {

namespace Markers {
class Marker;
}

// Gives marker models their views from the pools, and keeps these in their places while the camera moves. They stand
// below its own object. Of very many models the nearest get theirs first, over several frames; when the pools are used
// up, views go from markers out of sight to those that come into it.
class MarkersController : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::MapView, map)

public:
    static constexpr float MARKER_Y_POSITION = 10;
    static constexpr int MAX_REQUESTS_PER_FRAME = 10;  // refreshes of one spawn that run at once
    static constexpr int REFRESH_DELAY_MS = 1500;
    static constexpr int MOST_SHOWN = 16;  // of a pool in one frame: each may have to paint its texts

    using Engine::Behaviour::Behaviour;

    // Replaces all markers of the kind; a venue that has a view keeps it. Answers the views that are there at once. A
    // model without a kind of view is left out, with an error in the log.
    std::vector<Markers::IMarker*> Replace(Services::IMapService::MarkerKind kind,
                                           const std::vector<Services::Map::MapMarkerPtr>& models);
    void ClearAll();
    std::vector<Markers::IMarker*> ActiveMarkers() const;

    void UpdateMarkers(const Services::MapUpdateParams& args);
    bool AreMarkersClickable() const { return areMarkersClickable; }
    void UpdateMarkersCickable(bool value);  // sic

protected:
    void onFrame(float frameTime) override;

private:
    struct Waiting {
        Services::Map::MapMarkerPtr model;
        QString pool;
    };
    // What is left of a pool in this frame.
    struct Supply {
        enum { Untouched, Grown, OnlyOutOfSight, Nothing } state = Untouched;
        int given = 0;
    };
    using Refreshes = std::vector<std::function<Engine::Task<>()>>;

    std::vector<Markers::IMarker*> showWaiting();
    void show(Markers::Marker& marker, const Services::Map::MapMarkerPtr& model, Refreshes& refreshes);
    void sortWaiting();
    static void schedule(Refreshes refreshes);
    // Whether a view can be had without stalling the frame.
    bool hasView(const Waiting& next, Supply& supply);
    bool findView(const Waiting& next, const Pooling::Pool& pool, Supply& supply);
    bool isInSight(const Services::Map::IMapMarker& model) const;
    // Takes a view from a marker that nobody sees, which then waits for another.
    bool freeOne(const QString& pool);
    void putBack(Markers::Marker& marker);
    Markers::Marker* SpawnMarker(const Waiting& wanted);
    QVector3D placeOf(const Services::Map::IMapMarker& model) const;
    void place(Markers::Marker& marker) const;

    std::vector<Markers::Marker*> activeMarkers;
    std::vector<Waiting> waiting;
    std::map<QString, Supply> supplies;
    std::uint64_t frameOfSupplies = 0;
    bool isSettled = true;  // until the camera moves, nothing changes for those that wait
    Services::MapUpdateParams lastUpdate;
    bool areMarkersClickable = true;
};

}  // namespace Map
