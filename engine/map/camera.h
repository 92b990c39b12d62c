#pragma once
#include "engine/map/lens.h"
#include "engine/map/world_transform.h"
#include "engine/object/behaviour.h"

namespace Engine {

// Looks at the map's world. The first one that is live, on and meant for it is the main camera; there may be none.
// While there is none the map is not drawn, and nobody is told that things went out of sight.
class Camera : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(float fieldOfView READ fieldOfView WRITE setFieldOfView FINAL)
    Q_PROPERTY(bool forMap READ isForMap WRITE setForMap FINAL)

public:
    explicit Camera(QQuickItem* parent = nullptr);
    ~Camera() override;

    static Camera* main();

    WorldTransform transform;

    // Vertical, in degrees.
    float fieldOfView() const { return m_fieldOfView; }
    void setFieldOfView(float degrees) { m_fieldOfView = degrees; }
    // Without it the camera sees only the objects that name it, see WorldPlace::setCamera.
    bool isForMap() const { return m_forMap; }
    void setForMap(bool forMap) { m_forMap = forMap; }
    // Draws all of the world or nothing of it; what it sees stays the same.
    bool isDrawing() const { return m_drawing; }
    void setDrawing(bool drawing) { m_drawing = drawing; }

    bool isSeeing() const { return isLive() && isOn() && !isDestroyed(); }
    // What it sees now. The screen is the window.
    Lens lens() const;

private:
    float m_fieldOfView = 60;
    bool m_forMap = true;
    bool m_drawing = true;
};

}  // namespace Engine
