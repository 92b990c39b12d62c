#pragma once
#include "core/assets/assets_service_loader.h"
#include "core/assets/bundle_retrievers.h"
#include "core/services/service.h"
#include "engine/reactive/subscription.h"

namespace Core {
class BundlesCacheConfig;
}

namespace Core {

// Decides for every bundle where it comes from, and keeps the loaded ones by name. The map only grows: a newer version
// becomes the content of the bundle that is there, and whoever shows it takes its pictures anew.
class AssetsService : public IService, public IAssetsService, public Engine::Owner {
public:
    static constexpr int RETRY_TIMER_INTERVAL_SECONDS = 180;

    AssetsService();
    ~AssetsService() override;
    void HookIntoEvents(ServiceRegistry&) override {}

    const BundleMap& Bundles() const override { return bundles; }
    Engine::Task<> GetAssets(Engine::CancellationToken ct) override;
    Engine::Task<> LoadInitialFallbacks(Engine::CancellationToken ct) override;
    Engine::Task<> LoadInitialBundle(QString name, Engine::CancellationToken ct) override;
    void LogErrorAsset(const IEntityCallback& message) override;

    // Asks for new versions now and then every three minutes. A second call begins anew.
    void StartBundlesBackgroundRefreshCallbacks();

    // How reports reach the crash reporting: analytics sets it. Without it they stand in the log.
    static inline std::function<void(const QString& message)> logException;

private:
    using Retriever = std::shared_ptr<IBundleRetriever>;
    // How a failure on the way to the online bundles is worded.
    struct Wording {
        const char* manifest;
        const char* noVersion;
        const char* versions;
    };
    void setCurrentCache(const BundlesCacheConfig* config);
    Engine::Task<> refreshBundleCallback();
    void loadBundle(const QString& name, const std::shared_ptr<Bundle>& bundle);
    IBundleRetriever::Deliver delivery();
    // None, after an error in the log, when there is no shipped table.
    Retriever offlineRetriever() const;
    struct Online {
        Retriever retriever;
        bool hasManifest = false;
    };
    Engine::Task<Online> onlineRetriever(Wording wording, Engine::CancellationToken ct);
    Engine::Task<> loadAll(Retriever retriever, Engine::CancellationToken ct);

    QString ASSET_BUNDLES_URL;
    BundleMap bundles;
    Retriever currentRetriever;
    Engine::Slot retryBehaviour;
};

}  // namespace Core
