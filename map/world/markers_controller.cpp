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
using Pooling::ObjectPoolManager;
using Server::Auxiliary::QueueTaskScheduler;

namespace Map {
namespace {

// As the layouts of the markers name their pools.
QString poolNameFor(const Services::Map::IMapMarker* model)
{
    namespace Kinds = Services::Map::Markers;
    if (dynamic_cast<const Kinds::Properties::AreaMapMarker*>(model))
        return QStringLiteral("AreaMarker");
    if (dynamic_cast<const Kinds::Properties::NonNftPremiumMapMarker*>(model))
        return QStringLiteral("NonNftPremiumMarker");
    if (dynamic_cast<const Kinds::Properties::BuildingMapMarker*>(model))
        return QStringLiteral("BuildingMarker");
    if (dynamic_cast<const Kinds::Properties::VenueMapMarker*>(model))
        return QStringLiteral("VenueMarker");
    if (dynamic_cast<const Kinds::Chests::ChestMapMarker*>(model)) {
        const auto* const config = GameSession::configs().GetConfig<Config::ChestsConfig>();
        return config ? QFileInfo(config->Chest).baseName() : QString();
    }
    if (dynamic_cast<const Kinds::AgentPositionMarker*>(model))
        return QStringLiteral("AgentPin");
    if (const auto* const end = dynamic_cast<const Kinds::AgentPathMarkerData*>(model)) {
        const bool isStart = end->AgentPathMarkerType == Kinds::AgentPathMarkerType::StartPoint;
        return isStart ? QStringLiteral("RouteStart") : QStringLiteral("RouteEnd");
    }
    return QStringLiteral("PlayerPin");
}

// Empty for what is no venue.
QString venueOf(const Services::Map::IMapMarker& model)
{
    const auto* const venue = dynamic_cast<const Services::Map::Markers::Properties::PropertyMapMarker*>(&model);
    return venue ? venue->Data.ID : QString();
}

}  // namespace

std::vector<Markers::IMarker*> MarkersController::Replace(Services::IMapService::MarkerKind kind,
                                                          const std::vector<Services::Map::MapMarkerPtr>& models)
{
    for (Queue& queue : queues)
        std::erase_if(queue.waiting, [&](const Waiting& one) { return kind(*one.model); });
    QMultiHash<QString, Markers::Marker*> views;
    for (Markers::Marker* const marker : std::vector(activeMarkers)) {
        const Services::Map::IMapMarker& model = *marker->Payload().Marker;
        if (!kind(model))
            continue;
        if (const QString venue = venueOf(model); !venue.isEmpty())
            views.insert(venue, marker);
        else
            putBack(*marker);
    }
    std::vector<Markers::IMarker*> shown;
    Refreshes refreshes;
    for (const Services::Map::MapMarkerPtr& model : models) {
        if (Markers::Marker* const view = views.take(venueOf(*model))) {
            show(*view, model, refreshes);
            shown.push_back(view);
        } else {
            queueOf(poolNameFor(model.get())).add(model);
        }
    }
    for (Markers::Marker* const unused : std::as_const(views))
        putBack(*unused);
    schedule(std::move(refreshes));
    // Those of other kinds may have had to wait until now.
    std::ranges::copy_if(showWaiting(), std::back_inserter(shown),
                         [&](const Markers::IMarker* view) { return kind(*view->Payload().Marker); });
    return shown;
}

void MarkersController::onFrame(float frameTime)
{
    Behaviour::onFrame(frameTime);
    if (!isSettled)
        showWaiting();
}

std::vector<Markers::IMarker*> MarkersController::showWaiting()
{
    std::vector<Markers::IMarker*> shown;
    Refreshes refreshes;
    const std::uint64_t frame = Engine::MainLoop::instance().frameNumber();
    const bool isFirstOfFrame = std::exchange(frameOfSupplies, frame) != frame;
    for (Queue& queue : queues) {
        if (isFirstOfFrame)
            queue.supply = {};
        showNearest(queue, shown, refreshes);
    }
    schedule(std::move(refreshes));
    isSettled = isFirstOfFrame && shown.empty();
    setTicking(std::ranges::any_of(queues, [](const Queue& queue) { return !queue.waiting.empty(); }));
    return shown;
}

void MarkersController::showNearest(Queue& queue, std::vector<Markers::IMarker*>& shown, Refreshes& refreshes)
{
    queue.sortAround(lastUpdate.Coords);
    bool hasTaken = false;
    // Those that give up their views meanwhile join behind.
    for (std::size_t i = 0; i < queue.waiting.size() && !queue.supply.isUsedUp(); ++i) {
        if (!hasView(*queue.waiting[i].model, queue))
            continue;
        hasTaken = true;
        const Services::Map::MapMarkerPtr model = std::exchange(queue.waiting[i].model, nullptr);
        if (Markers::Marker* const marker = SpawnMarker(queue.pool)) {
            show(*marker, model, refreshes);
            shown.push_back(marker);
        }
    }
    if (hasTaken)
        std::erase_if(queue.waiting, [](const Waiting& one) { return !one.model; });
}

void MarkersController::show(Markers::Marker& marker, const Services::Map::MapMarkerPtr& model, Refreshes& refreshes)
{
    marker.Initialize({model, map->zoom()}, areMarkersClickable);
    place(marker);
    if (auto* const refreshable = dynamic_cast<Markers::IRefreshable*>(&marker)) {
        refreshable->SetAbstractMap(map);
        refreshes.emplace_back([view = Engine::Ref(&marker), refreshable] {
            return view ? refreshable->Refresh() : Engine::whenAll(std::vector<Engine::Task<>>());
        });
    }
}

void MarkersController::schedule(Refreshes refreshes)
{
    if (!refreshes.empty())
        QueueTaskScheduler::ScheduleInQueueAsync(std::move(refreshes), MAX_REQUESTS_PER_FRAME, REFRESH_DELAY_MS);
}

MarkersController::Queue& MarkersController::queueOf(const QString& pool)
{
    const auto known = std::ranges::find(queues, pool, &Queue::pool);
    return known == queues.end() ? queues.emplace_back(Queue{.pool = pool}) : *known;
}

void MarkersController::Queue::add(Services::Map::MapMarkerPtr model)
{
    waiting.push_back({std::move(model)});
    sortedAround.reset();
}

void MarkersController::Queue::sortAround(Engine::Vector2d middle)
{
    if (sortedAround == middle)
        return;
    sortedAround = middle;
    const double stretch = Engine::stretchAt(middle.x);
    for (Waiting& one : waiting) {
        const Engine::Vector2d& at = one.model->Position;
        const double north = at.x - middle.x, east = (at.y - middle.y) / stretch;
        one.distance = north * north + east * east;
    }
    std::ranges::stable_sort(waiting, {}, &Waiting::distance);
}

bool MarkersController::hasView(const Services::Map::IMapMarker& next, Queue& queue)
{
    const ObjectPoolManager* const pools = ObjectPoolManager::Instance();
    const Pooling::Pool* const pool = pools ? pools->find(queue.pool) : nullptr;
    if (!pool)
        return true;  // SpawnMarker says that there is none
    const bool isFound = findView(next, *pool, queue);
    queue.supply.given += isFound;
    return isFound;
}

bool MarkersController::findView(const Services::Map::IMapMarker& next, const Pooling::Pool& pool, Queue& queue)
{
    Supply& supply = queue.supply;
    if (supply.state == Supply::Untouched || supply.state == Supply::Grown) {
        if (pool.IsReady())
            return true;
        if (!pool.IsFull() && std::exchange(supply.state, Supply::Grown) == Supply::Untouched)
            return true;
        supply.state = pool.IsFull() ? Supply::OnlyOutOfSight : Supply::Nothing;
    }
    if (supply.state == Supply::Nothing || !isInSight(next))
        return false;
    if (!freeOne(queue))
        supply.state = Supply::Nothing;
    return supply.state != Supply::Nothing;
}

bool MarkersController::isInSight(const Services::Map::IMapMarker& model) const
{
    const Engine::Camera* const camera = Engine::Camera::main();
    if (!camera)
        return false;
    const Engine::Lens lens = camera->lens();
    const QVector3D at = lens.toScreen(placeOf(model));
    return at.z() > 0 && QRectF(QPointF(), lens.screen()).contains(at.toPointF());
}

bool MarkersController::freeOne(Queue& queue)
{
    const auto unseen = std::ranges::find_if(activeMarkers, [&](const Markers::Marker* marker) {
        return marker->pooledObject->PoolName == queue.pool && !marker->visibilityTrigger->isOnScreen()
               && !isInSight(*marker->Payload().Marker);
    });
    if (unseen == activeMarkers.end())
        return false;
    queue.add((*unseen)->Payload().Marker);
    putBack(**unseen);
    return true;
}

void MarkersController::putBack(Markers::Marker& marker)
{
    if (std::erase(activeMarkers, &marker))
        ObjectPoolManager::Instance()->PutBack(*marker.pooledObject);
}

Markers::Marker* MarkersController::SpawnMarker(const QString& pool)
{
    ObjectPoolManager* const pools = ObjectPoolManager::Instance();
    Pooling::PooledObject* const pooled = pools ? pools->GetObject(pool) : nullptr;
    if (!pooled) {
        Log::error(QStringLiteral("No prefab to spawn from pool!") + name());
        return nullptr;
    }
    auto* const marker = pooled->get<Markers::Marker>();
    if (!marker) {
        Log::error(QStringLiteral("No marker component on prefab"));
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
    for (Markers::Marker* const marker : std::vector(activeMarkers))
        putBack(*marker);
}

std::vector<Markers::IMarker*> MarkersController::ActiveMarkers() const
{
    return {activeMarkers.begin(), activeMarkers.end()};
}

void MarkersController::UpdateMarkers(const Services::MapUpdateParams& args)
{
    lastUpdate = args;
    isSettled = false;
    for (Markers::Marker* const marker : activeMarkers)
        place(*marker);
}

QVector3D MarkersController::placeOf(const Services::Map::IMapMarker& model) const
{
    return map->toWorld(model.Position) + QVector3D(0, MARKER_Y_POSITION, 0);
}

void MarkersController::place(Markers::Marker& marker) const
{
    marker.Rotate(lastUpdate.CameraRotation);
    marker.Move(placeOf(*marker.Payload().Marker));
    marker.Scale(lastUpdate.Zoom);
}

void MarkersController::UpdateMarkersCickable(bool value)
{
    areMarkersClickable = value;
    for (Markers::Marker* const marker : activeMarkers)
        marker->SetClickable(value);
}

}  // namespace Map
