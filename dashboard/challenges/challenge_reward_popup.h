/*
 * Adds to the base chest popup what a claim needs: which checkpoint of which challenge, and whom
 * to tell. The payload extends the base's own, so one object serves both classes.
 */
#pragma once
#include "engine/object/layout_part.h"
#include "rewards/chests/chest_reward_popup_base.h"
#include "rewards/lootboxes/cards/show_all_rewards_step.h"

namespace Dashboard {

// Opens the chest of a challenge's checkpoint. Once the rewards are shown, either button claims them.
class ChallengeRewardPopup : public Rewards::ChestRewardPopupBase {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Rewards::ShowAllRewardsStep, showAllRewards)
    LAYOUT_PART(Engine::Button, claimButton)

public:
    struct ChallengePayload : Payload {
        ChallengePayload(std::function<void(bool)> onRewardClaimed, QString challengeId,
                         Game::QuestsChallenges::ChallengeCheckpoint checkpoint, const Payload& chest)
            : Payload(chest),
              OnRewardClaimed(std::move(onRewardClaimed)),
              ChallengeId(std::move(challengeId)),
              ChallengeCheckpoint(std::move(checkpoint))
        {
        }
        // May be empty. False means that the claim was not confirmed, not that the backend refused
        // it.
        std::function<void(bool isClaimedCorrectly)> OnRewardClaimed;
        QString ChallengeId;
        Game::QuestsChallenges::ChallengeCheckpoint ChallengeCheckpoint;
    };

    static constexpr QLatin1String CONGRRATS{"preview_prizes_popup_title_label"};

    using ChestRewardPopupBase::ChestRewardPopupBase;

    int Identifier() const override;
    void OnInstantiated(const Game::PayloadPtr& payload, int sortOrder) override;

protected:
    void onCreated() override;
    void setRewardsUI() override;

private:
    Engine::Task<> claim();
    // Before the rewards are shown this only closes, and the chest stays unclaimed.
    void claimAndClose();

    // Null when the popup got no payload of this type; setRewardsUI and claim then return without
    // doing anything.
    std::shared_ptr<ChallengePayload> challengePayload;
};

}  // namespace Dashboard
