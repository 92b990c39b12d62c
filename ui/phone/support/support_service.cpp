/*
 * Owns the support desk's SDK object and builds a new one whenever the language changes or a start
 * has failed. Each build goes through instantiateSupportSdk(), whose status subscription leads
 * either to onInitialised() or to the paced restart. The player's id is kept here and not only in
 * the SDK object, so that onInitialised() can give it to every new one. SupportInitState turns
 * true only at the end of that.
 */
#include "ui/phone/support/support_service.h"

#include "core/session/game_session.h"
#include "engine/async/waits.h"
#include "engine/device/platform.h"
#include "engine/text/logging.h"
#include "ui/locale/localization_manager.h"

namespace UI {

using Engine::Log;
using Need = Core::BackendCalls::PacedLoad::Need;
using Status = Platform::SupportSdk::Status;

std::unique_ptr<SupportService>& SupportService::one()
{
    static std::unique_ptr<SupportService> service;
    return service;
}

// The new service is built before an earlier one is destroyed, and until its constructor is done
// Instance() doesn't return it.
void SupportService::Init() { one().reset(new SupportService); }

SupportService* SupportService::Instance()
{
    if (!one())
        Log::error("The support service is not initialized");
    return one().get();
}

QString SupportService::DefaultTags()
{
    const Engine::Platform& platform = Engine::Platform::instance();
    const QLatin1String name = platform.isIos() ? IOS_TAG : platform.isAndroid() ? ANDROID_TAG : UNKNOWN_PLATFORM;
    return SDK + QStringLiteral(",") + name + QStringLiteral(",pall-wix");
}

// The first function tells the restart whether there is a need, which is so only after a failed
// start; the second does the work.
SupportService::SupportService()
    : restart([this] { return sdk && sdk->InitialisationStatus.value() == Status::Failed ? Need::Now : Need::None; },
              [this](bool) { return startAgain(); })
{
    instantiateSupportSdk({});
    LocalizationManager::LocaleCode().subscribe([this](const QString& code) { onLanguageChanged(code); }).until(this);
}

void SupportService::onLanguageChanged(const QString& localeCode)
{
    if (localeCode.isEmpty())
        Log::warning("The support desk got no locale code");
    instantiateSupportSdk(localeCode);
}

void SupportService::instantiateSupportSdk(const QString& localeCode)
{
    // The order matters: the old object's status is no longer heard and SupportInitState is false
    // before that object goes, so whoever watches the state learns of it while the object still
    // exists.
    onInitSubscription.clear();
    SupportInitState = false;
    sdk.reset();
    if (!config && Core::GameSession::Configuration)
        config = Core::GameSession::Configuration->GetConfig<Platform::SupportConfig>();
    // Leaves no SDK object and SupportInitState false. The configuration is looked for again at
    // the next call, such as the next change of language.
    if (!config)
        return;
    const Platform::SupportLocale locale = Platform::getSupportLocale(localeCode);
    sdk = std::make_unique<Platform::SupportSdk>(Platform::SupportSdk::Settings{
        config->SupportUrl, config->ApplicationID, config->OAuthClientID, config->AutoPause, locale,
        locale == Platform::SupportLocale::Unknown, DefaultTags()});
    onInitSubscription = sdk->InitialisationStatus.subscribe([this](Status status) {
        if (status == Status::Initialised)
            onInitialised();
        else if (status == Status::Failed)
            restart.Look();
    });
}

Engine::Task<bool> SupportService::startAgain()
{
    instantiateSupportSdk(LocalizationManager::LocaleCode().value());
    // Looks at the member each time, so if a change of language replaces the object meanwhile, the
    // wait goes on with the new one. It also ends when there is no object left.
    co_await Engine::until([this] { return !sdk || sdk->InitialisationStatus.value() != Status::InProgress; });
    co_return SupportInitState.value();
}

void SupportService::onInitialised()
{
    const QString code = LocalizationManager::LocaleCode().value();
    if (Platform::SupportInterface* const ui = supportUI(); ui && !code.isEmpty())
        ui->HelpCentreLocale = Platform::getSupportedFaqLocale(code);
    // The copy keeps SetPlayerData() from getting a reference to the very member that it assigns.
    if (!playerId.isEmpty())
        SetPlayerData(QString(playerId));
    // Last, so that whoever waits for it finds the language and the player's fields already set.
    SupportInitState = true;
}

void SupportService::SetPlayerData(const QString& playerID)
{
    if (playerID.isEmpty()) {
        Log::error("No player id could be set in the support desk: the value is empty");
        return;
    }
    // Kept even when the desk has no interface yet: setCustomFields() then only logs an error, and
    // onInitialised() repeats the call later.
    playerId = playerID;
    setCustomFields();
    SetJwtUniqueIdentifierToken(playerID);
}

void SupportService::setCustomFields()
{
    Platform::SupportInterface* const ui = supportUI();
    if (!ui) {
        Log::error("Custom fields cannot be set: the support interface is missing");
        return;
    }
    const Engine::Platform& platform = Engine::Platform::instance();
    // config is there whenever ui is, because the SDK object is made only after the check for it.
    ui->InvisibleFields[config->supportPlayerFieldID] = playerId;
    ui->InvisibleFields[config->supportDeviceFieldID] =
        platform.deviceModel + QStringLiteral(" (") + platform.operatingSystem + u')';
    ui->InvisibleFields[config->supportAppVersionFieldID] = platform.productName + u' ' + platform.version;
}

void SupportService::SetJwtUniqueIdentifierToken(const QString& playerID)
{
    if (sdk)
        sdk->UniqueIdentifier = playerID;
}

void SupportService::ResetTagsToDefault()
{
    Platform::SupportInterface* const ui = supportUI();
    if (!ui) {
        Log::error("Tags cannot be reset: the support interface is missing");
        return;
    }
    // Replaces the whole list, so tags added for an earlier ticket are gone. On Android the text
    // "sdk,android,pall-wix" becomes three tags.
    ui->TicketTags = DefaultTags().split(u',');
}

}  // namespace UI
