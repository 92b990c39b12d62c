#pragma once
#include "engine/object/behaviour.h"

namespace Engine {

class Image;

// Cuts what is drawn below its object, in whose `components` list it stands: at the object's rectangle, or at what the
// object itself draws (the round corners of a panel, the outline of a sprite, a fill). A rectangle costs nothing; a
// shape draws the whole object into a picture first.
class Mask : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(Shape shape READ shape WRITE setShape FINAL)

public:
    enum Shape { Rectangle, Shaped };
    Q_ENUM(Shape)

    explicit Mask(QQuickItem* parent = nullptr) : Behaviour(parent) {}
    Shape shape() const { return m_shape; }
    void setShape(Shape shape);

protected:
    void onMoved() override;
    void onEnabled() override { apply(); }
    void onDisabled() override { apply(); }
    void geometryChange(const QRectF& now, const QRectF& before) override;

private:
    void apply();

    Shape m_shape = Rectangle;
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
    Image* shape() const;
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
