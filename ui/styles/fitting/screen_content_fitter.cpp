/*
 * Adds up the heights of the active siblings that are not excluded and sets the object's upper
 * edge that far below its anchor.
 */
#include "ui/styles/fitting/screen_content_fitter.h"

#include "ui/styles/fitting/rect_size.h"

namespace UI {

void ScreenContentFitter::onEnabled()
{
    Behaviour::onEnabled();
    RefreshFitter();
}

void ScreenContentFitter::RefreshFitter()
{
    Behaviour* const content = object();
    const Behaviour* const parent = content->parentObject();
    if (!parent)
        return;
    qreal taken = 0;
    for (Behaviour* const sibling : parent->childObjects()) {
        if (sibling != content && sibling->isActive() && !exclude.contains(sibling))
            taken += sibling->rectSize().height();
    }
    const QSizeF size = content->sizeDelta();
    const auto fillRest = [&] { setRectSize(content, {-1, parent->rectSize().height() - taken}); };
    if (fitLeftSpace)
        fillRest();
    content->setOffsetMax({content->offsetMax().x(), -taken});
    if (preserveSize)
        content->setSizeDelta(size);
    // The height has to be set again here, because with preserveSize the step above brought back
    // the one from before the first filling.
    if (fitLeftSpace)
        fillRest();
}

}  // namespace UI
