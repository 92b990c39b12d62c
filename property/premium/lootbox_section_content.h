#pragma once
#include "core/assets/runtime_texture_bundle_loader.h"
#include "rewards/lootboxes/chances/lootbox_reward_chances.h"
#include "ui/buttons/store/product_purchase_button.h"
#include "ui/locale/translatable_text.h"
#include "ui/tabs/runtime_tabs_group.h"

namespace Property {

// The page of one case on a premium venue's card. Its layout is LootboxOfferPage.
class LootboxSectionContent : public UI::RuntimeTabContent {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Button, nextTabButton)
    LAYOUT_PART(Engine::Button, previousTabButton)
    LAYOUT_PART(Rewards::LootboxRewardChancesButton, helpButton)
    LAYOUT_PART(UI::ProductPurchaseButton, buyButton)
    LAYOUT_PART(UI::TranslatableText, chestAmount)
    LAYOUT_PART(UI::TranslatableText, chanceForShare)
    LAYOUT_PART(UI::ExtendedText, estimatedDailyProfit)
    LAYOUT_PART(Core::RuntimeTextureBundleLoader, chestImage)

public:
    static constexpr QLatin1String CHANCE_FOR_SHARE{"chance_for_share"};

    using RuntimeTabContent::RuntimeTabContent;

protected:
    // A page that slides in under the finger is not open yet, so all are filled from the start.
    void onStarted() override;
    void onContentOpened() override;
    void onContentClosed() override;

private:
    void goToNextTab() { TabsGroup->OpenNextTab(); }
    void goToPreviousTab() { TabsGroup->OpenPreviousTab(); }
};

}  // namespace Property
