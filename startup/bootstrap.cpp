/*
 * Brings the game up and keeps it fresh while it runs. onCreated sets up configuration, player
 * headers and session in that order; onStarted then readies assets and the cloud suite, registers
 * the loads the start depends on, handles a player who is already known and opens the screens. A
 * sign-in later runs the same credential step again. Steps that find the start impossible call
 * askForRelaunch, which shows a notice and sets cannotStart, and the steps after them look at that
 * flag. Each return of the focus renews time, balance and remote configuration.
 */
#include "startup/bootstrap.h"

#include "account/sign_in/provider_controller.h"
#include "core/assets/assets_service.h"
#include "core/balance/configs_service.h"
#include "core/config/look/map_config.h"
#include "core/config/remote/remote_config_defaults.h"
#include "core/config/remote/remote_config_key.h"
#include "core/logging/chunk_logger.h"
#include "core/logging/logger_config.h"
#include "core/logging/logs_buffer.h"
#include "core/services/time_service.h"
#include "core/session/backend_environment.h"
#include "core/session/game_session.h"
#include "core/session/last_old_question.h"
#include "core/session/touches.h"
#include "core/settings/settings_service.h"
#include "core/utils/destroyer.h"
#include "core/utils/device_culture.h"
#include "engine/async/waits.h"
#include "engine/device/key_store.h"
#include "engine/device/launch.h"
#include "engine/device/screen_facts.h"
#include "engine/json/json_value.h"
#include "engine/object/scene.h"
#include "engine/reactive/operators.h"
#include "engine/text/logging.h"
#include "engine/ui/layout/canvas.h"
#include "game/bank/in_app_purchase_listener.h"
#include "game/bank/promo_service.h"
#include "game/map/nft_config.h"
#include "game/map/nft_service.h"
#include "game/navigation/screen_identifiers.h"
#include "map/pools/object_pool_manager.h"
#include "platform/adverts/ad_mediation_config.h"
#include "platform/adverts/ad_mediation_service.h"
#include "platform/analytics/analytics_logger.h"
#include "platform/analytics/attribution_sdk.h"
#include "platform/analytics/screen_load_analytic_logger.h"
#include "platform/cloud/cloud_suite.h"
#include "platform/links/app_links.h"
#include "platform/messages/local_notifications.h"
#include "platform/remote/remote_config_handler.h"
#include "platform/traces/android_performance.h"
#include "server/client/web_request_http_client.h"
#include "server/config/server_connection_config.h"
#include "startup/errors/app_health_check.h"
#include "startup/errors/response_status_handler.h"
#include "startup/game_initializer.h"
#include "ui/locale/localization_manager.h"
#include "ui/navigation/screens_controller.h"
#include "ui/phone/messages/cloud_messages.h"
#include "ui/phone/support/support_service.h"
#include "ui/phone/traces/performance_trace_listener.h"

using Engine::Log;
using Platform::AnalyticsLogger;
using Core::ISettingsService;
using Core::SettingsService;

namespace Startup {
namespace {

// The value is null until a balance has been loaded.
bool hasBalance() { return service<Core::IConfigsService>()->Configs().value() != nullptr; }

Engine::Task<bool> loadBalance()
{
    // The answer itself is ignored, because the result is read from what the service holds. A
    // renewal that fails while a balance is known therefore still gives true.
    std::ignore = co_await service<Core::IConfigsService>()->GetConfigs({});
    co_return hasBalance();
}

// The operator changes prices while the game lies in the phone's memory. What is known is asked for again once an hour.
void renewBalance()
{
    // A balance that is still missing is left to startLoads, which watches for it.
    if (Core::GameSession::Game && hasBalance())
        loadBalance();
}

// It is ready when the store has answered, which comes later.
Engine::Task<bool> prepareCatalogue()
{
    // Reading the promotions hands them to the catalogue, which then has their prices when it is ready.
    service<Game::IPromoService>()->GetSpecialOffers();
    co_await Game::InAppPurchaseListener::Instance()->Initialize();
    co_return Game::InAppPurchaseListener::IsInitialized();
}

}  // namespace

Bootstrap::Bootstrap(QQuickItem* parent) : Behaviour(parent) {}
Bootstrap::~Bootstrap() = default;

void Bootstrap::onCreated()
{
    Behaviour::onCreated();
    CTS = Engine::CancellationSource();
    // An exception must not leave here: it becomes the notice, and cannotStart then keeps
    // onStarted from starting.
    try {
        configureOnAwake();
    } catch (const std::exception& error) {
        askForRelaunch(QStringLiteral("Could not set up the game: ") + QString::fromUtf8(error.what()));
    }
    Engine::ScreenFacts::instance().targetFrameRate = 120;
    Core::Destroyer::Initialize();
}

// The order matters: the configuration needs the environment, the headers need the player's
// settings, and whatever follows initializeGameSession uses the session. A return before that call
// leaves the session unmade, which onStarted answers with the notice.
void Bootstrap::configureOnAwake()
{
    Engine::Culture::setCurrent(Core::Culture::GetCultureInfo());
    Core::ScriptDefineInterpreter::Interpret();
    Core::BackendEnvironmentInterpreter::Initialize();
    if (screensControllerScenePath.isEmpty()) {
        Log::error(QStringLiteral("Unable to load screens controller scene, provided scene path was invalid: ")
                   + screensControllerScenePath);
        return;
    }
    Core::GameSession::Initialize();
    initializeConfiguration();
    // initializeConfiguration registers nothing when the object has no IInitializable, and the
    // calls below read the configuration without asking again.
    if (!Core::GameSession::Configuration)
        return;
    {
        // These settings live only in this block, before the session makes its services. Migrating
        // comes first, so that the launch count and the player are handled in the migrated
        // settings.
        SettingsService settings;
        settings.Migrate();
        settings.IncrementLaunchCount();
        setHeaders(settings);
    }
    initializeGameSession();
    // Without this configuration responseStatus stays null, which onFocusChanged allows for.
    if (const auto* const config = Core::GameSession::Configuration->GetConfig<Server::ServerConnectionConfig>()) {
        responseStatus = std::make_unique<ResponseStatusHandler>(
            *config, Core::GameSession::ServerConnection->OnResponseObservable());
    }
    Account::ProviderController::Initialize();
    Core::AssetsService::logException = [](const QString& message) {
        AnalyticsLogger::LogException(Engine::Error(message));
    };
    Core::LogsBuffer::Init(Core::GameSession::Configuration->GetConfig<Core::LoggerConfig>());
    UI::SupportService::Init();
    Core::PushMessages::OnCloudMessageReceived().add({this, &Bootstrap::onPushMessage});
    UI::LocalizationManager::OnLocalizationUpdated().add({this, &Bootstrap::nameNotifications});
}

// What the message says plays no part; any message marks everything as touched.
void Bootstrap::onPushMessage(const Core::PushMessages::MessageData&)
{
    Core::BackendCalls::touch(Core::BackendCalls::EVERYTHING);
}

// Runs at each update of the texts, so the names follow a change of language.
void Bootstrap::nameNotifications()
{
    const auto& texts = UI::LocalizationManager::Translations();
    Platform::LocalNotifications::SetName(texts.GetTranslation(QStringLiteral("notifications_name")),
                                          texts.GetTranslation(QStringLiteral("notifications_description")));
}

void Bootstrap::initializeConfiguration()
{
    initializer = get<IInitializable>();
    if (!initializer) {
        Log::error("Bootstrap has not been configured due to missing IInitializable component!");
        return;
    }
    // A desktop run brings its own backend.
    const QMap<QString, QString>& backend = Engine::Launch::current().backend;
    // The members are set before the Configs object is made below, so they are in place when it
    // is. A run without a backend of its own sets empty records.
    Engine::JsonValue addresses = Engine::JsonValue::record();
    for (auto address = backend.begin(); address != backend.end(); ++address)
        addresses.set(address.key(), Engine::JsonValue(address.value()));
    Engine::Configs::setMembers(Engine::typeName<Server::ServerConnectionConfig>(), Engine::writeJson(addresses));
    Engine::JsonValue map = Engine::JsonValue::record();
    // A full TILE_ADDRESS wins over TILES. TILES is only a base: the value town becomes
    // town/{z}/{x}/{y}, with its own zoom limit and an empty credit. With neither, the map's
    // configuration gets no members from here.
    if (const QString server = backend.value(QStringLiteral("TILE_ADDRESS")); !server.isEmpty()) {
        map.set(QStringLiteral("tileAddress"), Engine::JsonValue(server));
    } else if (const QString town = backend.value(QStringLiteral("TILES")); !town.isEmpty()) {
        // The sandbox's town is invented, and drawn down to its single houses.
        map.set(QStringLiteral("tileAddress"), Engine::JsonValue(town + QStringLiteral("/{z}/{x}/{y}")));
        map.set(QStringLiteral("tileMaximumZoom"), Engine::JsonValue(qint64(16)));
        map.set(QStringLiteral("tileCredit"), Engine::JsonValue(QStringLiteral("")));
    }
    Engine::Configs::setMembers(Engine::typeName<Core::MapConfig>(), Engine::writeJson(map));
    Core::GameSession::RegisterConfiguration(
        std::make_unique<Engine::Configs>(initializer->ConfigPath(), Core::BackendEnvironmentInterpreter::IsStaging()));
}

void Bootstrap::setHeaders(const ISettingsService& settings) const
{
    const Core::GameSession::PlayerInfo player = Core::GameSession::GetPlayerInfo(settings);
    // Before the first sign-in there is no ID, and the analytics are not given a blank one. The
    // headers below are set in either case.
    if (!player.Id.trimmed().isEmpty()) {
        Platform::AttributionSdk::Instance().SetCustomerUserId(player.Id);
        AnalyticsLogger::SetUserID(player.Id);
    }
    Core::GameSession::SetHeaders(player);
    Core::ChunkLogger::PrintInChunks({}, QStringLiteral("Setting up user profile service with stored player token "));
    Log::info(QStringLiteral("Setting up user profile service with stored player ID ") + player.Id);
}

void Bootstrap::initializeGameSession()
{
    // The initializer decides which services the session has.
    if (initializer)
        Core::GameSession::CreateSession(std::make_unique<Core::ServiceRegistry>(initializer->Services()));
}

void Bootstrap::onEnabled()
{
    Behaviour::onEnabled();
    // The session listens since it was made, so credentials and headers stand when this is called.
    Core::SignInEvents::Registered().add({this, &Bootstrap::onRegistered});
}

void Bootstrap::onDisabled()
{
    // Takes back what onEnabled added, so that hiding and showing the object does not leave the
    // handler registered twice.
    Core::SignInEvents::Registered().remove({this, &Bootstrap::onRegistered});
    Behaviour::onDisabled();
}

// A sign-in while the game runs goes through the same steps as startAsync takes for a player who
// is already known.
void Bootstrap::onRegistered(const Core::SignInResultEventArgs&) { onCredentialsUpdated(); }

void Bootstrap::onStarted()
{
    Behaviour::onStarted();
    // When onCreated has already put up the notice, neither branch runs, so the first reason stays
    // the one that is logged.
    if (Core::GameSession::Game && !cannotStart)
        startAsync();
    else if (!cannotStart)
        askForRelaunch(QStringLiteral("Could not set up the game"));
}

Engine::Task<> Bootstrap::startAsync()
{
    try {
        co_await configureOnStart();
    } catch (const std::exception& error) {
        Log::error("Caught exception during configure on start: {0}", error);
    }
    // configureOnStart also ends without an exception when it has asked for a relaunch, so the
    // flag has to be read here.
    if (cannotStart)
        co_return;
    try {
        // The loads are registered before the credentials are handled, because that step makes
        // startLoads look at them.
        watchLoads();
        co_await onCredentialsUpdated();
        // A failure of the remote configuration is caught inside onCredentialsUpdated and shows
        // only in this flag.
        if (!cannotStart)
            initializeAssetsAndScene();
    } catch (const std::exception& error) {
        askForRelaunch(QStringLiteral("Could not start the game: ") + QString::fromUtf8(error.what()));
    }
}

// Each load is a pair. The first function says None when there is nothing left to do, Now when the
// load can run and Later while something it depends on is missing; the second runs it and tells
// whether the thing is there. The checks read the present state each time, so they can be asked
// again at any moment.
void Bootstrap::watchLoads()
{
    using enum StartLoads::Need;
    using UI::LocalizationManager;
    using Catalogue = Game::InAppPurchaseListener;
    startLoads.Watch([] { return hasBalance() ? None : Now; }, loadBalance);
    // The loading screen begins with the texts.
    startLoads.Watch(
        [] {
            if (!LocalizationManager::IsLocaleLoaded() || LocalizationManager::IsLoading())
                return Later;
            return LocalizationManager::AreTextsCurrent() ? None : Now;
        },
        [] { return LocalizationManager::TryAgain(); });
    // Until a complete player is known, the time, the venues and the catalogue all answer Later;
    // onCredentialsUpdated sets hasSignedIn and looks again.
    startLoads.Watch([this] { return !hasSignedIn                        ? Later
                                     : Core::TimeService::isSynchronized ? None
                                                                         : Now; },
                     [this] { return updateTime(); });
    startLoads.Watch([this] { return !hasSignedIn       ? Later
                                     : hasPremiumVenues ? None
                                                        : Now; },
                     [this] { return loadNFT(); });
    startLoads.Watch(
        [this] {
            // The balance and the remote configuration list some of the products.
            if (!hasSignedIn || !hasBalance() || !Platform::RemoteConfigHandler::IsConfigured
                || Catalogue::IsInitializing())
                return Later;
            // Reached only when no initialization is under way, so a second one is not begun
            // beside it.
            return Catalogue::IsInitialized() ? None : Now;
        },
        [] { return prepareCatalogue(); });
}

Engine::Task<> Bootstrap::configureOnStart()
{
    AnalyticsLogger::AppStartMeasurement().StartLogging();
    auto* const assets = service<Core::IAssetsService>();
    // This bundle is awaited before the loader is shown, while the fallbacks load behind the
    // visible loader.
    if (assets)
        co_await assets->LoadInitialBundle(QStringLiteral("assets_loader"), {});
    bootLoader->InitializeLoader();
    if (assets)
        co_await assets->LoadInitialFallbacks({});
    // Checked before the cloud suite and the sign-in steps, since the player's stored keys cannot
    // be relied on from here.
    if (Engine::KeyStore::instance().isUnreadable()) {
        askForRelaunch(QStringLiteral("Could not read the player's keys"));
        co_return;
    }
    try {
        co_await resolveCloudSuite();
    } catch (const std::exception& error) {
        askForRelaunch(QStringLiteral("Could not resolve the dependencies of the cloud suite: ")
                       + QString::fromUtf8(error.what()));
    }
    // Covers both ways of failing: the exception caught above and a status other than Available,
    // which resolveCloudSuite reports without throwing.
    if (cannotStart)
        co_return;
    Platform::LocalNotifications::Init();
    if (auto* const pools = Map::ObjectPoolManager::Instance())
        pools->Initialize();
    initializeConfigs();
    co_await Engine::nextFrame();
    co_await Engine::nextFrame();
    Platform::AndroidPerformance::Init();
    // The loader is destroyed and not just hidden, so this method is meant for one run.
    bootLoader->DisableLoader();
}

Engine::Task<> Bootstrap::resolveCloudSuite()
{
    const Platform::CloudSuite::Status status = co_await Platform::CloudSuite::Instance().CheckAndFixDependencies();
    if (status == Platform::CloudSuite::Status::Available) {
        Platform::AppLinks::Init();
        UI::PerformanceTraceListener::Instance().Initialize();
        UI::CloudMessages::Init();
        // onCredentialsUpdated and onFocusChanged ask for this before they restart the remote
        // configuration's timer.
        isCloudSuiteReady = true;
        co_return;
    }
    askForRelaunch(QStringLiteral("Could not resolve the dependencies of the cloud suite: ")
                   + Engine::enumName(status));
}

void Bootstrap::initializeConfigs() const
{
    const auto* const config = Core::GameSession::Configuration->GetConfig<Platform::AdMediationConfig>();
    if (!config) {
        // The game starts without adverts in this case; it is no reason for the notice.
        Log::error("Ad mediation was not initialized: its configuration is missing");
        return;
    }
    Platform::AdMediationService::Configure(config->AndroidAppKey, config->IOSAppKey);
    Platform::AdMediationService::Init({});
}

Engine::Task<> Bootstrap::onCredentialsUpdated()
{
    const auto* const settings = service<ISettingsService>();
    // Without a complete player this ends quietly, and startAsync goes on to the first screen. The
    // later sign-in then comes back here through onRegistered.
    if (!settings || !Core::GameSession::GetPlayerInfo(*settings).IsComplete())
        co_return;
    // Has to be set before Look, because the checks in watchLoads answer Later without it.
    hasSignedIn = true;
    startLoads.Look();
    if (auto* const support = UI::SupportService::Instance())
        support->SetPlayerData(Core::GameSession::GetPlayerInfo(*settings).Id);
    try {
        co_await initializeRemoteConfig();
    } catch (const std::exception& error) {
        askForRelaunch(QStringLiteral("Could not resolve the dependencies of the cloud suite: ")
                       + QString::fromUtf8(error.what()));
        // The notice is up, so neither the health check nor the second look follows.
        co_return;
    }
    subscribeHealthCheck();
    if (isCloudSuiteReady && Platform::RemoteConfigHandler::IsConfigured)
        restartRemoteConfigTimer();
    // The catalogue also waits for the remote configuration, which may have become ready since the
    // first look.
    startLoads.Look();
}

Engine::Task<bool> Bootstrap::loadNFT()
{
    auto* const premium = service<Game::INFTService>();
    // The token is taken before waiting, so it belongs to the source that was current when the
    // question went out. After onDestroyed it is cancelled, and a late answer no longer changes
    // the markers.
    const Engine::CancellationToken token = CTS.token();
    const auto response = co_await premium->GetAllVenues(token);
    if (!token.isCancelled() && response.Content) {
        Game::NFTConfig::SetMarkers(*response.Content);
        hasPremiumVenues = true;
    }
    // Also true when an earlier call brought the venues and this one failed.
    co_return hasPremiumVenues;
}

Engine::Task<bool> Bootstrap::updateTime()
{
    if (auto* const time = Core::GameSession::Game->FindService<Core::ITimeService>())
        co_await time->UpdateTime(CTS.token());
    // Tells whether the time is synchronized at all, not whether this call did it; without a time
    // service the flag is simply read.
    co_return Core::TimeService::isSynchronized;
}

Engine::Task<> Bootstrap::initializeRemoteConfig()
{
    const auto* const defaults = Core::GameSession::Configuration->GetConfig<Core::RemoteConfigDefaults>();
    if (!defaults) {
        Log::error("Remote configuration was not configured: its defaults are missing");
        co_return;
    }
    // The defaults are handed over once; a later sign-in skips this and only restarts the timer.
    if (!Platform::RemoteConfigHandler::IsConfigured) {
        const QString pictures =
            Engine::Launch::current().backend.value(QStringLiteral("PICTURES"), defaults->PicturesAddress);
        // A copy, because the configuration's own list is constant and keeps its placeholders.
        QList<Core::RemoteConfigValue> values = defaults->Values;
        // With PICTURES given as base, the value {PICTURES}/a.png becomes base/a.png; without it
        // the address from the defaults is put in.
        for (Core::RemoteConfigValue& value : values)
            value.Value.replace(QLatin1String("{PICTURES}"), pictures);
        co_await Platform::RemoteConfigHandler::Configure(Platform::RemoteConfigHandler::CreateDefaults(values));
    }
    restartRemoteConfigTimer();
}

void Bootstrap::restartRemoteConfigTimer()
{
    if (!Platform::RemoteConfigHandler::IsConfigured) {
        Log::error("Remote configuration has no defaults yet");
        return;
    }
    // The balance is renewed on the same ticks, so it has no timer of its own and waits until the
    // remote configuration is set up. Hiding the object ends the timer.
    remoteConfigTimer = Engine::timer(REMOTE_CONFIG_PERIOD)
                            .subscribe([](qint64) {
                                Platform::RemoteConfigHandler::FetchAndActivateConfig();
                                renewBalance();
                            })
                            .untilHidden(this);
}

void Bootstrap::initializeAssetsAndScene()
{
    const QUrl scene(QStringLiteral("qrc:/qt/qml/") + screensControllerScenePath);
    // Added before loading begins, since the navigator is announced while the scene comes up.
    UI::ScreensController::OnInstantiate().add({this, &Bootstrap::onNavigator});
    Engine::Scene::instance().loadAdditive(scene, [this](Engine::Behaviour*) {
        splashCanvas->setActive(false);
        if (auto* const navigator = Engine::Scene::instance().find<UI::ScreensController>())
            navigator->SetFirstScreen(initializer->InitialScreen());
        // onCredentialsUpdated subscribes as well, but leaves early when no player is known; this
        // call covers that start.
        subscribeHealthCheck();
    });
}

void Bootstrap::subscribeHealthCheck()
{
    // One for the process, however often players sign in.
    if (healthCheck.isActive())
        return;
    healthCheck =
        Platform::RemoteConfigHandler::IsFetchCompleted().subscribe([this](bool) { checkHealth(); }).until(this);
}

// By now it has opened its first screen, which would otherwise replace the notice.
void Bootstrap::onNavigator(UI::ScreensController*)
{
    // Set before the call below, which gives up without it.
    isNavigatorReady = true;
    checkHealth();
}

void Bootstrap::checkHealth() const
{
    // The fetch and the navigator finish in either order, and each calls this method. The earlier
    // call stops here and the later one goes through.
    if (!Platform::RemoteConfigHandler::IsFetchCompleted().value() || !isNavigatorReady
        || !UI::ScreensController::Instance())
        return;
    const QString key = Core::RemoteConfigKey::APP_HEALTH_CHECK();
    QString text;
    if (!Platform::RemoteConfigHandler::GetValue(key, text))
        Log::error("Missing value of the remote configuration: {0}", key);
    else if (text.isEmpty())
        Log::error("The value of the health check is empty");
    constexpr int NOTICE = Game::ScreenIdentifier::RemoteConfigAppHealthCheck;
    auto* const navigator = UI::ScreensController::Instance();
    const auto health = Engine::readJson<Server::AppHealthCheckConfig>(text.toUtf8());
    if (health.error)
        Log::error(health.error->toString());
    // A value that could not be read counts like one whose Status is not set. Then only an open
    // notice is replaced by the first screen; whatever else the player has open stays as it is
    // after each fetch.
    if (health.value && health.value->Status)
        navigator->OpenScreen(NOTICE, std::make_shared<AppHealthCheckPayload>(*health.value));
    // Open again: the game goes on as after a start.
    else if (navigator->CurrentScreenReference().ID() == NOTICE)
        navigator->OpenScreen(initializer->InitialScreen());
}

// This does not stop the caller: whoever calls it returns on its own or reads cannotStart
// afterwards. Nothing in this class clears the flag again.
void Bootstrap::askForRelaunch(const QString& reason)
{
    Log::error(reason);
    cannotStart = true;
    // After a sign-in the screens are there already, and would hide the notice.
    if (auto* const canvas = getAbove<Engine::Canvas>(); canvas && UI::ScreensController::Instance())
        canvas->setOrder(std::numeric_limits<short>::max());
    relaunchNotice->setActive(true);
}

void Bootstrap::onFocusChanged(bool focused)
{
    Behaviour::onFocusChanged(focused);
    // Told of both leaving and returning, before the return below that lets only a regained focus
    // through.
    if (responseStatus)
        responseStatus->OnFocusChanged(focused);
    if (!focused || !Core::GameSession::Game)
        return;
    if (Platform::RemoteConfigHandler::IsConfigured && isCloudSuiteReady)
        restartRemoteConfigTimer();
    // Comes before the questions to the server below, so that they go out with the earlier
    // failures forgotten.
    Server::WebRequestHttpClient::ForgetFailures();
    // Neither this nor the balance is waited for; both run on while the game is already usable.
    updateTime();
    renewBalance();
    Core::BackendCalls::touch(Core::BackendCalls::EVERYTHING, Core::BackendCalls::lastOldQuestion());
}

void Bootstrap::onPauseChanged(bool paused)
{
    Behaviour::onPauseChanged(paused);
    // Only the beginning of a pause matters here; the renewal on coming back belongs to
    // onFocusChanged.
    if (paused)
        Server::WebRequestHttpClient::GiveUpChanges();
}

void Bootstrap::onDestroyed()
{
    // Cancelled first, so that answers still on their way to loadNFT find their token cancelled.
    CTS.cancel();
    Account::ProviderController::Destroy();
    Behaviour::onDestroyed();
}

}  // namespace Startup
