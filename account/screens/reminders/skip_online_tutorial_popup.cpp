#include "account/screens/reminders/skip_online_tutorial_popup.h"

#include "core/session/game_session.h"
#include "engine/text/logging.h"
#include "game/tutorial/tutorials.h"
#include "platform/analytics/analytics_logger.h"

using GameServices::AnalyticsLogger;

namespace UI::Popups {

void SkipOnlineTutorialPopup::onCreated()
{
    Popup::onCreated();
    confirmButton->onClick.add({this, &SkipOnlineTutorialPopup::OnConfirmed});
    closeButton->onClick.add({this, &SkipOnlineTutorialPopup::OnClosed});
}

void SkipOnlineTutorialPopup::OnConfirmed()
{
    if (IsClosed())
        return;
    if (auto* const tutorial = GameSession::Game->findService<Services::IOnlineTutorial>())
        tutorial->Initialize();
    AnalyticsLogger::LogEvent(AnalyticsLogger::Events::TUTORIAL_SCREEN_RETURNING_PLAYER);
    Close();
}

void SkipOnlineTutorialPopup::OnClosed()
{
    if (IsClosed())
        return;
    if (auto* const tutorial = GameSession::Game->findService<Services::IOnlineTutorial>())
        tutorial->Complete();
    else
        Engine::Log::error(QStringLiteral("Could not find OnlineTutorialService service to complete the tutorial!"));
    Close();
}

}  // namespace UI::Popups
