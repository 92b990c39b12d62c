#pragma once
#include <QPointF>

#include <optional>

namespace Engine {

// Something drawn that may stop a pointer: pictures, panels, labels. The topmost surface under a finger decides; from
// its object upward the nearest one with a handler gets the event, and nothing behind it does.
class PointerSurface {
public:
    virtual ~PointerSurface() = default;
    // `local` in the item's own coordinates (Qt's, y downward).
    virtual bool catchesPointer(const QPointF& local) const = 0;
};

// Rules for a whole subtree. Groups above count too, unless one ignores them.
class InteractionRules {
public:
    virtual ~InteractionRules() = default;
    virtual bool allowsInteraction() const = 0;
    virtual bool ignoresGroupsAbove() const { return false; }
    // Without it pointers fall through the whole subtree.
    virtual bool catchesPointers() const { return true; }
};

// An object whose subtree may be drawn by an order of its own: above all lower orders, wherever it stands in the tree.
// Pointers meet it in the same order.
class DrawOrder {
public:
    virtual ~DrawOrder() = default;
    // Nothing: drawn in its place in the tree.
    virtual std::optional<int> ownOrder() const = 0;
};

}  // namespace Engine
