/*
 * Draws one glyph as a square texture tinted by the colour, unless a sprite is set; then Image
 * does the drawing. Both ways use a PaintNode, so either can go on with the node that the other
 * left.
 */
#include "engine/ui/look/icon.h"

#include "engine/ui/look/paint_node.h"
#include "engine/ui/text/fonts.h"

namespace Engine {

Icon::Icon(QQuickItem* parent) : Image(parent) {}

void Icon::setGlyph(const QString& name)
{
    if (m_glyph == name)
        return;
    m_glyph = name;
    update();
}

QSGNode* Icon::updatePaintNode(QSGNode* old, UpdatePaintNodeData* data)
{
    if (!sprite().isNull() || m_glyph.isEmpty())
        return sprite().isNull() ? (delete old, nullptr) : Image::updatePaintNode(old, data);
    const qreal side = std::min(width(), height());
    const int pixels = qRound(side * resolution());
    if (pixels <= 0 || color().alpha() == 0) {
        delete old;
        return nullptr;
    }
    auto* const node = old ? static_cast<PaintNode*>(old) : new PaintNode;
    const QString glyph = m_glyph;
    // The key holds the pixel size, so that another size is another texture: a side of 24 at
    // resolution 1.5 gives 36.
    const GpuTexture texture = uploaded(window(), QStringLiteral("icon %1@%2").arg(glyph).arg(pixels), [&] {
        const QImage drawn = Fonts::icon(glyph, pixels);
        if (drawn.isNull())
            qWarning("There is no icon '%s'", qPrintable(glyph));
        return drawn;
    });
    Mesh mesh;
    mesh.addRect(QRectF((width() - side) / 2, (height() - side) / 2, side, side), QRectF(0, 0, 1, 1), packed(color()));
    for (Vertex& vertex : mesh.vertices)
        vertex.snap = 1;
    // The fill is measured over the whole item, not the square: in one of 100 by 40 a horizontal
    // half cuts at x = 50.
    cutToFill(mesh, QRectF(0, 0, width(), height()));
    node->show(mesh, texture);
    return node;
}

}  // namespace Engine
