#pragma once

#include "engine/object/layout_part.h"
#include "game/rewards/chest_payloads.h"
#include "rewards/chests/chest_animation.h"
#include "rewards/chests/pick_reward_chest_stage.h"
#include "ui/navigation/popup/popup.h"

namespace Rewards {

// The chest of the map: it is opened, its cards are picked, and what was picked is shown once more. It closes by itself
// when the chest expires.
class ChestRewardPopup : public UI::Popup {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Rewards::ChestAnimation, chestArea)
    LAYOUT_PART(UI::TranslatableText, titleText)
    LAYOUT_PART(UI::TranslatableText, bottomText)
    LAYOUT_PART(Engine::Button, closeButton)
    LAYOUT_PART(Engine::Behaviour, openedChestSpot)  // where the open chest makes room for the cards
    LAYOUT_PART(Rewards::PickRewardChestStage, pickStage)
    LAYOUT_PART(Rewards::PreviewChestStage, previewStage)
public:
    using Payload = Game::ChestRewardPayload;
    using Popup::Popup;

    int Identifier() const override;
    void OnInstantiated(const Game::PayloadPtr& payload, int sortOrder) override;
    // Also starts a refresh of the chest, the balance and the inventory.
    void Close() override;

protected:
    void onCreated() override;

private:
    void setRewardsUI();
    void onPickedRewards(const PickedData& pickedData);
    void onClosed();

    Game::ChestPtr chest;  // as it was when the popup opened
    UI::Countdown expiry;
};

}  // namespace Rewards
