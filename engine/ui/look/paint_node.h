#pragma once
#include "engine/picture/texture.h"
#include "engine/ui/look/mesh.h"

#include <QSGGeometryNode>
#include <QSGTexture>

#include <memory>

class QQuickWindow;

namespace Engine {

// Pictures on the graphics card. Whoever shows one holds it; all who show the same share it. Render thread only, or
// while it waits for the main thread.
using GpuTexture = std::shared_ptr<QSGTexture>;
// `resolution`: device pixels a pixel of the picture, for drawings.
GpuTexture uploaded(QQuickWindow* window, const Texture& texture, qreal resolution);
// Shared under a key; `draw` makes the pixels if nobody holds it yet.
GpuTexture uploaded(QQuickWindow* window, const QString& key, const std::function<QImage()>& draw);
GpuTexture uploadedOnce(QQuickWindow* window, const QImage& image);
GpuTexture whitePixel(QQuickWindow* window);

// Draws a mesh with a texture. All items of the interface use this one material, so the renderer joins them into few
// draws.
class PaintNode : public QSGGeometryNode {
public:
    PaintNode();
    // The mesh's texture coordinates are those of the whole picture.
    void show(const Mesh& mesh, const GpuTexture& texture);
    // As transparent as the mask is at the place that the vertices name in fromCentreX and fromCentreY (0 to 1). A node
    // that has shown one must go on with masks.
    void showMasked(const Mesh& mesh, const GpuTexture& texture, const GpuTexture& mask);
};

}  // namespace Engine
