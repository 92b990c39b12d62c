/*
 * Counts what the challenges still hold for the badge and switches the button from waiting to
 * ready. Initialize() sets the waiting look, then hands show() to the followed offers, which fill
 * in the badge and decide whether the button stays.
 */
#include "map/buttons/tasks_button.h"

#include "platform/analytics/analytics_logger.h"
#include "platform/remote/remote_config_handler.h"

namespace Map {

TasksBadge TasksBadge::Of(const QList<Game::QuestsChallenges::QuestsChallenges>& challenges)
{
    int unclaimedTasks = 0;
    bool isUnclaimed = false, isUnreached = false;
    for (const auto& challenge : challenges) {
        unclaimedTasks += int(std::ranges::count(challenge.Tasks, false, &Game::QuestsChallenges::Challenges::Claimed));
        // Each challenge with rewards overwrites both flags, so the last such one decides, while
        // the task count runs over all.
        if (!challenge.Rewards.isEmpty()) {
            isUnclaimed = !challenge.Rewards.last().Claimed;
            isUnreached = challenge.PlayerPoints < challenge.Rewards.last().PointsRequired;
        }
    }
    // Say the last checkpoint needs 100 points and is unclaimed: at 60 the badge shows the count,
    // at 100 it shows without a number. Once claimed with the points reached, it goes.
    return {isUnclaimed || isUnreached, isUnclaimed && !isUnreached ? std::nullopt : std::optional(unclaimedTasks)};
}

Engine::Task<> TasksButton::Initialize(const Engine::Owner* screen, Game::ScreenPayloadPtr questsPayload)
{
    auto* const button = get<Engine::Button>();
    button->onClick.add({this, &TasksButton::onClick});
    // Visible but dead under the loading indicator until show() runs.
    button->setInteractable(false);
    button->setActive(true);
    imageLoadingIndicator->setActive(true);
    notificationParent->setActive(false);
    payload = std::move(questsPayload);

    co_await Engine::until([] { return Platform::RemoteConfigHandler::IsConfigured; });
    offered.Follow(screen, {this, &TasksButton::show});
}

void TasksButton::show()
{
    auto* const button = get<Engine::Button>();
    const TasksBadge badge = offered.Challenges() ? TasksBadge::Of(*offered.Challenges()) : TasksBadge();
    notificationParent->setActive(badge.IsShown);
    notification->setText(badge.Count ? QString::number(*badge.Count) : QString());
    imageLoadingIndicator->setActive(false);
    button->setInteractable(true);
    button->setActive(offered.AreAny());
}

void TasksButton::onClick() { offered.Open(Platform::AnalyticsLogger::Events::TASKS_MAP_ICON_CLICKED, payload); }

}  // namespace Map
