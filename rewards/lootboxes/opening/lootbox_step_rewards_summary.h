#pragma once

#include "engine/object/layout_part.h"
#include "game/bank/bundle_item.h"
#include "rewards/lootboxes/cards/lootbox_reward_cards.h"
#include "rewards/lootboxes/chances/lootbox_reward_chances.h"
#include "ui/buttons/store/product_purchase_button.h"

namespace Rewards {

class LootboxRewardPopUp;

// Every reward of the purchase, and the offer to buy the case again. Closing it brings a certificate for each chest
// that held shares of the featured venue.
class LootboxStepRewardsSummary : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Behaviour, titleContainer)
    LAYOUT_PART(Engine::Behaviour, cardsContainer)
    LAYOUT_PART(Rewards::LootboxCardMaker, cardMaker)
    LAYOUT_PART(Engine::Button, closeButton)
    LAYOUT_PART(Engine::Behaviour, purchaseSection)
    LAYOUT_PART(UI::TranslatableText, purchaseText)
    LAYOUT_PART(UI::ProductPurchaseButton, purchaseButton)
    LAYOUT_PART(Rewards::LootboxRewardChancesButton, lootboxRewardChancesButton)
public:
    static constexpr double ANIMATION_DURATION = 0.5;

    using Behaviour::Behaviour;

    void Init(LootboxRewardPopUp* popup);
    // Again when more has been told of the venues.
    void ShowWhatIsKnown();

protected:
    void onEnabled() override;
    void onDisabled() override;

private:
    void showCards();
    void setupPurchaseSection();
    void purchaseLootbox();
    void playCloseSectionAnimation();
    void scaleSections(double to, const std::function<void()>& then);
    void stepCompleted();
    void closePopup(const Game::BoughtBundle&);

    LootboxRewardPopUp* lootboxRewardPopUp = nullptr;
    bool isLeaving = false;
};

}  // namespace Rewards
