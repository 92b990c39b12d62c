/*
 * Fetches bundles of pictures from the device or the service and keeps them by name. Each way of
 * loading first finds a retriever, which knows the versions, makes it the current one, and has it
 * hand every bundle to loadBundle, which stores it and has the pictures shown anew. GetAssets
 * prefers the service and falls back to what is there; the background refresh uses the service
 * alone. Failures on the way are logged and end in an empty retriever, not in an exception.
 */
#include "core/assets/assets_service.h"

#include "core/assets/picture_names.h"
#include "core/config/look/bundles_cache_config.h"
#include "core/session/game_session.h"
#include "engine/assets/asset_bundles.h"
#include "engine/device/files.h"
#include "engine/device/platform.h"
#include "engine/device/reachability.h"
#include "engine/reactive/operators.h"
#include "engine/text/enum_names.h"
#include "engine/text/logging.h"
#include "server/config/server_connection_config.h"

namespace Core {

using Engine::CancellationToken;
using Engine::Task;

// GameSession::Configuration must be set by now, as it is used unchecked; a single config may be
// missing. The service also registers itself with AssetsServiceLoader, which the destructor
// undoes.
AssetsService::AssetsService()
{
    if (const auto* const config = GameSession::Configuration->GetConfig<Server::ServerConnectionConfig>())
        ASSET_BUNDLES_URL = config->ASSET_BUNDLES_URL;
    setCurrentCache(GameSession::Configuration->GetConfig<BundlesCacheConfig>());
    AssetsServiceLoader::SetAssetsService(this);
    namePicturesForLayouts();
}

AssetsService::~AssetsService()
{
    // Another service may have registered itself since; that one must stay.
    if (AssetsServiceLoader::AssetsService() == this)
        AssetsServiceLoader::SetAssetsService(nullptr);
}

void AssetsService::setCurrentCache(const BundlesCacheConfig* config)
{
    Engine::AssetBundles::instance().cache().setLocation(BundleTables::CacheFolder(), config ? config->TTL() : 0);
}

// --- From the device

AssetsService::Retriever AssetsService::offlineRetriever() const
{
    const auto shipped = BundleTables::GetVersionsOfflineStreamed();
    const auto saved = BundleTables::GetVersionsOfflineCached();
    // The shipped table is indispensable, the saved one is not: without it an empty table takes
    // its place.
    if (!shipped)
        return nullptr;
    return std::make_shared<IOfflineRetriever>(*shipped, saved.value_or(VersionTable()));
}

// The name is taken by value, since the coroutine may still need it after the caller's own string
// is gone.
Task<> AssetsService::LoadInitialBundle(QString name, CancellationToken ct)
{
    Engine::Log::warning("Loading fallback bundle {0}...", name);
    const Retriever retriever = offlineRetriever();
    if (!retriever)
        co_return;
    // Kept from here on, even if the loading fails or is cancelled: GetAssets may fall back to it.
    currentRetriever = retriever;
    co_await retriever->GetBundle(name, ct, delivery());
}

Task<> AssetsService::LoadInitialFallbacks(CancellationToken ct)
{
    Engine::Log::warning("Loading fallbacks bundles...");
    const Retriever retriever = offlineRetriever();
    if (!retriever)
        co_return;
    currentRetriever = retriever;
    co_await retriever->GetBundles(ct, delivery());
}

// --- From the service

Task<AssetsService::Online> AssetsService::onlineRetriever(Wording wording, CancellationToken ct)
{
    const auto manifest = co_await BundleTables::GetManifestOnline(ASSET_BUNDLES_URL, ct);
    if (!manifest.Content) {
        Engine::Log::error(QString::fromLatin1(wording.manifest).arg(textOf(manifest.Error)));
        co_return Online();
    }
    const QString version = Engine::Platform::instance().version;
    const QString* const folder = manifest.Content->find(version);
    if (!folder) {
        Engine::Log::error(QString::fromLatin1(wording.noVersion).arg(version));
        // The true tells GetAssets that the manifest did come, though it leads to no bundles for
        // this version. It then goes on with the current retriever instead of reading the device's
        // tables again.
        co_return Online{nullptr, true};
    }
    // The folder comes from the manifest and becomes part of an address, so anything but a plain
    // file name is refused.
    if (!Engine::isFileName(*folder)) {
        Engine::Log::error("Bundle manifest: skipped the folder '{0}'", *folder);
        co_return Online{nullptr, true};
    }
    const auto versions = co_await BundleTables::GetVersionsOnline(ASSET_BUNDLES_URL, *folder, ct);
    if (!versions.Content) {
        Engine::Log::error(QString::fromLatin1(wording.versions).arg(textOf(versions.Error)));
        co_return Online{nullptr, true};
    }
    co_return Online{
        std::make_shared<IOnlineRetriever>(*versions.Content, BundleTables::Address(ASSET_BUNDLES_URL, *folder)), true};
}

Task<> AssetsService::loadAll(Retriever retriever, CancellationToken ct)
{
    currentRetriever = retriever;
    // The callbacks are attached before the loading starts, so that its first reports aren't
    // missed.
    retriever->ProgressCallback = OnProgressChanged;
    retriever->BundleLoadedCallback.add({this, &AssetsService::LogErrorAsset});
    co_await retriever->GetBundles(ct, delivery());
}

Task<> AssetsService::GetAssets(CancellationToken ct)
{
    Online online;
    if (Engine::Reachability::instance().isReachable.value()) {
        constexpr Wording WORDING{"Error getting server asset bundles versions: %1",
                                  "No entry in dictionary with key: %1", "Error downloading versions file: %1"};
        online = co_await onlineRetriever(WORDING, ct);
    }
    // Example: offline, online stays as it was made and the device's tables are used. With a
    // manifest but no entry for this version, the current retriever loads again. If that is null
    // too, nothing is loaded.
    Retriever retriever = online.retriever;
    if (!retriever)
        retriever = online.hasManifest ? currentRetriever : offlineRetriever();
    if (retriever)
        co_await loadAll(retriever, ct);
}

void AssetsService::StartBundlesBackgroundRefreshCallbacks()
{
    retryBehaviour = Engine::timer(RETRY_TIMER_INTERVAL_SECONDS).subscribe([this](qint64) { refreshBundleCallback(); });
}

Task<> AssetsService::refreshBundleCallback()
{
    if (!Engine::Reachability::instance().isReachable.value()) {
        Engine::Log::error("No retrying download bundles without internet!");
        co_return;
    }
    constexpr Wording WORDING{"Error downloading manifest file: %1",
                              "No entry in dictionary with key: %1, won't restart refreshing!",
                              "Error downloading versions file with message: %1, wont restart refreshing!"};
    // The empty token means that nobody can cancel this from outside. Without a retriever nothing
    // changes here: unlike GetAssets, the refresh has no fallback, and the bundles already loaded
    // stay.
    const Online online = co_await onlineRetriever(WORDING, {});
    if (online.retriever)
        co_await loadAll(online.retriever, {});
}

// --- Delivery and reports

IBundleRetriever::Deliver AssetsService::delivery()
{
    return Engine::guard(
        this, [this](const QString& name, const std::shared_ptr<Bundle>& bundle) { loadBundle(name, bundle); });
}

void AssetsService::loadBundle(const QString& name, const std::shared_ptr<Bundle>& bundle)
{
    // A reference into the table: an unknown name gets a null entry here, which the assignment
    // below fills. A known bundle is updated in place, so whoever holds it sees the new content.
    // Only then are the pictures shown anew, when the table is up to date.
    std::shared_ptr<Bundle>& known = bundles[name];
    if (known)
        known->Update(*bundle);
    else
        known = bundle;
    showPicturesAnew(name);
}

void AssetsService::LogErrorAsset(const IEntityCallback& message)
{
    // The listener gets the message itself, before and regardless of the kinds told apart below.
    if (OnErrorCallback)
        OnErrorCallback(message);
    QString text;
    if (const auto* const bundle = dynamic_cast<const BundleCallback*>(&message)) {
        // One call fills in all four, so a "%2" inside a message is left as it is; chained calls
        // would replace it.
        text = QStringLiteral("BUNDLE EXCEPTION -> RETRIEVER: %1TYPE: %2, BUNDLE:%3, MESSAGE: %4")
                   .arg(Engine::enumName(bundle->RetrieverType), Engine::enumName(bundle->CallbackType),
                        bundle->BundlePath, bundle->Message);
    } else if (const auto* const asset = dynamic_cast<const AssetCallback*>(&message)) {
        text = QStringLiteral("ASSET EXCEPTION -> TYPE: %1, BUNDLE:%2, ASSET:%3, MESSAGE: %4")
                   .arg(Engine::enumName(asset->CallbackType), asset->BundlePath, asset->AssetName, asset->Message);
    } else {
        // The text for an unknown kind doesn't carry the message, so it is logged on its own.
        Engine::Log::error(message.Message);
        text = QStringLiteral("Not handled type of entity callback");
    }
    // A set logException takes the text instead of the log, not in addition to it.
    if (logException)
        logException(text);
    else
        Engine::Log::error("Logging exception: {0}", text);
}

}  // namespace Core
