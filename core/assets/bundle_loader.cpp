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

std::shared_ptr<Service::Bundle> BundleLoader::findBundle() const
{
    if (!IsValidAssetsService())
        return nullptr;
    if (bundleType.BundleName.isEmpty()) {
        qCritical("No bundle name set up: %s!", qPrintable(bundleType.FullName));
        return nullptr;
    }
    auto bundle = AssetRetriever::GetBundle(bundleType.BundleName);
    if (!bundle)
        qCritical("Could not get bundle with path %s, will not load sprite", qPrintable(bundleType.BundleName));
    return bundle;
}

bool BundleLoader::follow()
{
    const auto bundle = findBundle();
    if (!bundle || bundle != followed.lock()) {
        subscription.clear();
        followed = bundle;
        if (!bundle)
            return false;
        const Engine::Action<Service::Bundle&> changed(this, &BundleLoader::OnAssetChanged);
        bundle->OnAssetsChanged.add(changed);
        subscription = Engine::Subscription([followed = followed, changed] {
            if (const auto still = followed.lock())
                still->OnAssetsChanged.remove(changed);
        });
    }
    return show(*bundle, false);
}

void BundleLoader::OnAssetChanged(Service::Bundle& bundle)
{
    if (IsValidAssetsService())
        show(bundle, true);
}

}  // namespace BundlesLoader::Bundles::Loaders
