/*
 * Turns a picture, a list of meshes with their matrices and haze, into scene graph nodes with a
 * material of their own. The show method stores a changed picture and asks for an update;
 * updatePaintNode then matches the drawings with the nodes of the last frame by the address of the
 * mesh. Vertices are copied when a node is made, and later frames change its uniforms alone.
 */
#include "engine/map/map_canvas.h"

#include <QQmlProperty>
#include <QSGGeometryNode>
#include <QSGMaterial>

#include <cstddef>
#include <cstring>

namespace Engine {
namespace {

constexpr int Samples = 4;

// The same layout as the uniform block of the shaders.
struct Uniforms {
    float matrix[16];
    float heightScale;
    float layoutUnit;
    float nearest;
    float farthest;
    float haze[3];
    float hazeBegins;
    float hazeReach;
};
// The matrix takes 64 bytes and four floats follow, so haze starts at 80, a multiple of 16 as a
// vec3 needs. hazeBegins fills the rest of that slot at 92 and hazeReach comes at 96.
static_assert(offsetof(Uniforms, hazeReach) == 96);

class MapMaterial : public QSGMaterial {
public:
    // Each mesh has its own matrix in the uniforms, so the renderer may neither merge nodes nor
    // move their vertices beforehand.
    MapMaterial() { setFlag(RequiresFullMatrix | NoBatching); }

    QSGMaterialType* type() const override
    {
        // One address for all materials of this class: Qt takes it as the sign that they can share
        // a shader.
        static QSGMaterialType type;
        return &type;
    }
    QSGMaterialShader* createShader(QSGRendererInterface::RenderMode) const override;
    // Orders by address, so two nodes never count as having equal uniforms.
    int compare(const QSGMaterial* other) const override { return this < other ? -1 : this == other ? 0 : 1; }

    QMatrix4x4 toItem;
    Uniforms uniforms{};
};

class MapShader : public QSGMaterialShader {
public:
    MapShader()
    {
        setShaderFileName(VertexStage, QStringLiteral(":/engine/map/map.vert.qsb"));
        setShaderFileName(FragmentStage, QStringLiteral(":/engine/map/map.frag.qsb"));
    }

    bool updateUniformData(RenderState& state, QSGMaterial* material, QSGMaterial*) override
    {
        auto* const map = static_cast<MapMaterial*>(material);
        // From the mesh to the item first, then from the item to clip space.
        const QMatrix4x4 matrix = state.combinedMatrix() * map->toItem;
        std::memcpy(map->uniforms.matrix, matrix.constData(), sizeof map->uniforms.matrix);
        std::memcpy(state.uniformData()->data(), &map->uniforms, sizeof(Uniforms));
        // True each time, since the camera can move while Qt's own matrix and opacity stay as they
        // were.
        return true;
    }
};

QSGMaterialShader* MapMaterial::createShader(QSGRendererInterface::RenderMode) const { return new MapShader; }

const QSGGeometry::AttributeSet& attributes()
{
    static const QSGGeometry::Attribute list[] = {
        QSGGeometry::Attribute::create(0, 3, QSGGeometry::FloatType, true),
        QSGGeometry::Attribute::create(1, 2, QSGGeometry::FloatType),
        QSGGeometry::Attribute::create(2, 4, QSGGeometry::UnsignedByteType),
        QSGGeometry::Attribute::create(3, 4, QSGGeometry::UnsignedByteType),
    };
    // The four attributes take 12 + 8 + 4 + 4 = 28 bytes and must follow the order of the fields
    // in MapVertex.
    static const QSGGeometry::AttributeSet set{4, sizeof(MapVertex), list};
    return set;
}

class MeshNode : public QSGGeometryNode {
public:
    // The node shares ownership of the mesh, so the address that updatePaintNode looks up cannot
    // pass to another mesh while the node exists.
    explicit MeshNode(std::shared_ptr<const MapMesh> mesh)
        : m_mesh(std::move(mesh)),
          m_geometry(attributes(), int(m_mesh->vertices.size()), int(m_mesh->indices.size()),
                     QSGGeometry::UnsignedIntType)
    {
        m_geometry.setDrawingMode(QSGGeometry::DrawTriangles);
        m_geometry.setVertexDataPattern(QSGGeometry::StaticPattern);
        m_geometry.setIndexDataPattern(QSGGeometry::StaticPattern);
        std::memcpy(m_geometry.vertexData(), m_mesh->vertices.data(), m_mesh->vertices.size() * sizeof(MapVertex));
        std::memcpy(m_geometry.indexData(), m_mesh->indices.data(), m_mesh->indices.size() * sizeof(quint32));
        setGeometry(&m_geometry);
        setMaterial(&m_material);
    }

    const MapMesh* mesh() const { return m_mesh.get(); }

    void place(const MapDrawing& drawing, const MapPicture& picture)
    {
        m_material.toItem = drawing.toItem;
        // The matrix is left at zero here; updateUniformData fills it before the upload. hazeReach
        // is at least 1, so it stays positive even when the haze closes where it begins.
        m_material.uniforms = {.heightScale = drawing.heightScale,
                               .layoutUnit = drawing.layoutUnit,
                               .nearest = picture.nearest,
                               .farthest = picture.farthest,
                               .haze = {picture.haze.redF(), picture.haze.greenF(), picture.haze.blueF()},
                               .hazeBegins = picture.hazeBegins,
                               .hazeReach = std::max(picture.hazeCloses - picture.hazeBegins, 1.f)};
        // Only the material is marked, so the vertices are not uploaded again.
        markDirty(DirtyMaterial);
    }

    bool used = true;

private:
    std::shared_ptr<const MapMesh> m_mesh;
    QSGGeometry m_geometry;
    MapMaterial m_material;
};

}  // namespace

MapCanvas::MapCanvas(QQuickItem* parent) : QQuickItem(parent)
{
    setFlag(ItemHasContents);
    QQmlProperty::write(this, QStringLiteral("layer.enabled"), true);
    QQmlProperty::write(this, QStringLiteral("layer.samples"), Samples);
    QQmlProperty::write(this, QStringLiteral("layer.smooth"), true);
}

void MapCanvas::show(MapPicture picture)
{
    // By itself Qt takes the item's own units for pixels of the window.
    const QSize pixels = mapRectToScene(boundingRect()).size().toSize();
    // Done before the pictures are compared, because the size can change while the picture stays
    // the same. An item of 800 by 600 shown at scale 1.5 gets a texture of 1200 by 900.
    if (pixels != std::exchange(m_pixels, pixels))
        QQmlProperty::write(this, QStringLiteral("layer.textureSize"), pixels);
    // Meshes compare by address here, so changed geometry has to come as a new mesh.
    if (picture == m_picture)
        return;
    m_picture = std::move(picture);
    update();
}

QSGNode* MapCanvas::updatePaintNode(QSGNode* old, UpdatePaintNodeData*)
{
    QSGNode* const root = old ? old : new QSGNode;
    QHash<const MapMesh*, MeshNode*> nodes;
    for (QSGNode* node = root->firstChild(); node; node = node->nextSibling()) {
        // The cast holds because nothing but a MeshNode is ever added to this root.
        auto* const one = static_cast<MeshNode*>(node);
        one->used = false;
        nodes.insert(one->mesh(), one);
    }
    for (const MapDrawing& drawing : m_picture.drawings) {
        if (drawing.mesh->indices.empty())
            continue;
        // An unknown mesh gets a null entry, which the reference then fills with the new node.
        MeshNode*& node = nodes[drawing.mesh.get()];
        if (!node) {
            node = new MeshNode(drawing.mesh);
            root->appendChildNode(node);
        }
        node->used = true;
        node->place(drawing, m_picture);
    }
    // What no drawing has claimed goes, and with it the node's share in the mesh.
    for (MeshNode* node : std::as_const(nodes)) {
        if (!node->used) {
            root->removeChildNode(node);
            delete node;
        }
    }
    return root;
}

}  // namespace Engine
