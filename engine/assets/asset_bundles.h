#pragma once
#include "engine/assets/asset_bundle.h"
#include "engine/assets/bundle_cache.h"
#include "engine/async/cancellation.h"
#include "engine/async/task.h"

#include <QByteArray>
#include <QString>

namespace Engine {

struct BundleRequest {
    QByteArray address;  // not used when the cache holds the version
    QString name;
    QString hash;            // MD5 of the file as 32 hexadecimal digits
    int timeoutSeconds = 0;  // 0 for none
    CancellationToken token;
};

struct BundleResult {
    std::shared_ptr<AssetBundle> bundle;  // opened, but not yet the loaded one of its name
    QString error;
    bool isAborted = false;
    bool isDownloaded = false;  // otherwise it came from the cache or a file
};

// Opens bundles, and knows the loaded ones: one of each name. Main thread only.
//
// Opening leaves the loaded bundle of that name alone, so a caller can look at the new one first. Use() then swaps them
// in one step: the old one is unloaded together with all its assets.
class AssetBundles {
public:
    static AssetBundles& instance();

    // Checks that the file has that hash before it is read.
    Task<BundleResult> openFile(QString path, QString name, QString hash);
    // From the cache when that version is there, without network; else downloaded and stored.
    Task<BundleResult> fetch(BundleRequest request);

    void use(const std::shared_ptr<AssetBundle>& bundle);
    // The loaded bundle of that name, or none.
    std::shared_ptr<AssetBundle> loaded(const QString& name) const;
    void unload(const QString& name);
    void unloadAll();

    BundleCache& cache() { return m_cache; }

private:
    AssetBundles() = default;
    std::map<QString, std::shared_ptr<AssetBundle>> m_loaded;
    BundleCache m_cache;
};

}  // namespace Engine
