#include "dashboard/settings/settings_content.h"

#include "account/sign_in/provider_controller.h"
#include "core/config/texts/country_flags_config.h"
#include "core/session/backend_calls.h"
#include "core/session/backend_environment.h"
#include "core/settings/settings_config.h"
#include "core/settings/settings_service.h"
#include "engine/device/outside.h"
#include "engine/device/platform.h"
#include "game/account/player_service.h"
#include "game/account/select_language_payload.h"
#include "game/navigation/flyout_identifiers.h"
#include "game/navigation/popup_identifiers.h"
#include "game/navigation/screen_identifiers.h"
#include "platform/analytics/analytics_logger.h"
#include "ui/audio/audio_controller.h"
#include "ui/locale/filled_with.h"
#include "ui/navigation/screens_controller.h"
#include "ui/phone/messages/cloud_messages.h"
#include "ui/phone/support/support_desk.h"

namespace UI::Screens::Dashboard {
namespace {

using GameServices::AnalyticsLogger;
using Services::SettingsService::SettingsKey;

void reportLink(const char* link)
{
    AnalyticsLogger::LogEvent(AnalyticsLogger::Events::EXTERNAL_LINK_EVENT,
                              {{AnalyticsLogger::EventParams::EXTERNAL_LINK, QLatin1String(link)}});
}

void reportSwitch(const QString& event, bool isOn)
{
    AnalyticsLogger::LogEvent(event, {{AnalyticsLogger::EventParams::ENABLED, isOn}});
}

}  // namespace

void SettingsContent::onCreated()
{
    Tab::onCreated();
    languageButton->onClick.add({this, &SettingsContent::OpenSelectLanguageFlyout});
    faqButton->onClick.add({this, &SettingsContent::OpenFaqScreen});
    feedbackButton->onClick.add({this, &SettingsContent::SendFeedbackMessage});
    tosButton->onClick.add({this, &SettingsContent::OpenTosLink});
    credsButton->onClick.add({this, &SettingsContent::OpenCreditsFlyout});
    supportButton->onClick.add({this, &SettingsContent::OpenSupport});
    signInButton->onClick.add([] { ScreensController::Instance()->OpenScreen(UI::ScreenIdentifier::LogInScreen); });
    signOutButton->onClick.add(
        [] { ScreensController::Instance()->EnqueuePopup(UI::PopupIdentifier::ConfirmSignOutPopup); });
    deleteButton->onClick.add(
        [] { ScreensController::Instance()->EnqueuePopup(UI::PopupIdentifier::AccountDeletePopup); });
}

void SettingsContent::onEnabled()
{
    Tab::onEnabled();
    const auto offerHelp = [this](bool isReady) {
        faqButton->setInteractable(isReady);
        supportButton->setInteractable(isReady);
    };
    if (SupportService* const support = SupportService::Instance())
        support->SupportInitState.subscribe(offerHelp).untilHidden(this);
    else
        offerHelp(false);
}

void SettingsContent::onStarted()
{
    Tab::onStarted();
    SetVersionText();
    socialMedia->Fill();
    musicToggle->Init({this, &SettingsContent::OnMusicToggle}, SettingsKey::IS_MUSIC_ON);
    sfxToggle->Init({this, &SettingsContent::OnSfxToggle}, SettingsKey::IS_SFX_ON);
    notificationToggle->Init({this, &SettingsContent::OnNotificationToggle}, SettingsKey::IS_NOTIFICATIONS_ON);
}

void SettingsContent::OnTabOpen()
{
    Tab::OnTabOpen();
    AnalyticsLogger::LogEvent(AnalyticsLogger::Events::VIEW_DASHBOARD_SETTINGS);
    const auto offerSignIn = [this](bool isGuest) {
        signOutButton->setActive(!isGuest);
        signInButton->setActive(isGuest);
    };
    // A player whom the backend refuses has no profile, and needs the way out most.
    offerSignIn(ProviderController::IsGuest());
    Disposables() += service<Services::IPlayerService>()->PlayerProfileModel().subscribe(
        [this, offerSignIn](const Models::Profile::PlayerProfile& profile) {
            offerSignIn(profile.IsGuest);
            const QString url = profile.PrimaryAvatarUrl().isEmpty() ? QString() : profile.PrimaryAvatarUrl();
            for (auto* avatar : {playerAvatar, playerAvatarDelete})
                avatar->LoadAvatar(url, CTS().token(), profile.Level);
        });
    currentLanguageCode = SettingsKey::LANGUAGE_SAVE_KEY.GetValue(QStringLiteral("en"));
    SetLanguageCountryFlag(currentLanguageCode);
}

void SettingsContent::SetVersionText()
{
    QString version = Engine::Platform::instance().version;
    if (BackendEnvironmentInterpreter::IsStaging())
        version += QStringLiteral("-STAGING");
    versionLabel->SetKey(QStringLiteral("version_text"), filledWith(version));
}

void SettingsContent::SetLanguageCountryFlag(const QString& languageCode)
{
    AnalyticsLogger::LogEvent(AnalyticsLogger::Events::CHANGE_LANGUAGE,
                              {{AnalyticsLogger::EventParams::LANG_USED, currentLanguageCode},
                               {AnalyticsLogger::EventParams::NEW_LANGUAGE, languageCode}});
    currentLanguageCode = languageCode;
    const auto* const flags = GameSession::configs().GetConfig<Config::CountryFlagsConfig>();
    const auto flag = flags ? flags->GetFlagForLocaleCode(languageCode) : std::nullopt;
    languageImage->object()->setActive(flag.has_value());
    if (flag)
        languageImage->LoadSprite(flag->BundleName, flag->AssetName, flag->SpriteName);
}

// ---- Buttons ----

void SettingsContent::OpenSelectLanguageFlyout()
{
    const auto payload = std::make_shared<UI::Flyout::SelectLanguagePayload>();
    payload->OnLanguageChangeCallback =
        Engine::guard(this, [this](const Server::Models::Translations::Language& language) {
            SetLanguageCountryFlag(language.Code);
        });
    ScreensController::Instance()->EnqueueFlyout(UI::FlyoutIdentifier::SelectLanguageFlyout, payload);
}

void SettingsContent::OpenFaqScreen()
{
    if (const SupportInterface* const desk = readySupportDesk()) {
        reportLink("terms_of_use");
        desk->ShowHelpCentre();
    }
}

void SettingsContent::SendFeedbackMessage()
{
    reportLink("send_feedback");
    const QString playerId = service<Services::IPlayerService>()->CurrentPlayerID();
    if (const auto* const settings = GameSession::configs().GetConfig<Config::SettingsConfig>())
        Engine::Outside::instance().open(settings->FeedbackUrl(playerId));
}

void SettingsContent::OpenTosLink()
{
    reportLink("terms_of_use");
    Engine::Outside::instance().open(BackendCalls::address(&Config::ServerConnectionConfig::TERMS_OF_SERVICE_URL));
}

void SettingsContent::OpenCreditsFlyout()
{
    reportLink("credits");
    ScreensController::Instance()->EnqueueFlyout(UI::FlyoutIdentifier::CreditsFlyout);
}

void SettingsContent::OpenSupport()
{
    reportLink("support");
    ScreensController::Instance()->EnqueueFlyout(UI::FlyoutIdentifier::SupportFlyout);
}

// ---- Switches ----

void SettingsContent::OnMusicToggle(bool isOn)
{
    reportSwitch(AnalyticsLogger::Events::ADMIN_MUSIC_TOGGLED, isOn);
    Audio::AudioController::Instance()->SetMusicOn(isOn);
}

void SettingsContent::OnSfxToggle(bool isOn)
{
    reportSwitch(AnalyticsLogger::Events::ADMIN_SOUNDS_TOGGLED, isOn);
    Audio::AudioController::Instance()->SetSfxOn(isOn);
}

void SettingsContent::OnNotificationToggle(bool isOn)
{
    reportSwitch(AnalyticsLogger::Events::ADMIN_PUSH_NOTIFICATIONS_TOGGLED, isOn);
    CloudMessages::TurnNotifications(isOn);
}

}  // namespace UI::Screens::Dashboard
