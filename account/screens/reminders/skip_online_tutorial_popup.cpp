/*
 * Lets a guest start the online tutorial or turn it down. Confirming initializes the tutorial and
 * logs the event, closing marks it as complete, and both then close the popup.
 */
#include "account/screens/reminders/skip_online_tutorial_popup.h"

#include "core/session/game_session.h"
#include "game/navigation/popup_identifiers.h"
#include "game/tutorial/tutorials.h"
#include "platform/analytics/analytics_logger.h"

using Platform::AnalyticsLogger;

namespace Account {

int SkipOnlineTutorialPopup::Identifier() const { return Game::PopupIdentifier::SkipOnlineTutorialPopup; }

void SkipOnlineTutorialPopup::onCreated()
{
    Popup::onCreated();
    confirmButton->onClick.add({this, &SkipOnlineTutorialPopup::onConfirmed});
    closeButton->onClick.add({this, &SkipOnlineTutorialPopup::onClosed});
}

void SkipOnlineTutorialPopup::onConfirmed()
{
    // A further tap after either button has closed the popup must not start the tutorial again.
    if (IsClosed())
        return;
    service<Game::IOnlineTutorial>()->Initialize();
    AnalyticsLogger::LogEvent(AnalyticsLogger::Events::TUTORIAL_SCREEN_RETURNING_PLAYER);
    Close();
}

void SkipOnlineTutorialPopup::onClosed()
{
    if (IsClosed())
        return;
    service<Game::IOnlineTutorial>()->Complete();
    Close();
}

}  // namespace Account
