#pragma once
#include "engine/picture/texture.h"

#include <QHash>
#include <QMarginsF>
#include <QPointF>
#include <QRectF>
#include <QStringList>

#include <vector>

namespace Engine {

// A part of a texture that can be shown by itself. A value; it is missing when its texture is.
struct Sprite {
    Sprite() = default;
    // The whole texture.
    Sprite(const Texture& picture, const QString& title = {})
        : texture(picture), rect(QPointF(0, 0), QSizeF(picture.size())), name(title)
    {
    }

    Texture texture;
    QRectF rect;              // in pixels, from the texture's lower left corner
    QPointF pivot{0.5, 0.5};  // (0, 0) is the lower left corner of the sprite
    qreal pixelsPerUnit = 100;
    QMarginsF border;  // pixels at each side that a nine-sliced image does not stretch
    QString name;

    bool isNull() const { return texture.isNull() || rect.isEmpty(); }
    QSizeF size() const { return rect.size(); }
    friend bool operator==(const Sprite& a, const Sprite& b)
    {
        return a.texture == b.texture && a.rect == b.rect && a.name == b.name && a.pivot == b.pivot
               && a.border == b.border && a.pixelsPerUnit == b.pixelsPerUnit;
    }
};

// Sprites by name and by index.
class SpriteAtlas {
public:
    SpriteAtlas() = default;
    explicit SpriteAtlas(std::vector<Sprite> sprites);
    void add(const Sprite& sprite);
    // The sprite of exactly this name, or none. The first of equal names counts.
    Sprite sprite(const QString& name) const;
    Sprite at(int index) const;
    int count() const { return int(m_sprites.size()); }
    QStringList names() const;

private:
    QList<Sprite> m_sprites;  // copies of an atlas share it
    QHash<QString, int> m_byName;
};

}  // namespace Engine
