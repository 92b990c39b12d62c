/*
 * Turns drawings from the program's resources into sprites that texts can use. The index of one
 * folder gives the names and their order; each drawing joins a new sheet called after that folder,
 * and a lock drawing goes to the default sheet. That new sheet, once registered, also tells a
 * later call that the work is done.
 */
#include "ui/text/text_sprites.h"

#include "engine/json/json.h"
#include "engine/ui/text/sprite_sheets.h"

#include <QFile>

namespace UI {

namespace {

struct Index {
    QList<QString> Order;
    static void Fields(auto& model, auto& field) { field("order", model.Order); }
};

QByteArray contentOf(const QString& name)
{
    QFile file(QStringLiteral(":/TextSprites/") + name);
    return file.open(QIODevice::ReadOnly) ? file.readAll() : QByteArray();
}

Engine::Sprite drawing(const QString& folder, const QString& name)
{
    const QString file = folder + u'/' + name;
    const QByteArray svg = contentOf(file + QStringLiteral(".svg"));
    // The PNG is read only when contentOf() gives no bytes for the SVG, as it does for a file that
    // cannot be opened.
    return Engine::Sprite(svg.isEmpty() ? Engine::Texture::fromEncoded(contentOf(file + QStringLiteral(".png")))
                                        : Engine::Texture::fromSvg(svg),
                          name);
}

}  // namespace

void TextSprites::Load()
{
    const QString CURRENCIES = QStringLiteral("ic_text_currencies");
    if (Engine::SpriteSheets::sheet(CURRENCIES))
        return;
    const auto currencies = std::make_shared<Engine::SpriteSheet>(CURRENCIES);
    const auto index = Engine::readJson<Index>(contentOf(CURRENCIES + QStringLiteral("/index.json")));
    // An index that yields no value counts as an empty order, so the sheet is then registered
    // without sprites.
    for (const QString& name : index.value.value_or(Index()).Order)
        currencies->add(drawing(CURRENCIES, name));
    Engine::SpriteSheets::add(currencies);
    Engine::SpriteSheets::defaultSheet()->add(drawing(QStringLiteral("assets_nearbuy"), QStringLiteral("ic_lock_16")));
}

}  // namespace UI
