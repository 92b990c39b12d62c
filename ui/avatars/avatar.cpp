/*
 * Switches between three images: one for an own picture, one for a picture of the cache, and an
 * atlas image for built-in pictures and the placeholder. SetSprite shows the one that fits the
 * source and falls back to the placeholder when the sprite is null.
 */
#include "ui/avatars/avatar.h"

#include "core/utils/destroyer.h"
#include "engine/text/logging.h"

#include <QFileInfo>

namespace UI {

void Avatar::SetSprite(AvatarSource source, const Engine::Sprite& sprite, const QString& name)
{
    // Not forced, so DEFAULT shows whatever the atlas image already holds.
    TogglePlaceHolder(source == AvatarSource::DEFAULT, false);
    ToggleCachedAvatar(source == AvatarSource::CACHED);
    ToggleNonCachedAvatar(source == AvatarSource::NONCACHED);
    if (source == AvatarSource::DEFAULT)
        return;
    Engine::Image* const image = source == AvatarSource::CACHED ? cachedAvatarImage : avatarImage;
    image->setSprite(sprite);
    if (!sprite.isNull())
        return;
    Engine::Log::info(QStringLiteral("Missed avatar with url = ") + name);
    image->setActive(false);
    // The source's image is hidden first, so the placeholder stands alone; forcing loads its
    // texture in place of an earlier built-in picture.
    TogglePlaceHolder(true, true);
}

void Avatar::Destroy()
{
    // Only the avatar's own picture is destroyed. One in cachedAvatarImage belongs to the cache
    // and is left alone.
    if (avatarImage->sprite().isNull())
        return;
    Core::Destroyer::Destroy(avatarImage->sprite());
    avatarImage->setSprite({});
    ToggleNonCachedAvatar(false);
}

SpriteAndSource Avatar::SourceAndSprite() const
{
    if (avatarImage->isActive())
        return {avatarImage->sprite(), AvatarSource::NONCACHED};
    if (cachedAvatarImage->isActive())
        return {cachedAvatarImage->sprite(), AvatarSource::CACHED};
    // A built-in picture is reported as CACHED because it, too, isn't this avatar's alone.
    if (const auto* const builtIn = atlasImage->get<Engine::Image>(); builtIn && builtIn->isActive())
        return {builtIn->sprite(), AvatarSource::CACHED};
    return {};
}

void Avatar::ResetImages()
{
    ToggleNonCachedAvatar(false);
    ToggleCachedAvatar(false);
    TogglePlaceHolder(false, false);
}

void Avatar::Release()
{
    // Lets go of both sprites without destroying them; the atlas image stays as it is.
    for (Engine::Image* const image : {cachedAvatarImage, avatarImage}) {
        image->setSprite({});
        image->setActive(false);
    }
}

bool Avatar::TryAtlasLoad(const QString& name)
{
    // Folder and last suffix are dropped: "a/b.c.png" is looked up as "b.c".
    return atlasImage->LoadSprite(PLACEHOLDER_BUNDLE_NAME, PLACEHOLDER_BUNDLE_NAME, QFileInfo(name).completeBaseName());
}

void Avatar::TogglePlaceHolder(bool flag, bool forcePlaceHolder)
{
    atlasImage->object()->setActive(flag);
    if (forcePlaceHolder)
        TryAtlasLoad(PLACEHOLDER_TEXTURE_NAME);
}

}  // namespace UI
