#include "dashboard/home/quest_content.h"

#include "core/config/remote/remote_config_key.h"
#include "core/session/game_session.h"
#include "engine/ui/layout/layout_element.h"
#include "game/account/quests_service.h"
#include "game/dashboard/quests_challenges_service.h"
#include "game/dashboard/quests_screen_payload.h"
#include "game/navigation/screen_identifiers.h"
#include "platform/analytics/analytics_logger.h"
#include "platform/remote/remote_config_handler.h"
#include "ui/navigation/popup/failure.h"
#include "ui/navigation/screens_controller.h"

namespace UI::Screens::Dashboard::Profile {

void QuestContent::onCreated()
{
    Behaviour::onCreated();
    for (Engine::Button* button : {questMenuButton, questMenuBackground})
        button->onClick.add({this, &QuestContent::OnQuestMenuOpened});
    SetSize(false);
}

// The box stays as it is until the answers are in, or the page would jump at every opening.
Engine::Task<> QuestContent::Initialize(Engine::CancellationToken ct)
{
    bool beginner = showBeginnerTasks;
    bool challenges = false;
    RemoteConfigHandler::GetValue(Config::RemoteConfigKey::BEGINNER_TASKS(), beginner);
    RemoteConfigHandler::GetValue(Config::RemoteConfigKey::DAILY_TASKS(), challenges);

    if (beginner) {
        const auto tasks = co_await service<Services::IQuestsService>()->GetBeginnerTasks(ct);
        if (ct.isCancelled()) {
            qCritical("Response from beginner task was canceled!");
            co_return;
        }
        beginner = hasContent(tasks, ct) && tasks.Content->Beginner && !tasks.Content->Beginner->State.Claimed;
    }
    showBeginnerTasks = beginner;
    titleText->SetKey(beginner ? BEGINNER_TASKS : CHALLENGES_TITLE);

    if (!beginner && challenges) {
        using Services::QuestsChallenges::IQuestsChallengesService;
        const auto summary = co_await service<IQuestsChallengesService>()->GetQuestChallenges(ct);
        if (ct.isCancelled()) {
            qCritical("Response from quests challenges was canceled!");
            co_return;
        }
        challenges = summary.has_value();
        if (!challenges)
            qCritical("Response from quests challenges is null");
    }
    SetSize(beginner || challenges);
}

void QuestContent::SetSize(bool shown)
{
    content->setActive(shown);
    get<Engine::LayoutElement>()->setIgnoreLayout(!shown);
}

void QuestContent::OnQuestMenuOpened()
{
    using GameServices::AnalyticsLogger;
    AnalyticsLogger::LogEvent(
        AnalyticsLogger::Events::TASKS_FROM_DASHBOARD,
        {{AnalyticsLogger::EventParams::TASKS_TYPE, QLatin1String(showBeginnerTasks ? "beginner" : "daily")}});
    ScreensController::Instance()->OpenScreen(
        showBeginnerTasks ? UI::ScreenIdentifier::QuestsScreen : UI::ScreenIdentifier::QuestsTabsScreen,
        std::make_shared<Quests::QuestsScreenPayload>(UI::ScreenIdentifier::DashboardScreen), false);
}

}  // namespace UI::Screens::Dashboard::Profile
