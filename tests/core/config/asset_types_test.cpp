/*
 * Checks two small parsers: one splits the path of an asset into bundle, atlas and name, the other
 * reads version numbers and orders them. Tables of texts cover the accepted and the refused forms.
 * A path that cannot be read gives an empty asset, while a version that cannot be read gives no
 * value.
 */
#include "core/assets/asset_types.h"

#include "tests/support/printing.h"

#include <gtest/gtest.h>

using namespace Core;

namespace {

TEST(AssetTypes, APathNamesAPictureOrASpriteInAnAtlas)
{
    const struct {
        const char* path;
        const char* bundle;
        const char* atlas;
        const char* asset;
        EntityType type;
    } cases[] = {
        {"Bundles/a/b", "a", "", "b", EntityType::STANDALONE},
        {"Bundles/a/b.spriteatlas/c", "a", "b.spriteatlas", "c", EntityType::ATLAS},
        {"Bundles/a", "", "", "", EntityType::STANDALONE},
        {"a/b/c/d/e", "", "", "", EntityType::STANDALONE},
        {" ", "", "", "", EntityType::STANDALONE},
    };
    for (const auto& one : cases) {
        SCOPED_TRACE(one.path);
        const AssetType asset = AssetType::fromText(QString::fromLatin1(one.path));
        EXPECT_EQ(asset.Paths.BundleName, QLatin1String(one.bundle));
        EXPECT_EQ(asset.Paths.SpriteAtlasName, QLatin1String(one.atlas));
        EXPECT_EQ(asset.Paths.AssetName, QLatin1String(one.asset));
        EXPECT_EQ(asset.Paths.Type, one.type);
        // A case with an empty bundle is one that must be refused, so the table needs no column
        // for it.
        EXPECT_EQ(asset.IsEmpty(), *one.bundle == 0);
    }
    const SpriteAtlasAssetPathComponent built(QStringLiteral("x"), QStringLiteral("y"), QStringLiteral("z"));
    EXPECT_EQ(built.FullPath, QLatin1String("Bundles/x/y.spriteatlas/z"));
    // Built from parts, the atlas keeps its bare name and the path alone gets the ending; parsed
    // from a path, as above, the name includes it.
    EXPECT_EQ(built.SpriteAtlasName, QLatin1String("y"));
    // The slash adds a fourth part to the path whose third is no sprite atlas, so it is refused.
    EXPECT_TRUE(AssetType(AssetPathComponent(QStringLiteral("x"), QStringLiteral("y/z"))).IsEmpty());
}

TEST(AssetTypes, VersionsHaveTwoToFourNumbersAndAMissingOneIsLower)
{
    // One number, none, five, a letter, a minus sign, a missing last number, a space, and a number
    // too large for an int.
    for (const char* bad : {"2", "", "1.2.3.4.5", "1.x", "1.-2", "1.", "1. 2", "1.99999999999"})
        EXPECT_FALSE(parseVersion(QString::fromLatin1(bad))) << bad;
    const auto version = [](const char* text) { return parseVersion(QString::fromLatin1(text)).value(); };
    // 2.0 and 2.0.0 are not equal: where one version ends and the other goes on, the shorter is
    // lower.
    EXPECT_LT(version("2.0"), version("2.0.0"));
    EXPECT_LT(version("1.9"), version("1.10"));
    // The first number that differs decides, whatever follows it.
    EXPECT_LT(version("1.2.9.9"), version("1.3"));
    EXPECT_EQ(version("1.02.3"), version("1.2.3"));
    EXPECT_NE(version("1.2.3"), version("1.2.4"));
}

}  // namespace
