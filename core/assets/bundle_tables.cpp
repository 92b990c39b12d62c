#include "core/assets/bundle_tables.h"

#include "core/session/game_session.h"
#include "engine/assets/bundle_cache.h"
#include "engine/device/files.h"
#include "engine/device/folders.h"
#include "engine/device/platform.h"
#include "engine/text/addresses.h"

#include <QFile>

namespace Services::Assets {
namespace {

const QString TABLE = QString::fromLatin1(BundleTables::VERSION_JSON_FILE);

VersionTable soundEntries(const VersionTable& table)
{
    VersionTable sound;
    for (const auto& [name, version] : table) {
        // The table itself lies beside the bundles.
        if (Engine::BundleCache::isVersion(name, version.Hash) && name != TABLE)
            sound.insert(name, version);
        else
            qCritical("Bundle versions: skipped '%s' with the hash '%s'", qPrintable(name), qPrintable(version.Hash));
    }
    return sound;
}

std::optional<VersionTable> readTable(const QString& path)
{
    const Engine::FileContent file = Engine::readFileNow(path);
    const auto table = Engine::readJson<VersionTable>(file.bytes);
    if (table.error || !file.isRead())
        qCritical("%s: %s", qPrintable(path), qPrintable(file.isRead() ? table.error->toString() : file.error));
    else if (!table.value)
        qCritical("%s: EMPTY VERSIONS", qPrintable(path));
    return table.value ? std::optional(soundEntries(*table.value)) : std::nullopt;
}

// The service keeps a folder for each kind of phone; a desktop asks for none.
QString platformFolder()
{
    const Engine::Platform& platform = Engine::Platform::instance();
    return platform.isAndroid() ? QStringLiteral("android") : platform.isIos() ? QStringLiteral("ios") : QString();
}

}  // namespace

QString BundleTables::shippedFolder()
{
    return Engine::Folders::shipped() + u'/' + QLatin1String(BUNDLES_SUBDIRECTORY);
}

QString BundleTables::cacheFolder()
{
    return Engine::Folders::temporaryCache() + u'/' + QLatin1String(BUNDLES_SUBDIRECTORY);
}

QString BundleTables::address(const QString& url, const QString& folder)
{
    return url + u'/' + platformFolder() + u'/' + Engine::percentEncoded(folder);
}

Engine::Task<ManifestResult> BundleTables::GetManifestOnline(QString url, Engine::CancellationToken ct)
{
    using Manifest = Engine::OrderedMap<QString>;
    const QString address = url + u'/' + QLatin1String(MANIFEST_JSON_FILE);
    const auto request = GameSession::ServerConnection->CreateGet<Manifest>(address, ct);
    const auto response = co_await request->Send();
    co_return Server::handleResponse<Manifest, CallError, Manifest>(*response, CallError::Unspecified,
                                                                    [](const Manifest& manifest) { return manifest; });
}

Engine::Task<VersionResult> BundleTables::GetVersionsOnline(QString url, QString folder, Engine::CancellationToken ct)
{
    const QString address = BundleTables::address(url, folder) + u'/' + TABLE;
    const auto request = GameSession::ServerConnection->CreateGet<VersionTable>(address, ct);
    const auto response = co_await request->Send();
    co_return Server::handleResponse<VersionTable, CallError, VersionTable>(*response, CallError::Unspecified,
                                                                            soundEntries);
}

std::optional<VersionTable> BundleTables::GetVersionsOfflineStreamed()
{
    const QString path = shippedFolder() + u'/' + TABLE;
    if (QFile::exists(path))
        return readTable(path);
    qCritical("No file versions for offline bundles: %s", qPrintable(path));
    return {};
}

std::optional<VersionTable> BundleTables::GetVersionsOfflineCached()
{
    // Missing until the first download: no error.
    const QString path = cacheFolder() + u'/' + TABLE;
    if (QFile::exists(path))
        return readTable(path);
    qInfo("No file versions for offline bundles: %s", qPrintable(path));
    return {};
}

}  // namespace Services::Assets
