#pragma once
#include "engine/picture/sprite.h"
#include "engine/ui/look/graphic.h"

namespace Engine {

class PaintNode;
class Mesh;

// A picture: a sprite, tinted by the colour; without a sprite a plain rectangle of the colour.
class Image : public Engine::Graphic {
    Q_OBJECT
    QML_ELEMENT
    // A picture by name: "sheet/sprite" of a known sheet of sprites, or the address of a file in the program
    // (qrc:/...).
    Q_PROPERTY(QString picture READ picture WRITE setPicture FINAL)
    Q_PROPERTY(Shape shape READ shape WRITE setShape FINAL)
    // Pixels at each side that a sliced picture does not stretch; by default those that the sprite names.
    Q_PROPERTY(qreal sliceBorder READ sliceBorder WRITE setSliceBorder FINAL)
    Q_PROPERTY(qreal borderMultiplier READ borderMultiplier WRITE setBorderMultiplier FINAL)
    Q_PROPERTY(bool keepAspect READ keepsAspect WRITE setKeepAspect FINAL)
    Q_PROPERTY(FillMethod fillMethod READ fillMethod WRITE setFillMethod FINAL)
    Q_PROPERTY(FillOrigin fillOrigin READ fillOrigin WRITE setFillOrigin FINAL)
    Q_PROPERTY(bool fillClockwise READ isFillClockwise WRITE setFillClockwise FINAL)
    Q_PROPERTY(qreal fillAmount READ fillAmount WRITE setFillAmount NOTIFY fillAmountChanged FINAL)

public:
    // Sliced: the sprite's borders keep their size, the rest is stretched. Covering: keeps the aspect, cuts what is
    // over.
    enum Shape { Simple, Sliced, Covering };
    Q_ENUM(Shape)
    enum FillMethod { Whole, Horizontal, Vertical, Radial };
    Q_ENUM(FillMethod)
    // Where the fill begins; a radial one may begin at each, a linear one at its own two sides.
    enum FillOrigin { FromBottom, FromRight, FromTop, FromLeft };
    Q_ENUM(FillOrigin)

    explicit Image(QQuickItem* parent = nullptr);

    const Sprite& sprite() const { return m_sprite; }
    void setSprite(const Sprite& sprite);
    QString picture() const { return m_picture; }
    void setPicture(const QString& name);
    Shape shape() const { return m_shape; }
    void setShape(Shape shape);
    qreal sliceBorder() const { return m_sliceBorder; }
    void setSliceBorder(qreal pixels);
    // How much smaller the borders are drawn: 2 halves them.
    qreal borderMultiplier() const { return m_borderMultiplier; }
    void setBorderMultiplier(qreal multiplier);
    bool keepsAspect() const { return m_keepAspect; }
    void setKeepAspect(bool keep);
    FillMethod fillMethod() const { return m_fillMethod; }
    void setFillMethod(FillMethod method);
    FillOrigin fillOrigin() const { return m_fillOrigin; }
    void setFillOrigin(FillOrigin origin);
    bool isFillClockwise() const { return m_fillClockwise; }
    void setFillClockwise(bool clockwise);
    // 0 to 1; others are clamped.
    qreal fillAmount() const { return m_fillAmount; }
    void setFillAmount(qreal amount);

    // What it cuts out as a mask: the mesh, white. A sprite's shape is given by its places in the sprite's texture.
    virtual void buildMask(Mesh& mesh) const;

    // Finds pictures by name for layouts. The later a finder is added, the earlier it is asked.
    using Finder = std::function<Sprite(const QString& name)>;
    static void addFinder(Finder finder);
    static Sprite find(const QString& name);

Q_SIGNALS:
    void spriteChanged();
    void fillAmountChanged();

protected:
    QSGNode* updatePaintNode(QSGNode* old, UpdatePaintNodeData*) override;
    virtual void buildMesh(Mesh& mesh) const;
    // The part of the item that the picture takes, and the part of the texture that it shows (0 to 1).
    struct Span {
        QRectF target;
        QRectF source;
    };
    Span span() const;
    void cutToFill(Mesh& mesh, const QRectF& area) const;

private:
    template <class T>
    void change(T& member, const T& value);

    Sprite m_sprite;
    QString m_picture;
    qreal m_sliceBorder = -1;
    qreal m_borderMultiplier = 1;
    qreal m_fillAmount = 1;
    Shape m_shape = Simple;
    FillMethod m_fillMethod = Whole;
    FillOrigin m_fillOrigin = FromBottom;
    bool m_keepAspect = false;
    bool m_fillClockwise = true;
};

}  // namespace Engine
