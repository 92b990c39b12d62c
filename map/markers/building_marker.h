#pragma once
#include "core/utils/retry.h"
#include "engine/assets/mesh_data.h"
#include "engine/map/world_drawing.h"
#include "map/markers/venue_markers.h"

namespace Game::NFT {
struct Venue;
}
namespace Map {
class BuildingMapMarker;
}

namespace Map {

// A landmark. From close by it stands on the map as a model, in place of the map's own buildings there, and its icon
// floats above the roof.
class BuildingMarker : public Map::PremiumMarker, public Game::IRefreshable {
    Q_OBJECT
    QML_NAMED_ELEMENT(BuildingMarkerView)
    LAYOUT_PART(Engine::WorldModel, meshFilter)
    // On the ground under the model, with a WorldPlace of its own.
    LAYOUT_PART(Engine::Collider, buildingTrigger)

public:
    static constexpr float SWITCH_ZOOM_POINT = 16;
    static constexpr float SCALE_FACTOR = 1.36f;
    static constexpr float BASE_ZOOM = 17.5f;
    static constexpr int MIN_MEMORY = 2048;  // megabytes

    using PremiumMarker::PremiumMarker;

    void Initialize(const Game::Payload& given, bool isClickable) override;
    void Move(const QVector3D& pos) override;
    void Scale(float zoom) override;
    void SetAbstractMap(Engine::MapView* view) override { map = view; }
    // Loads the landmark's record and model, again and again until they have come. What comes after the view was given
    // another venue is dropped.
    Engine::Task<> Refresh() override;

    bool IsModelShown() const { return meshFilter->isActive() && meshFilter->hasMesh(); }

protected:
    void onCreated() override;

private:
    using Building = std::shared_ptr<BuildingMapMarker>;

    // Answers whether there is nothing more to wait for.
    Engine::Task<bool> load(Building building);
    Engine::Task<std::optional<Game::NFT::Venue>> getBuilding(QString id, QString name);
    void setTransform(const Game::NFT::Venue& record);
    void showMesh(const Engine::MeshData& mesh, const QColor& colour);
    void arrange();

    Engine::MapView* map = nullptr;
    QString venueOfModel;
    QVector3D ground;
    float modelHeight = 0;
    float initScale = SCALE_FACTOR;
    float currentZoom = 0;
    bool isSpawnedFromNearby = false;
    Core::Retry loads;
};

}  // namespace Map
