/*
 * Keeps the sprite sheets of texts in one table by name and finds sprites in them by name or
 * index. A name is searched through the sheet and its fallbacks, an index only in the sheet
 * itself. The default sheet stands outside the table and is reached by an empty name; an unknown
 * sheet gives a null sprite.
 */
#include "engine/ui/text/sprite_sheets.h"

#include "engine/ui/text/emoji.h"

namespace Engine::SpriteSheets {
namespace {

QHash<QString, std::shared_ptr<SpriteSheet>>& known()
{
    static QHash<QString, std::shared_ptr<SpriteSheet>> sheets{{Emoji::sheet()->name(), Emoji::sheet()}};
    return sheets;
}

// Goes depth first: the fallbacks of one fallback are searched before the next one beside it. The
// limit on depth ends the search where sheets form a circle.
Sprite search(const SpriteSheet& sheet, const QString& name, int depth)
{
    if (const Sprite own = sheet.sprite(name); !own.isNull())
        return own;
    for (const auto& fallback : sheet.fallbacks) {
        // Sheets may fall back to each other.
        const Sprite found = fallback && depth < 8 ? search(*fallback, name, depth + 1) : Sprite();
        if (!found.isNull())
            return found;
    }
    return {};
}

}  // namespace

void add(const std::shared_ptr<SpriteSheet>& sheet) { known().insert(sheet->name(), sheet); }

std::shared_ptr<SpriteSheet> defaultSheet()
{
    static const std::shared_ptr<SpriteSheet> sheet = [] {
        auto made = std::make_shared<SpriteSheet>(QStringLiteral("default"));
        made->fallbacks.push_back(Emoji::sheet());
        return made;
    }();
    return sheet;
}

std::shared_ptr<SpriteSheet> sheet(const QString& name)
{
    return name.isEmpty() ? defaultSheet() : known().value(name);
}

Sprite find(const QString& sheetName, const QString& name)
{
    const auto found = sheet(sheetName);
    return found ? search(*found, name, 0) : Sprite();
}

Sprite at(const QString& sheetName, int index)
{
    const auto found = sheet(sheetName);
    return found ? found->at(index) : Sprite();
}

}  // namespace Engine::SpriteSheets
