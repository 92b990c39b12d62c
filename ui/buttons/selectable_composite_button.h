#pragma once
#include "core/config/look/style_ids.h"
#include "engine/reactive/stream.h"
#include "ui/buttons/composite_selectable.h"

namespace UI::Buttons::Locking {
class SpriteSwapLockedButton;
}

namespace UI::Buttons::Animations::Composite {

// Grows and glows while it is held:
//     SelectableCompositeButton { highlightShape: Style.Circle }
class SelectableCompositeButton : public UI::Buttons::Animations::Composite::CompositeButton,
                                  public Engine::PointerDownReceiver,
                                  public Engine::PointerUpReceiver {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(Config::UI::ColorStyleID buttonHighlightStyle MEMBER buttonHighlightStyle FINAL)
    Q_PROPERTY(Config::UI::HighlightShape highlightShape MEMBER highlightShape FINAL)
    Q_PROPERTY(double scale MEMBER scale FINAL)

public:
    using CompositeButton::CompositeButton;

    // The glow's colour; changing it changes the glow at once.
    Engine::Property<Config::UI::ColorStyleID> ButtonHighlightStyle;

    void onPointerDown(const Engine::PointerEvent& event) override;
    void onPointerUp(const Engine::PointerEvent& event) override;

protected:
    void onCreated() override;
    void onDisabled() override;

private:
    void InitializeButton(Config::UI::ColorStyleID val);

    Config::UI::ColorStyleID buttonHighlightStyle = Config::UI::ColorStyleID::DefaultButtonPressedHighlight;
    Config::UI::HighlightShape highlightShape = Config::UI::HighlightShape::Square;
    double scale = 1.2;
    Locking::SpriteSwapLockedButton* lockedButtonBehaviour = nullptr;
};

}  // namespace UI::Buttons::Animations::Composite
