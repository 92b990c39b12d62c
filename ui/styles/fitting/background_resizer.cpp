/*
 * Sizes an image to cover its parent without distortion, for each texture id other than 0 that the
 * watch reports.
 */
#include "ui/styles/fitting/background_resizer.h"

#include "engine/reactive/operators.h"
#include "engine/text/logging.h"
#include "ui/styles/fitting/rect_size.h"

namespace UI {

void BackgroundResizer::onCreated()
{
    Behaviour::onCreated();
    if (!object()->parentObject()) {
        Engine::Log::error("The parent of {0} has no rectangle, cannot setup BackgroundResizer!", name());
        return;
    }
    auto* const image = get<Engine::Image>();
    if (!image) {
        Engine::Log::error("There is no component of type Image on {0}, cannot setup BackgroundResizer!",
                           object()->name());
        return;
    }
    Engine::watch([image] { return image->sprite().texture.id(); })
        .subscribe([this, image](quint64 texture) {
            if (texture != 0)
                cover(QSizeF(image->sprite().texture.size()));
        })
        .until(this);
}

void BackgroundResizer::cover(const QSizeF& picture)
{
    // The width is matched first; if the height then falls short, the height is matched instead
    // and the width sticks out. A picture of 200 x 100 in a room of 300 x 300 gives 300 x 150,
    // which is too low, and so becomes 600 x 300.
    const QSizeF room = object()->parentObject()->rectSize();
    QSizeF size(room.width(), picture.height() / picture.width() * room.width());
    if (size.height() < room.height())
        size = QSizeF(picture.width() / picture.height() * room.height(), room.height());
    setRectSize(object(), size);
}

}  // namespace UI
