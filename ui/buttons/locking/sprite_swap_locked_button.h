#pragma once
#include "core/utils/button_extensions.h"
#include "engine/reactive/stream.h"
#include "ui/buttons/locking/locked_button.h"

namespace UI::Buttons::Animations::Behaviours {
class ChangeSpriteBehaviour;
}

namespace UI::Buttons::Locking {

// Another picture for a button that cannot be used. Its picture is the button's graphic, which has a sprite loader
// among its components.
class SpriteSwapLockedButton : public UI::Buttons::Locking::LockedButton, public ILockedLook {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(UI::Buttons::Locking::ButtonType buttonType MEMBER buttonType FINAL)
    Q_PROPERTY(UI::Buttons::Locking::ButtonType lockedType MEMBER lockedType FINAL)
    Q_PROPERTY(bool enableForceSwap MEMBER enableForceSwap FINAL)

public:
    using LockedButton::LockedButton;

    // The locked picture whatever the button's state, if the layout allows it; it still can be clicked.
    Engine::Property<bool> ForceSwap{false};
    void ShowLocked(bool locked) override { ForceSwap = locked; }

protected:
    void onCreated() override;

private:
    ButtonType buttonType = ButtonType::PositiveRectangle;
    ButtonType lockedType = ButtonType::LockedTexture;
    bool enableForceSwap = false;
    Animations::Behaviours::ChangeSpriteBehaviour* changeSpriteBehaviour = nullptr;
};

}  // namespace UI::Buttons::Locking
