#include "tools/pack_bundles/atlas_packer.h"

#include "engine/async/main_loop.h"

#include <QPainter>

#include <numeric>

namespace {

constexpr int LARGEST_PAGE = 4096;
constexpr int GAP = 2;  // or neighbours would show through at the edges when a sprite is drawn smaller

struct Place {
    int page = 0;
    QPoint corner;  // upper left
};

// Rows of pictures, the highest first.
struct Shelves {
    QList<Place> places;  // by the pictures' index
    QList<int> heights;   // of the pages

    Shelves(const QList<DrawnPicture>& pictures, const QList<int>& order, int side)
        : places(pictures.size()), heights{0}
    {
        QPoint next(0, 0);
        int shelf = 0;
        for (const int i : order) {
            const QSize size = pictures[i].image.size() + QSize(GAP, GAP);
            if (next.x() + size.width() > side + GAP) {
                next = QPoint(0, next.y() + shelf);
                shelf = 0;
            }
            if (next.y() + size.height() > side + GAP) {
                next = QPoint(0, 0);
                shelf = 0;
                heights += 0;
            }
            places[i] = {int(heights.size()) - 1, next};
            shelf = std::max(shelf, size.height());
            heights.last() = std::max(heights.last(), next.y() + size.height() - GAP);
            next.rx() += size.width();
        }
    }
};

}  // namespace

PackedAtlas packAtlas(const QList<DrawnPicture>& pictures)
{
    QList<int> order(pictures.size());
    std::iota(order.begin(), order.end(), 0);
    std::stable_sort(order.begin(), order.end(),
                     [&](int a, int b) { return pictures[a].image.height() > pictures[b].image.height(); });
    int side = 64;
    for (const DrawnPicture& picture : pictures) {
        while (side < std::max(picture.image.width(), picture.image.height()))
            side *= 2;
    }
    if (side > LARGEST_PAGE)
        throw Engine::Error(QStringLiteral("A picture is larger than %1 pixels").arg(LARGEST_PAGE));
    Shelves shelves(pictures, order, side);
    while (shelves.heights.size() > 1 && side < LARGEST_PAGE)
        shelves = Shelves(pictures, order, side *= 2);

    PackedAtlas atlas;
    for (const int height : std::as_const(shelves.heights)) {
        QImage page(side, height, QImage::Format_ARGB32_Premultiplied);
        page.fill(Qt::transparent);
        page.setDotsPerMeterX(0);
        page.setDotsPerMeterY(0);
        atlas.pages += page;
    }
    for (qsizetype i = 0; i < pictures.size(); ++i) {
        const DrawnPicture& picture = pictures[i];
        const Place& place = shelves.places[i];
        QImage& page = atlas.pages[place.page];
        QPainter(&page).drawImage(place.corner, picture.image);
        const QSize size = picture.image.size();
        atlas.file.Sprites += Engine::AtlasFile::Entry{
            .Name = picture.name,
            .Page = place.page,
            .Rect = {double(place.corner.x()), double(page.height() - place.corner.y() - size.height()),
                     double(size.width()), double(size.height())},
            .Border = picture.look.Border,
            .Pivot = picture.look.Pivot,
            .PixelsPerUnit = picture.look.PixelsPerUnit};
    }
    return atlas;
}
