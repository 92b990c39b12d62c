/*
 * Each chest becomes a queue of cards, and each card goes through the same round: it flips, the
 * flare grows, its claim button appears, the claim hides the card, the flare shrinks and the next
 * card flips. The callbacks that Init gives to the cards drive this round, so no step here waits
 * or polls. An empty queue hides the step and hands control back to the popup.
 */
#include "rewards/lootboxes/opening/lootbox_step_rewards_collection.h"

#include "rewards/lootboxes/opening/lootbox_reward_pop_up.h"

namespace Rewards {

void LootboxStepRewardsCollection::onCreated()
{
    Behaviour::onCreated();
    claimRewardButton->onClick.add({this, &LootboxStepRewardsCollection::claimReward});
    claimPremiumVenueRewardButton->onClick.add({this, &LootboxStepRewardsCollection::claimReward});
}

// The popup must still hold a chest, since takeFirst needs a non-empty list. Taking it here leaves
// only the unopened ones for the popup's next step.
void LootboxStepRewardsCollection::Init(LootboxRewardPopUp* popup)
{
    lootboxRewardPopUp = popup;
    setActive(true);
    for (LootboxRewardCardBase* card :
         cardMaker->Make(popup->ChestsToOpen.takeFirst(), popup->Loaded, cardsContainer)) {
        // Chosen once per card and captured, so that the flip callback shows the button that fits
        // this card.
        Engine::Button* const claim =
            card->get<LootboxPremiumVenueRewardCard>() ? claimPremiumVenueRewardButton : claimRewardButton;
        card->SetupAnimationActions(
            {.onStartCardFlip = [this] { onStartCardFlipping(); },
             .onCardFlipped = [this, claim] { moveFlare(1, [claim] { claim->setActive(true); }); },
             .onCardDisappearing = [this] { moveFlare(0, [this] { showNextCard(); }); }});
        cardsToDisplay += card;
    }
    showNextCard();
}

void LootboxStepRewardsCollection::showNextCard()
{
    if (cardsToDisplay.isEmpty()) {
        setActive(false);
        return lootboxRewardPopUp->ShowOpenChestStep();
    }
    activeCard = cardsToDisplay.takeFirst();
    activeCard->PlayCardFlip();
}

void LootboxStepRewardsCollection::claimReward()
{
    if (activeCard)
        activeCard->PlayCardHide();
}

void LootboxStepRewardsCollection::onStartCardFlipping()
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

}  // namespace Rewards
