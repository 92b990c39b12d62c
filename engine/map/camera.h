#pragma once
#include "behaviour.h"
#include "lens.h"
#include "world_transform.h"

namespace Engine {

// Looks at the map's world. The first live camera that is on is the main one; there may be none.
// While it is off the world is not drawn, and nobody is told that things went out of sight.
class Camera : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(float fieldOfView READ fieldOfView WRITE setFieldOfView FINAL)

public:
    explicit Camera(QQuickItem* parent = nullptr);
    ~Camera() override;

    static Camera* main();

    WorldTransform transform;

    // Vertical, in degrees.
    float fieldOfView() const { return m_fieldOfView; }
    void setFieldOfView(float degrees) { m_fieldOfView = degrees; }
    // Draws all of the world or nothing of it; what it sees stays the same.
    bool isDrawing() const { return m_drawing; }
    void setDrawing(bool drawing) { m_drawing = drawing; }

    // What it sees now. The screen is the window.
    Lens lens() const;

private:
    float m_fieldOfView = 60;
    bool m_drawing = true;
};

}  // namespace Engine
