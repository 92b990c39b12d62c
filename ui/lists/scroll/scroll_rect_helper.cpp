/*
 * Repeats the begin and end of its relay's drags as its own events while enabled.
 * ScrollConflictManager calls the same two methods directly for drags it hands over.
 */
#include "ui/lists/scroll/scroll_rect_helper.h"

namespace UI {

void ScrollRectHelper::onEnabled()
{
    Behaviour::onEnabled();
    if (!dragHandler)
        return;
    dragHandler->OnBeginDragged.add({this, &ScrollRectHelper::OnBeginDrag});
    dragHandler->OnEndDragged.add({this, &ScrollRectHelper::OnEndDrag});
}

void ScrollRectHelper::onDisabled()
{
    Behaviour::onDisabled();
    if (!dragHandler)
        return;
    dragHandler->OnBeginDragged.remove({this, &ScrollRectHelper::OnBeginDrag});
    dragHandler->OnEndDragged.remove({this, &ScrollRectHelper::OnEndDrag});
}

void ScrollRectHelper::setAxes(bool horizontal, bool vertical)
{
    // Without a scroll view on the same object, locking does nothing.
    if (auto* const scroll = get<CustomScrollRect>()) {
        scroll->horizontal = horizontal;
        scroll->vertical = vertical;
    }
}

}  // namespace UI
