/*
 * Loads bundles from a version table, either over the network with a cache or from the device
 * alone. The base class walks the table, asks the subclass's retrieveBundle for each opened
 * bundle, puts it into use and hands it to the caller's func; a null means that nothing is
 * delivered. The online side prunes the cache after a success and saves its table once every
 * bundle has settled. The offline side weighs a saved table against the shipped one to choose
 * between a cached download and the shipped copy.
 */
#include "core/assets/bundle_retrievers.h"

#include "engine/assets/asset_bundles.h"
#include "engine/device/files.h"
#include "engine/device/platform.h"
#include "engine/json/json.h"
#include "engine/text/addresses.h"
#include "engine/text/enum_names.h"
#include "engine/text/logging.h"

#include <QDir>

namespace Core {

using Engine::AssetBundles;
using Engine::CancellationToken;
using Engine::Task;

Task<> IBundleRetriever::GetBundles(CancellationToken ct, Deliver func)
{
    if (versions.isEmpty()) {
        Engine::Log::error("{0}: No versions!", provider());
        co_return;
    }
    std::vector<Task<>> tasks;
    for (const auto& [name, version] : versions)
        tasks.push_back(GetBundle(name, ct, func));
    // Tasks are awaited in table order, so progress for four bundles goes 0.25, 0.5, 0.75, 1, and
    // a slow first one holds back the count of those already done. Failed bundles count too, so 1
    // means settled, not loaded.
    for (std::size_t done = 0; done < tasks.size(); ++done) {
        co_await tasks[done];
        if (ProgressCallback)
            ProgressCallback(float(done + 1) / float(tasks.size()));
    }
}

Task<> IBundleRetriever::GetBundle(QString name, CancellationToken ct, Deliver func)
{
    if (versions.isEmpty())
        Engine::Log::error("{0}: No versions!", provider());
    const auto* const version = versions.find(name);
    if (!version)
        co_return;
    // Null covers failure, cancellation and "already loaded" alike. In each case func is not
    // called, so whatever the caller holds under that name stays.
    const Opened bundle = co_await retrieveBundle(name, version->Hash, ct);
    if (!bundle)
        co_return;
    // In one step, so that nobody is drawn without pictures.
    AssetBundles::instance().use(bundle);
    func(name, std::make_shared<Bundle>(bundle));
}

QString IBundleRetriever::provider() const { return Engine::enumName(kind) + QStringLiteral(" PROVIDER"); }

void IBundleRetriever::report(BundleErrorType type, const QString& name, const QString& line,
                              const QString& message) const
{
    Engine::Log::error("{0}: {1}", provider(), line);
    BundleLoadedCallback.raise(BundleCallback(kind, type, message, name));
}

void IBundleRetriever::reportCancelled(const QString& name) const
{
    const QString text = QStringLiteral("Bundle %1 getting failed due canceled task!").arg(name);
    report(BundleErrorType::FAILED, name, text, text);
}

// Raises the report itself, so callers only have to drop the bundle and must not report it again.
bool IBundleRetriever::isEmpty(const Engine::AssetBundle& bundle) const
{
    if (!bundle.assetNames().isEmpty())
        return false;
    const QString& name = bundle.name();
    report(BundleErrorType::EMPTY_BUNDLE, name, QStringLiteral("Bundle: %1, is empty!").arg(name),
           name + QStringLiteral(" bundle is empty!"));
    return true;
}

IOnlineRetriever::IOnlineRetriever(Versions versions, QString address)
    : IBundleRetriever(RetrieverType::ONLINE, std::move(versions)), address(std::move(address))
{
}

Task<> IOnlineRetriever::GetBundles(CancellationToken ct, Deliver func)
{
    // Saving has to wait until all downloads have settled, because saveOnlineVersions decides
    // entry by entry from what the cache then holds.
    co_await IBundleRetriever::GetBundles(ct, func);
    if (!versions.isEmpty())
        co_await saveOnlineVersions();
}

// Goes from the cheapest answer to the dearest: already loaded, then cached or downloaded through
// fetch. Older cached versions are removed only once the wanted one is known to open and hold
// assets, or is loaded already.
Task<IBundleRetriever::Opened> IOnlineRetriever::retrieveBundle(QString name, QString hash, CancellationToken ct)
{
    AssetBundles& bundles = AssetBundles::instance();
    const QString which = QStringLiteral("Bundle: %1, with this hash: %2").arg(name, hash);
    const Opened loaded = bundles.loaded(name);
    const bool isCached = bundles.cache().has(name, hash);
    if (isCached)
        Engine::Log::warning("ONLINE PROVIDER: {0} is already cached", which);
    // Also when it is the shipped copy: nothing is gained by fetching the same once more.
    if (loaded && loaded->hash() == hash.toLower()) {
        Engine::Log::warning("ONLINE PROVIDER: {0} is already loaded, omitting!", which);
        // The table that is saved now would vouch for an older download at the next start.
        removeCurrentBundleFromCache(name, hash);
        co_return nullptr;
    }
    if (!isCached) {
        Engine::Log::warning("ONLINE PROVIDER: Bundle {0} no cached version founded for this hash: {1}...", name, hash);
    }
    const Engine::BundleResult result =
        co_await bundles.fetch({.address = (address + u'/' + Engine::percentEncoded(name)).toUtf8(),
                                .name = name,
                                .hash = hash,
                                .timeoutSeconds = TIMEOUT_TIME_SECONDS,
                                .token = ct});
    // Cancellation is looked at before the result, so a cancelled fetch is not reported as a
    // download error and the cache stays untouched.
    if (ct.isCancelled()) {
        reportCancelled(name);
        co_return nullptr;
    }
    // No bundle and no cached file means the download itself failed. If the file is in the cache
    // but did not open, the case below reports NULL_BUNDLE instead and the file is removed.
    if (!result.bundle && !bundles.cache().has(name, hash)) {
        const QString text = QStringLiteral("Bundle %1 getting failed due to error: %2!").arg(name, result.error);
        report(BundleErrorType::FAILED, name, text, text);
        co_return nullptr;
    }
    if (!result.bundle) {
        report(BundleErrorType::NULL_BUNDLE, name,
               QStringLiteral("Failed to get bundle: %1, due to bundle is null!Message: %2").arg(name, result.error),
               name + QStringLiteral(" no bundle downloaded!"));
    }
    if (!result.bundle || isEmpty(*result.bundle)) {
        // The version before it stays, for the next start as well.
        bundles.cache().remove(name, hash);
        co_return nullptr;
    }
    removeCurrentBundleFromCache(name, hash);
    Engine::Log::info("ONLINE PROVIDER: Bundle {0} {1}", name,
                      result.isDownloaded ? "version was downloaded from server" : "loaded from cache!");
    co_return result.bundle;
}

// Removes every cached version except the given one. With "a1" and "b2" in the cache and the hash
// "B2", only "a1" goes; the hash is lowered because the cache's names are compared in lower case.
void IOnlineRetriever::removeCurrentBundleFromCache(const QString& name, const QString& hash) const
{
    Engine::BundleCache& cache = AssetBundles::instance().cache();
    for (const QString& other : cache.versions(name)) {
        if (other != hash.toLower() && !cache.remove(name, other))
            Engine::Log::error("ONLINE PROVIDER: Clearing: {0} failed!", name);
    }
}

Task<> IOnlineRetriever::saveOnlineVersions() const
{
    const QString folder = BundleTables::CacheFolder();
    if (!QDir(folder).exists())
        co_return;
    const QString path = folder + u'/' + QLatin1String(BundleTables::VERSION_JSON_FILE);
    // A bundle that did not arrive keeps its old entry: the new one would vouch for the old file.
    Versions table = versions;
    std::optional<Versions> old;
    // If the table offers hash 22 for a bundle but the cache holds only 11, the entry from the
    // previously saved table is kept, or the name is dropped when there is none. A bundle with
    // nothing cached keeps its new entry, which does no harm because the offline choice also
    // demands a cached file.
    for (const auto& [name, version] : versions) {
        const QStringList cached = AssetBundles::instance().cache().versions(name);
        if (cached.isEmpty() || cached.contains(version.Hash.toLower()))
            continue;
        // Read at most once, and only when a bundle lags behind. It must happen before the write
        // below, which replaces the same file.
        if (!old)
            old = BundleTables::GetVersionsOfflineCached().value_or(Versions());
        if (const auto* const entry = old->find(name))
            table.insert(name, *entry);
        else
            table.remove(name);
    }
    const QString error = co_await Engine::writeFile(path, Engine::writeJson(table));
    if (!error.isEmpty())
        Engine::Log::error("{0}: {1}", path, error);
}

IOfflineRetriever::IOfflineRetriever(Versions shipped, Versions saved)
    : IBundleRetriever(RetrieverType::OFFLINE, std::move(shipped)), saved(std::move(saved))
{
}

// The hash passed in comes from the shipped table, so it is used only for the shipped copy; the
// cached download is opened under the hash the cache lists for it.
Task<IBundleRetriever::Opened> IOfflineRetriever::retrieveBundle(QString name, QString hash, CancellationToken ct)
{
    const QStringList cached = AssetBundles::instance().cache().versions(name);
    if (checkForVersionToDownload(name, cached)) {
        const Opened bundle = co_await fromCache(name, cached.last(), ct);
        // A damaged or empty download falls through to the shipped copy, but a cancelled load ends
        // here with null.
        if (bundle || ct.isCancelled())
            co_return bundle;
    }
    const Engine::BundleResult result =
        co_await AssetBundles::instance().openFile(BundleTables::ShippedFolder() + u'/' + name, name, hash);
    if (!result.bundle) {
        Engine::Log::error("OFFLINE PROVIDER: Failed to get bundle: {0} content from streaming assets! {1}", name,
                           result.error);
    }
    co_return result.bundle;
}

Task<IBundleRetriever::Opened> IOfflineRetriever::fromCache(QString name, QString hash, CancellationToken ct)
{
    Engine::BundleCache& cache = AssetBundles::instance().cache();
    const Engine::BundleResult result = co_await AssetBundles::instance().openFile(cache.file(name, hash), name, hash);
    if (ct.isCancelled()) {
        reportCancelled(name);
        co_return nullptr;
    }
    if (!result.bundle) {
        report(BundleErrorType::FAILED, name,
               QStringLiteral("Bundle %1 loading canceled due to error: %2!").arg(name, result.error),
               QStringLiteral("Bundle %1 getting error:%2!").arg(name, result.error));
    }
    if (!result.bundle || isEmpty(*result.bundle)) {
        // Without this the same unusable file would be tried before the shipped copy at later
        // starts.
        cache.remove(name, hash);
        co_return nullptr;
    }
    cache.markUsed(name, hash);
    co_return result.bundle;
}

// A download is preferred while its Max is not below the program's version: with Max 1.4, program
// 1.3 or 1.4 takes it and 1.5 takes the shipped copy. An unreadable program version, or a name
// missing from either table, also means the shipped copy.
bool IOfflineRetriever::checkForVersionToDownload(const QString& name, const QStringList& cached) const
{
    const auto current = parseVersion(Engine::Platform::instance().version);
    const auto* const downloaded = saved.find(name);
    const auto* const shipped = versions.find(name);
    if (!current || !downloaded || !shipped)
        return false;
    if (!downloaded->Max() || !shipped->Min()) {
        Engine::Log::error("OFFLINE PROVIDER: Bundle: {0}, has not min or max version inside versions file!", name);
        return false;
    }
    return *downloaded->Max() >= *current && !cached.isEmpty();
}

}  // namespace Core
