/*
 * Shows a guest the title and reason given in the payload and offers two ways out. Registering
 * closes the popup and opens the login screen, while skipping only closes it.
 */
#include "account/screens/reminders/register_reminder_popup.h"

#include "engine/text/logging.h"
#include "game/navigation/popup_identifiers.h"
#include "game/navigation/screen_identifiers.h"
#include "ui/navigation/screens_controller.h"

namespace Account {

int RegisterReminderPopup::Identifier() const { return Game::PopupIdentifier::RegisterReminderPopup; }

void RegisterReminderPopup::onCreated()
{
    Popup::onCreated();
    registerButton->onClick.add({this, &RegisterReminderPopup::onRegisterClicked});
    skipButton->onClick.add({this, &RegisterReminderPopup::onSkippedClicked});
}

void RegisterReminderPopup::OnInstantiated(const Game::PayloadPtr& payload, int sortOrder)
{
    Popup::OnInstantiated(payload, sortOrder);
    const auto reason = Game::payloadAs<Payload>(payload);
    // With a payload of another type the texts are left unset, but the popup stays open and its
    // buttons work, as onCreated connects them without the payload.
    if (!reason) {
        Engine::Log::error("Wrong payload format");
        return;
    }
    titleText->SetKey(reason->TitleTextKey);
    infoText->SetKey(reason->InfoTextKey);
}

void RegisterReminderPopup::onRegisterClicked()
{
    Close();
    UI::ScreensController::Instance()->OpenScreen(Game::ScreenIdentifier::LogInScreen);
}

}  // namespace Account
