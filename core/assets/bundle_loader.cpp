#include "core/assets/bundle_loader.h"

namespace BundlesLoader::Bundles::Loaders {

bool BundleLoader::IsValidAssetsService() const
{
    const char* const missing = !AssetsServiceLoader::AssetsService() ? "Asset Service is not loaded!"
                                : bundleType.FullName.isEmpty()       ? "Bundle type not loaded!"
                                                                      : nullptr;
    if (missing)
        qCritical("%s: %s", qPrintable(object()->name()), missing);
    return !missing;
}

void BundleLoader::LogError(Callbacks::AssetErrorType type, const QString& text, const QString& path,
                            const QString& asset) const
{
    qCritical("%s", qPrintable(text));
    AssetsServiceLoader::AssetsService()->LogErrorAsset(Callbacks::AssetCallback(type, text, path, asset));
}

bool BundleLoader::follow()
{
    subscription.clear();
    if (!IsValidAssetsService())
        return false;
    if (bundleType.BundleName.isEmpty()) {
        qCritical("No bundle name set up: %s!", qPrintable(bundleType.FullName));
        return false;
    }
    const auto bundle = AssetRetriever::GetBundle(bundleType.BundleName);
    if (!bundle) {
        qCritical("Could not get bundle with path %s, will not load sprite", qPrintable(bundleType.BundleName));
        return false;
    }
    const Engine::Action<Service::Bundle&> changed(this, &BundleLoader::OnAssetChanged);
    bundle->OnAssetsChanged.add(changed);
    subscription = Engine::Subscription([bundle = std::weak_ptr(bundle), changed] {
        if (const auto followed = bundle.lock())
            followed->OnAssetsChanged.remove(changed);
    });
    return show(*bundle, false);
}

void BundleLoader::OnAssetChanged(Service::Bundle& bundle)
{
    if (IsValidAssetsService())
        show(bundle, true);
}

}  // namespace BundlesLoader::Bundles::Loaders
