#include "map/buttons/tasks_button.h"

#include "platform/analytics/analytics_logger.h"
#include "platform/remote/remote_config_handler.h"

namespace UI::Screens::Map {

TasksBadge TasksBadge::of(const QList<Models::QuestsChallenges::QuestsChallenges>& challenges)
{
    int unclaimedTasks = 0;
    bool isUnclaimed = false, isUnreached = false;
    for (const auto& challenge : challenges) {
        unclaimedTasks +=
            int(std::ranges::count(challenge.Tasks, false, &Models::QuestsChallenges::Challenges::Claimed));
        if (!challenge.Rewards.isEmpty()) {
            isUnclaimed = !challenge.Rewards.last().Claimed;
            isUnreached = challenge.PlayerPoints < challenge.Rewards.last().PointsRequired;
        }
    }
    return {isUnclaimed || isUnreached, isUnclaimed && !isUnreached ? std::nullopt : std::optional(unclaimedTasks)};
}

Engine::Task<> TasksButton::Initialize(const Engine::Owner* screen, ScreenPayloadPtr questsPayload)
{
    auto* const button = get<Engine::Button>();
    button->onClick.add({this, &TasksButton::OnClick});
    button->setInteractable(false);
    button->setActive(true);
    imageLoadingIndicator->setActive(true);
    notificationParent->setActive(false);
    payload = std::move(questsPayload);

    co_await Engine::until([] { return RemoteConfigHandler::IsConfigured; });
    offered.follow(screen, {this, &TasksButton::show});
}

void TasksButton::show()
{
    auto* const button = get<Engine::Button>();
    if (offered.challenges()) {
        const TasksBadge badge = TasksBadge::of(*offered.challenges());
        notificationParent->setActive(badge.IsShown);
        notification->setText(badge.Count ? QString::number(*badge.Count) : QString());
    }
    imageLoadingIndicator->setActive(false);
    button->setInteractable(true);
    button->setActive(offered.areAny());
}

void TasksButton::OnClick() { offered.open(GameServices::AnalyticsLogger::Events::TASKS_MAP_ICON_CLICKED, payload); }

}  // namespace UI::Screens::Map
