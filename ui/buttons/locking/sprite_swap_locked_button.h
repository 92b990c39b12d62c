#pragma once
#include "core/utils/button_extensions.h"
#include "engine/reactive/stream.h"
#include "ui/buttons/locking/locked_button.h"

namespace UI {
class ChangeSpriteBehaviour;
}

namespace UI::Locking {

// Another picture for a button that cannot be used. Its picture is the button's graphic, which has a sprite loader
// among its components.
class SpriteSwapLockedButton : public UI::Locking::LockedButton, public Core::Locking::ILockedLook {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(Core::Locking::ButtonType buttonType MEMBER buttonType FINAL)
    Q_PROPERTY(Core::Locking::ButtonType lockedType MEMBER lockedType FINAL)
    Q_PROPERTY(bool enableForceSwap MEMBER enableForceSwap FINAL)

public:
    using LockedButton::LockedButton;

    // The locked picture whatever the button's state, if the layout allows it; it still can be clicked.
    Engine::Property<bool> ForceSwap{false};
    void ShowLocked(bool locked) override { ForceSwap = locked; }

protected:
    void onCreated() override;

private:
    Core::Locking::ButtonType buttonType = Core::Locking::ButtonType::PositiveRectangle;
    Core::Locking::ButtonType lockedType = Core::Locking::ButtonType::LockedTexture;
    bool enableForceSwap = false;
    ChangeSpriteBehaviour* changeSpriteBehaviour = nullptr;
};

}  // namespace UI::Locking
