#pragma once
#include "core/assets/bundle.h"
#include "core/assets/bundle_tables.h"

#include <functional>

namespace Core {

// Turns a table of versions into loaded bundles. A bundle that cannot be had is reported and left out; the loaded one
// of that name then stays. Keep the retriever until its tasks are done.
class IBundleRetriever {
public:
    using Versions = VersionTable;
    using Deliver = std::function<void(const QString& name, const std::shared_ptr<Bundle>& bundle)>;

    virtual ~IBundleRetriever() = default;
    // All bundles of the table at once.
    virtual Engine::Task<> GetBundles(Engine::CancellationToken ct, Deliver func);
    // Nothing happens for a name that is not in the table.
    Engine::Task<> GetBundle(QString name, Engine::CancellationToken ct, Deliver func);

    Engine::Event<const IEntityCallback&> BundleLoadedCallback;
    std::function<void(float)> ProgressCallback;  // 0 to 1, in the table's order

protected:
    IBundleRetriever(RetrieverType kind, Versions versions) : kind(kind), versions(std::move(versions)) {}

    using Opened = std::shared_ptr<Engine::AssetBundle>;
    virtual Engine::Task<Opened> retrieveBundle(QString name, QString hash, Engine::CancellationToken ct) = 0;

    QString provider() const;
    void report(BundleErrorType type, const QString& name, const QString& line, const QString& message) const;
    void reportCancelled(const QString& name) const;
    // True, with a report, for a bundle that holds nothing.
    bool isEmpty(const Engine::AssetBundle& bundle) const;

    const RetrieverType kind;
    const Versions versions;
};

// New versions from the service, or from the cache when they are there. The cache keeps one version a bundle, and the
// table is saved for later starts without a network.
class IOnlineRetriever : public IBundleRetriever {
public:
    static constexpr int TIMEOUT_TIME_SECONDS = 20;

    // `address` is the folder of the service that the versions lie in.
    IOnlineRetriever(Versions versions, QString address);
    Engine::Task<> GetBundles(Engine::CancellationToken ct, Deliver func) override;

private:
    Engine::Task<Opened> retrieveBundle(QString name, QString hash, Engine::CancellationToken ct) override;
    Engine::Task<> saveOnlineVersions() const;
    void removeCurrentBundleFromCache(const QString& name, const QString& hash) const;

    const QString address;
};

// Without a network: the last download where it suits this version of the program, else the shipped copy.
class IOfflineRetriever : public IBundleRetriever {
public:
    IOfflineRetriever(Versions shipped, Versions saved);

private:
    Engine::Task<Opened> retrieveBundle(QString name, QString hash, Engine::CancellationToken ct) override;
    Engine::Task<Opened> fromCache(QString name, QString hash, Engine::CancellationToken ct);
    bool checkForVersionToDownload(const QString& name, const QStringList& cached) const;

    const Versions saved;
};

}  // namespace Core
