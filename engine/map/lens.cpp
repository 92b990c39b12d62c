/*
 * Converts between pixels and world points for a pinhole camera given by a position, three axes
 * and a focal length in pixels. With axes of length 1 at right angles, toWorld and toScreen undo
 * each other at depths other than 0, and toItem packs the mapping of toScreen into a matrix, with
 * y turned downward.
 */
#include "engine/map/lens.h"

#include <QtMath>

#include <cmath>

namespace Engine {

Lens::Lens(const QVector3D& position, const QVector3D& right, const QVector3D& up, const QVector3D& forward,
           float verticalFieldOfView, const QSizeF& screen)
    : m_position(position),
      m_right(right),
      m_up(up),
      m_forward(forward),
      m_screen(screen),
      m_focus(float(screen.height() / 2 / std::tan(qDegreesToRadians(double(verticalFieldOfView)) / 2)))
{
}

Ray Lens::ray(const QPointF& screen) const
{
    const auto x = float(screen.x() - m_screen.width() / 2) / m_focus;
    const auto y = float(screen.y() - m_screen.height() / 2) / m_focus;
    return {m_position, (m_forward + m_right * x + m_up * y).normalized()};
}

std::optional<QVector3D> Lens::toPlane(const QPointF& screen, float height) const
{
    const Ray ray = this->ray(screen);
    const float way = height - ray.origin.y();
    // A nearly level ray has no usable crossing, and a negative quotient means that the plane lies
    // behind the start.
    if (std::abs(ray.direction.y()) < 1e-6f || way / ray.direction.y() < 0)
        return {};
    return ray.at(way / ray.direction.y());
}

QVector3D Lens::toWorld(const QVector3D& screen) const
{
    const float x = (screen.x() - float(m_screen.width()) / 2) / m_focus;
    const float y = (screen.y() - float(m_screen.height()) / 2) / m_focus;
    // Not normalised: the part along the forward axis is 1, so z moves the point by exactly that
    // depth.
    return m_position + (m_forward + m_right * x + m_up * y) * screen.z();
}

QVector3D Lens::toScreen(const QVector3D& world) const
{
    const QVector3D way = world - m_position;
    const float depth = QVector3D::dotProduct(way, m_forward);
    const float scale = depth != 0 ? m_focus / depth : 0;
    return {float(m_screen.width()) / 2 + QVector3D::dotProduct(way, m_right) * scale,
            float(m_screen.height()) / 2 + QVector3D::dotProduct(way, m_up) * scale, depth};
}

QMatrix4x4 Lens::toItem() const
{
    const QVector3D across = m_right * m_focus + m_forward * float(m_screen.width() / 2);
    // With a focus of 500 and a height of 1000, a point 1 up at depth 10 gets (-500 + 5000) / 10 =
    // 450, 50 pixels above the middle.
    const QVector3D down = m_up * -m_focus + m_forward * float(m_screen.height() / 2);
    const auto row = [this](const QVector3D& v) { return QVector4D(v, -QVector3D::dotProduct(v, m_position)); };
    QMatrix4x4 matrix;
    matrix.setRow(0, row(across));
    matrix.setRow(1, row(down));
    matrix.setRow(2, QVector4D(0, 0, 0, 0));
    matrix.setRow(3, row(m_forward));
    return matrix;
}

}  // namespace Engine
