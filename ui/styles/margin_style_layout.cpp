/*
 * Applies the first margin entry with the object's style ID, once at creation, and logs an error
 * if there is none.
 */
#include "ui/styles/margin_style_layout.h"

#include "engine/text/logging.h"
#include "ui/styles/ui_layout_config.h"
#include "ui/styles/ui_layout_provider.h"

namespace UI {

void MarginStyleLayout::onCreated()
{
    Behaviour::onCreated();
    for (const MarginStyle& margin : UILayoutProvider::Current().MarginStyles()) {
        if (margin.ID != id)
            continue;
        object()->setOffsetMin(QPointF(margin.Left, margin.Bottom));
        // Inward from the upper right is negative: a Right of 20 gives an x of -20.
        object()->setOffsetMax(QPointF(-margin.Right, -margin.Top));
        return;
    }
    Engine::Log::error("Could not find margin style {0} in config! <b>{1}</b> <b>{2}</b>", id, root()->name(),
                       object()->name());
}

}  // namespace UI
