#pragma once
#include "engine/map/map_view.h"
#include "engine/object/layout_part.h"
#include "game/map/map_service.h"

namespace Map {
class Pool;
}

namespace Map {

class Marker;

// Gives marker models their views from the pools, and keeps these in their places while the camera moves. They stand
// below its own object. Of very many models the nearest get theirs first, over several frames; when the pools are used
// up, views go from markers out of sight to those that come into it.
class MarkersController : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::MapView, map)

public:
    static constexpr float MARKER_Y_POSITION = 10;
    static constexpr int MAX_REQUESTS_PER_FRAME = 10;  // refreshes that run at once, over all frames
    static constexpr int REFRESH_DELAY_MS = 1500;
    static constexpr int MOST_SHOWN = 16;  // of a pool in one frame: each may have to paint its texts

    using Engine::Behaviour::Behaviour;

    // Replaces all markers of the kind; a venue that has a view keeps it. Answers the views that are there at once. A
    // model without a kind of view is left out, with an error in the log.
    std::vector<Game::IMarker*> Replace(Game::IMapService::MarkerKind kind,
                                        const std::vector<Game::MapMarkerPtr>& models);
    void ClearAll();
    std::vector<Game::IMarker*> ActiveMarkers() const;

    void UpdateMarkers(const Game::MapUpdateParams& args);
    bool AreMarkersClickable() const { return areMarkersClickable; }
    void UpdateMarkersClickable(bool value);

protected:
    void onFrame(float frameTime) override;

private:
    struct Waiting {
        Game::MapMarkerPtr model;
        double distance = 0;
    };
    // What is left of a pool in this frame.
    struct Supply {
        enum { Untouched, Grown, OnlyOutOfSight, Nothing } state = Untouched;
        int given = 0;
        bool IsUsedUp() const { return state == Nothing || given == MOST_SHOWN; }
    };
    // Those that wait for a view of one pool. There may be many thousands.
    struct Queue {
        void Add(Game::MapMarkerPtr model);
        // The nearest to the middle of the map come first.
        void SortAround(Engine::Vector2d middle);

        QString pool;
        std::vector<Waiting> waiting;
        std::optional<Engine::Vector2d> sortedAround;  // nothing while some have come since
        Supply supply;
    };
    Queue& queueOf(const QString& pool);
    using Refreshes = std::vector<std::function<Engine::Task<>()>>;

    std::vector<Game::IMarker*> showWaiting();
    void showNearest(Queue& queue, std::vector<Game::IMarker*>& shown, Refreshes& refreshes);
    void show(Marker& marker, const Game::MapMarkerPtr& model, Refreshes& refreshes);
    void schedule(Refreshes refreshes);
    // Whether a view can be had without stalling the frame.
    bool hasView(const Game::IMapMarker& next, Queue& queue);
    bool findView(const Game::IMapMarker& next, const Pool& pool, Queue& queue);
    bool isInSight(const Game::IMapMarker& model) const;
    // Takes a view from a marker that nobody sees, which then waits for another.
    bool freeOne(Queue& queue);
    void putBack(Marker& marker);
    Marker* spawnMarker(const QString& pool);
    QVector3D placeOf(const Game::IMapMarker& model) const;
    void place(Marker& marker) const;

    std::vector<Marker*> activeMarkers;
    std::vector<Queue> queues;
    std::uint64_t frameOfSupplies = 0;
    bool isSettled = true;  // until the camera moves, nothing changes for those that wait
    Game::MapUpdateParams lastUpdate;
    bool areMarkersClickable = true;
    const std::shared_ptr<int> refreshing = std::make_shared<int>(0);
};

}  // namespace Map
