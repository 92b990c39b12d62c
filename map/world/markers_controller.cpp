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

}  // namespace

std::vector<Markers::IMarker*> MarkersController::SpawnMarkers(const std::vector<Services::Map::MapMarkerPtr>& models)
{
    std::vector<Markers::IMarker*> spawned;
    std::vector<QueueTaskScheduler::JobFactory> refreshes;
    for (const Services::Map::MapMarkerPtr& model : models) {
        Markers::Marker* const marker = SpawnMarker(*model);
        if (!marker)
            continue;
        marker->Initialize({model, map->zoom()}, areMarkersClickable);
        place(*marker);
        spawned.push_back(marker);
        if (auto* const refreshable = dynamic_cast<Markers::IRefreshable*>(marker)) {
            refreshable->SetAbstractMap(map);
            refreshes.emplace_back([view = Engine::Ref(marker), refreshable] {
                return view ? refreshable->Refresh() : Engine::whenAll(std::vector<Engine::Task<>>());
            });
        }
    }
    if (!refreshes.empty())
        QueueTaskScheduler::ScheduleInQueueAsync(std::move(refreshes), MAX_REQUESTS_PER_FRAME, REFRESH_DELAY_MS);
    return spawned;
}

Markers::Marker* MarkersController::SpawnMarker(const Services::Map::IMapMarker& model)
{
    ObjectPoolManager* const pools = ObjectPoolManager::Instance();
    Pooling::PooledObject* const pooled = pools ? pools->GetObject(poolNameFor(&model)) : nullptr;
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
    // It may have been another marker's, which is out of sight.
    std::erase(activeMarkers, marker);
    activeMarkers.push_back(marker);
    marker->setParentObject(this);
    marker->setActive(true);
    return marker;
}

void MarkersController::Clear(Services::IMapService::MarkerKind kind)
{
    for (Markers::Marker* const marker : std::vector(activeMarkers)) {
        if (kind(*marker->Payload().Marker) && std::erase(activeMarkers, marker))
            ObjectPoolManager::Instance()->PutBack(*marker->pooledObject);
    }
}

void MarkersController::ClearAll()
{
    Clear([](const Services::Map::IMapMarker&) { return true; });
}

std::vector<Markers::IMarker*> MarkersController::ActiveMarkers() const
{
    return {activeMarkers.begin(), activeMarkers.end()};
}

void MarkersController::UpdateMarkers(const Services::MapUpdateParams& args)
{
    lastUpdate = args;
    for (Markers::Marker* const marker : activeMarkers)
        place(*marker);
}

void MarkersController::place(Markers::Marker& marker) const
{
    marker.Rotate(lastUpdate.CameraRotation);
    marker.Move(map->toWorld(marker.Payload().Marker->Position) + QVector3D(0, MARKER_Y_POSITION, 0));
    marker.Scale(lastUpdate.Zoom);
}

void MarkersController::UpdateMarkersCickable(bool value)
{
    areMarkersClickable = value;
    for (Markers::Marker* const marker : activeMarkers)
        marker->SetClickable(value);
}

}  // namespace Map
