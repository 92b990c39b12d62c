#pragma once
#include <QMatrix4x4>
#include <QPointF>
#include <QSizeF>
#include <QVector3D>

#include <optional>

namespace Engine {

struct Ray {
    QVector3D origin;
    QVector3D direction;  // of length 1
    QVector3D at(float distance) const { return origin + direction * distance; }
};

// What a camera sees at one moment, as plain values. Screen positions count from the lower left; x and y of a screen
// point are pixels, its z is the depth along the camera's axis in world units.
class Lens {
public:
    Lens() = default;
    Lens(const QVector3D& position, const QVector3D& right, const QVector3D& up, const QVector3D& forward,
         float verticalFieldOfView, const QSizeF& screen);

    QSizeF screen() const { return m_screen; }
    QVector3D position() const { return m_position; }
    QVector3D forward() const { return m_forward; }
    QVector3D up() const { return m_up; }
    QVector3D right() const { return m_right; }

    Ray ray(const QPointF& screen) const;
    // The point at which the ray meets the level plane at this height; none above the horizon.
    std::optional<QVector3D> toPlane(const QPointF& screen, float height = 0) const;
    QVector3D toWorld(const QVector3D& screen) const;
    // A point behind the camera has a negative depth; its x and y then mean nothing.
    QVector3D toScreen(const QVector3D& world) const;
    // Pixels that one world unit takes at this depth.
    float pixelsAt(float depth) const { return depth > 0 ? m_focus / depth : 0; }

    // World to (x, y, -, w): x / w and y / w are pixels from the upper left, w is the depth.
    QMatrix4x4 toItem() const;
    friend bool operator==(const Lens&, const Lens&) = default;

private:
    QVector3D m_position;
    QVector3D m_right{1, 0, 0};
    QVector3D m_up{0, 1, 0};
    QVector3D m_forward{0, 0, 1};
    QSizeF m_screen{1, 1};
    float m_focus = 1;  // half the screen's height over the tangent of half the field of view
};

}  // namespace Engine
