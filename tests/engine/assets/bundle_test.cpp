/*
 * Follows an asset bundle from packing through opening, loading and download to the cache of its
 * versions. The town art is packed once for the suite, and each test gets a new folder with a copy
 * of the packed bytes and a cache beside it. A bundle is opened against the MD5 hash of its file,
 * and the same hash names its version in the cache. AssetBundles and WebRequests are single
 * instances shared by the tests, so the fixture puts them back in order after each one.
 */
#include "engine/assets/asset_bundles.h"

#include "engine/async/waits.h"
#include "engine/device/files.h"
#include "engine/web/web_request.h"
#include "tests/support/folders.h"
#include "tests/support/log.h"
#include "tests/support/loop.h"
#include "tests/support/printing.h"
#include "tests/support/tiny_server.h"
#include "tools/pack_bundles/bundle_packer.h"

#include <QCryptographicHash>
#include <QDir>
#include <QTemporaryDir>
#include <QtEndian>

using namespace Engine;
using TestSupport::TinyServer;

namespace {

const QString ART = TestSupport::sourcePath("tests/engine/assets/art");
const QString TOWN = QStringLiteral("town");

QString hashOf(const QByteArray& bytes)
{
    return QString::fromLatin1(QCryptographicHash::hash(bytes, QCryptographicHash::Md5).toHex());
}

class BundleTest : public TestSupport::LoopTest {
protected:
    static void SetUpTestSuite()
    {
        const QTemporaryDir folder;
        packBundle(ART + QStringLiteral("/town"), folder.filePath(TOWN));
        // The temporary folder goes at the end of this function, so the bytes have to be in memory
        // before that.
        packed() = readFileNow(folder.filePath(TOWN)).bytes;
    }
    BundleTest()
    {
        EXPECT_TRUE(AssetBundles::instance().cache().setLocation(path("cache"), 0));
        writeFileNow(path("town"), packed());
    }
    ~BundleTest() override
    {
        // The folder member is removed only after this body, so the bundles are unloaded while
        // their files are still there.
        AssetBundles::instance().unloadAll();
        WebRequests::instance().stop();
        WebRequests::instance().rules().setBackend({});
    }

    // The bytes are filled once before the first test and shared by all; a test that damages them
    // works on a copy.
    static QByteArray& packed()
    {
        static QByteArray bytes;
        return bytes;
    }
    static QString hash() { return hashOf(packed()); }
    QString path(const char* name) const { return m_folder.filePath(QString::fromLatin1(name)); }
    std::shared_ptr<AssetBundle> openTown()
    {
        // Opening is asynchronous; settled() runs it to its end and hands out the result, whose
        // bundle is null after a failure.
        return settled(AssetBundles::instance().openFile(path("town"), TOWN, hash())).bundle;
    }

    QTemporaryDir m_folder;
};

TEST_F(BundleTest, TheSameArtGivesTheSameBundle)
{
    ASSERT_TRUE(QDir().mkpath(path("packed")));
    packBundle(ART + QStringLiteral("/town"), path("packed/town"));
    // The hash names the version, so packing the same art twice must not change a single byte, or
    // it would count as a new version.
    EXPECT_EQ(hashOf(readFileNow(path("packed/town")).bytes), hash());

    // A bundle whose folder is gone leaves the table.
    writeFileNow(path("packed/old"), "x");
    writeVersionTable(ART, path("packed"));
    // The comparison is by bytes, so the order of the keys and the lack of spaces belong to what
    // is expected.
    EXPECT_EQ(readFileNow(path("packed/version.json")).bytes,
              "{\"town\":{\"Hash\":\"" + hash().toLatin1()
                  + "\",\"CreatedAt\":\"2024-05-01T00:00:00Z\",\"MinVersion\":\"0.0.0\",\"MaxVersion\":\"2.0\"}}");
    EXPECT_FALSE(QFile::exists(path("packed/old")));
}

TEST_F(BundleTest, GivesAssetsByTypeAndName)
{
    const auto town = openTown();
    ASSERT_TRUE(town);
    EXPECT_EQ(town->assetNames(), (QStringList{QStringLiteral("rug.png"), QStringLiteral("spinner.bytes"),
                                               QStringLiteral("town.spriteatlas")}));

    const auto atlas = town->load<SpriteAtlas>(TOWN);
    ASSERT_TRUE(atlas);
    EXPECT_EQ(atlas->names(),
              (QStringList{QStringLiteral("star"), QStringLiteral("lamp.post"), QStringLiteral("flag")}));
    const Sprite lamp = atlas->sprite(QStringLiteral("lamp.post"));
    EXPECT_EQ(lamp.size(), QSizeF(10, 40));
    EXPECT_EQ(lamp.pivot, QPointF(0.5, 0));
    // Rectangles count from below: the lamp's lower half is red.
    const QImage page = lamp.texture.image();
    // Turns a height above the sprite's lower edge into an image row: on a page 64 high with the
    // sprite at 0, height 5 is row 58.
    const auto colour = [&](double y) {
        return page.pixelColor(int(lamp.rect.center().x()), int(page.height() - 1 - lamp.rect.y() - y)).name();
    };
    EXPECT_EQ(colour(5), QStringLiteral("#d64550"));
    EXPECT_EQ(colour(35), QStringLiteral("#1fa971"));

    // From the emoji font: as wide as wanted, and red where the cross is not.
    const Sprite flag = atlas->sprite(QStringLiteral("flag"));
    EXPECT_EQ(flag.size().width(), 40);
    EXPECT_LT(flag.size().height(), 40);
    const QColor corner = page.pixelColor(int(flag.rect.x() + 5), int(page.height() - 1 - flag.rect.y() - 7));
    // The font decides the exact shade, so the pixel only has to be clearly red.
    EXPECT_GT(corner.red(), 3 * corner.blue()) << corner.name().toStdString();

    const auto rug = town->load<Sprite>(QStringLiteral("plain/RUG.png"));
    // A folder before the name finds nothing; the bare file name does, with or without its ending
    // and in any case.
    EXPECT_FALSE(rug);
    for (const char* name : {"rug", "rug.png", "RUG.PNG"}) {
        const auto sprite = town->load<Sprite>(QString::fromLatin1(name));
        ASSERT_TRUE(sprite) << name;
        EXPECT_EQ(sprite->size(), QSizeF(200, 100));
        EXPECT_EQ(sprite->border, QMarginsF(20, 10, 20, 10));
        // Sprite and texture come from one picture and share it, whichever spelling asked first.
        EXPECT_EQ(town->load<Texture>(QString::fromLatin1(name)), sprite->texture);
    }
    EXPECT_EQ(town->load<QByteArray>(QStringLiteral("spinner")), "raw");
    // The type has to fit the content as well: raw bytes are no texture, and a picture is not
    // handed out as bytes.
    EXPECT_FALSE(town->load<Texture>(QStringLiteral("spinner")));
    EXPECT_FALSE(town->load<QByteArray>(QStringLiteral("rug")));
    EXPECT_FALSE(town->load<Texture>(QStringLiteral("../pictures")));
    EXPECT_FALSE(town->load<Texture>(QString()));
}

TEST_F(BundleTest, ANewVersionTakesThePlaceOfTheOldWithItsAssets)
{
    AssetBundles& bundles = AssetBundles::instance();
    const auto old = openTown();
    bundles.use(old);
    // A copy of the handle, kept across the change: it turns null with the bundle it came from, so
    // a holder can notice that its texture is gone.
    const Texture rug = *old->load<Texture>(QStringLiteral("rug"));
    // Opening a second bundle of the same name replaces nothing yet; only use() makes the change
    // and unloads the old one.
    const auto next = openTown();
    EXPECT_FALSE(rug.isNull());
    EXPECT_EQ(bundles.loaded(TOWN), old);

    bundles.use(next);
    EXPECT_TRUE(rug.isNull());
    EXPECT_FALSE(old->isLoaded());
    EXPECT_FALSE(old->load<Texture>(QStringLiteral("rug")));
    EXPECT_TRUE(next->load<Texture>(QStringLiteral("rug")));
    bundles.unload(TOWN);
    EXPECT_FALSE(bundles.loaded(TOWN));
}

TEST_F(BundleTest, RefusesWhatIsNotTheBundleThatTheHashNames)
{
    const QByteArray cut = packed().left(packed().size() / 2);
    // The rows fail at different steps. A wrong hash or a cut file does not fit; a cut file under
    // its own hash passes that step and then proves to be no bundle. A name or hash that would
    // lead to another folder, or an empty hash, is refused for its form.
    const struct {
        QByteArray bytes;
        QString name;
        QString hash;
        const char* error;
    } cases[] = {
        {packed(), TOWN, hashOf("other"), "does not fit"},
        {cut, TOWN, hash(), "does not fit"},
        {cut, TOWN, hashOf(cut), "no bundle"},
        {"<html>", TOWN, hashOf("<html>"), "no bundle"},
        {packed(), QStringLiteral("../town"), hash(), "malformed"},
        {packed(), TOWN, QStringLiteral("../../../../../../../../../../x"), "malformed"},
        {packed(), TOWN, QString(), "malformed"},
    };
    for (const auto& [bytes, name, hash, error] : cases) {
        writeFileNow(path("file"), bytes);
        const BundleResult result = settled(AssetBundles::instance().openFile(path("file"), name, hash));
        EXPECT_FALSE(result.bundle);
        EXPECT_TRUE(result.error.contains(QLatin1String(error))) << result.error.toStdString();
    }
    // A file that does not exist also ends in a result without a bundle, not in an exception.
    EXPECT_FALSE(settled(AssetBundles::instance().openFile(path("none"), TOWN, hash())).bundle);
}

// The right hash says only that the file is the one that was packed, not that it was packed well.
TEST_F(BundleTest, NoByteOfTheTreeCanLeadOutsideTheFile)
{
    // The header holds big-endian 32-bit offsets: the tree at 8, the contents at 12 and the names
    // at 16.
    const auto place = [](int at) { return qFromBigEndian<quint32>(packed().constData() + at); };
    const qsizetype tree = place(8);
    // Writes the bytes over one place of a new copy, mounts it and reads each listed asset,
    // because some damage shows only on reading. An asset may come out wrong, but not longer than
    // the whole file. Tells whether the copy could be mounted.
    const auto open = [&](qsizetype at, const QByteArray& bytes) {
        QByteArray damaged = packed();
        damaged.replace(at, bytes.size(), bytes);
        writeFileNow(path("damaged"), damaged);
        // Mounted directly, since openFile() with the hash of the packed bytes would refuse the
        // copy before its tree is read.
        const auto bundle = AssetBundle::mount(path("damaged"), TOWN, {});
        for (const QString& asset : bundle ? bundle->assetNames() : QStringList()) {
            if (const auto content = bundle->load<QByteArray>(asset))
                EXPECT_LE(content->size(), packed().size());
        }
        return bundle != nullptr;
    };
    // This writes the opening mark over itself and changes nothing, which proves that the helper
    // can mount a good copy.
    EXPECT_TRUE(open(0, "qres"));
    // One byte at a time up to the end of the file. Whether a copy mounts is left open here, as it
    // depends on the byte; the check within the helper counts.
    for (qsizetype at = tree; at < packed().size(); ++at)
        open(at, "\xff");
    // A folder's entry has its name offset at 0, flags at 4, the number of children at 6 and the
    // index of the first child at 10. Index 0 is the root, so the root becomes its own child and a
    // walk without a guard would not end.
    EXPECT_FALSE(open(tree + 10, QByteArray(4, '\0'))) << "a folder that holds itself";
    EXPECT_FALSE(open(tree + 6, "\xff\xff\xff\xff")) << "more files than the tree";
    EXPECT_FALSE(open(8, "\xff\xff\xff\xff")) << "no tree";
    // 0x7fffffff is still positive as a signed 32-bit number, so a check for negative offsets
    // alone would let it pass.
    EXPECT_FALSE(open(12, "\x7f\xff\xff\xff")) << "no contents";
    EXPECT_FALSE(open(16, "\x7f\xff\xff\xff")) << "no names";
}

TEST_F(BundleTest, DownloadsAVersionOnce)
{
    TinyServer server([](const QByteArray&) { return TinyServer::ok(packed()); });
    WebRequests::instance().rules().setBackend({server.address()});
    AssetBundles& bundles = AssetBundles::instance();
    // The doubled slash and the upper-case hash must both work; the cache folder below carries the
    // hash in lower case.
    const BundleRequest request{.address = server.address("//folder/town"), .name = TOWN, .hash = hash().toUpper()};
    const BundleResult first = settled(bundles.fetch(request));
    ASSERT_TRUE(first.bundle) << first.error.toStdString();
    EXPECT_TRUE(first.isDownloaded);
    EXPECT_TRUE(QFileInfo(path("cache/town/") + hash()).isDir());

    // Also at the next start.
    EXPECT_TRUE(bundles.cache().setLocation(path("cache"), 0));
    const BundleResult second = settled(bundles.fetch(request));
    EXPECT_TRUE(second.bundle);
    EXPECT_FALSE(second.isDownloaded);
    // The second fetch came from the disk, so the server still counts one request.
    EXPECT_EQ(server.requests().size(), 1);

    // A damaged copy is not trusted, and replaced.
    writeFileNow(bundles.cache().file(TOWN, hash()), "damaged");
    EXPECT_TRUE(settled(bundles.fetch(request)).isDownloaded);
    EXPECT_EQ(server.requests().size(), 2);
}

TEST_F(BundleTest, AFailedDownloadSaysWhyAndLeavesNothing)
{
    TinyServer server([](const QByteArray& request) -> std::optional<QByteArray> {
        // No answer at all: the request stays open until its time limit or its token ends it.
        if (request.contains("/silent"))
            return {};
        return request.contains("/missing") ? TinyServer::ok("{}", "404 Not Here") : TinyServer::ok("another version");
    });
    WebRequests::instance().rules().setBackend({server.address()});
    AssetBundles& bundles = AssetBundles::instance();
    CancellationSource source;
    // One request serves all four fetches; only its address changes, so they share the token, and
    // cancelling must come last.
    BundleRequest request{.name = TOWN, .hash = hash(), .timeoutSeconds = 20, .token = source.token()};
    const auto fetch = [&](const char* target) {
        request.address = server.address(target);
        return bundles.fetch(request);
    };
    EXPECT_EQ(settled(fetch("/missing")).error, QStringLiteral("HTTP 404 Not Here"));
    EXPECT_TRUE(settled(fetch("/other")).error.contains(QStringLiteral("does not fit")));

    // Test time has to run on while the request is open, or its 20 seconds would not pass.
    WebRequests::instance().releaseTime(true);
    const Task<BundleResult> late = fetch("/silent");
    pass(20.1);
    ASSERT_TRUE(late.isDone());
    EXPECT_EQ(late.result().error, QStringLiteral("Request timeout"));
    // Running out of time and being cancelled both end without a bundle; isAborted tells them
    // apart.
    EXPECT_FALSE(late.result().isAborted);
    const Task<BundleResult> aborted = fetch("/silent");
    source.cancel();
    frame();
    ASSERT_TRUE(aborted.isDone());
    EXPECT_TRUE(aborted.result().isAborted);
    // The file goes when the thread has hung up.
    settled(until([] { return Clock::holds() == 0; }));
    WebRequests::instance().releaseTime(false);
    // The folder is looked at only after the requests have ended, because a partly written file
    // may lie there until then.
    WebRequests::instance().stop();
    EXPECT_TRUE(QDir(path("cache/town")).isEmpty());
}

TEST_F(BundleTest, TheCacheKnowsItsVersionsAndForgetsOldOnes)
{
    BundleCache& cache = AssetBundles::instance().cache();
    const QString one(32, u'f');
    const QString two(32, u'1');
    // Adds a version the way a download does, through an unfinished file that is then taken over.
    // Ten days pass after each, so the first was last used twenty days ago and the second ten.
    const auto add = [&](const QString& hash) {
        const QString unfinished = cache.unfinishedFile(TOWN, hash);
        writeFileNow(unfinished, "x");
        EXPECT_TRUE(cache.add(TOWN, hash, unfinished));
        cache.markUsed(TOWN, hash);
        Clock::instance().advance(std::chrono::hours(24 * 10));
    };
    add(one);
    add(two);
    EXPECT_EQ(cache.versions(TOWN), (QStringList{one, two}));
    EXPECT_FALSE(cache.has(TOWN, QStringLiteral("ff")));
    // A name that would leave the cache gives an empty path.
    EXPECT_TRUE(cache.folder(QStringLiteral(".."), one).isEmpty());

    // Opened lately: kept, though it came earlier.
    cache.markUsed(TOWN, one);
    constexpr qint64 DAY = 24 * 3600;
    // Versions unused for longer than five days go: the first was used just now and stays, the
    // second is ten days old.
    EXPECT_TRUE(cache.setLocation(path("cache"), 5 * DAY));
    EXPECT_EQ(cache.versions(TOWN), QStringList{one});
    EXPECT_TRUE(cache.remove(TOWN, one));
    EXPECT_TRUE(cache.versions(TOWN).isEmpty());
    // "town" is a file in this folder, so no cache folder can be made below it.
    EXPECT_FALSE(cache.setLocation(path("town/below"), 0));

    // The program ended while it opened this one: the next start must not try it again.
    const QString unfinished = cache.unfinishedFile(TOWN, two);
    writeFileNow(unfinished, "x");
    // Added but not marked as used, unlike the versions above; that missing mark is what makes
    // setLocation() drop it.
    EXPECT_TRUE(cache.add(TOWN, two, unfinished));
    EXPECT_TRUE(cache.has(TOWN, two));
    EXPECT_TRUE(cache.setLocation(path("cache"), 0));
    EXPECT_FALSE(cache.has(TOWN, two));
}

}  // namespace
