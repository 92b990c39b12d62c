/*
 * Keeps what drawn things share: their colour, the resolution, and whether masks may cut them. A
 * change of colour goes through recolour(), one of the resolution through resolutionChanged(), so
 * a subclass decides what each costs. A graphic that masks must not cut is drawn in a Carrier
 * stacked just after the outermost mask, and this is worked out again after each move.
 */
#include "engine/ui/look/graphic.h"

#include "engine/object/carrier.h"
#include "engine/object/scene.h"
#include "engine/ui/look/mask.h"

namespace Engine {
namespace {
// One value for all graphics; setResolution() tells each of them when it changes.
qreal currentResolution = 1;
}

Graphic::Graphic(QQuickItem* parent) : Behaviour(parent)
{
    // Qt would paint hidden items too, and draw the window anew for each of their changes.
    const auto paintWhileShown = [this] {
        setFlag(ItemHasContents, isVisible());
        update();
    };
    connect(this, &QQuickItem::visibleChanged, this, paintWhileShown);
    paintWhileShown();
}

Graphic::~Graphic() = default;

void Graphic::setColor(const QColor& color)
{
    if (m_color == color)
        return;
    m_color = color;
    recolour();
    Q_EMIT colorChanged();
}

void Graphic::setAlpha(qreal alpha)
{
    QColor color = m_color;
    color.setAlphaF(float(std::clamp(alpha, 0.0, 1.0)));
    setColor(color);
}

void Graphic::setClippedByMasks(bool clipped)
{
    if (m_clippedByMasks == clipped)
        return;
    m_clippedByMasks = clipped;
    leaveMasks();
}

void Graphic::onMoved()
{
    m_joined = true;
    leaveMasks();
}

// Masks cut all that is drawn inside them: what is not to be cut is drawn over the outermost one.
void Graphic::leaveMasks()
{
    // Nothing to do before the first onMoved(), for a component, or for a graphic that masks may
    // cut and that has no carrier to give up.
    if (!m_joined || isComponent() || (m_clippedByMasks && !m_overMasks))
        return;
    const Mask* mask = m_clippedByMasks ? nullptr : getFromParentUp<Mask>();
    while (const Mask* const above = mask ? mask->getFromParentUp<Mask>() : nullptr)
        mask = above;
    // It leaves the old carrier before that is destroyed. With no mask above it stays this way.
    drawIn(nullptr);
    m_overMasks.reset();
    if (!mask || !mask->object()->parentItem())
        return;
    m_overMasks = std::make_unique<Carrier>(parentObject());
    m_overMasks->setParentItem(mask->object()->parentItem());
    m_overMasks->stackAfter(mask->object());
    m_overMasks->follow();
    drawIn(m_overMasks.get());
}

qreal Graphic::resolution() { return currentResolution; }

void Graphic::setResolution(qreal resolution)
{
    if (resolution <= 0 || std::abs(resolution - currentResolution) < 1e-6)
        return;
    currentResolution = resolution;
    for (Graphic* graphic : Scene::instance().findAll<Graphic>())
        graphic->resolutionChanged();
}

void Graphic::geometryChange(const QRectF& now, const QRectF& before)
{
    Behaviour::geometryChange(now, before);
    // A mere change of place leaves the geometry as it was, since that is in local coordinates.
    if (now.size() != before.size())
        update();
}

}  // namespace Engine
