/*
 * Publishes each pointer press on its area as a stream. Pointer input goes through catchesPointer
 * to onPointerDown, which feeds the subject behind OnPointerDownAsObservable.
 */
#pragma once
#include "engine/object/layout_part.h"
#include "engine/reactive/stream.h"
#include "engine/ui/input/pointer.h"
#include "engine/ui/surface.h"

namespace UI {

// Catches every tap on its whole area, with a hint that can be hidden by itself.
class TextObservablePointerDownTrigger : public Engine::Behaviour,
                                         public Engine::PointerSurface,
                                         public Engine::PointerDownReceiver {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Behaviour, text)

public:
    using Engine::Behaviour::Behaviour;

    Engine::Stream<Engine::PointerEvent> OnPointerDownAsObservable() const { return m_downs.stream(); }

    // The two flags are independent: with true and false the area takes taps while the hint is
    // hidden.
    void Toggle(bool shouldActivate, bool shouldActivateText)
    {
        object()->setActive(shouldActivate);
        text->setActive(shouldActivateText);
    }

    bool catchesPointer(const QPointF& local) const override { return contains(local); }
    void onPointerDown(const Engine::PointerEvent& event) override { m_downs.publish(event); }

private:
    // Private, so that others can subscribe but not publish.
    Engine::Subject<Engine::PointerEvent> m_downs;
};

}  // namespace UI
