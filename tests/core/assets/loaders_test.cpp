/*
 * Checks how pictures reach images, either named in a layout or asked for in code through a
 * loader, and that they follow their bundle when it is updated. The fixture starts with the
 * shipped red bundle loaded, and update() brings in the green one through a refresh. The tests
 * also cover missing pictures, with their log lines and reports, the borders of sliced images, and
 * the lookup of built-in picture names.
 */
#include "core/assets/runtime_texture_bundle_loader.h"
#include "tests/core/assets/artwork.h"

using Core::AssetPathComponent;
using Core::AssetType;
using Core::RuntimeTextureBundleLoader;
using Engine::Image;
using TestSupport::expectLog;

namespace {

class LoadersTest : public TestSupport::ArtworkTest {
protected:
    LoadersTest()
    {
        ship(RED);
        loadShipped();
    }
    // Serves a green bundle and lets the refresh fetch it, while images made earlier stay in the
    // scene.
    void update()
    {
        pack(SERVED, GREEN);
        refresh();
    }
};

TEST_F(LoadersTest, PicturesOnTheScreenFollowTheirBundle)
{
    Image* const star = layout("Image { picture: 'town/star' }");
    Image* const rug = layout("Image { picture: 'town/rug' }");
    Image* const chosen = layout("Image { components: RuntimeTextureBundleLoader {} }");
    auto* const loader = chosen->get<RuntimeTextureBundleLoader>();
    EXPECT_TRUE(loader->LoadSprite(AssetType::Sprite(TOWN, QStringLiteral("star"))));
    for (const Image* image : {star, rug, chosen})
        EXPECT_EQ(colourOf(image->sprite()), RED);

    // The same loader once more, so that it listens once; then a destroyed one, which listens no longer.
    EXPECT_TRUE(loader->LoadSprite(TOWN, QStringLiteral("rug.png")));
    int shown = 0;
    // Connected after both loads, so it counts just what the update does. A listener left over
    // from the first load would make it 2.
    QObject::connect(chosen, &Image::spriteChanged, [&] { ++shown; });
    Image* const gone = layout("Image { components: RuntimeTextureBundleLoader {} }");
    EXPECT_TRUE(gone->get<RuntimeTextureBundleLoader>()->LoadSprite(TOWN, TOWN, QStringLiteral("star")));
    // Destroyed before the update: if its loader were still listening, the change would reach an
    // object that is gone.
    gone->destroy();
    update();
    for (const Image* image : {star, rug, chosen})
        EXPECT_EQ(colourOf(image->sprite()), GREEN);
    EXPECT_EQ(shown, 1);
}

TEST_F(LoadersTest, AMissingPictureIsReportedAndTheOneBeforeItStays)
{
    auto* const image = layout("Image { objectName: 'sign'; components: RuntimeTextureBundleLoader {} }");
    auto* const loader = image->get<RuntimeTextureBundleLoader>();
    ASSERT_TRUE(loader->LoadSprite(TOWN, QStringLiteral("rug")));
    // A reference, the log line it must cause, and part of the report. Three of the cases are
    // logged without a report: no type, an unknown bundle and an empty name.
    const struct {
        AssetType reference;
        const char* line;
        const char* report;
    } cases[] = {
        {AssetType(), "sign: Bundle type not loaded!", ""},
        {AssetPathComponent(QStringLiteral("village"), QStringLiteral("a")), "No bundle found with name: village", ""},
        {AssetPathComponent(TOWN, QStringLiteral("a")), "Bundle:Bundles/town -> no texture:a",
         "ASSET EXCEPTION -> TYPE: NULL_TEXTURE, BUNDLE::Bundles/town, ASSET:a, MESSAGE: Bundle:Bundles/town -> no "
         "texture:a"},
        {AssetType::Sprite(TOWN, QStringLiteral("a")), "Bundle:Bundles/town, Sprite atlas: town -> no sprite: a",
         "ASSET EXCEPTION -> TYPE: NULL_SPRITE, BUNDLE:Bundles/town/town, ASSET:a"},
        {AssetPathComponent(TOWN, QString()), "No entity name set up: Bundles/town/!", ""},
    };
    // A second line that belongs to the unknown bundle "village", so it is expected once, outside
    // the loop.
    expectLog(QStringLiteral("Could not get bundle with path village, will not load sprite"));
    for (const auto& [reference, line, report] : cases) {
        expectLog(QString::fromLatin1(line));
        reports.clear();
        EXPECT_FALSE(loader->LoadSprite(reference)) << line;
        EXPECT_TRUE(reports.join(u' ').contains(QLatin1String(report))) << reports.join(u' ').toStdString();
        // Checks both directions: a report where one is expected, and none where the text is
        // empty.
        EXPECT_EQ(reports.isEmpty(), !*report) << line;
        // The red rug loaded at the start must survive each failure, so the image never turns
        // blank.
        EXPECT_EQ(colourOf(image->sprite()), RED);
    }
}

TEST_F(LoadersTest, APictureThatALayoutNamesAndItsBundleLacksIsReported)
{
    expectLog(QStringLiteral("there is no picture 'town/moon'"));
    layout("Image { picture: 'town/moon' }");
    // Exactly one report, although no loader was called from code: the picture named in the layout
    // takes the same road.
    ASSERT_EQ(reports.size(), 1);
    EXPECT_TRUE(reports.first().contains(QStringLiteral("TYPE: NULL_SPRITE, BUNDLE:Bundles/town, ASSET:moon")));
}

TEST_F(LoadersTest, BordersOfSlicedImagesKeepTheirProportion)
{
    // The rug is 8 x 8, so the multiplier is 8 divided by the height: 8 / 16 = 0.5 and 8 / 8 = 1.
    // For height 1 that would be 8, but 3.5 is expected.
    for (const auto& [height, multiplier] :
         std::vector<std::pair<const char*, double>>{{"16", 0.5}, {"1", 3.5}, {"8", 1}}) {
        auto* const image = layout(QByteArray("Image { shape: Image.Sliced; width: 8; height: ") + height
                                   + "; components: RuntimeTextureBundleLoader {} }");
        EXPECT_TRUE(image->get<RuntimeTextureBundleLoader>()->LoadSprite(TOWN, QStringLiteral("rug")));
        EXPECT_EQ(image->borderMultiplier(), multiplier) << height;
    }
}

TEST_F(LoadersTest, BuiltInPicturesAreKnownByTheirNames)
{
    using Core::AssetRetriever;
    EXPECT_FALSE(AssetRetriever::IsAsset(QStringLiteral("star"))) << "nobody has asked for the atlas yet";
    // Laying out this image loads the atlas, and from then on its names are known.
    layout("Image { picture: 'town/star' }");
    EXPECT_TRUE(AssetRetriever::IsAsset(QStringLiteral("star")));
    // Folder and ending do not count, so "people/star.png" is looked up as "star". In the list
    // below neither "a" nor "fox" is in the atlas, and an empty name is never an asset.
    EXPECT_TRUE(AssetRetriever::IsAsset(QStringLiteral("people/star.png")));
    for (const char* name : {"", "a", "https://pictures/people/fox.png"})
        EXPECT_FALSE(AssetRetriever::IsAsset(QString::fromLatin1(name))) << name;
}

}  // namespace
