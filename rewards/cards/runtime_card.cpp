#include "rewards/cards/runtime_card.h"

namespace Inventory::Cards {

void RuntimeCard::onCreated()
{
    Behaviour::onCreated();
    button->onClick.add({this, &RuntimeCard::OnClicked});
}

void InfoCard::showInfo()
{
    const Models::FrontViewModel front = Card->GetFront();
    if (!Card->Asset.isEmpty())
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
    if (auto* const shine = shimmer->get<UI::Buttons::IBehaviourComponent>())
        shine->Play();
}

}  // namespace Inventory::Cards
