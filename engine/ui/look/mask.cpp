#include "mask.h"

#include "graphic.h"
#include "panel.h"
#include "paintnode.h"
#include "roundedmesh.h"
#include "scene.h"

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
    LayerNode() { setFlag(UsePreprocess); }
    void preprocess() override
    {
        if (auto* const layer = qobject_cast<QSGDynamicTexture*>(texture); layer && layer->updateTexture())
            markDirty(DirtyMaterial);
    }
    QSGTexture* texture = nullptr;
};

}  // namespace

void Mask::setShape(Shape shape)
{
    m_shape = shape;
    apply();
}

void Mask::setRadius(qreal radius)
{
    m_radius = radius;
    apply();
}

std::array<qreal, 4> Mask::corners() const
{
    const auto* const panel = m_radius < 0 ? object()->get<Panel>() : nullptr;
    if (panel)
        return {panel->radiusTopLeft(), panel->radiusTopRight(), panel->radiusBottomLeft(), panel->radiusBottomRight()};
    const qreal radius = std::max(m_radius, 0.0);
    return {radius, radius, radius, radius};
}

void Mask::geometryChange(const QRectF& now, const QRectF& before)
{
    Behaviour::geometryChange(now, before);
    if (m_shape == Rounded && now.size() != before.size())
        apply();
}

void Mask::onDisabled()
{
    Behaviour::onDisabled();
    if (isOn())
        return;
    object()->setClip(false);
    if (m_shape == Rounded)
        layerOf(object())->setProperty("enabled", false);
}

void Mask::apply()
{
    Behaviour* const target = object();
    if (!target || !isOn() || !m_joined)
        return;
    target->setClip(m_shape == Rectangle);
    if (m_shape != Rounded && !m_layered)
        return;
    m_layered = true;
    QObject* const layer = layerOf(target);
    layer->setProperty("enabled", m_shape == Rounded);
    layer->setProperty("textureSize", (target->size() * Graphic::resolution()).toSize().expandedTo(QSize(1, 1)));
    layer->setProperty("effect", QVariant::fromValue(pictureMaker()));
}

MaskedPicture::MaskedPicture(QQuickItem* parent) : QQuickItem(parent) { setFlag(ItemHasContents); }

void MaskedPicture::setSource(QQuickItem* source)
{
    m_source = source;
    update();
}

QSGNode* MaskedPicture::updatePaintNode(QSGNode* old, UpdatePaintNodeData*)
{
    QSGTextureProvider* const provider = m_source ? m_source->textureProvider() : nullptr;
    QSGTexture* const texture = provider ? provider->texture() : nullptr;
    if (provider)
        connect(provider, &QSGTextureProvider::textureChanged, this, &QQuickItem::update, Qt::UniqueConnection);
    // The source knows the object that it shows.
    const auto* const object = m_source ? m_source->property("sourceItem").value<Behaviour*>() : nullptr;
    const auto* const mask = object ? object->get<Mask>() : nullptr;
    if (!mask || !texture || width() <= 0 || height() <= 0) {
        delete old;
        return nullptr;
    }
    auto* const node = old ? static_cast<LayerNode*>(old) : new LayerNode;
    node->texture = texture;
    Mesh mesh;
    addRounded(mesh, {QRectF(QPointF(0, 0), size()), mask->corners()}, [&](Vertex& vertex) {
        vertex.u = float(std::clamp(vertex.x / width(), 0.0, 1.0));
        vertex.v = float(std::clamp(vertex.y / height(), 0.0, 1.0));
        vertex.fill = {255, 255, 255, 255};
    });
    // The source owns its texture.
    node->show(mesh, GpuTexture(texture, [](QSGTexture*) {}));
    return node;
}

}  // namespace Engine
