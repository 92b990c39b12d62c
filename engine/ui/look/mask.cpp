/*
 * Cuts an object either with the item's own clip or by drawing it into a layer that is shown in a
 * shape. For a shape, Mask::apply() switches on the target's layer and sets MaskedPicture as its
 * effect. Qt creates that item and hands it the layer as its source; from there it finds the
 * object's Image, takes the mesh of its mask and lays the layer's texture over it. LayerNode
 * brings that texture up to date before it is drawn.
 */
#include "engine/ui/look/mask.h"

#include "engine/object/scene.h"
#include "engine/ui/layout/canvas.h"
#include "engine/ui/look/graphic.h"
#include "engine/ui/look/paint_node.h"
#include "engine/ui/look/panel.h"

#include <QQmlComponent>
#include <QSGTextureProvider>

namespace Engine {
namespace {

// Qt keeps the picture of an item behind a property of that name.
QObject* layerOf(QQuickItem* item) { return item->property("layer").value<QObject*>(); }

// Qt makes the picture itself, from a component that must come from a document.
QQmlComponent* pictureMaker()
{
    static QPointer<QObject> holder;
    // The maker belongs to the engine and goes with it; the pointer then turns null, and the next
    // call makes another for the present engine.
    if (!holder) {
        QQmlEngine* const engine = Scene::instance().qmlEngine();
        QQmlComponent document(engine);
        document.setData("import Engine.Ui\nMaskedPictureMaker { picture: MaskedPicture {} }", QUrl());
        holder = document.create();
        holder->setParent(engine);
    }
    return static_cast<MaskedPictureMaker*>(holder.get())->picture;
}

// Draws what another part of the scene has been drawn into.
class LayerNode : public PaintNode {
public:
    // Without this flag Qt doesn't call preprocess().
    explicit LayerNode(bool byOutline) : outlined(byOutline) { setFlag(UsePreprocess); }
    void preprocess() override
    {
        if (auto* const layer = qobject_cast<QSGDynamicTexture*>(texture); layer && layer->updateTexture())
            markDirty(DirtyMaterial);
    }
    QSGTexture* texture = nullptr;
    const bool outlined;
};

}  // namespace

void Mask::setShape(Shape shape)
{
    m_shape = shape;
    apply();
}

void Mask::onMoved()
{
    m_joined = true;
    apply();
}

void Mask::geometryChange(const QRectF& now, const QRectF& before)
{
    Behaviour::geometryChange(now, before);
    // A clip follows the item's size by itself, but the layer's texture size is a fixed number of
    // pixels and must be set again.
    if (m_shape == Shaped && now.size() != before.size())
        apply();
}

void Mask::apply()
{
    Behaviour* const target = object();
    if (!target || !m_joined)
        return;
    target->setClip(isOn() && m_shape == Rectangle);
    const bool shaped = isOn() && m_shape == Shaped;
    // A mask that was never shaped leaves the layer alone. Once it was, each call goes on, so that
    // switching it off or choosing Rectangle also disables the layer.
    if (!shaped && !m_layered)
        return;
    m_layered = true;
    QObject* const layer = layerOf(target);
    layer->setProperty("enabled", shaped);
    layer->setProperty("textureSize", (target->size() * Canvas::scaleFactor()).toSize().expandedTo(QSize(1, 1)));
    layer->setProperty("effect", QVariant::fromValue(pictureMaker()));
}

MaskedPicture::MaskedPicture(QQuickItem* parent) : QQuickItem(parent) { setFlag(ItemHasContents); }

Image* MaskedPicture::shape() const
{
    // The source knows the object that it shows.
    const auto* const object = m_source ? m_source->property("sourceItem").value<Behaviour*>() : nullptr;
    return object ? object->get<Image>() : nullptr;
}

void MaskedPicture::setSource(QQuickItem* source)
{
    m_source = source;
    if (const Image* const image = shape()) {
        connect(image, &Image::fillAmountChanged, this, &QQuickItem::update);
        connect(image, &Image::spriteChanged, this, &QQuickItem::update);
    }
    update();
}

QSGNode* MaskedPicture::updatePaintNode(QSGNode* old, UpdatePaintNodeData*)
{
    QSGTextureProvider* const provider = m_source ? m_source->textureProvider() : nullptr;
    QSGTexture* const texture = provider ? provider->texture() : nullptr;
    // The texture may come later or be replaced, and either must bring a repaint. This runs at
    // each repaint, hence the unique connection.
    if (provider)
        connect(provider, &QSGTextureProvider::textureChanged, this, &QQuickItem::update, Qt::UniqueConnection);
    const Image* const image = shape();
    Mesh mesh;
    if (image && texture)
        image->buildMask(mesh);
    else if (texture)
        mesh.addRect(QRectF(QPointF(0, 0), size()), {}, {255, 255, 255, 255});
    if (mesh.isEmpty()) {
        delete old;
        return nullptr;
    }
    for (Vertex& vertex : mesh.vertices) {
        // The layer shows the whole item, so a corner's place in it follows from its position: x =
        // 50 in a width of 200 gives 0.25.
        vertex.u = float(std::clamp(vertex.x / width(), 0.0, 1.0));
        vertex.v = float(std::clamp(vertex.y / height(), 0.0, 1.0));
    }
    const Sprite sprite = image ? image->sprite() : Sprite();
    // A sprite cuts by its own picture, a panel or a plain rectangle by the mesh alone.
    const bool outlined = !sprite.isNull() && !dynamic_cast<const Panel*>(image);
    // A node keeps to one kind of drawing.
    auto* node = static_cast<LayerNode*>(old);
    // show() leaves an earlier mask in the material, so a masked node can't be reused for plain
    // drawing.
    if (node && node->outlined != outlined) {
        delete node;
        node = nullptr;
    }
    if (!node)
        node = new LayerNode(outlined);
    node->texture = texture;
    // The source owns its texture.
    const GpuTexture borrowed(texture, [](QSGTexture*) {});
    if (outlined)
        node->showMasked(mesh, borrowed, uploaded(window(), sprite.texture, Graphic::resolution()));
    else
        node->show(mesh, borrowed);
    return node;
}

}  // namespace Engine
