/*
 * Reads version tables from the service, the shipped folder and the cache folder, and builds the
 * paths and addresses they lie under. Every version table, local or online, passes through
 * soundEntries before it is returned, so callers can build file names from its entries. Local
 * reads give none on failure, while online reads carry the failure inside the response.
 */
#include "core/assets/bundle_tables.h"

#include "core/session/game_session.h"
#include "engine/assets/bundle_cache.h"
#include "engine/device/files.h"
#include "engine/device/folders.h"
#include "engine/device/platform.h"
#include "engine/text/addresses.h"
#include "engine/text/logging.h"

#include <QFile>

namespace Core {
namespace {

const QString TABLE = QString::fromLatin1(BundleTables::VERSION_JSON_FILE);

// One bad entry costs only itself: a table of five with one unusable hash gives four entries and
// one error line. A bundle called version.json is dropped too, since its file would take the
// table's place.
VersionTable soundEntries(const VersionTable& table)
{
    VersionTable sound;
    for (const auto& [name, version] : table) {
        // The table itself lies beside the bundles.
        if (Engine::BundleCache::isVersion(name, version.Hash) && name != TABLE)
            sound.insert(name, version);
        else
            Engine::Log::error("Bundle versions: skipped '{0}' with the hash '{1}'", name, version.Hash);
    }
    return sound;
}

std::optional<VersionTable> readTable(const QString& path)
{
    const Engine::FileContent file = Engine::readFileNow(path);
    const auto table = Engine::readJson<VersionTable>(file.bytes);
    // When the file could not be read, its own error is logged rather than the parser's, which
    // would only describe missing content.
    if (table.error || !file.isRead())
        Engine::Log::error("{0}: {1}", path, file.isRead() ? table.error->toString() : file.error);
    else if (!table.value)
        Engine::Log::error("{0}: EMPTY VERSIONS", path);
    // A table whose entries were all skipped comes back empty, not as none, so callers have to
    // handle both.
    return table.value ? std::optional(soundEntries(*table.value)) : std::nullopt;
}

// The service keeps a folder for each kind of phone; a desktop asks for none.
QString platformFolder()
{
    const Engine::Platform& platform = Engine::Platform::instance();
    return platform.isAndroid() ? QStringLiteral("android") : platform.isIos() ? QStringLiteral("ios") : QString();
}

}  // namespace

QString BundleTables::ShippedFolder()
{
    return Engine::Folders::shipped() + u'/' + QLatin1String(BUNDLES_SUBDIRECTORY);
}

QString BundleTables::CacheFolder()
{
    return Engine::Folders::temporaryCache() + u'/' + QLatin1String(BUNDLES_SUBDIRECTORY);
}

// On Android the url "u" and the folder "1 2" give "u/android/1%202". Only the folder is encoded;
// the url is taken as it is.
QString BundleTables::Address(const QString& url, const QString& folder)
{
    return url + u'/' + platformFolder() + u'/' + Engine::percentEncoded(folder);
}

// ServerConnection is used without a check, so the session's connection must exist before this or
// GetVersionsOnline is called.
Engine::Task<ManifestResult> BundleTables::GetManifestOnline(QString url, Engine::CancellationToken ct)
{
    using Manifest = Engine::OrderedMap<QString>;
    const QString address = url + u'/' + QLatin1String(MANIFEST_JSON_FILE);
    const auto request = GameSession::ServerConnection->CreateGet<Manifest>(address, ct);
    const auto response = co_await request->Send();
    co_return Server::handleResponse<Manifest, Server::CallError, Manifest>(
        *response, Server::CallError::Unspecified, [](const Manifest& manifest) { return manifest; });
}

Engine::Task<VersionResult> BundleTables::GetVersionsOnline(QString url, QString folder, Engine::CancellationToken ct)
{
    const QString address = BundleTables::Address(url, folder) + u'/' + TABLE;
    const auto request = GameSession::ServerConnection->CreateGet<VersionTable>(address, ct);
    const auto response = co_await request->Send();
    // Filtering happens while the response is converted, so a successful result already holds only
    // usable entries.
    co_return Server::handleResponse<VersionTable, Server::CallError, VersionTable>(
        *response, Server::CallError::Unspecified, soundEntries);
}

std::optional<VersionTable> BundleTables::GetVersionsOfflineStreamed()
{
    const QString path = ShippedFolder() + u'/' + TABLE;
    // Checked first so that a missing file gets its own message instead of a read error.
    if (QFile::exists(path))
        return readTable(path);
    Engine::Log::error("No file versions for offline bundles: {0}", path);
    return {};
}

std::optional<VersionTable> BundleTables::GetVersionsOfflineCached()
{
    // Missing until the first download: no error.
    const QString path = CacheFolder() + u'/' + TABLE;
    if (QFile::exists(path))
        return readTable(path);
    Engine::Log::info("No file versions for offline bundles: {0}", path);
    return {};
}

}  // namespace Core
