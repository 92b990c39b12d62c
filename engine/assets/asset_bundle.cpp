/*
 * Opens a bundle file and hands out its assets by loose names. mount() maps or reads the file,
 * lists its assets, indexes every name they answer to and reads the extra display data for
 * pictures. Each load() then finds an asset of its kind through that index and decodes it on
 * demand; textures and atlases are kept for the next request. Contents are views into the bundle's
 * bytes, so these and the file must stay until unload() has dropped everything that points into
 * them.
 */
#include "engine/assets/asset_bundle.h"

#include "engine/assets/atlas_file.h"
#include "engine/json/json.h"

#include <QFileInfo>

namespace Engine {
namespace {

// Assets lie in one folder of the bundle, beside what the bundle says of them.
const QString ASSETS = QStringLiteral("assets/");
// Holds border, pivot and scale for single pictures. It lies beside the assets folder, so it isn't
// listed as an asset.
const QString LOOKS = QStringLiteral("pictures.json");
const QString ATLAS = QStringLiteral("spriteatlas");
// Pictures that atlases are cut from. mount() leaves them out of the asset names, and only the
// atlas code asks for them, by their path below the assets folder.
const QString PAGES = QStringLiteral("pages/");

Sprite toSprite(const AtlasFile::Entry& entry, const Texture& page)
{
    Sprite sprite(page, entry.Name);
    // Clipped to the rect the sprite starts with: within 0, 0, 100, 100 an entry of 90, 0, 20, 10
    // becomes 90, 0, 10, 10. A list of any other length than four leaves the default, as with
    // border and pivot below.
    if (entry.Rect.size() == 4)
        sprite.rect = QRectF(entry.Rect[0], entry.Rect[1], entry.Rect[2], entry.Rect[3]) & sprite.rect;
    if (entry.Border.size() == 4)
        sprite.border = QMarginsF(entry.Border[0], entry.Border[1], entry.Border[2], entry.Border[3]);
    if (entry.Pivot.size() == 2)
        sprite.pivot = QPointF(entry.Pivot[0], entry.Pivot[1]);
    if (entry.PixelsPerUnit > 0)
        sprite.pixelsPerUnit = entry.PixelsPerUnit;
    return sprite;
}

// All names by which an asset can be asked for.
QStringList namesOf(const QString& asset)
{
    const QFileInfo file(asset);
    const QString folder = file.path() == QLatin1String(".") ? QString() : file.path() + u'/';
    // "Icons/Coin.png" answers to icons/coin.png, icons/coin, coin.png and coin.
    QStringList names{asset, folder + file.completeBaseName(), file.fileName(), file.completeBaseName()};
    for (QString& name : names)
        name = name.toLower();
    // Without a folder the names repeat: "coin.png" would yield coin.png and coin twice each, and
    // the index would list the asset twice.
    names.removeDuplicates();
    return names;
}

void report(const QString& bundle, const QString& asset, const QString& error)
{
    qCritical("Bundle %s, %s: %s", qUtf8Printable(bundle), qUtf8Printable(asset), qUtf8Printable(error));
}

}  // namespace

std::shared_ptr<AssetBundle> AssetBundle::mount(const QString& path, const QString& name, const QString& hash)
{
    std::shared_ptr<AssetBundle> bundle(new AssetBundle);
    bundle->m_name = name;
    bundle->m_hash = hash;
    if (!bundle->open(path))
        return nullptr;
    for (const QString& file : bundle->m_files.keys()) {
        if (file.startsWith(ASSETS) && !file.startsWith(ASSETS + PAGES))
            bundle->m_assets += file.mid(ASSETS.size());
    }
    // Sorted before the index is built, so assets that share a name stand in it in that order and
    // find() gives the same one every time.
    bundle->m_assets.sort();
    for (const QString& asset : std::as_const(bundle->m_assets)) {
        for (const QString& known : namesOf(asset))
            bundle->m_byName[known] += asset;
    }
    // A faulty description is reported but doesn't stop the mount; the pictures then keep their
    // default look.
    bundle->readLooks();
    return bundle;
}

bool AssetBundle::open(const QString& path)
{
    auto file = std::make_unique<QFile>(path);
    if (!file->open(QIODevice::ReadOnly))
        return false;
    // Files inside a phone's package cannot be mapped.
    if (const uchar* const mapped = file->map(0, file->size()))
        m_bytes = QByteArray::fromRawData(reinterpret_cast<const char*>(mapped), file->size());
    else
        m_bytes = file->readAll();
    const std::optional<BundleFiles> files = readBundle(m_bytes);
    if (!files)
        return false;
    // Members that mark success are set last. The file object has to be kept although all is read
    // through m_bytes, because destroying it ends the mapping; it is also what isLoaded() looks
    // at.
    m_files = *files;
    m_file = std::move(file);
    return true;
}

AssetBundle::~AssetBundle() { unload(); }

// Can be called repeatedly, and the destructor does so. Textures are destroyed first, which
// empties the copies callers hold; the bytes and the file go last, since the file table points
// into them. Name and hash stay readable.
void AssetBundle::unload()
{
    if (!isLoaded())
        return;
    for (auto& [asset, texture] : m_textures)
        texture.destroy();
    m_textures.clear();
    m_atlases.clear();
    m_sprites.clear();
    m_assets.clear();
    m_byName.clear();
    m_files.clear();
    m_bytes.clear();
    m_file.reset();
}

AssetBundle::Kind AssetBundle::kindOf(const QString& asset)
{
    static const QStringList pictures{QStringLiteral("png"), QStringLiteral("jpg"), QStringLiteral("jpeg")};
    const QString extension = QFileInfo(asset).suffix().toLower();
    return extension == ATLAS ? Kind::Atlas : pictures.contains(extension) ? Kind::Picture : Kind::File;
}

QString AssetBundle::find(const QString& name, Kind kind) const
{
    // Different assets may share a short name: "coin" can mean coin.png and coin.json, and the
    // kind tells them apart. Between a/coin.png and b/coin.png the first in sorted order wins, so
    // the other needs its folder.
    for (const QString& asset : m_byName.value(name.toLower())) {
        if (kindOf(asset) == kind)
            return asset;
    }
    return {};
}

QByteArray AssetBundle::content(const QString& asset) const
{
    // A missing asset gives an empty array, which the decoders then have to reject.
    const QByteArrayView bytes = m_files.value(ASSETS + asset);
    return QByteArray::fromRawData(bytes.data(), bytes.size());
}

Texture AssetBundle::texture(const QString& asset)
{
    const auto found = m_textures.find(asset);
    // An empty texture in the store doesn't count as found. A picture that failed is thus decoded,
    // and reported, again on each request.
    if (found != m_textures.end() && !found->second.isNull())
        return found->second;
    QString error;
    const Texture texture = Texture::fromPacked(content(asset), &error);
    if (texture.isNull())
        report(m_name, asset, error);
    m_textures[asset] = texture;
    return texture;
}

void AssetBundle::readLooks()
{
    const auto file = readJson<AtlasFile>(m_files.value(LOOKS));
    if (file.error)
        report(m_name, LOOKS, file.error->toString());
    // Made without a texture, as only border, pivot and scale are taken from these later. The key
    // is the entry's name.
    for (const AtlasFile::Entry& entry : file.value.value_or(AtlasFile()).Sprites)
        m_sprites[entry.Name] = toSprite(entry, {});
}

template <>
std::optional<Texture> AssetBundle::load(const QString& name)
{
    const QString asset = find(name, Kind::Picture);
    const Texture found = asset.isEmpty() ? Texture() : texture(asset);
    return found.isNull() ? std::nullopt : std::optional(found);
}

template <>
std::optional<Sprite> AssetBundle::load(const QString& name)
{
    const QString asset = find(name, Kind::Picture);
    const Texture picture = asset.isEmpty() ? Texture() : texture(asset);
    if (picture.isNull())
        return {};
    Sprite sprite(picture, QFileInfo(asset).completeBaseName());
    // Looked up by the full asset path, so an entry's name must match it in folder, extension and
    // letter case. The rect isn't copied, as the sprite is the whole picture.
    if (const auto look = m_sprites.find(asset); look != m_sprites.end()) {
        sprite.border = look->second.border;
        sprite.pivot = look->second.pivot;
        sprite.pixelsPerUnit = look->second.pixelsPerUnit;
    }
    return sprite;
}

template <>
std::optional<SpriteAtlas> AssetBundle::load(const QString& name)
{
    const QString asset = find(name, Kind::Atlas);
    if (asset.isEmpty())
        return {};
    if (const auto known = m_atlases.find(asset); known != m_atlases.end())
        return known->second;
    const auto file = readJson<AtlasFile>(content(asset));
    // Nothing is stored on failure, so the next request reads the file again.
    if (!file.value) {
        report(m_name, asset, file.error ? file.error->toString() : QStringLiteral("it is empty"));
        return {};
    }
    std::vector<Texture> pages;
    // A page that fails to load still takes its place as an empty texture, or the page numbers of
    // the entries would point to the wrong pictures.
    for (const QString& page : file.value->Pages)
        pages.push_back(texture(page));
    SpriteAtlas atlas;
    for (const AtlasFile::Entry& entry : file.value->Sprites) {
        // With two pages, 0 and 1 are accepted, while -1 and 2 drop the entry and keep the rest of
        // the atlas.
        if (entry.Page >= 0 && entry.Page < int(pages.size()))
            atlas.add(toSprite(entry, pages[std::size_t(entry.Page)]));
    }
    return m_atlases[asset] = atlas;
}

template <>
std::optional<QByteArray> AssetBundle::load(const QString& name)
{
    const QString asset = find(name, Kind::File);
    if (asset.isEmpty())
        return {};
    // It may be kept longer than the bundle.
    QByteArray bytes = content(asset);
    // content() only points into the bundle; this makes the copy that the caller owns.
    bytes.detach();
    return bytes;
}

}  // namespace Engine
