#pragma once
#include "engine/object/behaviour.h"
#include "engine/ui/surface.h"

#include <QColor>

#include <memory>

namespace Engine {

class Carrier;

// Something drawn: the base of pictures, panels, icons and labels.
// Changing it costs one update of its own geometry; what does not change costs nothing a frame.
class Graphic : public Engine::Behaviour, public PointerSurface {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("Use Image, Panel, Icon or Label")
    Q_PROPERTY(QColor color READ color WRITE setColor NOTIFY colorChanged FINAL)
    // The colour's own alpha, 0 to 1.
    Q_PROPERTY(qreal alpha READ alpha WRITE setAlpha NOTIFY colorChanged FINAL)
    // Stops pointers: what lies behind it gets none.
    Q_PROPERTY(bool catchesPointers READ catchesPointers WRITE setCatchesPointers FINAL)
    // Without it masks above leave it whole, and it is drawn over what they hold.
    Q_PROPERTY(bool clippedByMasks READ isClippedByMasks WRITE setClippedByMasks FINAL)

public:
    explicit Graphic(QQuickItem* parent = nullptr);
    ~Graphic() override;

    // A hidden one is painted when it is shown again.
    void update()
    {
        if (isVisible())
            QQuickItem::update();
    }

    QColor color() const { return m_color; }
    void setColor(const QColor& color);
    qreal alpha() const { return m_color.alphaF(); }
    void setAlpha(qreal alpha);
    bool catchesPointers() const { return m_catchesPointers; }
    void setCatchesPointers(bool catches) { m_catchesPointers = catches; }
    bool isClippedByMasks() const { return m_clippedByMasks; }
    void setClippedByMasks(bool clipped);

    bool catchesPointer(const QPointF& local) const override { return m_catchesPointers && contains(local); }

    // Device pixels a layout unit: what is drawn from vectors is drawn at this resolution. The canvases set it.
    static qreal resolution();
    static void setResolution(qreal resolution);

Q_SIGNALS:
    void colorChanged();

protected:
    // The colour has changed; by default it is drawn anew.
    virtual void recolour() { update(); }
    // The window's scale has changed.
    virtual void resolutionChanged() { update(); }
    void geometryChange(const QRectF& now, const QRectF& before) override;
    void onMoved() override;

private:
    void leaveMasks();

    std::unique_ptr<Carrier> m_overMasks;
    QColor m_color = Qt::white;
    bool m_catchesPointers = true;
    bool m_clippedByMasks = true;
    bool m_joined = false;
};

}  // namespace Engine
