#pragma once
#include "engine/map/map_canvas.h"
#include "engine/map/world_transform.h"
#include "engine/object/behaviour.h"

#include <QVector3D>

namespace Engine {

// Something that the map draws among its buildings.
class WorldDrawing : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("Use WorldLine or WorldModel")

public:
    explicit WorldDrawing(QQuickItem* parent = nullptr);
    ~WorldDrawing() override;

    // Adds its mesh; `toItem` leads from the world to the canvas, a layout unit is given in world units.
    virtual void drawInto(MapPicture& picture, const QMatrix4x4& toItem, float layoutUnit) const = 0;
    // What it hides of the ground, on the canvas; empty for what lies flat.
    virtual QRectF cover(const QMatrix4x4&) const { return {}; }
};

// A line through points of the world, level on the ground.
class WorldLine : public Engine::WorldDrawing {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(qreal lineWidth READ lineWidth WRITE setLineWidth FINAL)
    Q_PROPERTY(QColor color READ color WRITE setColor FINAL)

public:
    using WorldDrawing::WorldDrawing;

    const std::vector<QVector3D>& points() const { return m_points; }
    void setPoints(std::vector<QVector3D> points);
    // In layout units, up to 30, the same at every distance.
    qreal lineWidth() const { return m_width; }
    void setLineWidth(qreal width);
    QColor color() const { return m_color; }
    void setColor(const QColor& color);

    void drawInto(MapPicture& picture, const QMatrix4x4& toItem, float layoutUnit) const override;

private:
    void build();

    std::vector<QVector3D> m_points;
    std::shared_ptr<const MapMesh> m_mesh;
    qreal m_width = 12;
    QColor m_color = QColor(0x7b, 0x5c, 0xd6);
};

// A model that stands in the world.
class WorldModel : public Engine::WorldDrawing {
    Q_OBJECT
    QML_ELEMENT

public:
    using WorldDrawing::WorldDrawing;

    WorldTransform transform;

    // Points and triangles in the model's own axes (y up), with one colour, lit like the buildings.
    void setMesh(const std::vector<QVector3D>& points, const std::vector<quint32>& indices, const QColor& colour);
    void clearMesh() { m_mesh.reset(); }
    bool hasMesh() const { return m_mesh != nullptr; }

    void drawInto(MapPicture& picture, const QMatrix4x4& toItem, float layoutUnit) const override;
    QRectF cover(const QMatrix4x4& toItem) const override;

private:
    QMatrix4x4 toWorld() const;

    std::shared_ptr<const MapMesh> m_mesh;
    std::vector<QVector3D> m_samples;  // some of its points, enough to tell its outline
};

}  // namespace Engine
