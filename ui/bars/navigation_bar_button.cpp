/*
 * Switches one button between its two looks and, where an effect component stands beside it,
 * starts or stops that effect along with the look.
 */
#include "ui/bars/navigation_bar_button.h"

#include "ui/buttons/behaviour_component.h"

namespace UI {

void NavigationBarButton::onCreated()
{
    Engine::Behaviour::onCreated();
    button = get<Engine::Button>();
    playable = get<IBehaviourComponent>();
}

void NavigationBarButton::show(bool selected)
{
    const double height = selected ? SELECTED_HEIGHT : DESELECTED_HEIGHT;
    // Only the height changes, between 125 and 185; the width is read back and kept.
    iconTransform->setSizeDelta({iconTransform->sizeDelta().width(), height});
    icon->setGlyph(selected ? iconOn : iconOff);
    highlight->setActive(selected);
}

void NavigationBarButton::Select()
{
    show(true);
    if (playable)
        playable->Play();
}

void NavigationBarButton::Deselect()
{
    show(false);
    if (playable)
        playable->Stop();
}

}  // namespace UI
