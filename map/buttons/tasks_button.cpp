#include "map/buttons/tasks_button.h"

#include "core/config/remote/remote_config_key.h"
#include "core/session/game_session.h"
#include "engine/text/logging.h"
#include "game/account/quests_service.h"
#include "game/dashboard/quests_challenges_service.h"
#include "game/navigation/screen_identifiers.h"
#include "platform/analytics/analytics_logger.h"
#include "platform/remote/remote_config_handler.h"
#include "ui/navigation/popup/failure.h"
#include "ui/navigation/screens_controller.h"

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

Engine::Task<> TasksButton::Initialize(ScreenPayloadPtr questsPayload, Engine::CancellationToken token)
{
    auto* const button = get<Engine::Button>();
    button->onClick.add({this, &TasksButton::OnClick});
    button->setInteractable(false);
    button->setActive(true);
    imageLoadingIndicator->setActive(true);
    notificationParent->setActive(false);
    payload = std::move(questsPayload);

    if (!co_await Engine::until([] { return RemoteConfigHandler::IsConfigured; }, token))
        co_return;
    bool wantsBeginnerTasks = showBeginnerTasks, wantsChallenges = false;
    RemoteConfigHandler::GetValue(Config::RemoteConfigKey::BEGINNER_TASKS(), wantsBeginnerTasks);
    RemoteConfigHandler::GetValue(Config::RemoteConfigKey::DAILY_TASKS(), wantsChallenges);
    const bool hasBeginnerTasks = wantsBeginnerTasks && co_await loadBeginnerTasks(token);
    const bool hasChallenges =
        !hasBeginnerTasks && wantsChallenges && !token.isCancelled() && co_await loadChallenges(token);
    // The next entry begins anew, and may have done so already.
    if (token.isCancelled())
        co_return;
    showBeginnerTasks = hasBeginnerTasks;
    imageLoadingIndicator->setActive(false);
    button->setInteractable(true);
    button->setActive(hasBeginnerTasks || hasChallenges);
}

Engine::Task<bool> TasksButton::loadBeginnerTasks(Engine::CancellationToken token)
{
    const auto response = co_await service<Services::IQuestsService>()->GetBeginnerTasks(token);
    co_return UI::hasContent(response, token) && response.Content->Beginner
        && !response.Content->Beginner->State.Claimed;
}

Engine::Task<bool> TasksButton::loadChallenges(Engine::CancellationToken token)
{
    auto* const questsChallenges = service<Services::QuestsChallenges::IQuestsChallengesService>();
    const auto response = co_await questsChallenges->GetQuestChallenges(token);
    if (token.isCancelled())
        co_return false;
    if (!response || !response->Content) {
        Engine::Log::error(QStringLiteral("Response from quests challenges is null"));
        co_return false;
    }
    const TasksBadge badge = TasksBadge::of(*response->Content);
    notificationParent->setActive(badge.IsShown);
    notification->setText(badge.Count ? QString::number(*badge.Count) : QString());
    co_return true;
}

void TasksButton::OnClick()
{
    using GameServices::AnalyticsLogger;
    AnalyticsLogger::LogEvent(AnalyticsLogger::Events::TASKS_MAP_ICON_CLICKED,
                              {{AnalyticsLogger::EventParams::TASKS_TYPE,
                                showBeginnerTasks ? QStringLiteral("beginner") : QStringLiteral("daily")}});
    ScreensController::Instance()->OpenScreen(showBeginnerTasks ? UI::ScreenIdentifier::QuestsScreen
                                                                : UI::ScreenIdentifier::QuestsTabsScreen,
                                              payload, false);
}

}  // namespace UI::Screens::Map
