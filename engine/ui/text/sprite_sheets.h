#pragma once
#include "engine/picture/sprite.h"

#include <memory>

namespace Engine {

// Sprites that texts show between their letters.
class SpriteSheet {
public:
    explicit SpriteSheet(QString name, SpriteAtlas sprites = {})
        : m_name(std::move(name)), m_sprites(std::move(sprites))
    {
    }
    virtual ~SpriteSheet() = default;
    const QString& name() const { return m_name; }
    void add(const Sprite& sprite) { m_sprites.add(sprite); }
    virtual QStringList names() const { return m_sprites.names(); }
    virtual Sprite sprite(const QString& name) const { return m_sprites.sprite(name); }
    virtual Sprite at(int index) const { return m_sprites.at(index); }

    // Searched after this one, each with its own fallbacks.
    std::vector<std::shared_ptr<SpriteSheet>> fallbacks;

private:
    QString m_name;
    SpriteAtlas m_sprites;
};

namespace SpriteSheets {

// A sheet takes the place of one with the same name.
void add(const std::shared_ptr<SpriteSheet>& sheet);
// Searched when a text names no sheet. It is there from the start, with the emoji as a fallback.
std::shared_ptr<SpriteSheet> defaultSheet();
std::shared_ptr<SpriteSheet> sheet(const QString& name);
// An empty sheet name means the default sheet, then its fallbacks.
Sprite find(const QString& sheet, const QString& name);
Sprite at(const QString& sheet, int index);

}  // namespace SpriteSheets
}  // namespace Engine
