#pragma once
#include <QQuaternion>
#include <QVector3D>

namespace Engine {

// The world has x east, z north, y up, and is left-handed. Angles are degrees, applied z, x, y.
QQuaternion rotationOf(const QVector3D& euler);
// Straight up or down, yaw and roll turn about the same axis: all of it is then given as yaw.
QVector3D eulerOf(const QQuaternion& rotation);

// Place, rotation and scale of something in the world, relative to a parent that must outlive it.
// The angles are kept as numbers of their own, so that the yaw of a camera that looks straight down can be read back.
class WorldTransform {
public:
    explicit WorldTransform(const WorldTransform* parent = nullptr) : m_parent(parent) {}

    const WorldTransform* parent() const { return m_parent; }
    void setParent(const WorldTransform* parent) { m_parent = parent; }

    void setLocalPosition(const QVector3D& position) { m_position = position; }
    QVector3D localEuler() const { return m_euler; }
    void setLocalEuler(const QVector3D& euler) { m_euler = euler; }
    QQuaternion localRotation() const { return rotationOf(m_euler); }
    void setLocalRotation(const QQuaternion& rotation) { m_euler = eulerOf(rotation); }
    void setLocalScale(const QVector3D& scale) { m_scale = scale; }

    QVector3D position() const { return m_parent ? m_parent->toWorld(m_position) : m_position; }
    void setPosition(const QVector3D& position) { m_position = m_parent ? m_parent->fromWorld(position) : position; }
    QQuaternion rotation() const { return m_parent ? m_parent->rotation() * localRotation() : localRotation(); }
    void setRotation(const QQuaternion& rotation)
    {
        setLocalRotation(m_parent ? m_parent->rotation().conjugated() * rotation : rotation);
    }
    QVector3D euler() const { return m_parent ? eulerOf(rotation()) : m_euler; }
    QVector3D scale() const { return m_parent ? m_parent->scale() * m_scale : m_scale; }

    // Turns it about the world's up axis through its own position.
    void turnAboutUp(float degrees);

    QVector3D toWorld(const QVector3D& local) const;
    QVector3D fromWorld(const QVector3D& world) const;
    QVector3D forward() const { return rotation().rotatedVector({0, 0, 1}); }
    QVector3D up() const { return rotation().rotatedVector({0, 1, 0}); }
    QVector3D right() const { return rotation().rotatedVector({1, 0, 0}); }

private:
    const WorldTransform* m_parent;
    QVector3D m_position;
    QVector3D m_euler;
    QVector3D m_scale{1, 1, 1};
};

}  // namespace Engine
