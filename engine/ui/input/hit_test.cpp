#include "hit_test.h"

#include "scene.h"
#include "surface.h"

namespace Engine {
namespace {

struct Search {
    Behaviour* found = nullptr;
    int foundOrder = std::numeric_limits<int>::min();

    static QPointF toLocal(const QQuickItem* item, const QPointF& inParent)
    {
        if (item->scale() == 1 && item->rotation() == 0)
            return inParent - item->position();
        const QQuickItem* const parent = item->parentItem();
        return item->mapFromScene(parent ? parent->mapToScene(inParent) : inParent);
    }

    // Items lie in each other in the order in which they are drawn.
    void visit(QQuickItem* item, const QPointF& inParent, int order, bool falling)
    {
        auto* const behaviour = qobject_cast<Behaviour*>(item);
        if (behaviour ? !behaviour->isLive() || behaviour->isDestroyed() : !item->isVisible())
            return;
        const QPointF local = toLocal(item, inParent);
        if (behaviour && !behaviour->isComponent()) {
            if (const auto* const rules = behaviour->get<InteractionRules>())
                falling = !rules->catchesPointers() || (falling && !rules->ignoresGroupsAbove());
            if (const auto* const canvas = behaviour->get<DrawOrder>())
                order = canvas->ownOrder().value_or(order);
        }
        if (behaviour && !falling && behaviour->isOn() && order >= foundOrder) {
            const auto* const surface = dynamic_cast<const PointerSurface*>(behaviour);
            if (surface && surface->catchesPointer(local)) {
                found = behaviour->object();
                foundOrder = order;
            }
        }
        if (item->clip() && !item->contains(local))
            return;
        const QList<QQuickItem*> children = item->childItems();
        for (QQuickItem* child : children)
            visit(child, local, order, falling);
    }
};

}  // namespace

Behaviour* topmostObjectAt(const QPointF& scenePoint)
{
    const Scene& scene = Scene::instance();
    const QPointF point = scene.stage() ? scene.stage()->mapFromScene(scenePoint) : scenePoint;
    Search search;
    for (Behaviour* root : scene.roots())
        search.visit(root, point, 0, false);
    return search.found;
}

}  // namespace Engine
