/*
 * Declares a button whose effects follow the pointer: down may start them, up stops them. The
 * layout's style, shape and scale must be set before the button is created; afterwards the glow's
 * colour is steered through the ButtonHighlightStyle property.
 */
#pragma once
#include "core/config/look/style_ids.h"
#include "engine/reactive/stream.h"
#include "ui/buttons/composite_selectable.h"

namespace UI::Locking {
class SpriteSwapLockedButton;
}

namespace UI {

// Grows and glows while it is held:
//     SelectableCompositeButton { highlightShape: Style.Circle }
class SelectableCompositeButton : public UI::CompositeButton,
                                  public Engine::PointerDownReceiver,
                                  public Engine::PointerUpReceiver {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(Core::ColorStyleID buttonHighlightStyle MEMBER buttonHighlightStyle FINAL)
    Q_PROPERTY(Core::HighlightShape highlightShape MEMBER highlightShape FINAL)
    Q_PROPERTY(double scale MEMBER scale FINAL)

public:
    using CompositeButton::CompositeButton;

    // The glow's colour; changing it changes the glow at once.
    Engine::Property<Core::ColorStyleID> ButtonHighlightStyle;

    void onPointerDown(const Engine::PointerEvent& event) override;
    void onPointerUp(const Engine::PointerEvent& event) override;

protected:
    void onCreated() override;
    void onDisabled() override;

private:
    void initializeButton(Core::ColorStyleID val);

    Core::ColorStyleID buttonHighlightStyle = Core::ColorStyleID::DefaultButtonPressedHighlight;
    Core::HighlightShape highlightShape = Core::HighlightShape::Square;
    double scale = 1.2;
    // Looked up at creation and not owned; null when the button has no such component, and then
    // interactability decides whether a press plays.
    Locking::SpriteSwapLockedButton* lockedButtonBehaviour = nullptr;
};

}  // namespace UI
