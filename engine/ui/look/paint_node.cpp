/*
 * Puts meshes and their textures into Qt's scene graph. PaintNode::show() copies a mesh into the
 * node's geometry and gives the texture to its material, which holds it from then on. Qt asks the
 * material for its type and order to draw nodes together, and its shader for uniforms and
 * textures. The uploaded() functions share one texture between callers for as long as somebody
 * holds it, while uploadedOnce() makes a new one at each call.
 */
#include "engine/ui/look/paint_node.h"

#include <QQuickWindow>
#include <QSGMaterial>
#include <QSGMaterialShader>

#include <cstring>

namespace Engine {
namespace {

class SurfaceMaterial : public QSGMaterial {
public:
    SurfaceMaterial() { setFlag(Blending); }
    // Qt keeps one shader for each type, so drawing with a mask needs a type of its own.
    // createShader() must choose by the same test.
    QSGMaterialType* type() const override
    {
        static QSGMaterialType plain;
        static QSGMaterialType masked;
        return mask ? &masked : &plain;
    }
    QSGMaterialShader* createShader(QSGRendererInterface::RenderMode) const override;
    // 0 means that both textures are the same, which lets Qt draw the nodes in one batch. A
    // missing texture counts as key 0.
    int compare(const QSGMaterial* other) const override
    {
        const auto* const theirs = static_cast<const SurfaceMaterial*>(other);
        const auto key = [](const GpuTexture& one) { return one ? one->comparisonKey() : 0; };
        const auto mine = std::pair(key(texture), key(mask));
        const auto others = std::pair(key(theirs->texture), key(theirs->mask));
        return mine < others ? -1 : mine > others ? 1 : 0;
    }

    GpuTexture texture;
    GpuTexture mask;
};

class SurfaceShader : public QSGMaterialShader {
public:
    explicit SurfaceShader(bool masked)
    {
        setShaderFileName(VertexStage, QStringLiteral(":/engine/shaders/surface.vert.qsb"));
        setShaderFileName(FragmentStage, masked ? QStringLiteral(":/engine/shaders/masked.frag.qsb")
                                                : QStringLiteral(":/engine/shaders/surface.frag.qsb"));
    }
    bool updateUniformData(RenderState& state, QSGMaterial*, QSGMaterial*) override
    {
        // The offsets must match the uniform block of the shaders: the matrix takes bytes 0 to 63,
        // the viewport's size 64 to 71, the opacity 72 to 75.
        char* const data = state.uniformData()->data();
        if (state.isMatrixDirty()) {
            const QMatrix4x4 matrix = state.combinedMatrix();
            std::memcpy(data, matrix.constData(), 64);
        }
        const QRect viewport = state.viewportRect();
        const std::array<float, 2> size{float(viewport.width()), float(viewport.height())};
        std::memcpy(data + 64, size.data(), 8);
        const float opacity = state.opacity();
        std::memcpy(data + 72, &opacity, 4);
        return true;
    }
    void updateSampledImage(RenderState& state, int binding, QSGTexture** texture, QSGMaterial* material,
                            QSGMaterial*) override
    {
        const auto* const surface = static_cast<SurfaceMaterial*>(material);
        QSGTexture* own = binding == 1 ? surface->texture.get() : surface->mask.get();
        if (!own)
            return;
        // A mask is addressed as a whole.
        if (binding == 2 && own->isAtlasTexture())
            own = own->removedFromAtlas(state.resourceUpdateBatch());
        // Queues the upload of pixels that are still waiting; without it the shader could read a
        // texture that isn't filled yet.
        own->commitTextureOperations(state.rhi(), state.resourceUpdateBatch());
        *texture = own;
    }
};

QSGMaterialShader* SurfaceMaterial::createShader(QSGRendererInterface::RenderMode) const
{
    return new SurfaceShader(mask != nullptr);
}

const QSGGeometry::AttributeSet& attributes()
{
    using Geometry = QSGGeometry;
    // Follows the fields of Vertex in their order: 12 floats and 8 bytes make 56. A field moved
    // there must move here too, as the size check below doesn't notice a swap.
    static const Geometry::Attribute list[] = {
        Geometry::Attribute::createWithAttributeType(0, 2, Geometry::FloatType, Geometry::PositionAttribute),
        Geometry::Attribute::createWithAttributeType(1, 2, Geometry::FloatType, Geometry::TexCoordAttribute),
        Geometry::Attribute::createWithAttributeType(2, 4, Geometry::FloatType, Geometry::UnknownAttribute),
        Geometry::Attribute::createWithAttributeType(3, 4, Geometry::FloatType, Geometry::UnknownAttribute),
        Geometry::Attribute::createWithAttributeType(4, 4, Geometry::UnsignedByteType, Geometry::ColorAttribute),
        Geometry::Attribute::createWithAttributeType(5, 4, Geometry::UnsignedByteType, Geometry::ColorAttribute),
    };
    static const Geometry::AttributeSet set{6, sizeof(Vertex), list};
    static_assert(sizeof(Vertex) == 56);
    return set;
}

// Small pictures share one large texture, so that different ones are drawn together. Photos that are large or drawn
// smaller than they are shrink smoothly instead; what was made for its size on the screen doesn't shrink.
enum class Use { Once, Exact, AsLarge, Smaller };

GpuTexture upload(QQuickWindow* window, const QImage& image, Use use)
{
    constexpr int SMALL = 256;
    // Both sides count: 300 by 40 is too wide and gets a texture of its own. Use::Once passes as
    // small at each size, and so gets no mipmaps.
    const bool small = use == Use::Once || (use != Use::Smaller && image.width() <= SMALL && image.height() <= SMALL);
    const bool shrinks = !small && use != Use::Exact;
    QQuickWindow::CreateTextureOptions options;
    options.setFlag(QQuickWindow::TextureCanUseAtlas, small);
    options.setFlag(QQuickWindow::TextureHasMipmaps, shrinks);
    GpuTexture texture(window->createTextureFromImage(image, options));
    if (texture) {
        texture->setFiltering(QSGTexture::Linear);
        if (shrinks)
            texture->setMipmapFiltering(QSGTexture::Linear);
    }
    return texture;
}

GpuTexture uploaded(QQuickWindow* window, const QString& key, Use use, const std::function<QImage()>& draw)
{
    // Only the render thread reads it: one program has one window.
    static QHash<std::pair<QQuickWindow*, QString>, std::weak_ptr<QSGTexture>> known;
    // The entry is weak, so the table keeps no texture alive: after the last holder lets go, the
    // next request draws the picture again.
    std::weak_ptr<QSGTexture>& entry = known[{window, key}];
    if (GpuTexture held = entry.lock())
        return held;
    const GpuTexture texture = upload(window, draw(), use);
    entry = texture;
    // Textures that are gone leave their keys behind, and past 4096 entries those are dropped. The
    // new one stays, as it is still held here.
    if (known.size() > 4096)
        known.removeIf([](const auto& pair) { return pair.value().expired(); });
    return texture;
}

}  // namespace

GpuTexture uploaded(QQuickWindow* window, const QString& key, const std::function<QImage()>& draw)
{
    return uploaded(window, key, Use::Exact, draw);
}

GpuTexture uploaded(QQuickWindow* window, const Texture& texture, qreal resolution)
{
    // A drawing is made for its resolution: 1.5 gives 150 percent and a key that ends in @150.
    // Other pictures stay at 100, so one texture serves them at different resolutions.
    const int percent = texture.isDrawing() ? qRound(resolution * 100) : 100;
    return uploaded(window, QStringLiteral("%1@%2").arg(texture.id()).arg(percent),
                    texture.isDrawing() ? Use::Exact
                    : resolution < 1    ? Use::Smaller
                                        : Use::AsLarge,
                    [&] { return texture.image(percent / 100.0); });
}

GpuTexture uploadedOnce(QQuickWindow* window, const QImage& image) { return upload(window, image, Use::Once); }

GpuTexture whitePixel(QQuickWindow* window)
{
    // The fixed key gives callers in one window the same texture, so that their nodes can be drawn
    // together.
    return uploaded(window, QStringLiteral("white"), [] {
        QImage white(4, 4, QImage::Format_RGBA8888_Premultiplied);
        white.fill(Qt::white);
        return white;
    });
}

PaintNode::PaintNode()
{
    // Starts empty, as show() sets the size. The index type must match the 16 bits of
    // Mesh::indices.
    setGeometry(new QSGGeometry(attributes(), 0, 0, QSGGeometry::UnsignedShortType));
    geometry()->setDrawingMode(QSGGeometry::DrawTriangles);
    setMaterial(new SurfaceMaterial);
    setFlags(OwnsGeometry | OwnsMaterial);
}

void PaintNode::showMasked(const Mesh& mesh, const GpuTexture& texture, const GpuTexture& mask)
{
    // The mask goes in first, and show() then fills in the rest. It stays in the material until
    // another call replaces it.
    static_cast<SurfaceMaterial*>(material())->mask = mask;
    show(mesh, texture);
}

void PaintNode::show(const Mesh& mesh, const GpuTexture& texture)
{
    auto* const surface = static_cast<SurfaceMaterial*>(material());
    if (surface->texture != texture) {
        surface->texture = texture;
        markDirty(DirtyMaterial);
    }
    QSGGeometry* const drawn = geometry();
    // Allocating drops the old contents, so the whole mesh is written again below. Without a
    // texture the node stays but draws nothing.
    drawn->allocate(texture ? int(mesh.vertices.size()) : 0, texture ? int(mesh.indices.size()) : 0);
    markDirty(DirtyGeometry);
    if (!texture)
        return;
    auto* vertex = static_cast<Vertex*>(drawn->vertexData());
    // The picture may be part of a shared texture. If it starts at 0.25 and is 0.5 wide, u = 1
    // becomes 0.75; a u beyond 0 to 1 would reach into its neighbours.
    const QRectF part = texture->normalizedTextureSubRect();
    for (const Vertex& from : mesh.vertices) {
        *vertex = from;
        vertex->u = float(part.x() + part.width() * from.u);
        vertex->v = float(part.y() + part.height() * from.v);
        ++vertex;
    }
    std::copy(mesh.indices.begin(), mesh.indices.end(), drawn->indexDataAsUShort());
}

}  // namespace Engine
