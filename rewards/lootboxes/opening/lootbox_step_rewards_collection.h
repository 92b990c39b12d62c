#pragma once

#include "engine/object/layout_part.h"
#include "engine/ui/input/button.h"
#include "rewards/lootboxes/cards/lootbox_reward_cards.h"

namespace Rewards {

class LootboxRewardPopUp;

// Takes the next chest from the popup and turns its cards over one at a time.
class LootboxStepRewardsCollection : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Behaviour, cardsContainer)
    LAYOUT_PART(Rewards::LootboxCardMaker, cardMaker)
    LAYOUT_PART(Engine::Image, rewardBackgroungFlare)  // sic
    LAYOUT_PART(Engine::Button, claimRewardButton)
    LAYOUT_PART(Engine::Button, claimPremiumVenueRewardButton)
public:
    static constexpr double ANIMATION_DURATION = 0.3;

    using Behaviour::Behaviour;

    void Init(LootboxRewardPopUp* popup);

protected:
    void onCreated() override;

private:
    void showNextCard();
    void claimReward();
    void onStartCardFlipping();
    // Brings the flare to 1 or 0, with both buttons hidden meanwhile.
    void moveFlare(double to, const std::function<void()>& then);

    LootboxRewardPopUp* lootboxRewardPopUp = nullptr;
    QList<LootboxRewardCardBase*> cardsToDisplay;
    Engine::Ref<LootboxRewardCardBase> activeCard;
    Engine::Timeline flareMotion;
};

}  // namespace Rewards
