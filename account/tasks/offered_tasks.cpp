/*
 * Finds out which tasks a button offers and reopens the question whenever the answer changes. The
 * remote config and the beginner's quest are asked first; the daily challenges are followed only
 * when that quest is switched off, missing or claimed. The fields are written before `show` runs,
 * so the callback can read them through the getters, and Open() goes by the same flag.
 */
#include "account/tasks/offered_tasks.h"

#include "core/config/remote/remote_config_key.h"
#include "core/session/game_session.h"
#include "engine/reactive/patience.h"
#include "game/account/quests_service.h"
#include "game/dashboard/quests_challenges_service.h"
#include "game/navigation/screen_identifiers.h"
#include "platform/analytics/analytics_logger.h"
#include "platform/remote/remote_config_handler.h"
#include "ui/navigation/screens_controller.h"

namespace Account {

using RemoteKey = Core::RemoteConfigKey;

void OfferedTasks::Follow(const Engine::Owner* view, const Engine::Action<>& show)
{
    m_areForBeginners = false;
    m_challenges.reset();
    bool hasQuest = false;
    Platform::RemoteConfigHandler::GetValue(RemoteKey::BEGINNER_TASKS(), hasQuest);
    if (!hasQuest)
        return followChallenges(view, show);
    m_questNews = Engine::orNothing(service<Game::IQuestsService>()->Quests())
                      .subscribe([this, view, show](const std::optional<Game::BeginnerTask>& tasks) {
                          // No tasks, no beginner's quest and a claimed prize all give false. A
                          // prize claimed while the view is open thus moves the button on to the
                          // challenges.
                          m_areForBeginners = tasks && tasks->Beginner && !tasks->Beginner->State.Claimed;
                          if (!m_areForBeginners)
                              return followChallenges(view, show);
                          // The challenges' subscription has to end here, or its next news would
                          // fill m_challenges again beside the quest.
                          m_challengesNews.clear();
                          m_challenges.reset();
                          show();
                      })
                      .untilHidden(view);
}

void OfferedTasks::followChallenges(const Engine::Owner* view, const Engine::Action<>& show)
{
    bool areOn = false;
    Platform::RemoteConfigHandler::GetValue(RemoteKey::DAILY_TASKS(), areOn);
    // Without daily tasks there is no news to wait for, so the view is told at once.
    if (!areOn)
        return show();
    m_challengesNews = service<Game::IQuestsChallengesService>()
                           ->Challenges()
                           .subscribe([this, show](const auto& challenges) {
                               m_challenges = challenges;
                               show();
                           })
                           .untilHidden(view);
}

void OfferedTasks::Open(const QString& event, const Game::ScreenPayloadPtr& payload) const
{
    using Platform::AnalyticsLogger;
    AnalyticsLogger::LogEvent(event, {{AnalyticsLogger::EventParams::TASKS_TYPE,
                                       m_areForBeginners ? QStringLiteral("beginner") : QStringLiteral("daily")}});
    // Only the beginner flag is asked, so the tabs open even when AreAny() is false.
    UI::ScreensController::Instance()->OpenScreen(m_areForBeginners ? Game::ScreenIdentifier::QuestsScreen
                                                                    : Game::ScreenIdentifier::QuestsTabsScreen,
                                                  payload, false);
}

}  // namespace Account
