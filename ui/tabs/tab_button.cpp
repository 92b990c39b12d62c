/*
 * Turns the changes of a Toggle into a tab button's look and its callbacks. SetSelected() only
 * sets the toggle; the toggle's signal reaches onValueChanged(), which calls the virtual hooks, so
 * presses and calls from code take one path. Init() has to come first, as it finds the toggle.
 */
#include "ui/tabs/tab_button.h"

#include "ui/buttons/behaviour_component.h"

namespace UI {

void BaseTabButton::Init(const Payload& newPayload)
{
    payload = newPayload;
    toggle = get<Engine::Toggle>();
    if (!toggle)
        return;
    toggle->setGroup(payload.Group);
    // Keeps a second Init() from leaving two handlers; it also drops those that others have added.
    toggle->onValueChanged.removeAll();
    toggle->onValueChanged.add({this, &BaseTabButton::onValueChanged});
}

void BaseTabButton::SetSelected(bool isOn)
{
    if (toggle)
        toggle->setChecked(isOn);
}

void BaseTabButton::onValueChanged(bool isOn)
{
    if (isOn)
        onSelected();
    else
        onDeselected();
}

void TabButton::onCreated()
{
    BaseTabButton::onCreated();
    playable = get<IBehaviourComponent>();
}

void TabButton::Init(const Payload& newPayload)
{
    BaseTabButton::Init(newPayload);
    load(payload.IconOff);
    // Starts with the look of a button that is not chosen, as onDeselected() answers only to a
    // change.
    background->setAlpha(0);
}

void TabButton::onSelected()
{
    background->setAlpha(1);
    if (payload.OnSelected)
        payload.OnSelected();
    load(payload.IconOn);
    if (playable)
        playable->Play();
}

void TabButton::onDeselected()
{
    background->setAlpha(0);
    if (payload.OnDeselected)
        payload.OnDeselected();
    load(payload.IconOff);
    if (playable)
        playable->Stop();
}

// A button without pictures of its own shows what its layout gives it.
void TabButton::load(const AssetType& icon)
{
    if (textureLoader && !icon.IsEmpty())
        textureLoader->LoadSprite(icon);
}

}  // namespace UI
