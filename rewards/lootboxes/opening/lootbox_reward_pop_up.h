#pragma once

#include "engine/async/task.h"
#include "engine/object/layout_part.h"
#include "game/rewards/lootbox_payloads.h"
#include "rewards/lootboxes/opening/lootbox_step_rewards_collection.h"
#include "rewards/lootboxes/opening/lootbox_step_rewards_summary.h"
#include "rewards/lootboxes/opening/lootbox_step_show_chest.h"
#include "ui/navigation/popup/popup_with_payload.h"

namespace GameServices {
class ScreenLoadAnalyticLogger;
}

namespace UI::Popups::Lootbox::LootboxReward {

// Opens a bought case: each chest is staged and its cards are turned over, then a summary shows them all. The rewards
// are granted already. The popup holds the data; the steps read it and hand control back.
class LootboxRewardPopUp : public UI::Widget::Popup, public UI::Widget::PopupWithPayload<LootboxRewardPayload> {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Behaviour, loader)
    LAYOUT_PART(Engine::Button, loadingCloseButton)
    LAYOUT_PART(UI::Popups::Lootbox::LootboxReward::LootboxStepShowChest, lootboxStepShowChest)
    LAYOUT_PART(UI::Popups::Lootbox::LootboxReward::LootboxStepRewardsCollection, lootboxStepRewardsCollection)
    LAYOUT_PART(UI::Popups::Lootbox::LootboxReward::LootboxStepRewardsSummary, lootboxStepRewardsSummary)
public:
    using Payload = LootboxRewardPayload;
    using Popup::Popup;

    int Identifier() const override;
    void OnInstantiated(const UI::PayloadPtr& payload, int sortOrder) override;
    // A case that is delivered meanwhile is opened when this popup has closed.
    void OnReopened(const UI::PayloadPtr& payload, int sortOrder) override;

    // The summary, when no chest is left.
    void ShowOpenChestStep();
    void ShowRewardsCollectionStep() { lootboxStepRewardsCollection->Init(this); }
    void ShowSummaryRewardsStep();

    Models::Lootboxes::LootboxReward Purchase;
    LootboxVenuesLoader Loaded;
    std::optional<Models::Lootboxes::LootboxBundle> LootboxBundleToPurchse;  // if it is still on offer; sic
    QList<Models::Lootboxes::Rewards> ChestsToOpen;

protected:
    void OnPopupClosed() override;

private:
    Engine::Task<> LoadLootboxRewardData(Engine::CancellationToken token);
    Engine::Task<> loadEverything(Engine::CancellationToken token);
    // The summary may show already.
    Engine::Task<> add(Engine::Task<> load);
    Engine::Task<> LoadVenuesData(Engine::CancellationToken token);
    Engine::Task<> LoadNftVenuesData(Engine::CancellationToken token);
    Engine::Task<> LoadLootboxBundle(Engine::CancellationToken token);

    std::shared_ptr<GameServices::ScreenLoadAnalyticLogger> popupLoadingCounter;
    std::vector<UI::PayloadPtr> laterPurchases;
};

}  // namespace UI::Popups::Lootbox::LootboxReward
