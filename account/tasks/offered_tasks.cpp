#include "account/tasks/offered_tasks.h"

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

namespace UI {

Engine::Task<OfferedTasks> OfferedTasks::load(OfferedTasks before, Engine::CancellationToken token)
{
    using Key = Config::RemoteConfigKey;
    OfferedTasks offered{.AreForBeginners = before.AreForBeginners};
    bool wantsChallenges = false;
    RemoteConfigHandler::GetValue(Key::BEGINNER_TASKS(), offered.AreForBeginners);
    RemoteConfigHandler::GetValue(Key::DAILY_TASKS(), wantsChallenges);
    if (offered.AreForBeginners) {
        const auto tasks = co_await service<Services::IQuestsService>()->GetBeginnerTasks(token);
        offered.AreForBeginners =
            hasContent(tasks, token) && tasks.Content->Beginner && !tasks.Content->Beginner->State.Claimed;
    }
    if (offered.AreForBeginners || !wantsChallenges || token.isCancelled())
        co_return offered;

    using Services::QuestsChallenges::IQuestsChallengesService;
    const auto challenges = co_await service<IQuestsChallengesService>()->GetQuestChallenges(token);
    if (challenges)
        offered.Challenges = challenges->Content;
    else if (!token.isCancelled())
        Engine::Log::error(QStringLiteral("Response from quests challenges is null"));
    co_return offered;
}

void OfferedTasks::open(const QString& event, const ScreenPayloadPtr& payload) const
{
    using GameServices::AnalyticsLogger;
    AnalyticsLogger::LogEvent(event, {{AnalyticsLogger::EventParams::TASKS_TYPE,
                                       AreForBeginners ? QStringLiteral("beginner") : QStringLiteral("daily")}});
    ScreensController::Instance()->OpenScreen(
        AreForBeginners ? ScreenIdentifier::QuestsScreen : ScreenIdentifier::QuestsTabsScreen, payload, false);
}

}  // namespace UI
