/*
 * Declares a tab page whose work is split between the start, open and close hooks of its base:
 * filling happens once, while listening for purchases follows opening and closing. What it shows
 * is read from the payload, so the page itself keeps only a timer and two flags.
 */
#pragma once

#include "engine/object/layout_part.h"
#include "rewards/lootboxes/chances/lootbox_reward_chances.h"
#include "rewards/lootboxes/premium_venue_look.h"
#include "rewards/lootboxes/promotion/promo_lootboxes_tabs_group.h"
#include "ui/buttons/store/product_purchase_button.h"
#include "ui/countdown/countdown.h"

namespace Rewards {

// The page of one case in the promotion popup.
class PromoLootboxTabContent : public UI::RuntimeTabContent {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Button, closeButton)
    LAYOUT_PART(Rewards::PremiumVenueLook, venueLook)
    LAYOUT_PART(Core::RuntimeTextureBundleLoader, tierHighLight)
    LAYOUT_PART(Core::RuntimeTextureBundleLoader, chestTextureLoader)
    LAYOUT_PART(Engine::Behaviour, estimatedProfitBox)
    LAYOUT_PART(UI::ExtendedText, estimatedProfitText)
    LAYOUT_PART(Engine::Behaviour, promoDurationBox)
    LAYOUT_PART(UI::ExtendedText, promoDurationText)
    LAYOUT_PART(UI::TranslatableText, chestsChanceText)
    LAYOUT_PART(UI::TranslatableText, chestsAmount)
    LAYOUT_PART(Rewards::LootboxRewardChancesButton, lootboxRewardChancesButton)
    LAYOUT_PART(Engine::Button, openVenueCardButton)
    LAYOUT_PART(Engine::Button, nextTabButton)
    LAYOUT_PART(Engine::Button, previousTabButton)
    LAYOUT_PART(UI::ProductPurchaseButton, buyButton)
public:
    using Payload = PromoLootboxTabPayload;
    using RuntimeTabContent::RuntimeTabContent;

protected:
    void onCreated() override;
    void onStarted() override;
    void onContentOpened() override;
    void onContentClosed() override;

private:
    void setupUIContent();
    void showEstimation();
    void countDown();
    void closePopup();
    // The reward itself is not looked at; its arrival alone closes the popup, by the same path as
    // the close button.
    void onLootboxPurchased(const Game::Lootboxes::LootboxReward&) { closePopup(); }
    void openPremiumVenue();
    void logDisplayed();

    UI::Countdown countdown;
    // Set by the first setupUIContent and not reset, so onStarted and onContentOpened can both
    // call it in either order.
    bool isFilled = false;
    // Kept apart from isFilled, because a page may be filled while it only slides in, whereas the
    // event belongs to one that has opened.
    bool isEventLogged = false;
};

}  // namespace Rewards
