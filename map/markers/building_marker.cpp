#include "map/markers/building_marker.h"

#include "core/cache/cache_service.h"
#include "core/config/artwork/premium_property_config.h"
#include "core/session/game_session.h"
#include "engine/device/platform.h"
#include "engine/map/map_view.h"
#include "engine/reactive/operators.h"
#include "engine/text/logging.h"
#include "game/map/nft_config.h"
#include "game/map/nft_service.h"
#include "map/venues/venue_map_markers.h"

using Engine::Log;
using Map::BuildingMapMarker;

namespace Map {
namespace {

// The tier's colour, as pale as a painted wall.
QColor wallColourOf(std::optional<qint32> tier)
{
    const auto* const config = Core::GameSession::Configs().GetConfig<Core::PremiumPropertyConfig>();
    const QColor colour(config ? config->PremiumPropertyAssetsByTier(tier.value_or(0)).TierColor : QString());
    return QColor::fromHsvF(colour.hsvHueF(), colour.hsvSaturationF() * 0.55f, 1);
}

}  // namespace

void BuildingMarker::onCreated()
{
    PremiumMarker::onCreated();
    buildingTrigger->entered.add([](Engine::MapFeature& feature) {
        if (feature.name() == QLatin1String("building"))
            feature.setDrawn(false);
    });
    buildingTrigger->clicked.add({this, &BuildingMarker::onMarkerClicked});
}

void BuildingMarker::Initialize(const Game::Payload& given, bool isClickable)
{
    PremiumMarker::Initialize(given, isClickable);
    const auto* const building = model<BuildingMapMarker>();
    isSpawnedFromNearby = building && building->IsSpawnedFromNearby;
    // Each new list of venues spawns all markers again; a model that stays the same must not blink.
    if (!building || building->Data.ID != venueOfModel) {
        venueOfModel.clear();
        meshFilter->clearMesh();
    }
    arrange();
}

void BuildingMarker::Move(const QVector3D& pos)
{
    ground = {pos.x(), 0, pos.z()};
    arrange();
}

void BuildingMarker::Scale(float zoom)
{
    PremiumMarker::Scale(zoom);
    currentZoom = zoom;
    arrange();
}

void BuildingMarker::arrange()
{
    meshFilter->setActive(currentZoom > SWITCH_ZOOM_POINT && isSpawnedFromNearby);
    buildingTrigger->object()->setActive(IsModelShown());
    const float scale = std::exp2(currentZoom - BASE_ZOOM) * initScale;
    meshFilter->transform.setPosition(ground);
    meshFilter->transform.setLocalScale({scale, scale, scale});
    buildingTrigger->get<Engine::WorldPlace>()->transform = meshFilter->transform;
    PremiumMarker::Move(ground + QVector3D(0, IsModelShown() ? modelHeight * scale : 0, 0));
}

Engine::Task<> BuildingMarker::Refresh()
{
    const auto building = std::dynamic_pointer_cast<BuildingMapMarker>(Payload().Marker);
    if (!building)
        co_return;
    if (const int memory = Engine::Platform::instance().memoryMegabytes; memory < MIN_MEMORY) {
        Log::info("System memory is too small too display 3d buildings {0}", memory);
        co_return;
    }
    co_await loads.StartNow([this, building] { return load(building); });
}

Engine::Task<bool> BuildingMarker::load(Building building)
{
    const std::optional<Game::NFT::Venue> record = co_await getBuilding(building->Data.ID, building->Data.Name);
    if (Payload().Marker != building)
        co_return true;
    if (!record) {
        Log::error("Response for {0} is null!", building->Data.ID);
        co_return false;
    }
    setTransform(*record);
    if (record->ModelsURL.isEmpty() || venueOfModel == building->Data.ID)
        co_return true;

    const auto request = Core::GameSession::ServerConnection->CreateGetByteArray(record->ModelsURL.last(), {});
    const auto answer = co_await service<Core::ICacheService>()->GetMesh(request);
    if (Payload().Marker != building || !answer)
        co_return true;
    if (!answer->Flag)
        co_return false;
    venueOfModel = building->Data.ID;
    showMesh(*answer->Content->Data(), wallColourOf(building->Data.NftTier));
    co_return true;
}

Engine::Task<std::optional<Game::NFT::Venue>> BuildingMarker::getBuilding(QString id, QString name)
{
    // The start asks for all records together, until they have come.
    co_await Engine::firstOf(Game::NFTConfig::Markers().stream());
    const auto response = co_await service<Game::INFTService>()->GetVenue(id, {});
    if (response.HasNoErrors())
        co_return response.Content;
    Log::error("Not downloaded data from building: {0}, {1}", id, name);
    co_return std::nullopt;
}

void BuildingMarker::setTransform(const Game::NFT::Venue& record)
{
    initScale = float(record.Scale) * SCALE_FACTOR;
    meshFilter->transform.setLocalEuler({0, 180 - 2 * record.RotationRadians, 0});
    Payload().Marker->Position = {record.Latitude, record.Longitude};
    Move(map ? map->toWorld(Payload().Marker->Position) : ground);
}

void BuildingMarker::showMesh(const Engine::MeshData& mesh, const QColor& colour)
{
    meshFilter->setMesh(mesh.points, mesh.indices, colour);
    QVector3D reach;
    for (const QVector3D& point : mesh.points) {
        for (int axis = 0; axis < 3; ++axis)
            reach[axis] = std::max(reach[axis], std::abs(point[axis]));
    }
    modelHeight = reach.y();
    // Flat, so that it stands in the way of no other marker.
    buildingTrigger->setShape(Engine::BoxShape{{}, {2 * reach.x(), 1, 2 * reach.z()}});
    arrange();
}

}  // namespace Map
