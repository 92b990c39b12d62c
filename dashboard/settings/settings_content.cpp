/*
 * Runs the settings tab: it connects the buttons and switches, and fills in the account, language
 * and version. Buttons and switches are set up once per object, the support buttons follow the
 * desk's state while the tab is visible, and account and language are refreshed at each opening.
 * Most taps lead to another screen, flyout or popup. The language flyout answers through a
 * callback that updates the flag here.
 */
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

namespace Dashboard {
namespace {

using Platform::AnalyticsLogger;
using Core::SettingsKey;

// Takes a Latin-1 literal naming the destination, not its address.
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
    languageButton->onClick.add({this, &SettingsContent::openSelectLanguageFlyout});
    faqButton->onClick.add({this, &SettingsContent::openFaqScreen});
    feedbackButton->onClick.add({this, &SettingsContent::sendFeedbackMessage});
    tosButton->onClick.add({this, &SettingsContent::openTosLink});
    credsButton->onClick.add({this, &SettingsContent::openCreditsFlyout});
    supportButton->onClick.add({this, &SettingsContent::openSupport});
    signInButton->onClick.add(
        [] { UI::ScreensController::Instance()->OpenScreen(Game::ScreenIdentifier::LogInScreen); });
    signOutButton->onClick.add(
        [] { UI::ScreensController::Instance()->EnqueuePopup(Game::PopupIdentifier::ConfirmSignOutPopup); });
    deleteButton->onClick.add(
        [] { UI::ScreensController::Instance()->EnqueuePopup(Game::PopupIdentifier::AccountDeletePopup); });
}

void SettingsContent::onEnabled()
{
    Tab::onEnabled();
    // Shared by both branches below, so the two buttons that need the support desk are enabled and
    // disabled together.
    const auto offerHelp = [this](bool isReady) {
        faqButton->setInteractable(isReady);
        supportButton->setInteractable(isReady);
    };
    // The subscription lasts until the tab is hidden and is made anew at the next enabling.
    // Without a support service there is no state to follow, so the buttons are simply disabled.
    if (UI::SupportService* const support = UI::SupportService::Instance())
        support->SupportInitState.subscribe(offerHelp).untilHidden(this);
    else
        offerHelp(false);
}

void SettingsContent::onStarted()
{
    Tab::onStarted();
    setVersionText();
    // Each switch gets its handler and the key from which it reads its first position.
    musicToggle->Init({this, &SettingsContent::onMusicToggle}, SettingsKey::IS_MUSIC_ON);
    sfxToggle->Init({this, &SettingsContent::onSfxToggle}, SettingsKey::IS_SFX_ON);
    notificationToggle->Init({this, &SettingsContent::onNotificationToggle}, SettingsKey::IS_NOTIFICATIONS_ON);
}

void SettingsContent::OnTabOpen()
{
    Tab::OnTabOpen();
    AnalyticsLogger::LogEvent(AnalyticsLogger::Events::VIEW_DASHBOARD_SETTINGS);
    socialMedia->Fill();
    // Exactly one of the two buttons is shown: a guest gets sign-in, any other player sign-out.
    const auto offerSignIn = [this](bool isGuest) {
        signOutButton->setActive(!isGuest);
        signInButton->setActive(isGuest);
    };
    // A player whom the backend refuses has no profile, and needs the way out most.
    offerSignIn(Account::ProviderController::IsGuest());
    // A profile, when it comes, overrides the first guess made from the sign-in provider. Both
    // avatars, the tab's own and the one by the deletion entry, are loaded from the same profile.
    Disposables() += service<Game::IPlayerService>()->PlayerProfileModel().subscribe(
        [this, offerSignIn](const Game::Profile::PlayerProfile& profile) {
            offerSignIn(profile.IsGuest);
            // An empty address is passed on as a null string.
            const QString url = profile.PrimaryAvatarUrl().isEmpty() ? QString() : profile.PrimaryAvatarUrl();
            for (auto* avatar : {playerAvatar, playerAvatarDelete})
                avatar->LoadAvatar(url, CTS().token(), profile.Level);
        });
    // The stored code is read again at each opening, with "en" when none is stored.
    currentLanguageCode = SettingsKey::LANGUAGE_SAVE_KEY.GetValue(QStringLiteral("en"));
    setLanguageCountryFlag(currentLanguageCode);
}

void SettingsContent::setVersionText()
{
    QString version = Engine::Platform::instance().version;
    // On staging a version 1.2.3 is shown as 1.2.3-STAGING.
    if (Core::BackendEnvironmentInterpreter::IsStaging())
        version += QStringLiteral("-STAGING");
    versionLabel->SetKey(QStringLiteral("version_text"), UI::filledWith(version));
}

void SettingsContent::setLanguageCountryFlag(const QString& languageCode)
{
    // Must come before the assignment below, which overwrites the old code. Choosing "de" while
    // "en" is current reports "en" as used and "de" as new.
    AnalyticsLogger::LogEvent(AnalyticsLogger::Events::CHANGE_LANGUAGE,
                              {{AnalyticsLogger::EventParams::LANG_USED, currentLanguageCode},
                               {AnalyticsLogger::EventParams::NEW_LANGUAGE, languageCode}});
    currentLanguageCode = languageCode;
    const auto* const flags = Core::GameSession::Configs().GetConfig<Core::CountryFlagsConfig>();
    // Empty both when the configuration is absent and when it has no flag for this code. The image
    // is then hidden, so the flag of the former language does not stay.
    const auto flag = flags ? flags->GetFlagForLocaleCode(languageCode) : std::nullopt;
    languageImage->object()->setActive(flag.has_value());
    if (flag)
        languageImage->LoadSprite(flag->BundleName, flag->AssetName, flag->SpriteName);
}

// ---- Buttons ----

void SettingsContent::openSelectLanguageFlyout()
{
    const auto payload = std::make_shared<Game::SelectLanguagePayload>();
    // The callback runs later, from the flyout, and uses members of this tab, so Engine::guard is
    // given the tab to watch.
    payload->OnLanguageChangeCallback = Engine::guard(
        this, [this](const Server::Translations::Language& language) { setLanguageCountryFlag(language.Code); });
    UI::ScreensController::Instance()->EnqueueFlyout(Game::FlyoutIdentifier::SelectLanguageFlyout, payload);
}

void SettingsContent::openFaqScreen()
{
    // Asked again at the tap, because the button's state alone does not supply a desk. Without one
    // nothing happens.
    if (const Platform::SupportInterface* const desk = UI::readySupportDesk()) {
        reportLink("terms_of_use");
        desk->ShowHelpCentre();
    }
}

void SettingsContent::sendFeedbackMessage()
{
    reportLink("send_feedback");
    const QString playerId = service<Game::IPlayerService>()->CurrentPlayerID();
    // Without the configuration there is no address to open, though the tap has already been
    // reported.
    if (const auto* const settings = Core::GameSession::Configs().GetConfig<Core::SettingsConfig>())
        Engine::Outside::instance().open(settings->FeedbackUrl(playerId));
}

void SettingsContent::openTosLink()
{
    reportLink("terms_of_use");
    // The address comes from the server connection settings, chosen by a pointer to the member.
    Engine::Outside::instance().open(
        Core::BackendCalls::address(&Server::ServerConnectionConfig::TERMS_OF_SERVICE_URL));
}

void SettingsContent::openCreditsFlyout()
{
    reportLink("credits");
    UI::ScreensController::Instance()->EnqueueFlyout(Game::FlyoutIdentifier::CreditsFlyout);
}

void SettingsContent::openSupport()
{
    reportLink("support");
    // The flyout checks the desk itself and closes at once if it is not ready.
    UI::ScreensController::Instance()->EnqueueFlyout(Game::FlyoutIdentifier::SupportFlyout);
}

// ---- Switches ----

void SettingsContent::onMusicToggle(bool isOn)
{
    reportSwitch(AnalyticsLogger::Events::ADMIN_MUSIC_TOGGLED, isOn);
    // The switch has already changed its own picture by now, as SettingsToggle attaches its show()
    // before this handler.
    UI::AudioController::Instance()->SetMusicOn(isOn);
}

void SettingsContent::onSfxToggle(bool isOn)
{
    reportSwitch(AnalyticsLogger::Events::ADMIN_SOUNDS_TOGGLED, isOn);
    UI::AudioController::Instance()->SetSfxOn(isOn);
}

void SettingsContent::onNotificationToggle(bool isOn)
{
    reportSwitch(AnalyticsLogger::Events::ADMIN_PUSH_NOTIFICATIONS_TOGGLED, isOn);
    // Passes the new position on to the messaging side, as the two sound handlers do to the audio
    // controller.
    UI::CloudMessages::TurnNotifications(isOn);
}

}  // namespace Dashboard
