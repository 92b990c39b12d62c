/*
 * Converts between Euler angles and quaternions, and carries points between a transform's own axes
 * and the world. toWorld and fromWorld recurse along the chain of parents in opposite order:
 * toWorld applies the innermost transform first, fromWorld undoes the outermost first.
 */
#include "engine/map/world_transform.h"

#include <QtMath>

#include <algorithm>
#include <cmath>

namespace Engine {

QQuaternion rotationOf(const QVector3D& euler)
{
    return QQuaternion::fromAxisAndAngle(0, 1, 0, euler.y()) * QQuaternion::fromAxisAndAngle(1, 0, 0, euler.x())
           * QQuaternion::fromAxisAndAngle(0, 0, 1, euler.z());
}

QVector3D eulerOf(const QQuaternion& rotation)
{
    // Brings angles into 0 to 360: -30 becomes 330, while rounding noise such as -0.00001 becomes
    // 0 rather than 359.99999.
    const auto positive = [](double radians) {
        const double degrees = qRadiansToDegrees(radians);
        return float(degrees < -1e-4 ? degrees + 360 : std::max(degrees, 0.0));
    };
    const QVector3D forward = rotation.rotatedVector({0, 0, 1});
    const QVector3D right = rotation.rotatedVector({1, 0, 0});
    const QVector3D up = rotation.rotatedVector({0, 1, 0});
    const double pitch = std::asin(std::clamp(double(-forward.y()), -1.0, 1.0));
    // Here forward has almost no x and z left, so atan2 on them would give noise; right still
    // tells the yaw.
    if (std::abs(forward.y()) > 0.99999f)
        return {positive(pitch), positive(std::atan2(-right.z(), right.x())), 0};
    return {positive(pitch), positive(std::atan2(forward.x(), forward.z())), positive(std::atan2(right.y(), up.y()))};
}

void WorldTransform::turnAboutUp(float degrees)
{
    if (!m_parent) {
        // Yaw is applied last, so adding to it is a turn about the world's up: 10 - 30 gives -20,
        // then 340.
        m_euler.setY(std::fmod(std::fmod(m_euler.y() + degrees, 360.f) + 360.f, 360.f));
        return;
    }
    setRotation(QQuaternion::fromAxisAndAngle(0, 1, 0, degrees) * rotation());
}

QVector3D WorldTransform::toWorld(const QVector3D& local) const
{
    const QVector3D here = localRotation().rotatedVector(local * m_scale) + m_position;
    return m_parent ? m_parent->toWorld(here) : here;
}

QVector3D WorldTransform::fromWorld(const QVector3D& world) const
{
    const QVector3D outside = m_parent ? m_parent->fromWorld(world) : world;
    const QVector3D turned = localRotation().conjugated().rotatedVector(outside - m_position);
    // An axis scaled to 0 has no inverse; it reads as 0 instead of infinity.
    const auto part = [](float value, float scale) { return scale != 0 ? value / scale : 0; };
    return {part(turned.x(), m_scale.x()), part(turned.y(), m_scale.y()), part(turned.z(), m_scale.z())};
}

}  // namespace Engine
