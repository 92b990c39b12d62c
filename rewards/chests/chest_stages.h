#pragma once

#include "engine/object/layout_part.h"
#include "rewards/chests/chest_reward_card.h"
#include "ui/countdown/countdown.h"

namespace Rewards {

// Brings a picked card to the middle, and sends it away when it has been claimed.
class ClaimRewardChestStage : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Behaviour, claimRewardSpot)
    LAYOUT_PART(Engine::Behaviour, flareObject)
    LAYOUT_PART(Engine::Button, claimButton)
    LAYOUT_PART(Engine::Behaviour, closeButton)  // the popup's; hidden meanwhile
public:
    using Behaviour::Behaviour;

    void Initialize(ChestRewardCard* reward);

    Engine::Event<ChestRewardCard*> OnClaimed;

protected:
    void onCreated() override;

private:
    Engine::Task<> claim();

    Engine::Ref<ChestRewardCard> card;
};

using CardList = std::vector<ChestRewardCard*>;

struct PickedData {
    std::shared_ptr<const CardList> Rewards;  // the pick stage's own list: empty once that has closed
    bool IsChestDone = false;
    Engine::DateTime Expiration;
};

// What was picked, and when to come back.
class PreviewChestStage : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Behaviour, chestRewardsParent)
    LAYOUT_PART(UI::TranslatableText, infoText)
    LAYOUT_PART(UI::ExtendedText, timerText)
public:
    using Behaviour::Behaviour;

    void Initialize(const PickedData& pickedData);
    void Close();

private:
    std::optional<PickedData> data;
    UI::Countdown countdown;
};

}  // namespace Rewards
