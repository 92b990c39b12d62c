/*
 * Turns encoded bytes into a texture and a texture into a sprite. Failure at either step comes
 * back as an empty optional, so callers must check before they use the result.
 */
#pragma once
#include "engine/picture/sprite.h"
#include "engine/text/logging.h"

#include <optional>

namespace Core {

struct Image {
    struct TextureToSpriteOptions {
        qreal PixelsPerUnit = 100;
    };

    // None when the bytes are no picture.
    static std::optional<Engine::Texture> CreateTexture(const QByteArray& bytes)
    {
        const Engine::Texture texture = Engine::Texture::fromEncoded(bytes);
        return texture.isNull() ? std::nullopt : std::optional(texture);
    }
    // The whole picture.
    static std::optional<Engine::Sprite> TextureToSprite(const Engine::Texture& texture2D,
                                                         const TextureToSpriteOptions& options = {100})
    {
        // Logged here, unlike undecodable bytes in CreateTexture(), which yield nothing without a
        // message.
        if (texture2D.isNull()) {
            Engine::Log::error("Can't create sprite from null texture!");
            return std::nullopt;
        }
        Engine::Sprite sprite(texture2D);
        sprite.pixelsPerUnit = options.PixelsPerUnit;
        return sprite;
    }
};

}  // namespace Core
