#pragma once
#include "engine/picture/sprite.h"

#include <QString>

#include <memory>
#include <vector>

namespace Engine {
class SpriteSheet;
}

// The emoji that people can type, as sprites in their own colours.
namespace Engine::Emoji {

struct Found {
    int from = 0;
    int length = 0;  // UTF-16 units
};
// Each the longest sequence at its place.
std::vector<Found> findAll(const QString& text);
Sprite sprite(const QString& sequence);
// A sheet with all of them. A name is the code points in hexadecimal digits, joined by "-", without U+200D and U+FE0F.
std::shared_ptr<SpriteSheet> sheet();
QString nameOf(const QString& sequence);
// The text with sprite tags in their place.
QString withTags(const QString& text);

}  // namespace Engine::Emoji
