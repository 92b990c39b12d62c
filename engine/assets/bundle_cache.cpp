/*
 * Keeps downloaded bundles on disk, one folder a version, with small files beside each bundle for
 * the times at which it was added and used. A download is written to the place that unfinishedFile
 * gives, add moves it into its version's folder, and markUsed stamps it once it could be opened.
 * The next setLocation sweeps out what has no such stamp or too old a one. Paths to a version are
 * built by folder, which answers with an empty string for a bad name or hash, and the other
 * methods take that as a refusal.
 */
#include "engine/assets/bundle_cache.h"

#include "engine/async/clock.h"
#include "engine/device/files.h"

#include <QDir>
#include <QRegularExpression>

#include <algorithm>

namespace Engine {
namespace {

constexpr qint64 TICKS_A_SECOND = 10'000'000;
// Times stand in files of their own: those that the file system keeps change with every copy.
const QString ADDED = QStringLiteral("added");
const QString USED = QStringLiteral("used");
const QString BUNDLE = QStringLiteral("bundle");

// Text that is no number reads as 0, which setLocation takes for a version that was never opened.
qint64 readTime(const QString& folder, const QString& which)
{
    return readFileNow(folder + u'/' + which).bytes.toLongLong();
}

void writeTime(const QString& folder, const QString& which)
{
    // A time that is lost costs a download; the game must not stand still for it.
    const QString error = writeFileNow(folder + u'/' + which, QByteArray::number(Clock::instance().utcTicks()),
                                       FileAccess::Default, FileCare::Losable);
    if (!error.isEmpty())
        qWarning("Bundle cache: %s", qUtf8Printable(error));
}

}  // namespace

bool BundleCache::setLocation(const QString& folder, qint64 expirySeconds)
{
    if (folder.isEmpty() || !QDir().mkpath(folder))
        return false;
    m_location = QDir::cleanPath(folder);
    removeUnfinishedFiles(m_location);
    // With 604,800 seconds the limit lies 6,048,000,000,000 ticks before now. A limit of 0 is
    // older than any stamp, so then only versions without a stamp go.
    const qint64 oldest = expirySeconds > 0 ? Clock::instance().utcTicks() - expirySeconds * TICKS_A_SECOND : 0;
    for (const QString& name : QDir(m_location).entryList(QDir::Dirs | QDir::NoDotAndDotDot)) {
        for (const QString& hash : versions(name)) {
            // One without a time of use was being opened for the first time when the program ended.
            const qint64 used = readTime(this->folder(name, hash), USED);
            if (used == 0 || used < oldest)
                remove(name, hash);
        }
    }
    return true;
}

bool BundleCache::isVersion(const QString& name, const QString& hash)
{
    // \A and \z bind the whole text; a $ at the end would let a hash with a line break behind it
    // pass.
    static const QRegularExpression digits(QStringLiteral("\\A[0-9a-fA-F]{32}\\z"));
    return isFileName(name) && digits.match(hash).hasMatch();
}

bool BundleCache::has(const QString& name, const QString& hash) const
{
    return isVersion(name, hash) && QFile::exists(file(name, hash));
}

QStringList BundleCache::versions(const QString& name) const
{
    if (!isFileName(name) || m_location.isEmpty())
        return {};
    QList<std::pair<qint64, QString>> found;
    for (const QString& hash : QDir(m_location + u'/' + name).entryList(QDir::Dirs | QDir::NoDotAndDotDot)) {
        if (has(name, hash))
            found.append({readTime(folder(name, hash), ADDED), hash});
    }
    // Pairs compare by time first, then by hash, so versions added in the same tick still have a
    // fixed order.
    std::sort(found.begin(), found.end());
    QStringList hashes;
    for (const auto& [added, hash] : std::as_const(found))
        hashes += hash;
    return hashes;
}

bool BundleCache::remove(const QString& name, const QString& hash)
{
    const QString version = folder(name, hash);
    // The test for empty must come first: QDir takes an empty path for the working directory,
    // which would then be deleted.
    return !version.isEmpty() && QDir(version).removeRecursively();
}

QString BundleCache::folder(const QString& name, const QString& hash) const
{
    return isVersion(name, hash) ? m_location + u'/' + name + u'/' + hash.toLower() : QString();
}

QString BundleCache::file(const QString& name, const QString& hash) const
{
    const QString version = folder(name, hash);
    return version.isEmpty() ? QString() : version + u'/' + BUNDLE;
}

QString BundleCache::unfinishedFile(const QString& name, const QString& hash) const
{
    const QString version = folder(name, hash);
    return !version.isEmpty() && QDir().mkpath(m_location + u'/' + name) ? unfinishedName(version) : QString();
}

bool BundleCache::add(const QString& name, const QString& hash, const QString& unfinished)
{
    const QString version = folder(name, hash);
    if (version.isEmpty() || !QDir().mkpath(version))
        return false;
    // QFile::rename does not replace a file that exists, so an earlier bundle of this version has
    // to go first.
    QFile::remove(file(name, hash));
    if (!QFile::rename(unfinished, file(name, hash)))
        return false;
    writeTime(version, ADDED);
    return true;
}

void BundleCache::markUsed(const QString& name, const QString& hash) const
{
    // To the day is enough.
    const QString version = folder(name, hash);
    // A stamp 23 hours old stays, one 25 hours old is renewed. A missing one reads as 0 and is
    // written at once; qAbs also renews a stamp that lies in the future because the clock was put
    // back.
    if (qAbs(Clock::instance().utcTicks() - readTime(version, USED)) > 24 * 3600 * TICKS_A_SECOND)
        writeTime(version, USED);
}

}  // namespace Engine
