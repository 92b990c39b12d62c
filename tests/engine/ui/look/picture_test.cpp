/*
 * Feeds generated picture bytes to Texture and measures the meshes that images and panels build,
 * all without a window. encoded() and png() make well-formed files, which the tests then cut,
 * lengthen or change at known offsets to see what is refused. Drawn reduces a mesh to an area or
 * to its bounds, so that fill, aspect and covering can be compared as plain numbers. Copies of a
 * Texture share one state, on which the tests for destroying and for workers rely.
 */
#include "engine/picture/sprite.h"
#include "engine/ui/look/image.h"
#include "engine/ui/look/mesh.h"
#include "engine/ui/look/panel.h"
#include "tests/support/printing.h"

#include <QBuffer>
#include <QImageWriter>
#include <QThreadPool>
#include <QtEndian>

#include <gtest/gtest.h>
#include <zlib.h>

using namespace Engine;

namespace {

// Encodes a picture of one colour in memory. The remark is stored as text beside the pixels, in
// formats that have room for it.
QByteArray encoded(const QSize& size, const QByteArray& format, const QString& remark = {})
{
    QImage image(size, QImage::Format_RGBA8888);
    image.fill(QColor(10, 200, 30));
    QByteArray bytes;
    QBuffer buffer(&bytes);
    buffer.open(QIODevice::WriteOnly);
    QImageWriter writer(&buffer, format);
    // The JPEG test further down repeats the last scan of such a file. Formats without this option
    // ignore it.
    writer.setProgressiveScanWrite(true);
    writer.setText(QStringLiteral("remark"), remark);
    writer.write(image);
    return bytes;
}
QByteArray png(const QSize& size) { return encoded(size, "png"); }

TEST(Texture, TakesPicturesAndRefusesWhatIsNoneOrTooLarge)
{
    EXPECT_EQ(Texture::fromEncoded(png({30, 20})).size(), QSize(30, 20));

    // Says that it is 60000 pixels wide: refused before any memory is taken for them.
    QByteArray boastful = png({30, 20});
    // A PNG begins with eight bytes of signature, then the length and the name of its first chunk,
    // four bytes each. The width therefore starts at byte 16, highest byte first.
    qToBigEndian<quint32>(60000, boastful.data() + 16);
    // 59140 pixels high, with a frame of four.
    const QByteArray high = QByteArray::fromHex("474946383961040004e7800000ffffff000000"
                                                "2c00000000040004000002024c01003b");
    // The loop below goes through fromEncoded() only, so fromPacked() is asked here on its own.
    EXPECT_TRUE(Texture::fromPacked(high).isNull());
    // The heavy case begins with a good picture and is wrong only in its length, which the added
    // bytes push beyond MAX_BYTES. The cut one keeps its whole header but loses most of what
    // follows. Drawings have an entry of their own, fromSvg(), and are refused here even when well
    // formed.
    const std::vector<std::pair<const char*, QByteArray>> bad{
        {"a high GIF with a small frame", high},
        {"empty", {}},
        {"text", "not a picture"},
        {"cut", png({300, 200}).left(60)},
        {"boastful", boastful},
        {"heavy", png({3, 2}) + QByteArray(Texture::MAX_BYTES, 'x')},
        {"a drawing may point to files", "<svg xmlns='http://www.w3.org/2000/svg' width='9' height='9'/>"},
    };
    for (const auto& [what, bytes] : bad) {
        // Made anew for each case, so that a message left from the case before cannot pass for
        // this one's.
        QString error;
        EXPECT_TRUE(Texture::fromEncoded(bytes, &error).isNull()) << what;
        EXPECT_FALSE(error.isEmpty()) << what;
    }
    // Two by two pixels of four bytes need 16, so 15 are refused. In the next line the product of
    // the negative sides is 4 and fits the 16 bytes, so the sign has to be checked as well.
    EXPECT_TRUE(Texture::fromPixels({2, 2}, QByteArray(15, 'a')).isNull());
    EXPECT_TRUE(Texture::fromPixels({-2, -2}, QByteArray(16, 'a')).isNull());
    // A pixel is red first and alpha last: ff gives red 255 and 80 gives alpha 128.
    const Texture half = Texture::fromPixels({1, 1}, QByteArray::fromHex("ff000080"));
    EXPECT_EQ(half.image().pixelColor(0, 0).alpha(), 128);
    EXPECT_EQ(half.image().pixelColor(0, 0).red(), 255);
}

TEST(Texture, IsReadNoLargerThanAsked)
{
    for (const QByteArray format : {"png", "jpeg", "bmp"}) {
        // The height of 300 comes down to 150 and the width follows in proportion, from 400 to
        // 200. In the next line the height of 100 is already below the limit, so the picture keeps
        // its size although it is wider than 150.
        EXPECT_EQ(Texture::fromEncoded(encoded({400, 300}, format), nullptr, 150).image().size(), QSize(200, 150));
        EXPECT_EQ(Texture::fromEncoded(encoded({400, 100}, format), nullptr, 150).size(), QSize(400, 100));
    }
}

TEST(Texture, ASmallFileKeepsItsReaderShort)
{
    // Unpacked, a remark may be a thousand times as long: the reader must not get to see it.
    const QByteArray remarkable = encoded({30, 20}, "png", QStringLiteral("x").repeated(1'000'000));
    // The rest proves something only if the long remark was really squeezed into a small file,
    // hence an assertion that stops the test.
    ASSERT_LT(remarkable.size(), 10'000);
    const QImage picture = Texture::fromEncoded(remarkable).image();
    EXPECT_EQ(picture.size(), QSize(30, 20));
    EXPECT_EQ(picture.pixelColor(0, 0), QColor(10, 200, 30));
    EXPECT_EQ(picture.textKeys(), QStringList());

    // Nor does it unpack pixels for which the picture has no place.
    const auto part = [](const QByteArray& named) {
        QByteArray size(4, '\0');
        QByteArray sum(4, '\0');
        qToBigEndian(quint32(named.size() - 4), size.data());
        qToBigEndian(quint32(crc32(0, reinterpret_cast<const Bytef*>(named.data()), uInt(named.size()))), sum.data());
        return size + named + sum;
    };
    // Eight bytes of signature and a header chunk of 25: length, name, 13 bytes of data and
    // checksum.
    constexpr qsizetype HEAD = 33;
    const auto withPixels = [&](qsizetype bytes) {
        // qCompress() puts four bytes with the unpacked length before the zlib stream. PNG wants
        // the bare stream, so they are cut off.
        return png({30, 20}).left(HEAD) + part("IDAT" + qCompress(QByteArray(bytes, '\0')).mid(4)) + part("IEND");
    };
    // Exactly what the picture holds: 20 rows, each with one filter byte and 30 pixels of four
    // bytes, 2420 in all. The million bytes in the next line go far beyond that and are refused.
    EXPECT_FALSE(Texture::fromEncoded(withPixels(20 * (1 + 30 * 4))).isNull());
    EXPECT_TRUE(Texture::fromEncoded(withPixels(1'000'000)).isNull());

    // Each further pass over the pixels takes a few bytes.
    const QByteArray once = encoded({30, 20}, "jpeg");
    // The bytes ff da begin a scan in a JPEG, and the last two bytes of the file mark its end. The
    // copies of the last scan therefore go between the existing scans and that end mark.
    const qsizetype last = once.lastIndexOf("\xff\xda");
    const auto withFurther = [&](int passes) {
        return once.left(once.size() - 2) + once.mid(last, once.size() - 2 - last).repeated(passes) + once.right(2);
    };
    // Fifty added passes are still read and a hundred are not, so the limit lies between them.
    EXPECT_FALSE(Texture::fromPacked(withFurther(50)).isNull());
    EXPECT_TRUE(Texture::fromPacked(withFurther(100)).isNull());
}

TEST(Texture, IsUnpackedByAWorkerAndItsUserAtOnce)
{
    // Qt's conversion of a large picture waits for the workers, of which there may be one.
    QThreadPool& workers = *QThreadPool::globalInstance();
    // The pool belongs to the whole process, so its usual size is put back at the end for the
    // tests that follow.
    const int usual = workers.maxThreadCount();
    workers.setMaxThreadCount(1);
    const QByteArray bytes = png({640, 640});
    for (int i = 0; i < 30; ++i) {
        const Texture texture = Texture::fromPacked(bytes);
        // The worker gets a handle of its own and asks for the same picture as the line below, at
        // about the same time. A fresh texture in each round gives them thirty chances to meet. If
        // one waited for the other while holding what it needs, the test would hang here rather
        // than fail.
        workers.start([texture] { texture.image(); });
        EXPECT_EQ(texture.image().size(), QSize(640, 640));
    }
    workers.waitForDone();
    workers.setMaxThreadCount(usual);
}

TEST(Texture, IsGoneForAllWhoHoldItOnceDestroyed)
{
    Texture texture = Texture::fromEncoded(png({30, 20}));
    const Sprite sprite(texture, QStringLiteral("whole"));
    EXPECT_FALSE(sprite.isNull());
    // The sprite was made from a copy of the handle, yet it becomes null too.
    texture.destroy();
    EXPECT_TRUE(sprite.isNull());
    EXPECT_EQ(texture.size(), QSize());
    // Destroying a texture that is already gone has to be allowed.
    texture.destroy();
}

TEST(Texture, DrawingsAreMadeForTheSizeAtWhichTheyAreShown)
{
    const Texture drawing = Texture::fromSvg("<svg xmlns='http://www.w3.org/2000/svg' width='40' height='20'><rect "
                                             "width='20' height='20' fill='#f00'/></svg>");
    EXPECT_EQ(drawing.size(), QSize(40, 20));
    const QImage large = drawing.image(3);
    EXPECT_EQ(large.size(), QSize(120, 60));
    // The red half ends at 20 of 40 units, which is pixel 60 at three times the size. Pixel 59 is
    // therefore full and 61 empty; enlarging a small picture could blur that edge.
    EXPECT_EQ(large.pixelColor(59, 30).alpha(), 255) << "sharp at the new size";
    EXPECT_EQ(large.pixelColor(61, 30).alpha(), 0);
    EXPECT_TRUE(Texture::fromSvg("<svg").isNull());
}

TEST(SpriteAtlas, FindsExactNamesOnly)
{
    const Texture sheet = Texture::fromEncoded(png({30, 20}));
    SpriteAtlas atlas;
    for (const char* name : {"coin", "Coin", "coin"}) {
        Sprite sprite(sheet, QString::fromUtf8(name));
        // The count before adding serves as the index, so the three sprites start at 0, 10 and 20.
        sprite.rect = QRectF(atlas.count() * 10, 0, 10, 20);
        atlas.add(sprite);
    }
    // Of two sprites with the same name the first is found, at 0 and not at 20.
    EXPECT_EQ(atlas.sprite(QStringLiteral("coin")).rect.x(), 0);
    EXPECT_EQ(atlas.sprite(QStringLiteral("Coin")).rect.x(), 10);
    EXPECT_TRUE(atlas.sprite(QStringLiteral("coi")).isNull());
    // Three sprites have the indices 0 to 2, so both 3 and -1 are out of range and give a null
    // sprite.
    EXPECT_TRUE(atlas.at(3).isNull());
    EXPECT_TRUE(atlas.at(-1).isNull());
}

// What an image draws, without a window.
class Drawn : public Panel {
public:
    using Panel::Panel;
    // Adds up the triangles by their cross products, each of which is twice the triangle's area.
    // Taking the absolute value makes the winding irrelevant, but triangles that overlap are
    // counted twice. The qualified calls choose between the mesh of the plain image and that of
    // the panel.
    double area(bool rounded = false) const
    {
        Mesh mesh;
        if (rounded)
            Panel::buildMesh(mesh);
        else
            Image::buildMesh(mesh);
        double twice = 0;
        // Adding to i, rather than subtracting from the unsigned size, keeps an empty mesh from
        // wrapping round.
        for (std::size_t i = 0; i + 2 < mesh.indices.size(); i += 3) {
            const Vertex& a = mesh.vertices[mesh.indices[i]];
            const Vertex& b = mesh.vertices[mesh.indices[i + 1]];
            const Vertex& c = mesh.vertices[mesh.indices[i + 2]];
            twice += std::abs((b.x - a.x) * (c.y - a.y) - (c.x - a.x) * (b.y - a.y));
        }
        return twice / 2;
    }
    QRectF bounds() const
    {
        Mesh mesh;
        Image::buildMesh(mesh);
        QRectF all;
        // Uniting rectangles skips those without any extent, so each vertex gets a thousandth of a
        // unit. The callers' toRect() rounds it away again.
        for (const Vertex& vertex : mesh.vertices)
            all |= QRectF(vertex.x, vertex.y, 1e-3, 1e-3);
        return all;
    }
};

TEST(Image, FillsItsShareOfTheArea)
{
    Drawn image;
    image.setSizeDelta({100, 100});
    for (const auto method : {Image::Horizontal, Image::Vertical, Image::Radial}) {
        image.setFillMethod(method);
        for (const auto origin : {Image::FromBottom, Image::FromRight, Image::FromTop, Image::FromLeft}) {
            image.setFillOrigin(origin);
            for (const bool clockwise : {true, false}) {
                image.setFillClockwise(clockwise);
                // On a square a radial fill is fair at every eighth.
                for (const double amount : {0.0, 0.125, 0.25, 0.5, 0.625, 0.75, 1.0}) {
                    image.setFillAmount(amount);
                    EXPECT_NEAR(image.area(), amount * 10000, 1) << method << origin << clockwise << amount;
                }
            }
        }
    }
    // Amounts above 1 are held at 1.
    image.setFillAmount(7);
    EXPECT_EQ(image.fillAmount(), 1);

    // A quarter from the top, clockwise, is the upper right one; from the left it is the upper left one.
    image.setFillMethod(Image::Radial);
    image.setFillClockwise(true);
    image.setFillAmount(0.25);
    image.setFillOrigin(Image::FromTop);
    // The y axis points down, so the upper right quarter starts at 50, 0.
    EXPECT_EQ(image.bounds().toRect(), QRect(50, 0, 50, 50));
    image.setFillOrigin(Image::FromLeft);
    EXPECT_EQ(image.bounds().toRect(), QRect(0, 0, 50, 50));
    image.setFillClockwise(false);
    // From the left against the clock the fill goes downwards, into the lower left quarter.
    EXPECT_EQ(image.bounds().toRect(), QRect(0, 50, 50, 50));
}

TEST(Image, KeepsTheAspectOrCoversAsAsked)
{
    Drawn image;
    image.setSizeDelta({100, 100});
    image.setSprite(Texture::fromEncoded(png({40, 20})));
    EXPECT_EQ(image.bounds().toRect(), QRect(0, 0, 100, 100));
    image.setKeepAspect(true);
    // A picture of 40 by 20 fits the width at 2.5 times its size, which makes it 50 high and
    // leaves 25 above and below.
    EXPECT_EQ(image.bounds().toRect(), QRect(0, 25, 100, 50));
    image.setShape(Image::Covering);
    // Covering fills the whole area even though keeping the aspect is still switched on.
    EXPECT_EQ(image.bounds().toRect(), QRect(0, 0, 100, 100));
}

TEST(Panel, PointersFallThroughBesideItsRoundCorners)
{
    Panel panel;
    panel.setSizeDelta({100, 60});
    // The corner circles have their centres 30 from the edges. The point 3, 3 is about 38 from the
    // centre at 30, 30 and so falls outside, while 97, 57 lies in the one corner that is left
    // square.
    panel.setRadius(30);
    panel.setRadiusBottomRight(0);
    EXPECT_TRUE(panel.catchesPointer({50, 5}));
    EXPECT_FALSE(panel.catchesPointer({3, 3}));
    EXPECT_FALSE(panel.catchesPointer({97, 3}));
    EXPECT_TRUE(panel.catchesPointer({97, 57}));
    EXPECT_FALSE(panel.catchesPointer({50, 70}));
    panel.setCatchesPointers(false);
    EXPECT_FALSE(panel.catchesPointer({50, 5}));
}

}  // namespace
