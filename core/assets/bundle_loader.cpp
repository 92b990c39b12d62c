/*
 * Ties a component to the bundle its bundleType names. follow() finds the bundle, moves the
 * subscription over when the bundle object is another one, and calls the subclass's show(); later
 * versions reach show() again through onAssetChanged.
 */
#include "core/assets/bundle_loader.h"

#include "engine/text/logging.h"

namespace Core {

bool BundleLoader::isValidAssetsService() const
{
    const char* const missing = !AssetsServiceLoader::AssetsService() ? "Asset Service is not loaded!"
                                : bundleType.FullName.isEmpty()       ? "Bundle type not loaded!"
                                                                      : nullptr;
    if (missing)
        Engine::Log::error("{0}: {1}", object()->name(), missing);
    return !missing;
}

void BundleLoader::logError(AssetErrorType type, const QString& text, const QString& path, const QString& asset) const
{
    Engine::Log::error(text);
    // The service is used without a check here, so call this only after isValidAssetsService has
    // passed, as it has whenever show() runs.
    AssetsServiceLoader::AssetsService()->LogErrorAsset(AssetCallback(type, text, path, asset));
}

std::shared_ptr<Bundle> BundleLoader::findBundle() const
{
    if (!isValidAssetsService())
        return nullptr;
    if (bundleType.BundleName.isEmpty()) {
        Engine::Log::error("No bundle name set up: {0}!", bundleType.FullName);
        return nullptr;
    }
    auto bundle = AssetRetriever::GetBundle(bundleType.BundleName);
    if (!bundle)
        Engine::Log::error("Could not get bundle with path {0}, will not load sprite", bundleType.BundleName);
    return bundle;
}

bool BundleLoader::follow()
{
    const auto bundle = findBundle();
    // Following the same bundle twice keeps the one subscription. A bundle that is not found also
    // lands here, which ends listening to the previous one.
    if (!bundle || bundle != followed.lock()) {
        subscription.clear();
        followed = bundle;
        if (!bundle)
            return false;
        const Engine::Action<Bundle&> changed(this, &BundleLoader::onAssetChanged);
        bundle->OnAssetsChanged.add(changed);
        // The weak pointer keeps the subscription from holding the bundle alive; if the bundle is
        // gone, there is nothing left to remove.
        subscription = Engine::Subscription([followed = followed, changed] {
            if (const auto still = followed.lock())
                still->OnAssetsChanged.remove(changed);
        });
    }
    return show(*bundle, false);
}

void BundleLoader::onAssetChanged(Bundle& bundle)
{
    if (isValidAssetsService())
        show(bundle, true);
}

}  // namespace Core
