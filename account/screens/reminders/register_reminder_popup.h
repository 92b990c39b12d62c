#pragma once
#include "engine/ui/input/button.h"
#include "game/account/register_reminder_payload.h"
#include "ui/locale/translatable_text.h"
#include "ui/navigation/popup/popup.h"

namespace UI::Popups {

// Asks a guest to register, with the reason of the moment.
class RegisterReminderPopup : public UI::Widget::Popup {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Button, registerButton)
    LAYOUT_PART(Engine::Button, skipButton)
    LAYOUT_PART(UI::LocaleSystem::TranslatableText, titleText)
    LAYOUT_PART(UI::LocaleSystem::TranslatableText, infoText)

public:
    using Payload = RegisterReminderPayload;

    using Popup::Popup;
    int Identifier() const override;
    void OnInstantiated(const UI::PayloadPtr& payload, int sortOrder) override;

protected:
    void onCreated() override;

private:
    void OnRegisterClicked();
    void OnSkippedClicked() { Close(); }
};

}  // namespace UI::Popups
