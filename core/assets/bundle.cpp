/*
 * Remembers what has been taken out of a bundle under a shortened key, and swaps the whole content
 * in place, so that pointers to the Bundle outlive a new version.
 */
#include "core/assets/bundle.h"

#include <QFileInfo>

namespace Core {

Bundle::Bundle(std::shared_ptr<Engine::AssetBundle> assetBundle)
    : Name(assetBundle->name()), Hash(assetBundle->hash()), AssetBundle(std::move(assetBundle))
{
}

// "icons/Hero.PNG" becomes "Hero", while "icons/Hero.wav" stays whole, folder included, because
// wav is not in the list.
QString Bundle::keyOf(const QString& assetName)
{
    static const QStringList withoutExtension{QStringLiteral("jpg"),  QStringLiteral("jpeg"),
                                              QStringLiteral("png"),  QStringLiteral("bytes"),
                                              QStringLiteral("byte"), QStringLiteral("spriteatlas")};
    const QFileInfo file(assetName);
    return withoutExtension.contains(file.suffix().toLower()) ? file.completeBaseName() : assetName;
}

bool Bundle::HasPicture(const QString& name) const
{
    const QString sprite = QFileInfo(name).completeBaseName();
    return std::any_of(Assets.begin(), Assets.end(), [&](const auto& asset) {
        if (const auto* const atlas = std::get_if<Engine::SpriteAtlas>(&asset.second))
            return !sprite.isEmpty() && !atlas->sprite(sprite).isNull();
        return asset.first == name;
    });
}

void Bundle::Update(const Bundle& bundle)
{
    Hash = bundle.Hash;
    // The remembered assets belong to the old content and must go before the event, since
    // listeners call LoadAsset from inside it.
    Assets.clear();
    AssetBundle = bundle.AssetBundle;
    OnAssetsChanged.raise(*this);
}

}  // namespace Core
