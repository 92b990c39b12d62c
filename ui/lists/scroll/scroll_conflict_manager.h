#pragma once
#include "ui/lists/scroll/scroll_rect_helper.h"

namespace UI {

// Decides at the beginning of each drag which of two scroll views takes it: the one on its object, or the one around
// that. A list in swiped pages keeps what goes up and down and hands over the rest; at its ends it also hands over a
// pull away from the other end. In the `components` of the inner scroll view.
class ScrollConflictManager : public Engine::Behaviour, public Engine::DragReceiver {
    Q_OBJECT
    QML_ELEMENT

public:
    using Behaviour::Behaviour;

    bool IsDragged = false;

    void onBeginDrag(const Engine::PointerEvent& event) override;
    void onDrag(const Engine::PointerEvent& event) override { m_event = event; }
    void onEndDrag(const Engine::PointerEvent& event) override;

protected:
    void onCreated() override;
    void onEnabled() override;
    void onDisabled() override;
    void onFrame(float frameTime) override;

private:
    enum class Decision { None, Keep, HandOver };
    Decision decide(const Engine::PointerEvent& event) const;
    // The relay of the outer view, when the inner one takes its drags too.
    DragHandler* relay() const;

    CustomScrollRect* m_own = nullptr;
    Engine::Ref<CustomScrollRect> m_outer;
    Engine::Ref<ScrollRectHelper> m_outerHelper;
    bool m_vertical = false;
    bool m_horizontal = false;
    Decision m_decision = Decision::None;
    Engine::PointerEvent m_event;
};

}  // namespace UI
