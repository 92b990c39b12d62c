#include "account/screens/reminders/register_reminder_popup.h"

#include "engine/text/logging.h"
#include "game/navigation/popup_identifiers.h"
#include "game/navigation/screen_identifiers.h"
#include "ui/navigation/screens_controller.h"

namespace UI::Popups {

int RegisterReminderPopup::Identifier() const { return UI::PopupIdentifier::RegisterReminderPopup; }

void RegisterReminderPopup::onCreated()
{
    Popup::onCreated();
    registerButton->onClick.add({this, &RegisterReminderPopup::OnRegisterClicked});
    skipButton->onClick.add({this, &RegisterReminderPopup::OnSkippedClicked});
}

void RegisterReminderPopup::OnInstantiated(const UI::PayloadPtr& payload, int sortOrder)
{
    Popup::OnInstantiated(payload, sortOrder);
    const auto reason = payloadAs<Payload>(payload);
    if (!reason) {
        Engine::Log::error(QStringLiteral("Wrong payload format"));
        return;
    }
    titleText->SetKey(reason->TitleTextKey);
    infoText->SetKey(reason->InfoTextKey);
}

void RegisterReminderPopup::OnRegisterClicked()
{
    Close();
    ScreensController::Instance()->OpenScreen(UI::ScreenIdentifier::LogInScreen);
}

}  // namespace UI::Popups
