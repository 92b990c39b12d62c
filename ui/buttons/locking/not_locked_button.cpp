/*
 * Turns a button's lock state into colour effects: they are loaded on creation, and from then on
 * IsLocked plays or stops them.
 */
#include "ui/buttons/locking/not_locked_button.h"

namespace UI::Locking {

void CustomNotLockedButton::onCreated()
{
    CompositeButton::onCreated();
    // Without loaded effects there is nothing to play, so IsLocked is not followed.
    if (!loadBehaviours(ColorEffects{effects}))
        return;
    IsLocked
        .subscribe([this](bool locked) {
            if (locked)
                Play();
            else
                Stop();
        })
        .until(this);
}

bool CustomNotLockedButton::loadBehaviours(const ColorEffects& colors)
{
    return colors.LoadBehaviours(*this, ColorEffects::ImageOf(*this), ColorEffects::TextOf(*this));
}

bool SpecifiedNotLockedButton::loadBehaviours(const ColorEffects& colors)
{
    return colors.LoadBehaviours(*this, buttonImage, text);
}

}  // namespace UI::Locking
