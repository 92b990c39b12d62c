#pragma once
#include "ui/lists/scroll/custom_scroll_rect.h"
#include "ui/navigation/flyout/top_handler_mover.h"

namespace UI {

// Marks the list of a flyout, on the same object.
class FlyoutViewer : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT

public:
    using Behaviour::Behaviour;
    CustomScrollRect* ScrollRect() const { return get<CustomScrollRect>(); }
};

// Decides whether a drag on a list in a flyout scrolls the list or pulls the sheet down: it pulls when the list is at
// its top and the finger goes down. Until the drag ends the list then stands still. It listens to the relay on its
// object.
class FlyoutDragger : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    OPTIONAL_PART(UI::TopHandlerMover, topHandlerMover)  // by default the flyout's

public:
    static constexpr double DRAG_OFFSET_VERTICAL = 0.001;

    using Behaviour::Behaviour;

    Engine::Event<> OnBeginDragged;  // the sheet is pulled
    bool IsPossibleCloseWithDrag() const { return m_isPossibleCloseWithDrag; }
    bool IsHandleMoved() const { return topHandlerMover && topHandlerMover->IsInteracting(); }

protected:
    void onCreated() override;
    void onEnabled() override;
    void onDisabled() override;
    void onFrame(float frameTime) override;

private:
    void dragBegins(const Engine::PointerEvent& event);
    void dragEnds(const Engine::PointerEvent& event);

    Engine::Ref<CustomScrollRect> m_scroll;
    DragHandler* m_relay = nullptr;
    bool m_isPossibleCloseWithDrag = false;
};

// Beside a FlyoutDragger: moves the sheet that is pulled.
class FlyoutMover : public UI::SheetMover {
    Q_OBJECT
    QML_ELEMENT

public:
    using SheetMover::SheetMover;

protected:
    void onEnabled() override;
    void onDisabled() override;

private:
    void pulled();
};

}  // namespace UI
