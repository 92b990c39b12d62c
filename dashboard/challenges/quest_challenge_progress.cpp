/*
 * Places a challenge's chests along its points bar and runs the claim of each.
 * QuestChallengeProgress hands every chest its checkpoint, and a chest that is due opens
 * ChallengeRewardPopup on a click. The popup's result comes back to onRewardClaimed, which marks
 * the chest's own copy of the checkpoint as claimed. The next Init replaces that copy with the
 * backend's data.
 */
#include "dashboard/challenges/quest_challenge_progress.h"

#include "dashboard/challenges/challenge_reward_popup.h"
#include "dashboard/challenges/keep_copies.h"
#include "game/navigation/popup_identifiers.h"
#include "ui/navigation/screens_controller.h"

namespace Dashboard {
namespace {

// More chests than places share the same width.
double chestPosition(std::size_t index, std::size_t count)
{
    const auto& places = QuestChallengeProgress::POSITION_DICT;
    // Up to four chests take the fixed places from the left: two stand at -305 and -105.
    if (count <= places.size())
        return places[index];
    // Here count is at least five, so the divisor is never zero. Of five chests, the second stands
    // a quarter of the way, at -152.5.
    return std::lerp(places.front(), places.back(), double(index) / double(count - 1));
}

}  // namespace

void QuestRewardChest::Init(const Payload& given)
{
    payload = given;
    claimReward->setObjectName(payload.Checkpoint.CheckpointId + QStringLiteral("Chest"));
    claimReward->onClick.add({this, &QuestRewardChest::claimChest});
    pointsRequired->setText(QString::number(payload.Checkpoint.PointsRequired));
    showState();
}

void QuestRewardChest::showState()
{
    const auto& checkpoint = payload.Checkpoint;
    const bool isDue = checkpoint.Achieved && !checkpoint.Claimed;
    chestImage->LoadSprite(CHALLENGE_BUNDLE, CHALLENGE_BUNDLE,
                           checkpoint.Claimed ? CHALLENGE_CHEST_OPENED : CHALLENGE_CHEST_LOCKED);
    glow->setActive(isDue);
    claimReward->setInteractable(isDue);
}

void QuestRewardChest::claimChest()
{
    using Popup = ChallengeRewardPopup;
    const Popup::Payload chest(CHALLENGE_BUNDLE, CHALLENGE_CHEST_OPENED, CHALLENGE_CHEST_LOCKED, REWARD_SCREEN_TITLE,
                               {});
    const Engine::Action<bool> onClaimed(this, &QuestRewardChest::onRewardClaimed);
    UI::ScreensController::Instance()->EnqueuePopup(
        Game::PopupIdentifier::ChallengeRewardPopup,
        std::make_shared<Popup::ChallengePayload>(onClaimed, payload.ChallengeId, payload.Checkpoint, chest));
}

void QuestRewardChest::onRewardClaimed(bool isClaimedCorrectly)
{
    // The chest stays as it was, so it can be clicked again.
    if (!isClaimedCorrectly)
        return;
    payload.Checkpoint.Claimed = true;
    showState();
}

void QuestChallengeProgress::Init(const Game::QuestsChallenges::QuestsChallenges& challenge)
{
    playerPoints->setText(QString::number(challenge.PlayerPoints));
    keepCopies(spawnedRewards, challenge.Rewards.size(), chestPrefab, rewardParent);
    for (std::size_t i = 0; i < spawnedRewards.size(); ++i) {
        QuestRewardChest* const chest = spawnedRewards[i];
        chest->Init({challenge.Rewards[qsizetype(i)], challenge.ChallengeId});
        // Only x is set; the height stays as the layout gave it.
        chest->setAnchoredPosition({chestPosition(i, spawnedRewards.size()), chest->anchoredPosition().y()});
    }
    progressSlider->setActive(!challenge.Rewards.isEmpty());
    // Taking the last of an empty list is not allowed, so this must come first.
    if (challenge.Rewards.isEmpty())
        return;
    // Relies on the rewards being in rising order of points, as the last one sets the end of the
    // bar.
    progressSlider->setMaximum(double(challenge.Rewards.last().PointsRequired));
    progressSlider->setValue(double(challenge.PlayerPoints));
}

}  // namespace Dashboard
