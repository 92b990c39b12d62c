/*
 * Packs sixty pictures and checks that each can be cut out of its page pixel for pixel, while the
 * pages stay few and small.
 */
#include "tools/pack_bundles/atlas_packer.h"

#include <gtest/gtest.h>

// A sprite's whole page is unpacked within a frame.
TEST(AtlasPacker, PagesStaySmallAndEverySpriteStaysWhole)
{
    QList<DrawnPicture> pictures;
    for (int i = 0; i < 60; ++i) {
        DrawnPicture picture;
        picture.name = QString::number(i);
        // Every tenth picture is 1200 wide, more than the 1024 of a shared page, so six need pages
        // of their own.
        picture.image = QImage(i % 10 == 0 ? 1200 : 100 + 4 * i, 300 - 3 * i, QImage::Format_ARGB32_Premultiplied);
        picture.image.fill(QColor(i, 255 - i, 0));
        pictures += picture;
    }
    const PackedAtlas atlas = packAtlas(pictures);
    ASSERT_EQ(atlas.file.Sprites.size(), pictures.size());
    EXPECT_LE(atlas.pages.size(), 6 + 4) << "small pictures share their pages";
    for (qsizetype i = 0; i < pictures.size(); ++i) {
        const Engine::AtlasFile::Entry& sprite = atlas.file.Sprites[i];
        const QImage& page = atlas.pages[sprite.Page];
        const QSize size(int(sprite.Rect[2]), int(sprite.Rect[3]));
        // Rect counts from the page's lower edge, QImage from the upper: on a page 1024 high, a
        // sprite 100 high at 0 starts in row 924.
        const QPoint corner(int(sprite.Rect[0]), page.height() - int(sprite.Rect[1]) - size.height());
        EXPECT_TRUE(page.copy(QRect(corner, size)) == pictures[i].image) << i;
        EXPECT_TRUE(page.size() == size || std::max(page.width(), page.height()) <= 1024) << i;
    }
}
