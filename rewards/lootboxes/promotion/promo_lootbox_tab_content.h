#pragma once

#include "engine/object/layout_part.h"
#include "rewards/lootboxes/chances/lootbox_reward_chances.h"
#include "rewards/lootboxes/premium_venue_look.h"
#include "rewards/lootboxes/promotion/promo_lootboxes_tabs_group.h"
#include "ui/buttons/store/product_purchase_button.h"
#include "ui/countdown/countdown.h"

namespace UI::Popups::Lootbox::PromotedLootboxes {

// The page of one case in the promotion popup.
class PromoLootboxTabContent : public UI::TabsGroup::Runtime::RuntimeTabContent {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Button, closeButton)
    LAYOUT_PART(UI::Popups::Lootbox::PremiumVenueLook, venueLook)
    LAYOUT_PART(BundlesLoader::Bundles::Loaders::RuntimeTextureBundleLoader, tierHighLight)
    LAYOUT_PART(BundlesLoader::Bundles::Loaders::RuntimeTextureBundleLoader, chestTextureLoader)
    LAYOUT_PART(Engine::Behaviour, estimatedProfitBox)
    LAYOUT_PART(UI::ExtendedText, estimatedProfitText)
    LAYOUT_PART(Engine::Behaviour, promoDurationBox)
    LAYOUT_PART(UI::ExtendedText, promoDurationText)
    LAYOUT_PART(UI::LocaleSystem::TranslatableText, chestsChanceText)
    LAYOUT_PART(UI::LocaleSystem::TranslatableText, chestsAmount)
    LAYOUT_PART(Services::Lootboxes::LootboxChancesTooltip::LootboxRewardChancesButton, lootboxRewardChancesButton)
    LAYOUT_PART(Engine::Button, openVenueCardButton)
    LAYOUT_PART(Engine::Button, nextTabButton)
    LAYOUT_PART(Engine::Button, previousTabButton)
    LAYOUT_PART(UI::Screens::Bank::ProductPurchaseButton, buyButton)
public:
    using Payload = PromoLootboxTabPayload;
    using RuntimeTabContent::RuntimeTabContent;

protected:
    void onCreated() override;
    void onStarted() override;
    void OnContentOpened() override;
    void OnContentClosed() override;

private:
    void SetupUIContent();
    void showEstimation();
    void countDown();
    void ClosePopup();
    void OnLootboxPurchased(const Models::Lootboxes::LootboxReward&) { ClosePopup(); }
    void OpenPremiumVenue();
    void logDisplayed();

    Countdown countdown;
    bool isFilled = false;
    bool isEventLogged = false;
};

}  // namespace UI::Popups::Lootbox::PromotedLootboxes
