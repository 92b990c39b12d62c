#pragma once
#include "core/assets/asset_types.h"
#include "core/assets/bundle.h"
#include "engine/async/cancellation.h"
#include "engine/async/task.h"

#include <functional>

namespace Core {

// Where all who show artwork find it.
class IAssetsService {
public:
    virtual ~IAssetsService() = default;

    virtual const BundleMap& Bundles() const = 0;
    // All bundles: the newest ones when the backend can be reached, else those on the device.
    virtual Engine::Task<> GetAssets(Engine::CancellationToken ct) = 0;
    // From the device alone: what was shipped, or downloaded later.
    virtual Engine::Task<> LoadInitialFallbacks(Engine::CancellationToken ct) = 0;
    virtual Engine::Task<> LoadInitialBundle(QString name, Engine::CancellationToken ct) = 0;
    // Missing artwork and bundles that cannot be had become crash reports.
    virtual void LogErrorAsset(const IEntityCallback& message) = 0;

    std::function<void(float)> OnProgressChanged;  // 0 to 1
    std::function<void(const IEntityCallback&)> OnErrorCallback;
};

// The asset service of the process. It sets itself.
struct AssetsServiceLoader {
    static IAssetsService* AssetsService() { return service; }
    static void SetAssetsService(IAssetsService* assetsService) { service = assetsService; }

private:
    static inline IAssetsService* service = nullptr;
};

struct AssetRetriever {
    // None, with an error in the log, when it is not loaded.
    static std::shared_ptr<Bundle> GetBundle(const QString& bundleName);
    // Whether the name is that of a built-in picture. Only bundles whose pictures have been asked for are searched.
    static bool IsAsset(const QString& name);
};

}  // namespace Core
