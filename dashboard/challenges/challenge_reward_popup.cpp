/*
 * Claims a checkpoint's reward once the player has seen it. OnInstantiated keeps the payload,
 * setRewardsUI fills the rewards step from it, and both buttons then lead to claim. That sends the
 * request, tells the opener through OnRewardClaimed whether it worked, and closes the popup in
 * either case.
 */
#include "dashboard/challenges/challenge_reward_popup.h"

#include "core/session/game_session.h"
#include "engine/text/logging.h"
#include "game/dashboard/quests_challenges_service.h"
#include "game/navigation/popup_identifiers.h"
#include "ui/buttons/busy_button.h"
#include "ui/navigation/popup/notices.h"

namespace Dashboard {

int ChallengeRewardPopup::Identifier() const { return Game::PopupIdentifier::ChallengeRewardPopup; }

void ChallengeRewardPopup::onCreated()
{
    ChestRewardPopupBase::onCreated();
    // With the base's handler still there, a click would close the popup at once, without waiting
    // for the claim.
    closeButton->onClick.remove({static_cast<ChestRewardPopupBase*>(this), &ChestRewardPopupBase::Close});
    closeButton->onClick.add({this, &ChallengeRewardPopup::claimAndClose});
    claimButton->onClick.add([this] { claim(); });
}

void ChallengeRewardPopup::OnInstantiated(const Game::PayloadPtr& payload, int sortOrder)
{
    // Kept before the base runs, so that setRewardsUI finds it even when it is called from there.
    challengePayload = Game::payloadAs<ChallengePayload>(payload);
    ChestRewardPopupBase::OnInstantiated(payload, sortOrder);
}

void ChallengeRewardPopup::setRewardsUI()
{
    if (!challengePayload)
        return;
    showAllRewards->Init(challengePayload->ChallengeCheckpoint, challengePayload->ChallengeId);
    caseArea->setActive(false);
    titleText->SetKey(CONGRRATS);
}

Engine::Task<> ChallengeRewardPopup::claim()
{
    // A copy of the pointer keeps the payload alive across the wait.
    const auto chest = challengePayload;
    if (!chest)
        co_return;
    const UI::BusyButton busy(claimButton);
    // The close button claims too, so it is locked to keep a second request from starting.
    closeButton->setInteractable(false);
    auto* const questsChallenges = service<Game::IQuestsChallengesService>();
    const auto answer = co_await questsChallenges->PutClaimReward(
        chest->ChallengeId, chest->ChallengeCheckpoint.CheckpointId, CTS().token());
    if (!answer) {
        // The rewards were shown already, as if they were the player's. Perhaps they are, and only the answer is lost:
        // the page beneath shows the chest as the backend knows it.
        UI::showToastOfKey(QStringLiteral("challenge_claim_unsure"));
        Engine::Log::error("Failed to claim the reward of a challenge");
    } else if (!answer->Content) {
        Engine::Log::error("Content is null");
    }
    // A lost answer, one without content and one for another challenge all count as false.
    if (chest->OnRewardClaimed)
        chest->OnRewardClaimed(answer && answer->Content && answer->Content->ChallengeId == chest->ChallengeId);
    Close();
}

void ChallengeRewardPopup::claimAndClose()
{
    if (showAllRewards->isActive())
        claim();
    else
        Close();
}

}  // namespace Dashboard
