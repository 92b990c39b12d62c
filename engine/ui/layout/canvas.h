#pragma once
#include "engine/object/behaviour.h"
#include "engine/ui/surface.h"

#include <functional>

namespace Engine {

class Carrier;

// A sheet that the interface is drawn on. Sizes in it are layout units: the window is at least 1080 wide and 1920 high,
// and the canvas above all others fills it. Canvases of higher order are drawn above those of lower; equal ones in the
// order of the tree. One inside another is drawn with it, unless it has an order of its own: then it is drawn by that,
// and still lies where its parent is. A canvas may itself be the object, or stand in its `components` list.
class Canvas : public Engine::Behaviour, public DrawOrder {
    Q_OBJECT
    QML_ELEMENT
    // Setting it gives the canvas an order of its own.
    Q_PROPERTY(int order READ order WRITE setOrder FINAL)
    Q_PROPERTY(bool hasOwnOrder READ hasOwnOrder WRITE setHasOwnOrder FINAL)

public:
    explicit Canvas(QQuickItem* parent = nullptr);
    ~Canvas() override;

    // Inside another canvas and without an order of its own: that one's.
    int order() const;
    void setOrder(int order);
    bool hasOwnOrder() const { return m_hasOwnOrder; }
    void setHasOwnOrder(bool own);
    std::optional<int> ownOrder() const override;

    // Window pixels a layout unit.
    static qreal scaleFactor();
    // How large layout units are in a window of some width, when that is not by its part of 1080. No window shows less
    // than 1920 units of height. Set before the first canvas.
    static void setScaleRule(std::function<qreal(qreal width)> rule);
    // The whole window in layout units.
    static QSizeF rootSize();

protected:
    void onMoved() override;
    void onEnabled() override;
    void onDisabled() override;

private:
    Canvas* canvasAbove() const;
    void settle();

    std::unique_ptr<Carrier> m_carrier;
    Ref<Behaviour> m_rider;
    int m_order = 0;
    bool m_hasOwnOrder = false;
    bool m_joined = false;
    bool m_top = false;
};

}  // namespace Engine
