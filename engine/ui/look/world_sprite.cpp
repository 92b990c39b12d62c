/*
 * Fits the item to its sprite whenever the sprite changes; a null sprite leaves the last size and
 * pivot.
 */
#include "engine/ui/look/world_sprite.h"

namespace Engine {

WorldSprite::WorldSprite(QQuickItem* parent) : Image(parent)
{
    connect(this, &Image::spriteChanged, this, [this] {
        if (sprite().isNull())
            return;
        // Read before pivot and size change and written back after them, so the new pivot lands on
        // the same place.
        const QPointF at = anchoredPosition();
        setPivot(sprite().pivot);
        // A sprite 128 wide with 64 pixels per unit becomes 200 wide.
        setSizeDelta(sprite().size() * 100 / sprite().pixelsPerUnit);
        setAnchoredPosition(at);
    });
}

}  // namespace Engine
