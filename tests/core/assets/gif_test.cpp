/*
 * Builds tiny GIF files in memory and checks how they are decoded, played and replaced along with
 * their bundle. Each frame is a single pixel in one of four colours, so a played animation can be
 * written as a row of digits such as "123". Tests feed the bytes to the converter directly, or
 * write them into the art folder and pack them, and then compare the digits with what the image
 * shows.
 */
#include "core/assets/gif_image.h"
#include "tests/core/assets/artwork.h"

using Core::GifConverter;
using Core::GifImage;
using TestSupport::expectLog;

namespace {

struct Frame {
    int colour;  // 0 to 3: black, red, green, blue
    int delay;   // hundredths of a second
};
const char* const COLOURS[] = {"#000000", "#ff0000", "#00ff00", "#0000ff"};

// An animation of one pixel.
QByteArray gif(const std::vector<Frame>& frames, const QByteArray& size = QByteArray("\1\0\1\0", 4))
{
    QByteArray bytes = "GIF89a" + size + QByteArray("\x91\0\0", 3) + QByteArray::fromHex("000000ff000000ff000000ff");
    bytes += QByteArray("\x21\xfe\x02hi\0", 6);  // a comment
    for (const auto& [colour, delay] : frames) {
        // The codes are packed from the lowest bit up. For colour 2 that is 4 + 16 + 320 = 340, or
        // 0x154, written as the bytes 54 and 01.
        const int codes = 4 | colour << 3 | 5 << 6;  // clear, the pixel, end: three bits each
        // The delay takes two bytes, the low one first, as do the width and height in the size
        // argument.
        bytes += QByteArray::fromHex("21f90400") + char(delay & 0xff) + char(delay >> 8) + QByteArray(2, '\0');
        bytes += QByteArray::fromHex("2c0000000001000100000202") + char(codes & 0xff) + char(codes >> 8) + '\0';
    }
    return bytes + ';';
}

class GifTest : public TestSupport::ArtworkTest {
protected:
    // The numbers of the colours that the image shows, whenever they change.
    QString play(const Engine::Image* image, double seconds)
    {
        QString seen;
        // Looks every hundredth of a second and adds a digit when the colour differs from the last
        // one. A colour that is not in the table appears as 4, so it spoils the comparison.
        for (double time = 0; time < seconds; time += 0.01) {
            frame(0.01);
            const auto colour = std::find(std::begin(COLOURS), std::end(COLOURS), colourOf(image->sprite()));
            const QChar digit = QLatin1Char(char('0' + (colour - std::begin(COLOURS))));
            if (!seen.endsWith(digit))
                seen += digit;
        }
        return seen;
    }
};

TEST_F(GifTest, DecodesEachAnimationOnce)
{
    const QString name = QStringLiteral("decoded");
    const auto first = GifConverter::LoadGifSprite(name, gif({{1, 5}, {2, 0}, {3, 1}}), false);
    ASSERT_TRUE(first);
    // A delay of 5 hundredths is kept, while 0 and 1 are both played as a tenth of a second.
    EXPECT_EQ(first->Delays, (std::vector<float>{0.05F, 0.1F, 0.1F}));
    for (std::size_t i = 0; i < 3; ++i)
        EXPECT_EQ(colourOf(first->Frames[i]), QLatin1String(COLOURS[i + 1]));
    // The name alone finds the earlier animation; the bytes are not read, or this text would be
    // refused.
    EXPECT_EQ(GifConverter::LoadGifSprite(name, "not looked at", false), first);

    // The sizes are low byte first: 01 20 is 0x2001, or 8193 pixels. The fourth has five frames of
    // 4096 x 4096, nearly 84 million pixels together, and the last has 5000 frames of one pixel:
    // many pixels and many frames are both refused.
    const std::pair<QByteArray, const char*> refused[] = {
        {"no picture", "GIF decoded: it is no GIF"},
        {gif({}), "GIF decoded: Unable to read"},
        {gif({{1, 5}}, QByteArray("\x01\x20\x01\0", 4)), "8193 x 1 pixels"},
        {gif(std::vector<Frame>(5, {1, 5}), QByteArray("\0\x10\0\x10", 4)), "too many frames"},
        {gif(std::vector<Frame>(5000, {1, 5})), "too many frames"},
    };
    for (const auto& [bytes, line] : refused) {
        expectLog(QString::fromLatin1(line));
        // The last argument asks for a new decoding in spite of the known name. A failure gives
        // null but leaves the earlier animation in place, as the check after the loop shows.
        EXPECT_FALSE(GifConverter::LoadGifSprite(name, bytes, true));
    }
    EXPECT_EQ(GifConverter::LoadGifSprite(name, {}, false), first);
    EXPECT_NE(GifConverter::LoadGifSprite(name, gif({{1, 5}}), true), first);
}

TEST_F(GifTest, Plays)
{
    Engine::Image* const image = layout("Image { components: GifImage {} }");
    auto* const player = image->get<GifImage>();
    player->Initialize(GifConverter::LoadGifSprite(QStringLiteral("played"), gif({{1, 10}, {2, 10}, {3, 10}}), false));
    EXPECT_EQ(play(image, 0.75), QStringLiteral("123123"));

    player->Pause();
    EXPECT_EQ(play(image, 0.5), QStringLiteral("3"));
    player->Play();
    // Goes on from the frame at which it was paused, so the row begins with 3 and not with 1.
    EXPECT_EQ(play(image, 0.3), QStringLiteral("3123"));

    player->Stop();
    EXPECT_FALSE(image->isActive());
    // Stop() hides the image; Pause() on a stopped animation brings it back without playing.
    player->Pause();
    EXPECT_TRUE(image->isActive());
    player->Stop();
    player->PlayOneShot();
    EXPECT_TRUE(image->isActive());
    // The leading 3 is the picture left from before. One round of 123 follows, and the rest of the
    // two seconds changes nothing.
    EXPECT_EQ(play(image, 2), QStringLiteral("3123"));
    EXPECT_FALSE(player->IsPlaying());
}

TEST_F(GifTest, FollowsItsBundle)
{
    // Written before ship(), which packs what is in the art folder at that moment.
    write(QStringLiteral("art/town/lamp.gif"), gif({{1, 10}, {2, 10}, {3, 10}}));
    ship(RED);
    loadShipped();
    Engine::Image* const lamp =
        layout("Image { components: [GifImage {}, GifBundleLoader { fullName: 'Bundles/town/lamp.gif' }] }");
    EXPECT_EQ(play(lamp, 0.25), QStringLiteral("12"));

    // The new animation is blue alone, so a row of just 3 shows that the lamp dropped the old
    // frames without being laid out again.
    write(QStringLiteral("art/town/lamp.gif"), gif({{3, 10}}));
    pack(SERVED, GREEN);
    refresh();
    EXPECT_EQ(play(lamp, 0.3), QStringLiteral("3"));

    expectLog(QStringLiteral("Bundle:Bundles/town -> no gif:post.gif"));
    layout("Image { components: [GifImage {}, GifBundleLoader { fullName: 'Bundles/town/post.gif' }] }");
    EXPECT_TRUE(
        reports.value(0).startsWith(QStringLiteral("ASSET EXCEPTION -> TYPE: NULL_GIF, BUNDLE:Bundles/town, ")));
}

}  // namespace
