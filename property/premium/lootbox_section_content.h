#pragma once
#include "core/assets/runtime_texture_bundle_loader.h"
#include "rewards/lootboxes/chances/lootbox_reward_chances.h"
#include "ui/buttons/store/product_purchase_button.h"
#include "ui/locale/translatable_text.h"
#include "ui/tabs/runtime_tabs_group.h"

namespace UI::New {

// The page of one case on a premium venue's card. Its layout is LootboxOfferPage.
class LootboxSectionContent : public UI::TabsGroup::Runtime::RuntimeTabContent {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Button, nextTabButton)
    LAYOUT_PART(Engine::Button, previousTabButton)
    LAYOUT_PART(Services::Lootboxes::LootboxChancesTooltip::LootboxRewardChancesButton, helpButton)
    LAYOUT_PART(UI::Screens::Bank::ProductPurchaseButton, buyButton)
    LAYOUT_PART(UI::LocaleSystem::TranslatableText, chestAmount)
    LAYOUT_PART(UI::LocaleSystem::TranslatableText, chanceForShare)
    LAYOUT_PART(UI::ExtendedText, estimatedDailyProfit)
    LAYOUT_PART(BundlesLoader::Bundles::Loaders::RuntimeTextureBundleLoader, chestImage)

public:
    static constexpr QLatin1String CHANCE_FOR_SHARE{"chance_for_share"};

    using RuntimeTabContent::RuntimeTabContent;

protected:
    // A page that slides in under the finger is not open yet, so all are filled from the start.
    void onStarted() override;
    void OnContentOpened() override;
    void OnContentClosed() override;

private:
    void GoToNextTab() { TabsGroup->OpenNextTab(); }
    void GoToPreviousTab() { TabsGroup->OpenPreviousTab(); }
};

}  // namespace UI::New
