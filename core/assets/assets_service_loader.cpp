#include "core/assets/assets_service_loader.h"

namespace BundlesLoader {

std::shared_ptr<Service::Bundle> AssetRetriever::GetBundle(const QString& bundleName)
{
    const Service::IAssetsService* const service = AssetsServiceLoader::AssetsService();
    if (!service) {
        qCritical("Asset Service is not loaded!");
        return nullptr;
    }
    const auto found = service->Bundles().find(bundleName);
    if (found != service->Bundles().end())
        return found->second;
    qCritical("No bundle found with name: %s", qPrintable(bundleName));
    return nullptr;
}

bool AssetRetriever::IsAsset(const QString& name)
{
    const Service::IAssetsService* const service = AssetsServiceLoader::AssetsService();
    return service && !name.isEmpty()
           && std::any_of(service->Bundles().begin(), service->Bundles().end(),
                          [&](const auto& bundle) { return bundle.second->HasPicture(name); });
}

}  // namespace BundlesLoader
