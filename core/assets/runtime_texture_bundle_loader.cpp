#include "core/assets/runtime_texture_bundle_loader.h"

namespace BundlesLoader::Bundles::Loaders {

using Callbacks::AssetErrorType;

bool RuntimeTextureBundleLoader::LoadSprite(const Core::AssetType& assetType)
{
    const Core::PathComponent& paths = assetType.Paths;
    bundleType.FullName = paths.FullPath;
    bundleType.RootName = paths.RootName;
    bundleType.BundleName = paths.BundleName;
    bundleType.EntityName = paths.AssetName;
    bundleType.Type = paths.Type;
    return follow();
}

bool RuntimeTextureBundleLoader::LoadSprite(const QString& bundleName, const QString& spriteName)
{
    return LoadSprite(Core::AssetPathComponent(bundleName, spriteName));
}

bool RuntimeTextureBundleLoader::LoadSprite(const QString& bundleName, const QString& atlasName,
                                            const QString& spriteName)
{
    return LoadSprite(Core::SpriteAtlasAssetPathComponent(bundleName, atlasName, spriteName));
}

bool RuntimeTextureBundleLoader::show(Service::Bundle& bundle, bool)
{
    if (bundleType.EntityName.isEmpty()) {
        qCritical("No entity name set up: %s!", qPrintable(bundleType.FullName));
        return false;
    }
    const bool isInAtlas = bundleType.Type == Core::EntityType::ATLAS;
    const Engine::Sprite sprite = isInAtlas ? spriteAtlasTexture(bundle) : standaloneTexture(bundle);
    if (sprite.isNull())
        return false;
    SetSprite(sprite);
    return true;
}

Engine::Sprite RuntimeTextureBundleLoader::standaloneTexture(Service::Bundle& bundle) const
{
    if (const auto sprite = bundle.LoadAsset<Engine::Sprite>(bundleType.EntityName))
        return *sprite;
    const QString path = bundleType.RootName + u'/' + bundleType.BundleName;
    LogError(AssetErrorType::NULL_TEXTURE,
             QStringLiteral("Bundle:%1 -> no texture:%2").arg(path, bundleType.EntityName), u':' + path,
             bundleType.EntityName);
    return {};
}

// The atlas always bears the name of its bundle, whatever the reference calls it.
Engine::Sprite RuntimeTextureBundleLoader::spriteAtlasTexture(Service::Bundle& bundle) const
{
    const QString& name = bundleType.BundleName;
    const QString path = bundleType.RootName + u'/' + name;
    const auto atlas = bundle.LoadAsset<Engine::SpriteAtlas>(name);
    if (!atlas) {
        LogError(AssetErrorType::NULL_SPRITEATLAS, QStringLiteral("Bundle:%1 -> no sprite atlas:%2").arg(path, name),
                 bundleType.RootName, name);
        return {};
    }
    const Engine::Sprite sprite = atlas->sprite(bundleType.EntityName);
    if (sprite.isNull()) {
        LogError(AssetErrorType::NULL_SPRITE,
                 QStringLiteral("Bundle:%1, Sprite atlas: %2 -> no sprite: %3").arg(path, name, bundleType.EntityName),
                 path + u'/' + name, bundleType.EntityName);
    }
    return sprite;
}

void RuntimeTextureBundleLoader::SetSprite(const Engine::Sprite& sprite)
{
    auto* const image = get<Engine::Image>();
    if (!image) {
        qCritical("%s: there is no image to show %s on", qPrintable(object()->name()), qPrintable(bundleType.FullName));
        return;
    }
    image->setSprite(sprite);
    if (image->shape() == Engine::Image::Sliced) {
        const qreal ratio = sprite.size().height() / std::max(image->rectSize().height(), 1.0);
        image->setBorderMultiplier(automaticMultiplier ? std::clamp(ratio, 0.0, 3.5) : 1);
    }
}

}  // namespace BundlesLoader::Bundles::Loaders
