#include "account/screens/reminders/skip_online_tutorial_popup.h"

#include "core/session/game_session.h"
#include "game/navigation/popup_identifiers.h"
#include "game/tutorial/tutorials.h"
#include "platform/analytics/analytics_logger.h"

using GameServices::AnalyticsLogger;

namespace UI::Popups {

int SkipOnlineTutorialPopup::Identifier() const { return UI::PopupIdentifier::SkipOnlineTutorialPopup; }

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
    service<Services::IOnlineTutorial>()->Initialize();
    AnalyticsLogger::LogEvent(AnalyticsLogger::Events::TUTORIAL_SCREEN_RETURNING_PLAYER);
    Close();
}

void SkipOnlineTutorialPopup::OnClosed()
{
    if (IsClosed())
        return;
    service<Services::IOnlineTutorial>()->Complete();
    Close();
}

}  // namespace UI::Popups
