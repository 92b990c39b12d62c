#pragma once

#include "engine/async/task.h"
#include "engine/object/layout_part.h"
#include "game/rewards/lootbox_payloads.h"
#include "rewards/lootboxes/opening/lootbox_step_rewards_collection.h"
#include "rewards/lootboxes/opening/lootbox_step_rewards_summary.h"
#include "rewards/lootboxes/opening/lootbox_step_show_chest.h"
#include "ui/navigation/popup/popup_with_payload.h"

namespace Platform {
class ScreenLoadAnalyticLogger;
}

namespace Rewards {

// Opens a bought case: each chest is staged and its cards are turned over, then a summary shows them all. The rewards
// are granted already. The popup holds the data; the steps read it and hand control back.
class LootboxRewardPopUp : public UI::Popup, public UI::PopupWithPayload<Game::LootboxRewardPayload> {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Behaviour, loader)
    LAYOUT_PART(Engine::Button, loadingCloseButton)
    LAYOUT_PART(Rewards::LootboxStepShowChest, lootboxStepShowChest)
    LAYOUT_PART(Rewards::LootboxStepRewardsCollection, lootboxStepRewardsCollection)
    LAYOUT_PART(Rewards::LootboxStepRewardsSummary, lootboxStepRewardsSummary)
public:
    using Payload = Game::LootboxRewardPayload;
    using Popup::Popup;

    int Identifier() const override;
    void OnInstantiated(const Game::PayloadPtr& payload, int sortOrder) override;
    // A case that is delivered meanwhile is opened when this popup has closed.
    void OnReopened(const Game::PayloadPtr& payload, int sortOrder) override;

    // The summary, when no chest is left.
    void ShowOpenChestStep();
    void ShowRewardsCollectionStep() { lootboxStepRewardsCollection->Init(this); }
    void ShowSummaryRewardsStep();

    Game::Lootboxes::LootboxReward Purchase;
    LootboxVenuesLoader Loaded;
    std::optional<Game::Lootboxes::LootboxBundle> LootboxBundleToPurchase;  // if it is still on offer
    QList<Game::Lootboxes::Rewards> ChestsToOpen;

protected:
    void onPopupClosed() override;

private:
    Engine::Task<> loadLootboxRewardData(Engine::CancellationToken token);
    Engine::Task<> loadEverything(Engine::CancellationToken token);
    // The summary may show already.
    Engine::Task<> add(Engine::Task<> load);
    Engine::Task<> loadVenuesData(Engine::CancellationToken token);
    Engine::Task<> loadNftVenuesData(Engine::CancellationToken token);
    Engine::Task<> loadLootboxBundle(Engine::CancellationToken token);

    std::shared_ptr<Platform::ScreenLoadAnalyticLogger> popupLoadingCounter;
    std::vector<Game::PayloadPtr> laterPurchases;
};

}  // namespace Rewards
