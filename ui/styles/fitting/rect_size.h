#pragma once
#include "engine/object/behaviour.h"

namespace UI {

// Gives an object a size, whatever its anchors are. A length below 0 stays as it is.
inline void setRectSize(Engine::Behaviour* object, const QSizeF& size)
{
    const QSizeF now = object->rectSize();
    object->setSizeDelta(object->sizeDelta()
                         + QSizeF(size.width() < 0 ? 0 : size.width() - now.width(),
                                  size.height() < 0 ? 0 : size.height() - now.height()));
}

}  // namespace UI
