/*
 * Answers questions about loaded bundles through the one registered asset service, so callers need
 * no reference to it; with no service set, the answers are null and false.
 */
#include "core/assets/assets_service_loader.h"

#include "engine/text/logging.h"

namespace Core {

std::shared_ptr<Bundle> AssetRetriever::GetBundle(const QString& bundleName)
{
    const IAssetsService* const service = AssetsServiceLoader::AssetsService();
    if (!service) {
        Engine::Log::error("Asset Service is not loaded!");
        return nullptr;
    }
    const auto found = service->Bundles().find(bundleName);
    if (found != service->Bundles().end())
        return found->second;
    Engine::Log::error("No bundle found with name: {0}", bundleName);
    return nullptr;
}

bool AssetRetriever::IsAsset(const QString& name)
{
    const IAssetsService* const service = AssetsServiceLoader::AssetsService();
    // An empty name matches nothing, and a missing service gives false without a log line, unlike
    // GetBundle.
    return service && !name.isEmpty()
           && std::any_of(service->Bundles().begin(), service->Bundles().end(),
                          [&](const auto& bundle) { return bundle.second->HasPicture(name); });
}

}  // namespace Core
