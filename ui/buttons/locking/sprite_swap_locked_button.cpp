/*
 * Adds to a locked button a behaviour that shows the picture of lockedType instead of that of
 * buttonType. The base class is set up first, the swap is added next, and ForceSwap can then drive
 * that same swap directly.
 */
#include "ui/buttons/locking/sprite_swap_locked_button.h"

#include "core/config/look/sprite_button_config.h"
#include "ui/buttons/behaviours/button_behaviours.h"
#include "ui/buttons/locking/sprite_faces.h"
#include "ui/styles/ui_layout_provider.h"

namespace UI::Locking {

void SpriteSwapLockedButton::onCreated()
{
    LockedButton::onCreated();
    const auto inactive = UILayoutProvider::Current().GetColorStyle(Core::ColorStyleID::BgBarInactive);
    const auto* const faces = SpriteFaces::Config();
    if (!faces)
        return;
    const std::optional<QColor> inactiveColor = inactive ? std::optional<QColor>(inactive->Value) : std::nullopt;
    if (auto swap = SpriteFaces::Change(*this, *faces, buttonType, lockedType, inactiveColor)) {
        // The pointer is taken before the move empties swap; it stays null when no swap was made,
        // which the check below relies on.
        changeSpriteBehaviour = swap.get();
        AddBehaviour(std::move(swap));
    }
    followButton();
    if (!enableForceSwap || !changeSpriteBehaviour)
        return;
    ForceSwap
        .subscribe([this](bool locked) {
            if (locked)
                changeSpriteBehaviour->Play();
            else
                changeSpriteBehaviour->Stop();
        })
        .until(this);
}

}  // namespace UI::Locking
