/*
 * Passes each drag callback of its object straight on as an event and keeps no state.
 * CustomScrollRect listens to all four stages, ScrollRectHelper to begin and end.
 */
#pragma once
#include "engine/reactive/event.h"
#include "engine/ui/input/pointer.h"

namespace UI {

// Lets others hear the drags of its object.
class DragHandler : public Engine::Behaviour, public Engine::DragReceiver {
    Q_OBJECT
    QML_ELEMENT

public:
    using DragEvent = Engine::Event<const Engine::PointerEvent&>;
    using Behaviour::Behaviour;

    DragEvent OnInitializePotentialDragged;
    DragEvent OnBeginDragged;
    DragEvent OnDragged;
    DragEvent OnEndDragged;

    // Handlers get the event by reference; one that needs it later copies it, as
    // ScrollConflictManager does.
    void onPossibleDrag(const Engine::PointerEvent& event) override { OnInitializePotentialDragged.raise(event); }
    void onBeginDrag(const Engine::PointerEvent& event) override { OnBeginDragged.raise(event); }
    void onDrag(const Engine::PointerEvent& event) override { OnDragged.raise(event); }
    void onEndDrag(const Engine::PointerEvent& event) override { OnEndDragged.raise(event); }
};

}  // namespace UI
