#include "ui/buttons/locking/locked_button.h"

#include "ui/buttons/behaviours/button_behaviours.h"
#include "ui/styles/ui_layout_provider.h"

namespace UI::Buttons::Locking {

using namespace Animations::Behaviours;
using Config::UI::ColorStyleID;

bool ColorEffects::LoadBehaviours(CompositeButton& owner, Engine::Graphic* buttonImage, UI::ExtendedText* text) const
{
    const Config::UI::UILayoutConfig& layout = UI::Styles::UILayoutProvider::Current();
    const auto gray = layout.GetColorStyle(ColorStyleID::BgBarInactive);
    const auto red = layout.GetColorStyle(ColorStyleID::BgBarNegative);
    if (!gray || !red) {
        qCritical("No color value for: %s type", gray ? "BgBarNegative" : "BgBarInactive");
        return false;
    }
    for (const int effect : effects) {
        if (LockedEffect(effect) == LockedEffect::Grayout)
            owner.AddBehaviour(std::make_unique<GrayoutBehaviour>(buttonImage, *gray));
        else
            owner.AddBehaviour(std::make_unique<TextRedoutBehaviour>(text, *red));
    }
    return true;
}

Engine::Graphic* ColorEffects::imageOf(const Engine::Behaviour& component)
{
    const auto* const button = component.get<Engine::Button>();
    return button && button->graphic ? button->graphic : component.get<Engine::Graphic>();
}

UI::ExtendedText* ColorEffects::textOf(const Engine::Behaviour& component)
{
    return component.getBelow<UI::ExtendedText>();
}

void LockedButton::followButton()
{
    for (Engine::Behaviour* const component : object()->components()) {
        if (dynamic_cast<IBehaviourComponent*>(component) && !dynamic_cast<LockedButton*>(component))
            behavioursToDisable.push_back(component);
    }
    if (!Button())
        return;
    connect(Button(), &Engine::Control::interactableChanged, this,
            [this] { TriggerInteraction(Button()->isInteractable()); });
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
    if (ColorEffects{effects}.LoadBehaviours(*this, ColorEffects::imageOf(*this), ColorEffects::textOf(*this)))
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
    AddBehaviour(std::make_unique<MaskableBehaviour>(mask));
    followButton();
}

}  // namespace UI::Buttons::Locking
