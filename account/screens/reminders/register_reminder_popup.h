/*
 * Declares a popup whose two texts come from its payload and whose two buttons both close it. The
 * payload has to be a RegisterReminderPayload for the texts to be set; the buttons do not depend
 * on it.
 */
#pragma once
#include "engine/ui/input/button.h"
#include "game/account/register_reminder_payload.h"
#include "ui/locale/translatable_text.h"
#include "ui/navigation/popup/popup.h"

namespace Account {

// Asks a guest to register, with the reason of the moment.
class RegisterReminderPopup : public UI::Popup {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Button, registerButton)
    LAYOUT_PART(Engine::Button, skipButton)
    LAYOUT_PART(UI::TranslatableText, titleText)
    LAYOUT_PART(UI::TranslatableText, infoText)

public:
    using Payload = Game::RegisterReminderPayload;

    using Popup::Popup;
    int Identifier() const override;
    void OnInstantiated(const Game::PayloadPtr& payload, int sortOrder) override;

protected:
    void onCreated() override;

private:
    void onRegisterClicked();
    void onSkippedClicked() { Close(); }
};

}  // namespace Account
