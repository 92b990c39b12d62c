#include "engine/ui/layout/canvas_group.h"

namespace Engine {

void CanvasGroup::setAlpha(qreal alpha)
{
    m_alpha = std::clamp(alpha, 0.0, 1.0);
    if (Behaviour* const target = object())
        target->setOpacity(m_alpha);
}

void CanvasGroup::onMoved()
{
    // As a component it knows its object only now.
    setAlpha(m_alpha);
}

}  // namespace Engine
