#include "rewards/lootboxes/opening/lootbox_step_rewards_collection.h"

#include "rewards/lootboxes/opening/lootbox_reward_pop_up.h"

namespace UI::Popups::Lootbox::LootboxReward {

void LootboxStepRewardsCollection::onCreated()
{
    Behaviour::onCreated();
    claimRewardButton->onClick.add({this, &LootboxStepRewardsCollection::ClaimReward});
    claimPremiumVenueRewardButton->onClick.add({this, &LootboxStepRewardsCollection::ClaimReward});
}

void LootboxStepRewardsCollection::Init(LootboxRewardPopUp* popup)
{
    lootboxRewardPopUp = popup;
    setActive(true);
    for (Cards::LootboxRewardCardBase* card :
         cardMaker->Make(popup->ChestsToOpen.takeFirst(), popup->Loaded, cardsContainer)) {
        Engine::Button* const claim =
            card->get<Cards::LootboxPremiumVenueRewardCard>() ? claimPremiumVenueRewardButton : claimRewardButton;
        card->SetupAnimationActions(
            {.onStartCardFlip = [this] { OnStartCardFlipping(); },
             .onCardFlipped = [this, claim] { moveFlare(1, [claim] { claim->setActive(true); }); },
             .onCardDisappearing = [this] { moveFlare(0, [this] { ShowNextCard(); }); }});
        cardsToDisplay += card;
    }
    ShowNextCard();
}

void LootboxStepRewardsCollection::ShowNextCard()
{
    if (cardsToDisplay.isEmpty()) {
        setActive(false);
        return lootboxRewardPopUp->ShowOpenChestStep();
    }
    activeCard = cardsToDisplay.takeFirst();
    activeCard->PlayCardFlip();
}

void LootboxStepRewardsCollection::ClaimReward()
{
    if (activeCard)
        activeCard->PlayCardHide();
}

void LootboxStepRewardsCollection::OnStartCardFlipping()
{
    rewardBackgroungFlare->setAlpha(0);
    rewardBackgroungFlare->setScale(0);
}

void LootboxStepRewardsCollection::moveFlare(double to, const std::function<void()>& then)
{
    claimRewardButton->setActive(false);
    claimPremiumVenueRewardButton->setActive(false);
    flareMotion.kill();
    flareMotion = Engine::Timeline(this);
    flareMotion.append(Engine::Tween::alpha(rewardBackgroungFlare, to, ANIMATION_DURATION))
        .join(Engine::Tween::scale(rewardBackgroungFlare, to, ANIMATION_DURATION))
        .onComplete(then)
        .play();
}

}  // namespace UI::Popups::Lootbox::LootboxReward
