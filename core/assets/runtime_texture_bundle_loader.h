#pragma once
#include "core/assets/bundle_loader.h"
#include "engine/ui/look/image.h"

namespace Core {

// Shows pictures of bundles, chosen by the program, on the Image that it is a component of (also on a WorldSprite):
//
//     Image { components: RuntimeTextureBundleLoader { id: icon } }
//     icon->LoadSprite(AssetType::Sprite("assets_lists", "list_tile_box_01"));
class RuntimeTextureBundleLoader : public Core::BundleLoader {
    Q_OBJECT
    QML_ELEMENT
    // Keeps the borders of a sliced image as thick, in relation to its height, as they were drawn.
    Q_PROPERTY(bool automaticMultiplier MEMBER automaticMultiplier FINAL)

public:
    using Core::BundleLoader::BundleLoader;

    // False, with an error in the log, when there is no such picture; the one before it stays then.
    bool LoadSprite(const AssetType& assetType);
    bool LoadSprite(const QString& bundleName, const QString& spriteName);
    bool LoadSprite(const QString& bundleName, const QString& atlasName, const QString& spriteName);

private:
    bool show(Bundle& bundle, bool changed) override;
    Engine::Sprite standaloneTexture(Bundle& bundle) const;
    Engine::Sprite spriteAtlasTexture(Bundle& bundle) const;
    void setSprite(const Engine::Sprite& sprite);

    bool automaticMultiplier = true;
};

}  // namespace Core
