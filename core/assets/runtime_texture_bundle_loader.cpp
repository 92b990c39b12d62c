/*
 * Finds a picture in a bundle, either in the atlas or by itself, and puts it on the Image of the
 * same object. The LoadSprite overloads all end in the one that stores the reference in bundleType
 * and calls follow(). show() reads that reference when it is given the bundle, picks the lookup by
 * its type and passes the sprite to setSprite.
 */
#include "core/assets/runtime_texture_bundle_loader.h"

#include "engine/text/logging.h"

namespace Core {

bool RuntimeTextureBundleLoader::LoadSprite(const AssetType& assetType)
{
    // The whole reference is replaced before follow(), as the lookups and the log lines read all
    // their names from bundleType.
    const PathComponent& paths = assetType.Paths;
    bundleType.FullName = paths.FullPath;
    bundleType.RootName = paths.RootName;
    bundleType.BundleName = paths.BundleName;
    bundleType.EntityName = paths.AssetName;
    bundleType.Type = paths.Type;
    return follow();
}

bool RuntimeTextureBundleLoader::LoadSprite(const QString& bundleName, const QString& spriteName)
{
    return LoadSprite(AssetPathComponent(bundleName, spriteName));
}

bool RuntimeTextureBundleLoader::LoadSprite(const QString& bundleName, const QString& atlasName,
                                            const QString& spriteName)
{
    return LoadSprite(SpriteAtlasAssetPathComponent(bundleName, atlasName, spriteName));
}

bool RuntimeTextureBundleLoader::show(Bundle& bundle, bool)
{
    if (bundleType.EntityName.isEmpty()) {
        Engine::Log::error("No entity name set up: {0}!", bundleType.FullName);
        return false;
    }
    const bool isInAtlas = bundleType.Type == EntityType::ATLAS;
    // Both lookups log their own failure and return a null sprite. The image is touched only after
    // this check, so it keeps its former picture when nothing is found.
    const Engine::Sprite sprite = isInAtlas ? spriteAtlasTexture(bundle) : standaloneTexture(bundle);
    if (sprite.isNull())
        return false;
    setSprite(sprite);
    return true;
}

Engine::Sprite RuntimeTextureBundleLoader::standaloneTexture(Bundle& bundle) const
{
    if (const auto sprite = bundle.LoadAsset<Engine::Sprite>(bundleType.EntityName))
        return *sprite;
    const QString path = bundleType.RootName + u'/' + bundleType.BundleName;
    logError(AssetErrorType::NULL_TEXTURE,
             QStringLiteral("Bundle:%1 -> no texture:%2").arg(path, bundleType.EntityName), u':' + path,
             bundleType.EntityName);
    return {};
}

// The atlas always bears the name of its bundle, whatever the reference calls it.
Engine::Sprite RuntimeTextureBundleLoader::spriteAtlasTexture(Bundle& bundle) const
{
    const QString& name = bundleType.BundleName;
    const QString path = bundleType.RootName + u'/' + name;
    const auto atlas = bundle.LoadAsset<Engine::SpriteAtlas>(name);
    if (!atlas) {
        logError(AssetErrorType::NULL_SPRITEATLAS, QStringLiteral("Bundle:%1 -> no sprite atlas:%2").arg(path, name),
                 bundleType.RootName, name);
        return {};
    }
    const Engine::Sprite sprite = atlas->sprite(bundleType.EntityName);
    // A missing sprite is logged apart from a missing atlas, with the atlas as the place that was
    // searched.
    if (sprite.isNull()) {
        logError(AssetErrorType::NULL_SPRITE,
                 QStringLiteral("Bundle:%1, Sprite atlas: %2 -> no sprite: %3").arg(path, name, bundleType.EntityName),
                 path + u'/' + name, bundleType.EntityName);
    }
    return sprite;
}

void RuntimeTextureBundleLoader::setSprite(const Engine::Sprite& sprite)
{
    auto* const image = get<Engine::Image>();
    if (!image) {
        Engine::Log::error("{0}: there is no image to show {1} on", object()->name(), bundleType.FullName);
        return;
    }
    image->setSprite(sprite);
    if (image->shape() == Engine::Image::Sliced) {
        // A sprite 96 high on an image 48 high gives 2. The lower bound of 1 avoids a division by
        // zero for an image without height: 96 / 1 is then cut to 3.5. The height is the one that
        // the image has at this moment.
        const qreal ratio = sprite.size().height() / std::max(image->rectSize().height(), 1.0);
        image->setBorderMultiplier(automaticMultiplier ? std::clamp(ratio, 0.0, 3.5) : 1);
    }
}

}  // namespace Core
