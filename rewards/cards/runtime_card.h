#pragma once

#include "core/assets/runtime_texture_bundle_loader.h"
#include "engine/object/layout_part.h"
#include "engine/ui/input/button.h"
#include "game/rewards/card.h"
#include "ui/buttons/behaviour_component.h"
#include "ui/locale/translatable_text.h"

namespace Rewards {

// A card on the screen that can be tapped.
class RuntimeCard : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("Base of cards")
    LAYOUT_PART(Core::RuntimeTextureBundleLoader, loader)
    LAYOUT_PART(Engine::Button, button)
public:
    using Behaviour::Behaviour;

    bool Interactable() const { return button->isInteractable(); }
    virtual void SetInteractable(bool interactable) { button->setInteractable(interactable); }

protected:
    void onCreated() override;
    virtual void onClicked() {}
};

// One that says what it gives, and for how long.
class InfoCard : public Rewards::RuntimeCard {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("Base of cards")
    LAYOUT_PART(Engine::Behaviour, infoBox)
    LAYOUT_PART(Engine::Behaviour, timerBox)
    LAYOUT_PART(UI::TranslatableText, infoText)
    LAYOUT_PART(UI::ExtendedText, timerText)
public:
    using RuntimeCard::RuntimeCard;

    void Set(Game::CardPtr card) { Card = std::move(card); }

    Game::CardPtr Card;

protected:
    // The picture and the info of Card.
    void showInfo();
};

// A card of the inventory. Its layout is UsableCardView.
class UsableCard : public Rewards::InfoCard {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Behaviour, shimmer)
public:
    using InfoCard::InfoCard;

    void Show(bool playShimmer);
};

}  // namespace Rewards
