/*
 * Takes apart the slash-separated paths that name pictures, puts them together from names, and
 * reads version numbers. The constructors from names build a path and pass it to those from a
 * path, so one check decides for both. A refused path throws nothing: it leaves the parts null.
 */
#include "core/assets/asset_types.h"

#include <QStringList>

namespace Core {
namespace {

const QString ROOT = QStringLiteral("Bundles");
const QString ATLAS_EXTENSION = QStringLiteral(".spriteatlas");

// The count must match exactly, so no path is both a plain asset and a sprite in an atlas.
bool hasSeparators(const QString& path, int count) { return !path.trimmed().isEmpty() && path.count(u'/') == count; }

}  // namespace

bool AssetPathComponent::IsValidPath(const QString& path) { return hasSeparators(path, 2); }

AssetPathComponent::AssetPathComponent(const QString& path)
{
    if (!IsValidPath(path))
        return;
    RootName = path.section(u'/', 0, 0);
    BundleName = path.section(u'/', 1, 1);
    AssetName = path.section(u'/', 2, 2);
    FullPath = path;
}

// A slash within a name is refused by the count: the bundle "a/b" gives three slashes instead of
// two, and all parts stay null.
AssetPathComponent::AssetPathComponent(const QString& bundleName, const QString& assetName)
    : AssetPathComponent(ROOT + u'/' + bundleName + u'/' + assetName)
{
}

bool SpriteAtlasAssetPathComponent::IsValidPath(const QString& path) { return hasSeparators(path, 3); }

SpriteAtlasAssetPathComponent::SpriteAtlasAssetPathComponent(const QString& path)
{
    if (!IsValidPath(path))
        return;
    RootName = path.section(u'/', 0, 0);
    BundleName = path.section(u'/', 1, 1);
    SpriteAtlasName = path.section(u'/', 2, 2);
    AssetName = path.section(u'/', 3, 3);
    FullPath = path;
    Type = EntityType::ATLAS;
}

SpriteAtlasAssetPathComponent::SpriteAtlasAssetPathComponent(const QString& bundleName, const QString& spriteAtlasName,
                                                             const QString& assetName)
    : SpriteAtlasAssetPathComponent(ROOT + u'/' + bundleName + u'/' + spriteAtlasName + ATLAS_EXTENSION + u'/'
                                    + assetName)
{
    // The path gave "icons.spriteatlas" here; the bare "icons" replaces it. After a refused path
    // the type is still STANDALONE, and the name stays null like the rest.
    if (Type == EntityType::ATLAS)
        SpriteAtlasName = spriteAtlasName;
}

AssetType AssetType::fromText(const QString& path)
{
    if (SpriteAtlasAssetPathComponent::IsValidPath(path))
        return SpriteAtlasAssetPathComponent(path);
    return AssetPathComponent(path);
}

// FullName keeps the text even when it is no valid path and the other parts stay empty.
BundleType::BundleType(const QString& fullName) : FullName(fullName)
{
    const AssetType parts = AssetType::fromText(fullName);
    RootName = parts.Paths.RootName;
    BundleName = parts.Paths.BundleName;
    EntityName = parts.Paths.AssetName;
    Type = parts.Paths.Type;
}

std::optional<QVersionNumber> parseVersion(const QString& text)
{
    const QStringList parts = text.split(u'.');
    if (parts.size() < 2 || parts.size() > 4)
        return std::nullopt;
    QList<int> numbers;
    for (const QString& part : parts) {
        bool isNumber = false;
        numbers += part.toInt(&isNumber);
        // toInt also takes a sign or spaces, as in "+1", hence the look at the first character. An
        // empty part, as in "1..2", has failed as a number before front() is reached.
        if (!isNumber || !part.front().isDigit())
            return std::nullopt;
    }
    return QVersionNumber(numbers);
}

}  // namespace Core
