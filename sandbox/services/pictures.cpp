// What data refers to by its address: avatars, icons, cards and banners, drawn when they are asked for, and meshes of
// landmarks.
#include "sandbox/folders.h"
#include "sandbox/services/building_model.h"
#include "sandbox/services/services.h"
#include "sandbox/town/kept.h"

#include <QBuffer>
#include <QFileInfo>
#include <QImage>
#include <QPainter>
#include <QSvgRenderer>

namespace Sandbox {
namespace {

constexpr int SMALLEST = 256;  // pixels of the longer side; icons are drawn in small units

// Where the drawing of a picture lies. Some are the same as those that are shipped with the game.
QString drawingOf(const QString& folder, const QString& name)
{
    static const QHash<QString, QString> SHIPPED = {
        {"avatars", "assets_avatars/"},
        {"achievement", "assets_icons/"},
        {"upgrade", "assets_upgrade/"},
        {"category", "assets_markers_categories/"},
        {"collection", "assets_collections/plain/"},
        {"marker", "assets_markers_collections/"},
        {"marker-bought", "assets_markers_collections/"},
        {"skill", "assets_characters/plain/skill_"},
    };
    const auto shipped = SHIPPED.constFind(folder);
    if (shipped == SHIPPED.constEnd())
        return QString("%1/%2/%3.svg").arg(Folders::PICTURES, folder, name);
    QString sprite = name;
    if (folder == "skill")
        sprite = name.toLower();
    else if (folder == "category")
        sprite.remove("category.").remove("Premium");
    return QString(Folders::ART) + "/" + *shipped + sprite + ".svg";
}

QByteArray drawn(QSvgRenderer& drawing)
{
    QSizeF size = drawing.viewBoxF().size();
    size *= std::max(1.0, SMALLEST / std::max(size.width(), size.height()));
    QImage image(size.toSize(), QImage::Format_ARGB32_Premultiplied);
    image.fill(Qt::transparent);
    QPainter painter(&image);
    painter.setRenderHint(QPainter::Antialiasing);
    drawing.render(&painter);
    painter.end();
    QByteArray bytes;
    QBuffer buffer(&bytes);
    buffer.open(QIODevice::WriteOnly);
    image.save(&buffer, "PNG");
    return bytes;
}

Answer picture(const QString& folder, const QString& file)
{
    // A name with a slash or only dots would lead elsewhere.
    const auto isPlain = [](const QString& part) {
        return QFileInfo(part).fileName() == part && !part.startsWith('.');
    };
    if (!isPlain(folder) || !isPlain(file) || !file.endsWith(".png"))
        return refusal(404, "NOT_FOUND", "There is no such picture");
    static Kept<QString, QByteArray> known(500);
    const QString source = drawingOf(folder, file.chopped(4));
    const QByteArray bytes = known.get(source, [&] {
        QSvgRenderer drawing;
        return QFileInfo::exists(source) && drawing.load(source) ? drawn(drawing) : QByteArray();
    });
    if (bytes.isEmpty())
        return refusal(404, "NOT_FOUND", "There is no such picture");
    return Answer::bytes(bytes, "image/png");
}

}  // namespace

void addPictures(Backend& backend)
{
    ServiceRoutes routes(backend, "PICTURES");
    routes.get("/{folder}/{name}", [](const Call& call) { return picture(call.place("folder"), call.place("name")); });
    routes.get("/tarvenor-go/avatars/{name}", [](const Call& call) { return picture("avatars", call.place("name")); });
    routes.get("/models/{name}", [](const Call& call) {
        static Kept<QString, QByteArray> known(100);
        const QString name = call.place("name");
        return Answer::bytes(known.get(name, [&] { return buildingModel(name); }), "application/octet-stream");
    });
}

}  // namespace Sandbox
