#pragma once
#include "core/assets/bundle_loader.h"
#include "engine/ui/look/image.h"

namespace BundlesLoader::Bundles::Loaders {

// Shows pictures of bundles, chosen by the program, on the Image that it is a component of (also on a WorldSprite):
//
//     Image { components: RuntimeTextureBundleLoader { id: icon } }
//     icon->LoadSprite(AssetType::sprite("assets_lists", "list_tile_box_01"));
class RuntimeTextureBundleLoader : public BundlesLoader::Bundles::Loaders::BundleLoader {
    Q_OBJECT
    QML_ELEMENT
    // Keeps the borders of a sliced image as thick, in relation to its height, as they were drawn.
    Q_PROPERTY(bool automaticMultiplier MEMBER automaticMultiplier FINAL)

public:
    using BundlesLoader::Bundles::Loaders::BundleLoader::BundleLoader;

    // False, with an error in the log, when there is no such picture; the one before it stays then.
    bool LoadSprite(const Core::AssetType& assetType);
    bool LoadSprite(const QString& bundleName, const QString& spriteName);
    bool LoadSprite(const QString& bundleName, const QString& atlasName, const QString& spriteName);

private:
    bool show(Service::Bundle& bundle, bool changed) override;
    Engine::Sprite standaloneTexture(Service::Bundle& bundle) const;
    Engine::Sprite spriteAtlasTexture(Service::Bundle& bundle) const;
    void SetSprite(const Engine::Sprite& sprite);

    bool automaticMultiplier = true;
};

}  // namespace BundlesLoader::Bundles::Loaders
