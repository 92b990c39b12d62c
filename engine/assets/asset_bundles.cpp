/*
 * Brings a bundle from a file, the cache or the network to an opened state, and keeps the loaded
 * bundle of each name. fetch() tries the cache first and otherwise downloads to an unfinished
 * file, which enters the cache only after its size and hash were checked. Opening and loading are
 * separate: a result changes nothing among the loaded bundles until it is passed to use(). Hashing
 * runs in the background, on copies of the path and the hash.
 */
#include "engine/assets/asset_bundles.h"

#include "engine/async/background.h"
#include "engine/web/web_request.h"

#include <QCryptographicHash>
#include <QFile>

namespace Engine {
namespace {

// 512 MiB, or 536,870,912 bytes. It limits both the download and the file that is checked
// afterwards.
constexpr qint64 MAXIMUM_SIZE = 512LL << 20;

// Why the file is not the one that the hash names, or nothing.
QString check(const QString& path, const QString& hash)
{
    QFile file(path);
    if (!file.open(QIODevice::ReadOnly))
        return QStringLiteral("Cannot open the bundle: ") + file.errorString();
    // Tested before hashing, so a huge file is turned down without being read through.
    if (file.size() > MAXIMUM_SIZE)
        return QStringLiteral("The bundle is too large");
    QCryptographicHash sum(QCryptographicHash::Md5);
    if (!sum.addData(&file))
        return QStringLiteral("Cannot read the bundle: ") + file.errorString();
    // The digest is written in lower case, so the given hash is lowered as well and may come in
    // either.
    const bool isSame = sum.result().toHex() == hash.toLatin1().toLower();
    return isSame ? QString() : QStringLiteral("The bundle's content does not fit its hash");
}

BundleResult failed(const QString& error)
{
    BundleResult result;
    result.error = error;
    return result;
}

BundleResult mounted(const QString& path, const QString& name, const QString& hash)
{
    BundleResult result;
    // Lowered here too, so that hash() of a bundle reads the same however the caller wrote it.
    result.bundle = AssetBundle::mount(path, name, hash.toLower());
    if (!result.bundle)
        result.error = QStringLiteral("The file is no bundle");
    return result;
}

QString errorOf(const WebAnswer& answer)
{
    // Without an answer there is no status to judge, only the failure's own text. With one, a
    // status of 204 gives no error and 404 gives "HTTP 404" and the reason.
    if (!answer.isAnswer())
        return answer.failureText;
    return answer.status < 300 ? QString()
                               : QStringLiteral("HTTP %1 %2").arg(answer.status).arg(QString::fromUtf8(answer.reason));
}

}  // namespace

AssetBundles& AssetBundles::instance()
{
    // Never deleted, so no destructor runs for it or its bundles when the program exits.
    static AssetBundles* const bundles = new AssetBundles;
    return *bundles;
}

Task<BundleResult> AssetBundles::openFile(QString path, QString name, QString hash)
{
    if (!BundleCache::isVersion(name, hash))
        co_return failed(QStringLiteral("The name or the hash of the bundle is malformed"));
    // The lambda owns copies, as it runs apart from this coroutine. Only a file that passed is
    // mounted.
    const QString error = co_await background([path, hash] { return check(path, hash); });
    co_return error.isEmpty() ? mounted(path, name, hash) : failed(error);
}

Task<BundleResult> AssetBundles::fetch(BundleRequest request)
{
    const QString name = request.name;
    const QString hash = request.hash;
    if (!BundleCache::isVersion(name, hash))
        co_return failed(QStringLiteral("The name or the hash of the bundle is malformed"));
    if (m_cache.has(name, hash)) {
        // The cached file is hashed again on every fetch. If it doesn't open, it is removed and
        // the download below replaces it, so a damaged file costs time but no failure.
        const BundleResult cached = co_await openFile(m_cache.file(name, hash), name, hash);
        if (cached.bundle) {
            m_cache.markUsed(name, hash);
            co_return cached;
        }
        m_cache.remove(name, hash);  // damaged since
    }

    const QString unfinished = m_cache.unfinishedFile(name, hash);
    if (unfinished.isEmpty())
        co_return failed(QStringLiteral("There is no place for downloaded bundles"));
    const WebAnswer answer = co_await WebRequests::instance().send({.address = request.address,
                                                                    .maximumSize = MAXIMUM_SIZE,
                                                                    .timeoutSeconds = request.timeoutSeconds,
                                                                    .saveTo = unfinished,
                                                                    .token = request.token});
    // A chain in which each step runs only if the one before left no error: the download, the
    // check, then the move into the cache. An unchecked file thus never gets there.
    QString error = errorOf(answer);
    if (error.isEmpty())
        error = co_await background([unfinished, hash] { return check(unfinished, hash); });
    if (error.isEmpty() && !m_cache.add(name, hash, unfinished))
        error = QStringLiteral("The bundle cannot be stored");
    if (!error.isEmpty()) {
        // Whichever step failed, the partial file goes. Only the download can set isAborted, which
        // lets callers tell a cancelled request from a real error.
        QFile::remove(unfinished);
        BundleResult result = failed(error);
        result.isAborted = answer.failure == WebFailure::Aborted;
        co_return result;
    }
    // Not hashed again, since the check has just passed. A file with the right hash may still be
    // no bundle; the result then carries an error although isDownloaded is true.
    BundleResult result = mounted(m_cache.file(name, hash), name, hash);
    if (result.bundle)
        m_cache.markUsed(name, hash);
    result.isDownloaded = true;
    co_return result;
}

void AssetBundles::use(const std::shared_ptr<AssetBundle>& bundle)
{
    // The new bundle takes its place before the old one is unloaded. A first bundle finds an empty
    // entry, and passing the loaded one again must not unload it. The bundle must not be null, as
    // its name is the key.
    const std::shared_ptr<AssetBundle> old = std::exchange(m_loaded[bundle->name()], bundle);
    if (old && old != bundle)
        old->unload();
}

std::shared_ptr<AssetBundle> AssetBundles::loaded(const QString& name) const
{
    const auto found = m_loaded.find(name);
    return found == m_loaded.end() ? nullptr : found->second;
}

void AssetBundles::unload(const QString& name)
{
    const auto found = m_loaded.find(name);
    if (found == m_loaded.end())
        return;
    // Unloaded explicitly, because erasing the entry only drops one reference: whoever still holds
    // the bundle keeps the object, but with isLoaded() false.
    found->second->unload();
    m_loaded.erase(found);
}

void AssetBundles::unloadAll()
{
    for (const auto& [name, bundle] : m_loaded)
        bundle->unload();
    m_loaded.clear();
}

}  // namespace Engine
