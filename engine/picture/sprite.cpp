/*
 * Keeps sprites in the order of adding, beside a hash from name to first index.
 */
#include "engine/picture/sprite.h"

namespace Engine {

SpriteAtlas::SpriteAtlas(std::vector<Sprite> sprites)
{
    for (const Sprite& sprite : sprites)
        add(sprite);
}

void SpriteAtlas::add(const Sprite& sprite)
{
    // count() is the index that the sprite is about to get, so this comes before push_back.
    if (!m_byName.contains(sprite.name))
        m_byName.insert(sprite.name, count());
    m_sprites.push_back(sprite);
}

// An unknown name gives index -1, for which at() returns a null sprite.
Sprite SpriteAtlas::sprite(const QString& name) const { return at(m_byName.value(name, -1)); }

Sprite SpriteAtlas::at(int index) const { return index >= 0 && index < count() ? m_sprites.at(index) : Sprite(); }

QStringList SpriteAtlas::names() const
{
    QStringList all;
    for (const Sprite& sprite : m_sprites)
        all += sprite.name;
    return all;
}

}  // namespace Engine
