/*
 * Connects a card's button to the virtual onClicked and draws the picture, text and optional
 * shimmer of the card that was set.
 */
#include "rewards/cards/runtime_card.h"

namespace Rewards {

void RuntimeCard::onCreated()
{
    Behaviour::onCreated();
    button->onClick.add({this, &RuntimeCard::onClicked});
}

void InfoCard::showInfo()
{
    // Card is read without a test, so Set must have been called with a card before.
    const Game::FrontViewModel front = Card->GetFront();
    if (!Card->Asset.IsEmpty())
        loader->LoadSprite(Card->Asset);
    infoBox->setActive(front.Info.IsActive);
    infoText->SetKey(front.Info.Key, front.Transformation);
}

void UsableCard::Show(bool playShimmer)
{
    showInfo();
    if (!playShimmer)
        return;
    shimmer->setActive(true);
    if (auto* const shine = shimmer->get<UI::IBehaviourComponent>())
        shine->Play();
}

}  // namespace Rewards
