#pragma once
#include "dashboard/settings/settings_toggle.h"
#include "engine/object/layout_part.h"
#include "engine/ui/input/button.h"
#include "ui/avatars/player_avatar.h"
#include "ui/locale/translatable_text.h"
#include "ui/tabs/tab.h"
#include "ui/widgets/social_media_item.h"

namespace UI::Screens::Dashboard {

// The settings tab: switches, language, help, and the account.
class SettingsContent : public UI::TabsGroup::Tab {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::LocaleSystem::TranslatableText, versionLabel)
    LAYOUT_PART(UI::Screens::Settings::SettingsToggle, musicToggle)
    LAYOUT_PART(UI::Screens::Settings::SettingsToggle, sfxToggle)
    LAYOUT_PART(UI::Screens::Settings::SettingsToggle, notificationToggle)
    LAYOUT_PART(Engine::Button, languageButton)
    LAYOUT_PART(BundlesLoader::Bundles::Loaders::RuntimeTextureBundleLoader, languageImage)
    LAYOUT_PART(Engine::Button, faqButton)
    LAYOUT_PART(Engine::Button, feedbackButton)
    LAYOUT_PART(Engine::Button, tosButton)
    LAYOUT_PART(Engine::Button, credsButton)
    LAYOUT_PART(Engine::Button, supportButton)
    LAYOUT_PART(Engine::Button, deleteButton)
    LAYOUT_PART(Engine::Button, signOutButton)
    LAYOUT_PART(Engine::Button, signInButton)
    LAYOUT_PART(UI::Widget::Avatars::PlayerAvatar, playerAvatar)
    LAYOUT_PART(UI::Widget::Avatars::PlayerAvatar, playerAvatarDelete)
    LAYOUT_PART(SocialMediaItemsList, socialMedia)

public:
    using Tab::Tab;

    void OnTabOpen() override;

protected:
    void onCreated() override;
    void onEnabled() override;
    void onStarted() override;

private:
    void SetVersionText();
    void SetLanguageCountryFlag(const QString& languageCode);

    void OpenSelectLanguageFlyout();
    void OpenFaqScreen();
    void SendFeedbackMessage();
    void OpenTosLink();
    void OpenCreditsFlyout();
    void OpenSupport();

    void OnMusicToggle(bool isOn);
    void OnSfxToggle(bool isOn);
    void OnNotificationToggle(bool isOn);

    QString currentLanguageCode;
};

}  // namespace UI::Screens::Dashboard
