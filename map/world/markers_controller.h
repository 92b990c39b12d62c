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
        double distance = 0;
    };
    // What is left of a pool in this frame.
    struct Supply {
        enum { Untouched, Grown, OnlyOutOfSight, Nothing } state = Untouched;
        int given = 0;
        bool isUsedUp() const { return state == Nothing || given == MOST_SHOWN; }
    };
    // Those that wait for a view of one pool. There may be many thousands.
    struct Queue {
        void add(Services::Map::MapMarkerPtr model);
        // The nearest to the middle of the map come first.
        void sortAround(Engine::Vector2d middle);

        QString pool;
        std::vector<Waiting> waiting;
        std::optional<Engine::Vector2d> sortedAround;  // nothing while some have come since
        Supply supply;
    };
    Queue& queueOf(const QString& pool);
    using Refreshes = std::vector<std::function<Engine::Task<>()>>;

    std::vector<Markers::IMarker*> showWaiting();
    void showNearest(Queue& queue, std::vector<Markers::IMarker*>& shown, Refreshes& refreshes);
    void show(Markers::Marker& marker, const Services::Map::MapMarkerPtr& model, Refreshes& refreshes);
    static void schedule(Refreshes refreshes);
    // Whether a view can be had without stalling the frame.
    bool hasView(const Services::Map::IMapMarker& next, Queue& queue);
    bool findView(const Services::Map::IMapMarker& next, const Pooling::Pool& pool, Queue& queue);
    bool isInSight(const Services::Map::IMapMarker& model) const;
    // Takes a view from a marker that nobody sees, which then waits for another.
    bool freeOne(Queue& queue);
    void putBack(Markers::Marker& marker);
    Markers::Marker* SpawnMarker(const QString& pool);
    QVector3D placeOf(const Services::Map::IMapMarker& model) const;
    void place(Markers::Marker& marker) const;

    std::vector<Markers::Marker*> activeMarkers;
    std::vector<Queue> queues;
    std::uint64_t frameOfSupplies = 0;
    bool isSettled = true;  // until the camera moves, nothing changes for those that wait
    Services::MapUpdateParams lastUpdate;
    bool areMarkersClickable = true;
};

}  // namespace Map
