/*
 * Shows marker models on views borrowed from pools. Replace keeps the views of venues that stay,
 * puts the others back and queues the remaining models by pool. The queues are served nearest
 * first, at once and then frame by frame while something waits, within a supply that is renewed
 * each frame. When a pool is full, a view that is off the screen can be taken from its model,
 * which then waits again. Camera updates place the shown markers and give the waiting ones another
 * chance.
 */
#include "map/world/markers_controller.h"

#include "core/config/artwork/chests_config.h"
#include "core/session/game_session.h"
#include "engine/text/logging.h"
#include "map/markers/chest_marker.h"
#include "map/pools/object_pool_manager.h"
#include "map/venues/venue_map_markers.h"
#include "server/request/request_scheduler.h"

#include <QFileInfo>

using Engine::Log;
using Map::ObjectPoolManager;
using Server::QueueTaskScheduler;

namespace Map {
namespace {

// As the layouts of the markers name their pools.
QString poolNameFor(const Game::IMapMarker* model)
{
    if (dynamic_cast<const AreaMapMarker*>(model))
        return QStringLiteral("AreaMarker");
    if (dynamic_cast<const NonNftPremiumMapMarker*>(model))
        return QStringLiteral("NonNftPremiumMarker");
    if (dynamic_cast<const BuildingMapMarker*>(model))
        return QStringLiteral("BuildingMarker");
    if (dynamic_cast<const VenueMapMarker*>(model))
        return QStringLiteral("VenueMarker");
    if (dynamic_cast<const ChestMapMarker*>(model)) {
        const auto* const config = Core::GameSession::Configs().GetConfig<Core::ChestsConfig>();
        // The pool is named after the configured file without its folder and extension:
        // some/path/Chest.qml would give Chest.
        return config ? QFileInfo(config->Chest).baseName() : QString();
    }
    if (dynamic_cast<const Game::AgentPositionMarker*>(model))
        return QStringLiteral("AgentPin");
    if (const auto* const end = dynamic_cast<const Game::AgentPathMarkerData*>(model)) {
        const bool isStart = end->AgentPathMarkerType == Game::AgentPathMarkerType::StartPoint;
        return isStart ? QStringLiteral("RouteStart") : QStringLiteral("RouteEnd");
    }
    // Whatever matches no case above ends up here, so a new kind of marker needs its own case.
    return QStringLiteral("PlayerPin");
}

// Empty for what is no venue.
QString venueOf(const Game::IMapMarker& model)
{
    const auto* const venue = dynamic_cast<const PropertyMapMarker*>(&model);
    return venue ? venue->Data.ID : QString();
}

}  // namespace

std::vector<Game::IMarker*> MarkersController::Replace(Game::IMapService::MarkerKind kind,
                                                       const std::vector<Game::MapMarkerPtr>& models)
{
    // Waiting models of this kind are outdated by the new list and would otherwise still be shown
    // later.
    for (Queue& queue : queues)
        std::erase_if(queue.waiting, [&](const Waiting& one) { return kind(*one.model); });
    // More than one view may show the same venue. With two views and one model of a venue, take
    // reuses one view and the other is put back below.
    QMultiHash<QString, Marker*> views;
    // Loops over a copy, because putBack removes from activeMarkers.
    for (Marker* const marker : std::vector(activeMarkers)) {
        const Game::IMapMarker& model = *marker->Payload().Marker;
        if (!kind(model))
            continue;
        if (const QString venue = venueOf(model); !venue.isEmpty())
            views.insert(venue, marker);
        else
            putBack(*marker);
    }
    std::vector<Game::IMarker*> shown;
    Refreshes refreshes;
    for (const Game::MapMarkerPtr& model : models) {
        // Non-venues have an empty ID, which is never inserted above, so they go to the queue.
        if (Marker* const view = views.take(venueOf(*model))) {
            show(*view, model, refreshes);
            shown.push_back(view);
        } else {
            queueOf(poolNameFor(model.get())).Add(model);
        }
    }
    // Has to happen before the queues are served, so that these views are free for the waiting
    // models.
    for (Marker* const unused : std::as_const(views))
        putBack(*unused);
    schedule(std::move(refreshes));
    // Those of other kinds may have had to wait until now.
    std::ranges::copy_if(showWaiting(), std::back_inserter(shown),
                         [&](const Game::IMarker* view) { return kind(*view->Payload().Marker); });
    // Can be shorter than models: the rest waits for a later frame.
    return shown;
}

void MarkersController::onFrame(float frameTime)
{
    Behaviour::onFrame(frameTime);
    // Once a full pass has shown nothing, trying again is pointless until the camera moves or the
    // markers are replaced.
    if (!isSettled)
        showWaiting();
}

std::vector<Game::IMarker*> MarkersController::showWaiting()
{
    std::vector<Game::IMarker*> shown;
    Refreshes refreshes;
    const std::uint64_t frame = Engine::MainLoop::instance().frameNumber();
    // Several calls in one frame, such as one Replace per kind, share a single supply.
    const bool isFirstOfFrame = std::exchange(frameOfSupplies, frame) != frame;
    for (Queue& queue : queues) {
        if (isFirstOfFrame)
            queue.supply = {};
        showNearest(queue, shown, refreshes);
    }
    schedule(std::move(refreshes));
    // A later pass in the same frame may have found the supply spent, so its empty result proves
    // nothing.
    isSettled = isFirstOfFrame && shown.empty();
    // Frames are needed only while a model waits.
    setTicking(std::ranges::any_of(queues, [](const Queue& queue) { return !queue.waiting.empty(); }));
    return shown;
}

void MarkersController::showNearest(Queue& queue, std::vector<Game::IMarker*>& shown, Refreshes& refreshes)
{
    queue.SortAround(lastUpdate.Coords);
    bool hasTaken = false;
    // Those that give up their views meanwhile join behind.
    for (std::size_t i = 0; i < queue.waiting.size() && !queue.supply.IsUsedUp(); ++i) {
        // May append to this very vector through freeOne, which is why the loop uses an index and
        // takes no reference to an element.
        if (!hasView(*queue.waiting[i].model, queue))
            continue;
        hasTaken = true;
        // The emptied entry stays until the loop ends, so the indices hold. If no view can be
        // spawned the model is dropped, and the error isn't repeated each frame.
        const Game::MapMarkerPtr model = std::exchange(queue.waiting[i].model, nullptr);
        if (Marker* const marker = spawnMarker(queue.pool)) {
            show(*marker, model, refreshes);
            shown.push_back(marker);
        }
    }
    if (hasTaken)
        std::erase_if(queue.waiting, [](const Waiting& one) { return !one.model; });
}

void MarkersController::show(Marker& marker, const Game::MapMarkerPtr& model, Refreshes& refreshes)
{
    // Comes before place, which reads the position from the payload set here.
    marker.Initialize({model, map->zoom()}, areMarkersClickable);
    place(marker);
    if (auto* const refreshable = dynamic_cast<Game::IRefreshable*>(&marker)) {
        refreshable->SetAbstractMap(map);
        // The request runs later, when the view may be gone; it then ends as an empty task.
        refreshes.emplace_back([view = Engine::Ref(&marker), refreshable] {
            return view ? refreshable->Refresh() : Engine::whenAll(std::vector<Engine::Task<>>());
        });
    }
}

void MarkersController::schedule(Refreshes refreshes)
{
    if (!refreshes.empty())
        QueueTaskScheduler::ScheduleInQueueAsync(std::move(refreshes), MAX_REQUESTS_PER_FRAME, REFRESH_DELAY_MS,
                                                 refreshing);
}

MarkersController::Queue& MarkersController::queueOf(const QString& pool)
{
    const auto known = std::ranges::find(queues, pool, &Queue::pool);
    return known == queues.end() ? queues.emplace_back(Queue{.pool = pool}) : *known;
}

void MarkersController::Queue::Add(Game::MapMarkerPtr model)
{
    waiting.push_back({std::move(model)});
    // Forces a new sort even if the middle has not moved.
    sortedAround.reset();
}

void MarkersController::Queue::SortAround(Engine::Vector2d middle)
{
    if (sortedAround == middle)
        return;
    sortedAround = middle;
    const double stretch = Engine::stretchAt(middle.x);
    for (Waiting& one : waiting) {
        const Engine::Vector2d& at = one.model->Position;
        // Degrees east are scaled to match those north. With a stretch of 2, a marker 0.02 to the
        // east counts as 0.01 and comes before one 0.015 to the north. Squared distances are
        // enough for sorting, and the stable sort keeps equals in order of arrival.
        const double north = at.x - middle.x, east = (at.y - middle.y) / stretch;
        one.distance = north * north + east * east;
    }
    std::ranges::stable_sort(waiting, {}, &Waiting::distance);
}

bool MarkersController::hasView(const Game::IMapMarker& next, Queue& queue)
{
    const ObjectPoolManager* const pools = ObjectPoolManager::Instance();
    const Pool* const pool = pools ? pools->Find(queue.pool) : nullptr;
    if (!pool)
        return true;  // spawnMarker says that there is none
    const bool isFound = findView(next, *pool, queue);
    queue.supply.given += isFound;
    return isFound;
}

// Decides whether the next model may have a view, and moves the supply from ready views, through
// growing the pool, to taking views from others. With two ready views in a pool that may still
// grow, models one and two take those, the third lets the pool grow, and the fourth waits for the
// next frame.
bool MarkersController::findView(const Game::IMapMarker& next, const Pool& pool, Queue& queue)
{
    Supply& supply = queue.supply;
    if (supply.state == Supply::Untouched || supply.state == Supply::Grown) {
        if (pool.IsReady())
            return true;
        // The exchange allows one growth per frame and queue; the second time it yields Grown and
        // falls through.
        if (!pool.IsFull() && std::exchange(supply.state, Supply::Grown) == Supply::Untouched)
            return true;
        supply.state = pool.IsFull() ? Supply::OnlyOutOfSight : Supply::Nothing;
    }
    // Only a model in sight may take another's view. The model that lost it is out of sight, so it
    // can't take one back in the same pass.
    if (supply.state == Supply::Nothing || !isInSight(next))
        return false;
    if (!freeOne(queue))
        supply.state = Supply::Nothing;
    return supply.state != Supply::Nothing;
}

bool MarkersController::isInSight(const Game::IMapMarker& model) const
{
    const Engine::Camera* const camera = Engine::Camera::main();
    if (!camera)
        return false;
    const Engine::Lens lens = camera->lens();
    const QVector3D at = lens.toScreen(placeOf(model));
    // A point behind the camera could still project into the screen's rectangle, hence the test of
    // z.
    return at.z() > 0 && QRectF(QPointF(), lens.screen()).contains(at.toPointF());
}

bool MarkersController::freeOne(Queue& queue)
{
    const auto unseen = std::ranges::find_if(activeMarkers, [&](const Marker* marker) {
        // Both tests are needed, because isInSight looks at a single point and the view may still
        // reach onto the screen.
        return marker->pooledObject->PoolName == queue.pool && !marker->visibilityTrigger->isOnScreen()
               && !isInSight(*marker->Payload().Marker);
    });
    if (unseen == activeMarkers.end())
        return false;
    // The model is queued before its view is given back, so it will be shown again when its turn
    // comes.
    queue.Add((*unseen)->Payload().Marker);
    putBack(**unseen);
    return true;
}

void MarkersController::putBack(Marker& marker)
{
    // Only an active marker is returned, so a second call for the same one does nothing.
    if (std::erase(activeMarkers, &marker))
        ObjectPoolManager::Instance()->PutBack(*marker.pooledObject);
}

// Returns a view that is active but still has its old payload or none. The caller must pass it to
// show before anything places it or reads its model.
Marker* MarkersController::spawnMarker(const QString& pool)
{
    ObjectPoolManager* const pools = ObjectPoolManager::Instance();
    PooledObject* const pooled = pools ? pools->GetObject(pool) : nullptr;
    if (!pooled) {
        Log::error(QStringLiteral("No prefab to spawn from pool!") + name());
        return nullptr;
    }
    auto* const marker = pooled->get<Marker>();
    if (!marker) {
        Log::error("No marker component on prefab");
        pools->PutBack(*pooled);
        return nullptr;
    }
    activeMarkers.push_back(marker);
    marker->setParentObject(this);
    marker->setActive(true);
    return marker;
}

void MarkersController::ClearAll()
{
    queues.clear();
    for (Marker* const marker : std::vector(activeMarkers))
        putBack(*marker);
}

std::vector<Game::IMarker*> MarkersController::ActiveMarkers() const
{
    return {activeMarkers.begin(), activeMarkers.end()};
}

void MarkersController::UpdateMarkers(const Game::MapUpdateParams& args)
{
    lastUpdate = args;
    // A new middle changes both the order of the queues and what is in sight, so waiting models
    // are tried again in the next frame.
    isSettled = false;
    for (Marker* const marker : activeMarkers)
        place(*marker);
}

QVector3D MarkersController::placeOf(const Game::IMapMarker& model) const
{
    return map->toWorld(model.Position) + QVector3D(0, MARKER_Y_POSITION, 0);
}

void MarkersController::place(Marker& marker) const
{
    marker.Rotate(lastUpdate.CameraRotation);
    marker.Move(placeOf(*marker.Payload().Marker));
    marker.Scale(lastUpdate.Zoom);
}

void MarkersController::UpdateMarkersClickable(bool value)
{
    // Kept for markers shown later, which get it in show.
    areMarkersClickable = value;
    for (Marker* const marker : activeMarkers)
        marker->SetClickable(value);
}

}  // namespace Map
