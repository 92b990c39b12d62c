#include "bank/flyout/shelves.h"

#include "engine/ui/input/scroll_view.h"

namespace Bank {

void Shelves::layoutChildren()
{
    const Behaviour* const held = lookedAt();
    const qreal before = held ? held->y() : 0;
    VerticalGroup::layoutChildren();
    placed = members();
    if (held) {
        const qreal scrolled = anchoredPosition().y() + held->y() - before;
        setAnchoredPosition({anchoredPosition().x(), std::max(0.0, scrolled)});
    }
}

// The last one that begins well within the view: who has scrolled is on the way down. At the top there is none.
Engine::Behaviour* Shelves::lookedAt() const
{
    constexpr qreal WELL_WITHIN = 0.75;
    const auto* const view = getAbove<Engine::ScrollView>();
    const qreal scrolled = anchoredPosition().y();
    if (!view || view->isDragging() || scrolled <= 0)
        return nullptr;
    Behaviour* last = nullptr;
    for (Behaviour* shelf : members()) {
        const bool hasPlace = std::ranges::find(placed, shelf) != placed.end();
        if (hasPlace && shelf->y() < scrolled + WELL_WITHIN * view->height())
            last = shelf;
    }
    return last;
}

}  // namespace Bank
