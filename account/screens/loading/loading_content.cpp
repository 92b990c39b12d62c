/*
 * Loads what the game needs at its start and then opens the first consent screen. LoadGame runs
 * the balance and the translations side by side, but waits for them only for a limited time, so
 * later steps must cope with a missing balance. It then holds until no connection or maintenance
 * popup stands, and checks whether this version is still supported. If it is not, an update popup
 * stays and no screen opens.
 */
#include "account/screens/loading/loading_content.h"

#include "core/assets/assets_service.h"
#include "core/session/backend_environment.h"
#include "core/session/game_session.h"
#include "core/settings/settings_service.h"
#include "engine/reactive/patience.h"
#include "engine/text/logging.h"
#include "engine/text/text_format.h"
#include "game/navigation/popup_identifiers.h"
#include "game/navigation/screen_identifiers.h"
#include "server/config/server_connection_config.h"
#include "ui/locale/localization_manager.h"
#include "ui/navigation/popup/failure.h"
#include "ui/navigation/popup/notices.h"
#include "ui/navigation/screens_controller.h"
#include "ui/text/amounts.h"

using Engine::Log;
using Game::PopupIdentifier;

namespace Account {
namespace {

// Without the balance, by what it last said.
bool isUpdateRequired(const Core::BalanceConfig& config)
{
    const auto* const server = Core::GameSession::Configuration->GetConfig<Server::ServerConnectionConfig>();
    if (!server) {
        Log::error("Failed to check an app version compatibility due to serverConnectionConfig is null");
        return false;
    }
    // With neither a balance nor a stored minimum, 0 is required.
    const int required = config && config->FeatureSetVersion ? config->FeatureSetVersion->MinVersion
                                                             : Core::SettingsKey::MINIMUM_VERSION.GetValue(0);
    const int supported = server->ApiVersionSupport();
    // The minimum itself is still enough: 5 required and 5 supported passes, 6 required does not.
    if (required <= supported)
        return false;
    if (Core::ScriptDefineInterpreter::STAGING) {
        const QString text = QStringLiteral("Incompatible API version detected!\nServer requires: {0}, supported: {1}");
        UI::showToast(Engine::filled(text, required, supported));
    }
    return true;
}

// One of the popups stands there that hold the game until the backend is back.
bool isBackendGone()
{
    const UI::ScreensController* const navigator = UI::ScreensController::Instance();
    return navigator->HasPopup(Game::PopupIdentifier::InternetConnectionFailedPopup)
           || navigator->HasPopup(Game::PopupIdentifier::NetworkErrorPopup)
           || navigator->HasPopup(Game::PopupIdentifier::MaintenancePopup);
}

}  // namespace

void LoadingContent::onCreated()
{
    Behaviour::onCreated();
    configService = service<Core::IConfigsService>();
    progressSlider->onValueChanged.add({this, &LoadingContent::onPercentageChanged});
    // Writes the text for the starting value, before any change has been reported.
    onPercentageChanged(progressSlider->value());
}

void LoadingContent::onPercentageChanged(double value)
{
    // Cut off, not rounded: 0.996 shows 99, so 100 appears only when the slider is full.
    percentageText->setText(UI::Amounts::withPercent(QString::number(int(value * 100))));
}

// Adds to the current value, so the loads may finish in any order.
void LoadingContent::advance(double part) { progressSlider->setValue(progressSlider->value() + part); }

Engine::Task<> LoadingContent::LoadGame(Engine::CancellationToken ct)
{
    // Each part is added on top, so a repeated load has to start from zero.
    progressSlider->setValue(0);
    const Engine::Task<> loads = Engine::whenAll(std::vector<Engine::Task<>>{loadConfigs(ct), loadLocalization(ct)});
    co_await Engine::endsWithin(loads, PATIENCE_SECONDS, ct);
    if (ct.isCancelled())
        co_return;
    if (auto* const assets = Core::GameSession::Game->FindService<Core::AssetsService>())
        assets->StartBundlesBackgroundRefreshCallbacks();
    if (!co_await Engine::until([] { return !isBackendGone(); }, ct))
        co_return;
    // Asks the service anew at each call, as the balance may arrive during the waits below.
    const auto balance = [this] { return configService ? configService->Configs().value() : nullptr; };
    if (isUpdateRequired(balance())) {
        // If the balance is already there, its verdict is final and the popup stays. If the
        // verdict came from the stored minimum, the code waits for the balance and goes on only
        // when that allows this version.
        const Engine::Ref<UI::Popup> notice =
            UI::ScreensController::Instance()->EnqueuePopup(Game::PopupIdentifier::UpdateAppPopup);
        // The backend may serve this version again, and only be slow to say so.
        if (balance() || !co_await Engine::until([balance] { return balance() != nullptr; }, ct)
            || isUpdateRequired(balance()))
            co_return;
        // The popup may be gone by now, after a wait of any length.
        if (notice)
            notice->Close();
    }
    UI::ScreensController::Instance()->OpenScreen(Game::ScreenIdentifier::IDFAScreen);
}

Engine::Task<> LoadingContent::loadConfigs(Engine::CancellationToken ct)
{
    if (!configService)
        co_return;
    const Core::BalanceResponse response = co_await configService->GetConfigs(ct);
    // A failed request leaves the bar where it is, but LoadGame still goes on.
    if (UI::hasContent(response, ct))
        advance(CONFIGS_PERCENTAGE);
}

Engine::Task<> LoadingContent::loadLocalization(Engine::CancellationToken ct)
{
    // Init takes no token, so cancellation is checked once it has returned.
    co_await UI::LocalizationManager::Init();
    if (!ct.isCancelled())
        advance(TRANSLATIONS_PERCENTAGE);
}

}  // namespace Account
