#pragma once
#include "ui/lists/scroll/custom_scroll_rect.h"

namespace UI {

// Tells when a drag of its relay begins and ends, and can lock the scroll view on its object.
class ScrollRectHelper : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    // The directions that UnblockScroll() gives back.
    Q_PROPERTY(bool horizontalScroll MEMBER horizontalScroll FINAL)
    Q_PROPERTY(bool verticalScroll MEMBER verticalScroll FINAL)
    OPTIONAL_PART(UI::DragHandler, dragHandler)

public:
    using Behaviour::Behaviour;

    bool horizontalScroll = true;
    bool verticalScroll = false;

    DragHandler::DragEvent OnBeginDragAction;
    DragHandler::DragEvent OnEndDragAction;

    void OnBeginDrag(const Engine::PointerEvent& event) { OnBeginDragAction.raise(event); }
    void OnEndDrag(const Engine::PointerEvent& event) { OnEndDragAction.raise(event); }
    void BlockScroll() { setAxes(false, false); }
    void UnblockScroll() { setAxes(horizontalScroll, verticalScroll); }

protected:
    void onEnabled() override;
    void onDisabled() override;

private:
    void setAxes(bool horizontal, bool vertical);
};

}  // namespace UI
