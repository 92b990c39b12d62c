#pragma once
#include "engine/map/collider.h"
#include "engine/map/world_place.h"
#include "engine/object/layout_part.h"
#include "game/map/marker_view.h"
#include "map/pools/pooled_object.h"

namespace Map {

// What stands on the map for a marker model, upright and facing the camera. Its object counts as taken while it is on
// the screen, and shows its icon only then.
class Marker : public Engine::Behaviour, public Game::IMarker {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::WorldPlace, visibilityTrigger)
    LAYOUT_PART(Map::PooledObject, pooledObject)
    LAYOUT_PART(Engine::Behaviour, markerIcon)
    OPTIONAL_PART(Engine::Collider, collider)
    // The name of its venue, for those who read the screen.
    Q_PROPERTY(QString text READ venueName FINAL)

public:
    using Engine::Behaviour::Behaviour;

    void Initialize(const Game::Payload& given, bool isClickable) override;
    // Keeps its height.
    void SetPosition(const QVector3D& position, Engine::Vector2d coords) override;
    void Move(const QVector3D& pos) override { visibilityTrigger->transform.setPosition(pos); }
    void Rotate(const QVector3D& rot) override { visibilityTrigger->transform.setLocalEuler(rot); }
    void Scale(float zoom) override { setWorldScale(zoom / payload.Marker->ScaleFactor()); }
    void SetClickable(bool isClickable) override { clickable = isClickable; }
    const Game::Payload& Payload() const override { return payload; }
    Engine::Behaviour* Object() override { return this; }
    bool IsClickable() const override;

protected:
    void onCreated() override;
    virtual void onVisible();
    virtual void onInvisible();
    virtual void onMarkerClicked();

    template <class T>
    T* model() const
    {
        return dynamic_cast<T*>(payload.Marker.get());
    }
    void setWorldScale(float scale) { visibilityTrigger->transform.setLocalScale({scale, scale, scale}); }

private:
    QString venueName() const;

    Game::Payload payload;
    bool clickable = false;
};

// An end of the agent's route: one size at every zoom.
class AgentPathPointMarker : public Map::Marker {
    Q_OBJECT
    QML_ELEMENT

public:
    using Marker::Marker;
    void Scale(float) override { setWorldScale(Payload().Marker->ScaleFactor()); }
};

}  // namespace Map
