#pragma once
#include "behaviour.h"

namespace Engine {

// Cuts what is drawn below its object: at the object's rectangle, or with the round corners of its panel. In the object's
// `components` list, or itself the object. A rectangle costs nothing; a shape draws the whole object into a picture first.
class Mask : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(Shape shape READ shape WRITE setShape FINAL)
    // Corners of a shape; by default those of the object's panel.
    Q_PROPERTY(qreal radius READ radius WRITE setRadius FINAL)

public:
    enum Shape { Rectangle, Rounded };
    Q_ENUM(Shape)

    explicit Mask(QQuickItem* parent = nullptr) : Behaviour(parent) {}
    Shape shape() const { return m_shape; }
    void setShape(Shape shape);
    qreal radius() const { return m_radius; }
    void setRadius(qreal radius);
    // Top left, top right, bottom left, bottom right.
    std::array<qreal, 4> corners() const;

protected:
    void onMoved() override
    {
        m_joined = true;
        apply();
    }
    void onEnabled() override { apply(); }
    void onDisabled() override;
    void geometryChange(const QRectF& now, const QRectF& before) override;

private:
    void apply();

    Shape m_shape = Rectangle;
    qreal m_radius = -1;
    bool m_joined = false;
    bool m_layered = false;
};

// Shows the picture of a masked object in its shape. Masks make it.
class MaskedPicture : public QQuickItem {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QQuickItem* source READ source WRITE setSource FINAL)

public:
    explicit MaskedPicture(QQuickItem* parent = nullptr);
    QQuickItem* source() const { return m_source; }
    void setSource(QQuickItem* source);

protected:
    QSGNode* updatePaintNode(QSGNode* old, UpdatePaintNodeData*) override;

private:
    QPointer<QQuickItem> m_source;
};

class MaskedPictureMaker : public QObject {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QQmlComponent* picture MEMBER picture)

public:
    QQmlComponent* picture = nullptr;
};

}  // namespace Engine
