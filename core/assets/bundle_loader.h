#pragma once
#include "core/assets/assets_service_loader.h"
#include "engine/object/behaviour.h"
#include "engine/reactive/subscription.h"

namespace Core {

// A component that shows something of a bundle, and shows it anew when a newer version of the bundle arrives. Each
// failure is logged and leaves what is shown.
class BundleLoader : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("Use one of the loaders that show something")

public:
    using Engine::Behaviour::Behaviour;
    const Core::BundleType& BundleType() const { return bundleType; }

protected:
    // False, with an error in the log, without a service or a reference.
    bool isValidAssetsService() const;
    void logError(AssetErrorType type, const QString& text, const QString& path, const QString& asset) const;

    // Finds the bundle that bundleType names, listens to its changes instead of those of the one before it, and shows
    // the asset.
    bool follow();
    // `changed`: the bundle has a newer version.
    virtual bool show(Bundle& bundle, bool changed) = 0;

    Core::BundleType bundleType;

private:
    std::shared_ptr<Bundle> findBundle() const;
    void onAssetChanged(Bundle& bundle);

    std::weak_ptr<Bundle> followed;
    Engine::Slot subscription;
};

}  // namespace Core
