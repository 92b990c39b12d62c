#pragma once
#include "engine/assets/asset_bundle.h"
#include "engine/reactive/event.h"

#include <map>
#include <memory>
#include <variant>

namespace Core {

// A loaded bundle. There is one object a name for the whole run: a newer version becomes the content of the old object.
class Bundle {
public:
    explicit Bundle(std::shared_ptr<Engine::AssetBundle> assetBundle);

    // A newer version has taken the old one's place. Pictures of the old one are empty now: take them anew.
    Engine::Event<Bundle&> OnAssetsChanged;

    QString Name;
    QString Hash;
    QString ToString() const { return Name + QStringLiteral(", hash: ") + Hash; }

    // A Texture, Sprite, SpriteAtlas or QByteArray by its name, which may have folders and an extension.
    template <class T>
    std::optional<T> LoadAsset(const QString& assetName)
    {
        const QString key = keyOf(assetName);
        const auto known = Assets.find(key);
        if (known != Assets.end()) {
            if (const T* const asset = std::get_if<T>(&known->second))
                return *asset;
        }
        std::optional<T> loaded = key.isEmpty() ? std::nullopt : AssetBundle->load<T>(assetName);
        if (loaded && known == Assets.end())
            Assets.emplace(key, *loaded);
        return loaded;
    }
    // Whether a picture of that name has been taken out so far, by itself or in an atlas.
    bool HasPicture(const QString& name) const;

    void Update(const Bundle& bundle);

private:
    using Asset = std::variant<Engine::Texture, Engine::Sprite, Engine::SpriteAtlas, QByteArray>;
    static QString keyOf(const QString& assetName);

    std::shared_ptr<Engine::AssetBundle> AssetBundle;
    std::map<QString, Asset> Assets;
};

using BundleMap = std::map<QString, std::shared_ptr<Bundle>>;

}  // namespace Core
