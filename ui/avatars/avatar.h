#pragma once
#include "core/assets/runtime_texture_bundle_loader.h"
#include "engine/object/layout_part.h"
#include "ui/avatars/downloadable_avatar.h"

namespace UI {

struct SpriteAndSource {
    Engine::Sprite Sprite;
    AvatarSource Source = AvatarSource::CACHED;
};

// An avatar on a screen: a downloaded picture, one that ships with the game, or the placeholder.
class Avatar : public UI::DownloadableAvatar {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Image, avatarImage)        // for a picture that is this avatar's alone
    LAYOUT_PART(Engine::Image, cachedAvatarImage)  // for one of the cache
    LAYOUT_PART(Core::RuntimeTextureBundleLoader, atlasImage)

public:
    static constexpr QLatin1String PLACEHOLDER_BUNDLE_NAME{"assets_avatars"};
    static constexpr QLatin1String PLACEHOLDER_TEXTURE_NAME{"avatar_default_man"};

    using DownloadableAvatar::DownloadableAvatar;

    void SetSprite(AvatarSource source, const Engine::Sprite& sprite, const QString& name) override;
    void Destroy() override;
    virtual SpriteAndSource SourceAndSprite() const;

    void ResetImages();
    void Release();
    bool TryAtlasLoad(const QString& name);
    void TogglePlaceHolder(bool flag, bool forcePlaceHolder);
    void ToggleCachedAvatar(bool shown) { cachedAvatarImage->setActive(shown); }
    void ToggleNonCachedAvatar(bool shown) { avatarImage->setActive(shown); }
};

}  // namespace UI
