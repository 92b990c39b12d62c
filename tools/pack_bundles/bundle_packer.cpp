/*
 * Turns a folder of artwork into one bundle file, and lists packed bundles in a table. packBundle
 * draws the sprites and the plain pictures as the index says, checks the index's names against
 * them and gathers the results in Contents, whose pack() comes last because it packs what was
 * added before. writeVersionTable reads finished bundles from the disk, so it has to run after
 * they are packed. Fixed orders throughout keep the bytes the same for the same input.
 */
#include "tools/pack_bundles/bundle_packer.h"

#include "engine/async/main_loop.h"
#include "engine/device/files.h"
#include "engine/json/json.h"
#include "tools/pack_bundles/atlas_packer.h"

#include <QBuffer>
#include <QCryptographicHash>
#include <QDir>
#include <QProcess>
#include <QTemporaryDir>

using Engine::AtlasFile;
using Engine::Error;

namespace {

const QString INDEX = QStringLiteral("index.json");
const QString TABLE = QStringLiteral("version.json");

// One bundle's row in the table: the MD5 of its bytes in hex, and the date and versions copied
// from its index.
struct TableEntry {
    QString Hash;
    QString CreatedAt;
    QString MinVersion;
    QString MaxVersion;
    static void Fields(auto& model, auto& field)
    {
        field("Hash", model.Hash);
        field("CreatedAt", model.CreatedAt);
        field("MinVersion", model.MinVersion);
        field("MaxVersion", model.MaxVersion);
    }
};

void write(const QString& path, const QByteArray& bytes)
{
    if (const QString error = Engine::writeFileNow(path, bytes); !error.isEmpty())
        throw Error(path + QStringLiteral(": ") + error);
}

QByteArray read(const QString& path)
{
    const Engine::FileContent content = Engine::readFileNow(path);
    if (!content.isRead())
        throw Error(path + QStringLiteral(": ") + content.error);
    return content.bytes;
}

QByteArray toPng(const QImage& image)
{
    QByteArray bytes;
    QBuffer buffer(&bytes);
    buffer.open(QIODevice::WriteOnly);
    image.save(&buffer, "PNG");
    return bytes;
}

// The files of a bundle, gathered in a folder that Qt's resource compiler then packs.
class Contents {
public:
    // The name is a path within the bundle. A second file of the same name throws instead of
    // replacing the first: in a folder "icons" with sprites, a file icons.spriteatlas would clash
    // with the atlas made here.
    void add(const QString& name, const QByteArray& bytes)
    {
        if (m_names.contains(name))
            throw Error(QStringLiteral("There are two files for '%1'").arg(name));
        m_names += name;
        write(m_folder.filePath(name), bytes);
    }

    void pack(const QString& bundle)
    {
        // Makes the list independent of the order in which the files were added.
        m_names.sort();
        QString list = QStringLiteral("<RCC><qresource>\n");
        // The list is XML, so a name such as a&b.gif must be escaped.
        for (const QString& name : std::as_const(m_names))
            list += QStringLiteral("<file>%1</file>\n").arg(name.toHtmlEscaped());
        list += QStringLiteral("</qresource></RCC>\n");
        // Written past add(), so that the list does not become a file of the bundle itself.
        write(m_folder.filePath(QStringLiteral("bundle.qrc")), list.toUtf8());
        QProcess compiler;
        // The list and the output are given to the compiler by names relative to this folder.
        compiler.setWorkingDirectory(m_folder.path());
        compiler.setProcessChannelMode(QProcess::MergedChannels);
        // Later formats hold the files' times, which differ from checkout to checkout.
        compiler.start(QStringLiteral(RESOURCE_COMPILER),
                       {QStringLiteral("--binary"), QStringLiteral("--format-version"), QStringLiteral("1"),
                        QStringLiteral("--no-compress"), QStringLiteral("-o"), QStringLiteral("packed"),
                        QStringLiteral("bundle.qrc")});
        // waitForFinished() is also false when the compiler could not be started, or by default
        // after 30 seconds.
        if (!compiler.waitForFinished() || compiler.exitCode() != 0)
            throw Error(QStringLiteral("The resource compiler failed: ") + QString::fromUtf8(compiler.readAll()));
        // The target is written only now, so a failed compiler leaves an earlier bundle as it was.
        write(bundle, read(m_folder.filePath(QStringLiteral("packed"))));
    }

private:
    // Removed from the disk together with this object, also when an error is thrown on the way.
    QTemporaryDir m_folder;
    QStringList m_names;
};

// Upper and lower case matter: star.SVG is no picture here.
bool isPicture(const QString& name)
{
    return name.endsWith(QLatin1String(".svg")) || name.endsWith(QLatin1String(".png"))
           || name.endsWith(QLatin1String(".jpg"));
}

// Sorted by name, since the order of the file system may differ between machines. A folder that
// does not exist gives an empty list, which is why "plain" may be missing.
QStringList filesOf(const QString& folder) { return QDir(folder).entryList(QDir::Files, QDir::Name); }

QList<DrawnPicture> drawAll(const QString& folder, const BundleIndex& index)
{
    QList<DrawnPicture> pictures;
    for (const QString& file : filesOf(folder)) {
        if (!isPicture(file))
            continue;
        pictures += drawPicture(folder + u'/' + file, index);
        // The ending is not part of the name, so star.jpg directly followed by star.png throws
        // here.
        if (pictures.size() > 1 && pictures.last().name == pictures[pictures.size() - 2].name)
            throw Error(QStringLiteral("%1 has two pictures '%2'").arg(folder, pictures.last().name));
    }
    return pictures;
}

void addAtlas(Contents& contents, const QString& name, const QList<DrawnPicture>& pictures)
{
    PackedAtlas atlas = packAtlas(pictures);
    for (qsizetype i = 0; i < atlas.pages.size(); ++i) {
        // The atlas names its pages without the "assets/" they are stored under: the first page of
        // "icons" is pages/icons.0.png in the table and assets/pages/icons.0.png in the bundle.
        // The names must be complete before the table is written below.
        atlas.file.Pages += QStringLiteral("pages/%1.%2.png").arg(name).arg(i);
        contents.add(QStringLiteral("assets/") + atlas.file.Pages.last(), toPng(atlas.pages[i]));
    }
    contents.add(QStringLiteral("assets/%1.spriteatlas").arg(name), Engine::writeJson(atlas.file));
}

void addPlain(Contents& contents, const QList<DrawnPicture>& pictures)
{
    // Borrows the atlas format for border, pivot and scale only; Page and Rect are not set, as
    // each picture is a file by itself. The names here carry the ending: rug.svg is listed as
    // rug.png.
    AtlasFile looks;
    for (const DrawnPicture& picture : pictures) {
        const QString asset = picture.name + QStringLiteral(".png");
        contents.add(QStringLiteral("assets/") + asset, toPng(picture.image));
        looks.Sprites += AtlasFile::Entry{.Name = asset,
                                          .Border = picture.look.Border,
                                          .Pivot = picture.look.Pivot,
                                          .PixelsPerUnit = picture.look.PixelsPerUnit};
    }
    contents.add(QStringLiteral("pictures.json"), Engine::writeJson(looks));
}

}  // namespace

void packBundle(const QString& folder, const QString& bundle)
{
    if (!QFileInfo(folder).isDir())
        throw Error(QStringLiteral("There is no folder ") + folder);
    const BundleIndex index = BundleIndex::ofFolder(folder);
    QList<DrawnPicture> sprites = drawAll(folder, index);
    for (const auto& [name, emoji] : index.Emoji)
        sprites += drawEmoji(name, emoji, index);
    const QList<DrawnPicture> plain = drawAll(folder + QStringLiteral("/plain"), index);

    const auto isNamed = [](const QList<DrawnPicture>& pictures, const QString& name) {
        return std::any_of(pictures.begin(), pictures.end(), [&](const DrawnPicture& p) { return p.name == name; });
    };
    // A misspelt name in the index would otherwise go unnoticed, its settings being applied to
    // nothing. Emoji count as sprites here.
    for (const auto& [name, look] : index.Pictures) {
        if (!isNamed(sprites, name) && !isNamed(plain, name))
            throw Error(QStringLiteral("%1/%2 names a picture '%3' that is not there").arg(folder, INDEX, name));
    }
    // With the order [a, b], a ranks 0, b 1 and all others 2. A name in the order that no sprite
    // bears changes nothing.
    const auto rank = [&](const DrawnPicture& picture) {
        const qsizetype place = index.Order.indexOf(picture.name);
        return place < 0 ? index.Order.size() : place;
    };
    // Stable, so sprites of equal rank stay as they were: pictures by file name, then the emoji.
    std::stable_sort(sprites.begin(), sprites.end(), [&](const auto& a, const auto& b) { return rank(a) < rank(b); });

    Contents contents;
    if (!sprites.isEmpty())
        addAtlas(contents, QFileInfo(folder).fileName(), sprites);
    if (!plain.isEmpty())
        addPlain(contents, plain);
    // The index steers the packing and does not go into the bundle. Files in "plain" that are no
    // pictures are not taken along either.
    for (const QString& file : filesOf(folder)) {
        if (!isPicture(file) && file != INDEX)
            contents.add(QStringLiteral("assets/") + file, read(folder + u'/' + file));
    }
    contents.pack(bundle);
}

void writeVersionTable(const QString& art, const QString& packed)
{
    Engine::OrderedMap<TableEntry> table;
    for (const QString& name : filesOf(packed)) {
        // The table of an earlier run lies among the bundles and would be taken for one that has
        // lost its folder.
        if (name == TABLE)
            continue;
        // A bundle is matched to its artwork by name alone, so its file must be called exactly as
        // the folder is.
        const QString folder = art + u'/' + name;
        if (!QFileInfo(folder).isDir()) {
            QFile::remove(packed + u'/' + name);
            continue;
        }
        const BundleIndex index = BundleIndex::ofFolder(folder);
        // Taken from the packed bytes, so a new date or version in the index alone leaves the hash
        // as it is.
        const QByteArray hash = QCryptographicHash::hash(read(packed + u'/' + name), QCryptographicHash::Md5).toHex();
        table.insert(name, {QString::fromLatin1(hash), index.CreatedAt, index.MinVersion, index.MaxVersion});
    }
    write(packed + u'/' + TABLE, Engine::writeJson(table));
}
