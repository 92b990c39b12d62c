#pragma once
#include <QString>
#include <QStringList>

namespace Engine {

// Downloaded bundles, each version in a folder of its own: LOCATION/NAME/HASH, the hash as 32 hexadecimal digits in
// lower case. Names and hashes of any other form are nowhere in it. Main thread only.
class BundleCache {
public:
    // Makes the folder, clears what an interrupted download left, and deletes versions that nobody opened for so many
    // seconds (0: none) and those that were never opened to the end: a bundle that ends the program must not do so at
    // every start. False when the folder cannot be used; then the cache stays where it was.
    bool setLocation(const QString& folder, qint64 expirySeconds);
    const QString& location() const { return m_location; }

    static bool isVersion(const QString& name, const QString& hash);

    bool has(const QString& name, const QString& hash) const;
    // The hashes, in the order in which they came.
    QStringList versions(const QString& name) const;
    bool remove(const QString& name, const QString& hash);

    // The folder of a version, whether it exists or not; empty for names that must not become a path.
    QString folder(const QString& name, const QString& hash) const;
    // The bundle inside it.
    QString file(const QString& name, const QString& hash) const;
    // Where a download may be written before it is known to be good.
    QString unfinishedFile(const QString& name, const QString& hash) const;
    // Takes an unfinished file over. It stays beyond this run only when markUsed tells that it could be opened.
    bool add(const QString& name, const QString& hash, const QString& unfinished);
    void markUsed(const QString& name, const QString& hash) const;

private:
    QString m_location;
};

}  // namespace Engine
