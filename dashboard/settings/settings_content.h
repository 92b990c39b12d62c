/*
 * Declares the settings tab with its layout parts and handlers. Setup is spread over the life
 * cycle: handlers in onCreated, the desk's state in onEnabled, version and switches in onStarted,
 * and player data in OnTabOpen.
 */
#pragma once
#include "dashboard/settings/settings_toggle.h"
#include "engine/object/layout_part.h"
#include "engine/ui/input/button.h"
#include "ui/avatars/player_avatar.h"
#include "ui/locale/translatable_text.h"
#include "ui/tabs/tab.h"
#include "ui/widgets/social_media_item.h"

namespace Dashboard {

// The settings tab: switches, language, help, and the account.
class SettingsContent : public UI::Tab {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::TranslatableText, versionLabel)
    LAYOUT_PART(Dashboard::SettingsToggle, musicToggle)
    LAYOUT_PART(Dashboard::SettingsToggle, sfxToggle)
    LAYOUT_PART(Dashboard::SettingsToggle, notificationToggle)
    LAYOUT_PART(Engine::Button, languageButton)
    LAYOUT_PART(Core::RuntimeTextureBundleLoader, languageImage)
    LAYOUT_PART(Engine::Button, faqButton)
    LAYOUT_PART(Engine::Button, feedbackButton)
    LAYOUT_PART(Engine::Button, tosButton)
    LAYOUT_PART(Engine::Button, credsButton)
    LAYOUT_PART(Engine::Button, supportButton)
    LAYOUT_PART(Engine::Button, deleteButton)
    LAYOUT_PART(Engine::Button, signOutButton)
    LAYOUT_PART(Engine::Button, signInButton)
    LAYOUT_PART(UI::PlayerAvatar, playerAvatar)
    LAYOUT_PART(UI::PlayerAvatar, playerAvatarDelete)
    LAYOUT_PART(UI::SocialMediaItemsList, socialMedia)

public:
    using Tab::Tab;

    // Adds a profile subscription to Disposables() at each call.
    void OnTabOpen() override;

protected:
    void onCreated() override;
    void onEnabled() override;
    void onStarted() override;

private:
    void setVersionText();
    // Reports the change, stores the code and swaps the flag, but does not switch the language of
    // the game. The flyout does that.
    void setLanguageCountryFlag(const QString& languageCode);

    void openSelectLanguageFlyout();
    void openFaqScreen();
    void sendFeedbackMessage();
    void openTosLink();
    void openCreditsFlyout();
    void openSupport();

    // The three handlers get the new position from their switch, report it and pass it on.
    void onMusicToggle(bool isOn);
    void onSfxToggle(bool isOn);
    void onNotificationToggle(bool isOn);

    // The code last shown by the flag, kept so that a change can be reported with its old value.
    QString currentLanguageCode;
};

}  // namespace Dashboard
