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
using GameServices::AnalyticsLogger;
using Services::SettingsService::ISettingsService;
using Services::SettingsService::SettingsService;

namespace Initializer {
namespace {

bool hasBalance() { return service<Services::IConfigsService>()->Configs().value() != nullptr; }

Engine::Task<bool> loadBalance()
{
    std::ignore = co_await service<Services::IConfigsService>()->GetConfigs({});
    co_return hasBalance();
}

// It is ready when the store has answered, which comes later.
Engine::Task<bool> prepareCatalogue()
{
    // Reading the promotions hands them to the catalogue, which then has their prices when it is ready.
    service<Services::IPromoService>()->GetSpecialOffers();
    co_await Services::InAppPurchaseListener::Instance()->Initialize();
    co_return Services::InAppPurchaseListener::IsInitialized();
}

}  // namespace

Bootstrap::Bootstrap(QQuickItem* parent) : Behaviour(parent) {}
Bootstrap::~Bootstrap() = default;

void Bootstrap::onCreated()
{
    Behaviour::onCreated();
    CTS = Engine::CancellationSource();
    try {
        ConfigureOnAwake();
    } catch (const std::exception& error) {
        askForRelaunch(QStringLiteral("Could not set up the game: ") + QString::fromUtf8(error.what()));
    }
    Engine::ScreenFacts::instance().targetFrameRate = 120;
    ObjectDestroyer::Destroyer::Initialize();
}

void Bootstrap::ConfigureOnAwake()
{
    Engine::Culture::setCurrent(Auxiliary::Culture::GetCultureInfo());
    ScriptDefineInterpreter::Interpret();
    BackendEnvironmentInterpreter::Initialize();
    if (screensControllerScenePath.isEmpty()) {
        Log::error(QStringLiteral("Unable to load screens controller scene, provided scene path was invalid: ")
                   + screensControllerScenePath);
        return;
    }
    GameSession::Initialize();
    InitializeConfiguration();
    if (!GameSession::Configuration)
        return;
    {
        SettingsService settings;
        settings.Migrate();
        settings.IncrementLaunchCount();
        SetHeaders(settings);
    }
    InitializeGameSession();
    if (const auto* const config = GameSession::Configuration->GetConfig<Config::ServerConnectionConfig>()) {
        responseStatus = std::make_unique<ResponseHandlers::ResponseStatusHandler>(
            *config, GameSession::ServerConnection->OnResponseObservable());
    }
    ProviderController::Initialize();
    Services::AssetsService::logException = [](const QString& message) {
        AnalyticsLogger::LogException(Engine::Error(message));
    };
    CustomLogger::LogsBuffer::Init(GameSession::Configuration->GetConfig<Config::LoggerConfig>());
    SupportService::Init();
    PushMessages::OnCloudMessageReceived().add({this, &Bootstrap::onPushMessage});
    UI::LocaleSystem::LocalizationManager::OnLocalizationUpdated().add({this, &Bootstrap::nameNotifications});
}

void Bootstrap::onPushMessage(const PushMessages::MessageData&) { BackendCalls::touch(BackendCalls::EVERYTHING); }

void Bootstrap::nameNotifications()
{
    const auto& texts = UI::LocaleSystem::LocalizationManager::Translations();
    LocalNotifications::SetName(texts.GetTranslation(QStringLiteral("notifications_name")),
                                texts.GetTranslation(QStringLiteral("notifications_description")));
}

void Bootstrap::InitializeConfiguration()
{
    initializer = get<IInitializable>();
    if (!initializer) {
        Log::error(QStringLiteral("Bootstrap has not been configured due to missing IInitializable component!"));
        return;
    }
    // A desktop run brings its own backend.
    const QMap<QString, QString>& backend = Engine::Launch::current().backend;
    Engine::JsonValue addresses = Engine::JsonValue::record();
    for (auto address = backend.begin(); address != backend.end(); ++address)
        addresses.set(address.key(), Engine::JsonValue(address.value()));
    Configs::setMembers(Engine::typeName<Config::ServerConnectionConfig>(), Engine::writeJson(addresses));
    Engine::JsonValue map = Engine::JsonValue::record();
    if (const QString server = backend.value(QStringLiteral("TILE_ADDRESS")); !server.isEmpty()) {
        map.set(QStringLiteral("tileAddress"), Engine::JsonValue(server));
    } else if (const QString town = backend.value(QStringLiteral("TILES")); !town.isEmpty()) {
        // The sandbox's town is invented, and drawn down to its single houses.
        map.set(QStringLiteral("tileAddress"), Engine::JsonValue(town + QStringLiteral("/{z}/{x}/{y}")));
        map.set(QStringLiteral("tileMaximumZoom"), Engine::JsonValue(qint64(16)));
        map.set(QStringLiteral("tileCredit"), Engine::JsonValue(QStringLiteral("")));
    }
    Configs::setMembers(Engine::typeName<Config::MapConfig>(), Engine::writeJson(map));
    GameSession::RegisterConfiguration(
        std::make_unique<Configs>(initializer->ConfigPath(), BackendEnvironmentInterpreter::IsStaging()));
}

void Bootstrap::SetHeaders(const ISettingsService& settings) const
{
    const GameSession::PlayerInfo player = GameSession::GetPlayerInfo(settings);
    if (!player.Id.trimmed().isEmpty()) {
        GameServices::AttributionSdk::instance().setCustomerUserId(player.Id);
        AnalyticsLogger::SetUserID(player.Id);
    }
    GameSession::SetHeaders(player);
    Auxiliary::ChunkLogger::PrintInChunks({},
                                          QStringLiteral("Setting up user profile service with stored player token "));
    Log::info(QStringLiteral("Setting up user profile service with stored player ID ") + player.Id);
}

void Bootstrap::InitializeGameSession()
{
    if (initializer)
        GameSession::CreateSession(std::make_unique<Game>(initializer->Services()));
}

void Bootstrap::onEnabled()
{
    Behaviour::onEnabled();
    // The session listens since it was made, so credentials and headers stand when this is called.
    SignInEvents::Registered().add({this, &Bootstrap::OnRegistered});
}

void Bootstrap::onDisabled()
{
    SignInEvents::Registered().remove({this, &Bootstrap::OnRegistered});
    Behaviour::onDisabled();
}

void Bootstrap::OnRegistered(const SignInResultEventArgs&) { OnCredentialsUpdated(); }

void Bootstrap::onStarted()
{
    Behaviour::onStarted();
    if (GameSession::Game && !cannotStart)
        StartAsync();
    else if (!cannotStart)
        askForRelaunch(QStringLiteral("Could not set up the game"));
}

Engine::Task<> Bootstrap::StartAsync()
{
    try {
        co_await ConfigureOnStart();
    } catch (const Engine::Abandoned&) {
        throw;
    } catch (const std::exception& error) {
        Log::error(QStringLiteral("Caught exception during configure on start: {0}"), error);
    }
    if (cannotStart)
        co_return;
    try {
        watchLoads();
        co_await OnCredentialsUpdated();
        if (!cannotStart)
            InitialzeAssetsAndScene();
    } catch (const Engine::Abandoned&) {
        throw;
    } catch (const std::exception& error) {
        askForRelaunch(QStringLiteral("Could not start the game: ") + QString::fromUtf8(error.what()));
    }
}

void Bootstrap::watchLoads()
{
    using enum StartLoads::Need;
    using UI::LocaleSystem::LocalizationManager;
    using Catalogue = Services::InAppPurchaseListener;
    startLoads.watch([] { return hasBalance() ? None : Now; }, loadBalance);
    // The loading screen begins with the texts.
    startLoads.watch(
        [] {
            if (!LocalizationManager::IsLocaleLoaded() || LocalizationManager::IsLoading())
                return Later;
            return LocalizationManager::AreTextsCurrent() ? None : Now;
        },
        [] { return LocalizationManager::TryAgain(); });
    startLoads.watch([this] { return !hasSignedIn                            ? Later
                                     : Services::TimeService::isSynchronized ? None
                                                                             : Now; },
                     [this] { return UpdateTime(); });
    startLoads.watch([this] { return !hasSignedIn       ? Later
                                     : hasPremiumVenues ? None
                                                        : Now; },
                     [this] { return LoadNFT(); });
    startLoads.watch(
        [this] {
            // The balance and the remote configuration list some of the products.
            if (!hasSignedIn || !hasBalance() || !RemoteConfigHandler::IsConfigured || Catalogue::IsInitializing())
                return Later;
            return Catalogue::IsInitialized() ? None : Now;
        },
        [] { return prepareCatalogue(); });
}

Engine::Task<> Bootstrap::ConfigureOnStart()
{
    AnalyticsLogger::AppStartMeasurement().StartLogging();
    auto* const assets = service<BundlesLoader::Service::IAssetsService>();
    if (assets)
        co_await assets->LoadInitialBundle(QStringLiteral("assets_loader"), {});
    bootLoader->InitializeLoader();
    if (assets)
        co_await assets->LoadIntialFallbacks({});
    if (Engine::KeyStore::instance().isUnreadable()) {
        askForRelaunch(QStringLiteral("Could not read the player's keys"));
        co_return;
    }
    try {
        co_await resolveCloudSuite();
    } catch (const Engine::Abandoned&) {
        throw;
    } catch (const std::exception& error) {
        askForRelaunch(QStringLiteral("Could not resolve the dependencies of the cloud suite: ")
                       + QString::fromUtf8(error.what()));
    }
    if (cannotStart)
        co_return;
    LocalNotifications::Init();
    if (auto* const pools = Pooling::ObjectPoolManager::Instance())
        pools->Initialize();
    InitializeConfigs();
    co_await Engine::nextFrame();
    co_await Engine::nextFrame();
    AndroidPerformance::Init();
    bootLoader->DisableLoader();
}

Engine::Task<> Bootstrap::resolveCloudSuite()
{
    const CloudSuite::Status status = co_await CloudSuite::instance().checkAndFixDependencies();
    if (status == CloudSuite::Status::Available) {
        AppLinks::Init();
        PerformanceTraceListener::Instance().Initialize();
        CloudMessages::Init();
        isCloudSuiteReady = true;
        co_return;
    }
    askForRelaunch(QStringLiteral("Could not resolve the dependencies of the cloud suite: ")
                   + Engine::enumName(status));
}

void Bootstrap::InitializeConfigs() const
{
    const auto* const config = GameSession::Configuration->GetConfig<Config::AdMediationConfig>();
    if (!config) {
        Log::error(QStringLiteral("Ad mediation was not initialized: its configuration is missing"));
        return;
    }
    AdMediationService::Configure(config->AndroidAppKey, config->IOSAppKey);
    AdMediationService::Init({});
}

Engine::Task<> Bootstrap::OnCredentialsUpdated()
{
    const auto* const settings = service<ISettingsService>();
    if (!settings || !GameSession::GetPlayerInfo(*settings).isComplete())
        co_return;
    hasSignedIn = true;
    startLoads.look();
    if (auto* const support = SupportService::Instance())
        support->SetPlayerData(GameSession::GetPlayerInfo(*settings).Id);
    try {
        co_await InitializeRemoteConfig();
    } catch (const Engine::Abandoned&) {
        throw;
    } catch (const std::exception& error) {
        askForRelaunch(QStringLiteral("Could not resolve the dependencies of the cloud suite: ")
                       + QString::fromUtf8(error.what()));
        co_return;
    }
    subscribeHealthCheck();
    if (isCloudSuiteReady && RemoteConfigHandler::IsConfigured)
        restartRemoteConfigTimer();
    startLoads.look();
}

Engine::Task<bool> Bootstrap::LoadNFT()
{
    auto* const premium = service<Services::INFTService>();
    const Engine::CancellationToken token = CTS.token();
    const auto response = co_await premium->GetAllVenues(token);
    if (!token.isCancelled() && response.Content) {
        NFT::NFTConfig::SetMarkers(*response.Content);
        hasPremiumVenues = true;
    }
    co_return hasPremiumVenues;
}

Engine::Task<bool> Bootstrap::UpdateTime()
{
    if (auto* const time = GameSession::Game->findService<Services::ITimeService>())
        co_await time->UpdateTime(CTS.token());
    co_return Services::TimeService::isSynchronized;
}

Engine::Task<> Bootstrap::InitializeRemoteConfig()
{
    const auto* const defaults = GameSession::Configuration->GetConfig<RemoteConfigDefaults>();
    if (!defaults) {
        Log::error(QStringLiteral("Remote configuration was not configured: its defaults are missing"));
        co_return;
    }
    if (!RemoteConfigHandler::IsConfigured) {
        const QString pictures =
            Engine::Launch::current().backend.value(QStringLiteral("PICTURES"), defaults->PicturesAddress);
        QList<Config::RemoteConfigValue> values = defaults->Values;
        for (Config::RemoteConfigValue& value : values)
            value.Value.replace(QLatin1String("{PICTURES}"), pictures);
        co_await RemoteConfigHandler::Configure(RemoteConfigHandler::CreateDefaults(values));
    }
    restartRemoteConfigTimer();
}

void Bootstrap::restartRemoteConfigTimer()
{
    if (!RemoteConfigHandler::IsConfigured) {
        Log::error(QStringLiteral("Remote configuration has no defaults yet"));
        return;
    }
    remoteConfigTimer = Engine::timer(REMOTE_CONFIG_PERIOD)
                            .subscribe([](qint64) { RemoteConfigHandler::FetchAndActivateConfig(); })
                            .untilHidden(this);
}

void Bootstrap::InitialzeAssetsAndScene()
{
    const QUrl scene(QStringLiteral("qrc:/qt/qml/") + screensControllerScenePath);
    ScreensController::OnInstantiate().add({this, &Bootstrap::onNavigator});
    Engine::Scene::instance().loadAdditive(scene, [this](Engine::Behaviour*) {
        splashCanvas->setActive(false);
        if (auto* const navigator = Engine::Scene::instance().find<ScreensController>())
            navigator->SetFirstScreen(initializer->InitialScreen());
        subscribeHealthCheck();
    });
}

void Bootstrap::subscribeHealthCheck()
{
    // One for the process, however often players sign in.
    if (healthCheck.isActive())
        return;
    healthCheck = RemoteConfigHandler::IsFetchCompleted().subscribe([this](bool) { checkHealth(); }).until(this);
}

// By now it has opened its first screen, which would otherwise replace the notice.
void Bootstrap::onNavigator(ScreensController*)
{
    isNavigatorReady = true;
    checkHealth();
}

void Bootstrap::checkHealth() const
{
    if (!RemoteConfigHandler::IsFetchCompleted().value() || !isNavigatorReady || !ScreensController::Instance())
        return;
    const QString key = Config::RemoteConfigKey::APP_HEALTH_CHECK();
    QString text;
    if (!RemoteConfigHandler::GetValue(key, text)) {
        Log::error(QStringLiteral("Missing value of the remote configuration: {0}"), key);
        return;
    }
    if (text.isEmpty()) {
        Log::error(QStringLiteral("The value of the health check is empty"));
        return;
    }
    constexpr int NOTICE = UI::ScreenIdentifier::RemoteConfigAppHealthCheck;
    auto* const navigator = ScreensController::Instance();
    const auto health = Engine::readJson<Server::Models::AppHealthCheckConfig>(text.toUtf8());
    if (health.error)
        Log::error(health.error->toString());
    else if (health.value && health.value->Status)
        navigator->OpenScreen(NOTICE, std::make_shared<UI::Popups::AppHealthCheckPayload>(*health.value));
    // Open again: the game goes on as after a start.
    else if (navigator->CurrentScreenReference().ID() == NOTICE)
        navigator->OpenScreen(initializer->InitialScreen());
}

void Bootstrap::askForRelaunch(const QString& reason)
{
    Log::error(reason);
    cannotStart = true;
    // After a sign-in the screens are there already, and would hide the notice.
    if (auto* const canvas = getAbove<Engine::Canvas>(); canvas && ScreensController::Instance())
        canvas->setOrder(std::numeric_limits<short>::max());
    relaunchNotice->setActive(true);
}

void Bootstrap::onFocusChanged(bool focused)
{
    Behaviour::onFocusChanged(focused);
    if (responseStatus)
        responseStatus->OnFocusChanged(focused);
    if (!focused || !GameSession::Game)
        return;
    if (RemoteConfigHandler::IsConfigured && isCloudSuiteReady)
        restartRemoteConfigTimer();
    UpdateTime();
    BackendCalls::touch(BackendCalls::EVERYTHING, BackendCalls::lastOldQuestion());
}

void Bootstrap::onDestroyed()
{
    CTS.cancel();
    ProviderController::Destroy();
    Behaviour::onDestroyed();
}

}  // namespace Initializer
