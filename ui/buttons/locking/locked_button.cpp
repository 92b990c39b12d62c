/*
 * Shows a button as locked while it is not interactable. Each kind adds its effects in onCreated()
 * and then calls followButton(), which gathers the other effect components on the object and
 * listens to the button. From then on TriggerInteraction() switches between the two sides: either
 * those components are on, or the lock's effects play.
 */
#include "ui/buttons/locking/locked_button.h"

#include "engine/text/logging.h"
#include "ui/buttons/behaviours/button_behaviours.h"
#include "ui/styles/ui_layout_provider.h"

namespace UI::Locking {

using Core::ColorStyleID;

bool ColorEffects::LoadBehaviours(CompositeButton& owner, Engine::Graphic* buttonImage, ExtendedText* text) const
{
    const UILayoutConfig& layout = UILayoutProvider::Current();
    const auto gray = layout.GetColorStyle(ColorStyleID::BgBarInactive);
    const auto red = layout.GetColorStyle(ColorStyleID::BgBarNegative);
    // Both colours are required, even if only one effect is asked for. The check comes before any
    // effect is added, so a failure leaves the owner without effects, and the callers then do not
    // follow the button. If both are missing, the log names BgBarInactive.
    if (!gray || !red) {
        Engine::Log::error("No color value for: {0} type", gray ? "BgBarNegative" : "BgBarInactive");
        return false;
    }
    // Any value other than Grayout gives the red text.
    for (const int effect : effects) {
        if (Core::Locking::LockedEffect(effect) == Core::Locking::LockedEffect::Grayout)
            owner.AddBehaviour(std::make_unique<GrayoutBehaviour>(buttonImage, *gray));
        else
            owner.AddBehaviour(std::make_unique<TextRedoutBehaviour>(text, *red));
    }
    return true;
}

Engine::Graphic* ColorEffects::ImageOf(const Engine::Behaviour& component)
{
    const auto* const button = component.get<Engine::Button>();
    // A button without a graphic of its own falls back to the one on the component's object.
    return button && button->graphic ? button->graphic : component.get<Engine::Graphic>();
}

ExtendedText* ColorEffects::TextOf(const Engine::Behaviour& component) { return component.getBelow<ExtendedText>(); }

void LockedButton::followButton()
{
    // Taken once, so components added later are not switched. Locked buttons are left out, or this
    // one would switch itself off along with the rest.
    for (Engine::Behaviour* const component : object()->components()) {
        if (dynamic_cast<IBehaviourComponent*>(component) && !dynamic_cast<LockedButton*>(component))
            behavioursToDisable.push_back(component);
    }
    if (!Button())
        return;
    connect(Button(), &Engine::Control::interactableChanged, this,
            [this] { TriggerInteraction(Button()->isInteractable()); });
    // The signal tells only of changes, so the state at the start is applied by hand.
    TriggerInteraction(Button()->isInteractable());
}

void LockedButton::TriggerInteraction(bool interactable)
{
    for (Engine::Behaviour* const component : behavioursToDisable)
        component->setOn(interactable);
    if (interactable)
        Stop();
    else
        Play();
}

void DefaultLockedButton::onCreated()
{
    LockedButton::onCreated();
    if (ColorEffects{effects}.LoadBehaviours(*this, ColorEffects::ImageOf(*this), ColorEffects::TextOf(*this)))
        followButton();
}

void SpecifiedLockedButton::onCreated()
{
    LockedButton::onCreated();
    if (ColorEffects{effects}.LoadBehaviours(*this, buttonImage, text))
        followButton();
}

void MaskLockedButton::onCreated()
{
    LockedButton::onCreated();
    // A mask needs no colours from the layout, so unlike the other kinds this one follows the
    // button unconditionally.
    AddBehaviour(std::make_unique<MaskableBehaviour>(mask));
    followButton();
}

}  // namespace UI::Locking
