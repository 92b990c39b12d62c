#include "engine/ui/input/hit_test.h"

#include "engine/object/scene.h"
#include "engine/ui/input/control.h"
#include "engine/ui/input/in_the_world.h"
#include "engine/ui/look/mask.h"
#include "engine/ui/surface.h"

namespace Engine {
namespace {

// Groups above an object count wherever it is drawn.
bool catches(const Behaviour* surface)
{
    bool takesClicks = false;
    for (const Behaviour* object = surface->object(); object; object = object->parentObject()) {
        takesClicks = takesClicks || object->get<ClickReceiver>();
        if (!takesClicks && object->get<InTheWorld>())
            return false;
        if (const auto* const rules = object->get<InteractionRules>()) {
            if (!rules->catchesPointers())
                return false;
            if (rules->ignoresGroupsAbove())
                return true;
        }
    }
    return true;
}

QList<QQuickItem*> childrenAsDrawn(const QQuickItem* item)
{
    QList<QQuickItem*> children = item->childItems();
    const auto below = [](const QQuickItem* a, const QQuickItem* b) { return a->z() < b->z(); };
    if (!std::is_sorted(children.cbegin(), children.cend(), below))
        std::stable_sort(children.begin(), children.end(), below);
    return children;
}

// Of a root, or of the carrier of a canvas, whose z follows its order only at the end of the frame.
int orderOnStage(const QQuickItem* item)
{
    const auto* object = qobject_cast<const Behaviour*>(item);
    if (!object)
        object = qobject_cast<const Behaviour*>(item->childItems().value(0));
    const auto* const canvas = object ? object->get<DrawOrder>() : nullptr;
    return canvas ? canvas->ownOrder().value_or(0) : 0;
}

// From the lowest to the topmost one.
QList<QQuickItem*> canvasesOf(const QQuickItem* stage)
{
    QList<QQuickItem*> canvases = childrenAsDrawn(stage);
    std::stable_sort(canvases.begin(), canvases.end(),
                     [](const QQuickItem* a, const QQuickItem* b) { return orderOnStage(a) < orderOnStage(b); });
    return canvases;
}

struct Search {
    bool onStage = false;
    Behaviour* found = nullptr;
    Behaviour* nearby = nullptr;  // a small control just beside the point, drawn above what was found
    int foundOrder = std::numeric_limits<int>::min();

    static QPointF toLocal(const QQuickItem* item, const QPointF& inParent)
    {
        if (item->scale() == 1 && item->rotation() == 0)
            return inParent - item->position();
        const QQuickItem* const parent = item->parentItem();
        return item->mapFromScene(parent ? parent->mapToScene(inParent) : inParent);
    }

    void visitChildren(const QQuickItem* item, const QPointF& local, int order)
    {
        const QList<QQuickItem*> children = childrenAsDrawn(item);
        for (QQuickItem* child : children)
            visit(child, local, order);
    }

    // From the topmost canvas down to the first that catches the pointer: the map below may hold a thousand markers.
    void visitStage(const QQuickItem* stage, const QPointF& local)
    {
        const QList<QQuickItem*> canvases = canvasesOf(stage);
        for (auto canvas = canvases.crbegin(); canvas != canvases.crend() && !found; ++canvas) {
            Search one;
            one.onStage = true;
            one.visit(*canvas, local, 0);
            found = one.found;
            nearby = nearby ? nearby : one.nearby;
        }
    }

    // A control beside the point counts, unless the point is on another one.
    Behaviour* result() const
    {
        if (!nearby)
            return found;
        const auto* const under = found ? found->getAbove<Control>() : nullptr;
        for (const Behaviour* object = nearby; object; object = object->parentObject()) {
            if (!under || object == under->object())
                return nearby;
        }
        return found;
    }

    // Goes by what is drawn, in its order.
    void visit(QQuickItem* item, const QPointF& inParent, int order)
    {
        auto* const behaviour = qobject_cast<Behaviour*>(item);
        if (behaviour ? !behaviour->isLive() || behaviour->isDestroyed() : !item->isVisible())
            return;
        // Out of the camera's sight it is live, but lies wherever it was last drawn.
        if (behaviour && !item->isVisible() && behaviour->get<InTheWorld>())
            return;
        const QPointF local = toLocal(item, inParent);
        const bool inside = item->contains(local);
        // On a stage each canvas with an order of its own is searched by itself.
        if (!onStage && behaviour && !behaviour->isComponent()) {
            if (const auto* const canvas = behaviour->get<DrawOrder>())
                order = canvas->ownOrder().value_or(order);
        }
        if (behaviour && behaviour->isOn() && order >= foundOrder) {
            // Most lie elsewhere, which is known sooner than what they are.
            const auto* const surface = inside ? dynamic_cast<const PointerSurface*>(behaviour) : nullptr;
            if (surface && surface->catchesPointer(local) && catches(behaviour)) {
                found = behaviour->object();
                foundOrder = order;
                nearby = nullptr;
            } else if (const auto* const control = qobject_cast<const Control*>(behaviour);
                       control && control->isNear(local) && catches(behaviour)) {
                nearby = behaviour->object();
            }
        }
        const auto isMasked = [&] { return item->clip() || (behaviour && behaviour->get<Mask>()); };
        if (!item->childItems().isEmpty() && (inside || !isMasked()))
            visitChildren(item, local, order);
    }
};

}  // namespace

Behaviour* topmostObjectAt(const QPointF& scenePoint)
{
    const Scene& scene = Scene::instance();
    Search search;
    if (const QQuickItem* const stage = scene.stage()) {
        search.visitStage(stage, stage->mapFromScene(scenePoint));
    } else {
        for (Behaviour* root : scene.roots())
            search.visit(root, scenePoint, 0);
    }
    return search.result();
}

bool isHiddenAt(const Behaviour* object, const QPointF& scenePoint)
{
    const QQuickItem* const stage = Scene::instance().stage();
    const QQuickItem* own = object;
    for (const QQuickItem* item = object->parentItem(); item; item = item->parentItem()) {
        if ((item->clip() || item == stage) && !item->contains(item->mapFromScene(scenePoint)))
            return true;
        if (item == stage)
            break;
        own = item;
    }
    QList<QQuickItem*> canvases;
    if (stage)
        canvases = canvasesOf(stage);
    else
        std::ranges::copy(Scene::instance().roots(), std::back_inserter(canvases));
    for (auto canvas = canvases.crbegin(); canvas != canvases.crend() && *canvas != own; ++canvas) {
        Search above;
        above.onStage = stage;
        above.visit(*canvas, stage ? stage->mapFromScene(scenePoint) : scenePoint, 0);
        if (above.found)
            return true;
    }
    return false;
}

}  // namespace Engine
