/*
 * Lays pictures out on pages and then paints them there. The pictures' indices, sorted by height,
 * go to Shelves, which decides places and page sizes without touching a pixel; packAtlas then
 * makes the pages in those sizes and paints each picture at its place. Places are kept by the
 * original index, so the sprites come out in the order of the input although they were laid out by
 * height.
 */
#include "tools/pack_bundles/atlas_packer.h"

#include "engine/async/main_loop.h"

#include <QPainter>

#include <numeric>

namespace {

constexpr int LARGEST_PICTURE = 4096;
// To show one sprite the game unpacks its whole page, within a frame: so pages are small.
constexpr int SHARED_PAGE = 1024;
// Measured on the longer side: 340 x 340 still shares a page, 341 x 10 gets its own.
constexpr int LARGEST_SHARING = 340;
constexpr int GAP = 8;  // or neighbours would show through at the edges when a sprite is drawn six times smaller

struct Place {
    int page = 0;
    QPoint corner;  // upper left
};

// Rows of pictures, the highest first.
struct Shelves {
    QList<Place> places;  // by the pictures' index
    QList<QSize> pages;

    Shelves(const QList<DrawnPicture>& pictures, const QList<int>& order) : places(pictures.size())
    {
        QPoint next(0, 0);
        int shelf = 0;
        int shared = -1;  // the page that is being filled
        for (const int i : order) {
            const QSize size = pictures[i].image.size();
            if (std::max(size.width(), size.height()) > LARGEST_SHARING) {
                // Leaves next, shelf and shared as they are, so smaller pictures go on filling the
                // shared page.
                places[i] = {addPage(size), {}};
                continue;
            }
            // After two pictures 340 wide next.x() is 696; a third would end at 1036, so it starts
            // a new row below the highest of this one.
            if (next.x() + size.width() > SHARED_PAGE) {
                next = QPoint(0, next.y() + shelf);
                shelf = 0;
            }
            // Has to come after the change of row, which moves next.y().
            if (shared < 0 || next.y() + size.height() > SHARED_PAGE) {
                shared = addPage(size);
                next = QPoint(0, 0);
                shelf = 0;
            }
            places[i] = {shared, next};
            // The page grows only as far as its pictures reach: 100 x 50 at (108, 0) makes it at
            // least 208 x 50. The gap behind the last picture is not counted.
            pages[shared] = pages[shared].expandedTo(size + QSize(next.x(), next.y()));
            shelf = std::max(shelf, size.height() + GAP);
            next.rx() += size.width() + GAP;
        }
    }

    int addPage(const QSize& size)
    {
        if (std::max(size.width(), size.height()) > LARGEST_PICTURE)
            throw Engine::Error(QStringLiteral("A picture is larger than %1 pixels").arg(LARGEST_PICTURE));
        pages += size;
        return int(pages.size()) - 1;
    }
};

}  // namespace

PackedAtlas packAtlas(const QList<DrawnPicture>& pictures)
{
    QList<int> order(pictures.size());
    std::iota(order.begin(), order.end(), 0);
    // Stable, so that pictures of equal height keep their order and the layout is settled by the
    // input alone.
    std::stable_sort(order.begin(), order.end(),
                     [&](int a, int b) { return pictures[a].image.height() > pictures[b].image.height(); });
    const Shelves shelves(pictures, order);

    PackedAtlas atlas;
    for (const QSize& size : shelves.pages) {
        QImage page(size, QImage::Format_ARGB32_Premultiplied);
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
        // Rect counts from the lower left corner of the page: on a page 200 high, a picture 50
        // high with its upper edge at 30 gets y = 200 - 30 - 50 = 120.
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
