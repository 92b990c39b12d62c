#include "ui/buttons/locking/not_locked_button.h"

namespace UI::Buttons::Locking {

void CustomNotLockedButton::onCreated()
{
    CompositeButton::onCreated();
    if (!LoadBehaviours(ColorEffects{effects}))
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

bool CustomNotLockedButton::LoadBehaviours(const ColorEffects& colors)
{
    return colors.LoadBehaviours(*this, ColorEffects::imageOf(*this), ColorEffects::textOf(*this));
}

bool SpecifiedNotLockedButton::LoadBehaviours(const ColorEffects& colors)
{
    return colors.LoadBehaviours(*this, buttonImage, text);
}

}  // namespace UI::Buttons::Locking
