#include "graphic.h"

#include "scene.h"

namespace Engine {
namespace {
qreal currentResolution = 1;
}

Graphic::Graphic(QQuickItem* parent) : Behaviour(parent)
{
    setFlag(ItemHasContents);
}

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
    m_clippedByMasks = clipped;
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
    if (now.size() != before.size())
        update();
}

}  // namespace Engine
