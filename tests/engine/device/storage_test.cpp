/*
 * Checks what files, preferences and the player's keys look like after restarts, failed writes,
 * damaged files and a system store that is locked or cuts its entries. The tests work in a
 * temporary folder, and startAnew() makes the Preferences and KeyStore singletons forget what they
 * hold, so that later reads show what was really kept. Keys can lie in two places, the file
 * keys.json and a SystemKeys store, which Keychain replaces here. The tests follow a token as it
 * moves from the file into the store, or stays in the file when the store fails. Saving and the
 * store's answers may need later frames, so the tests let time pass before they look.
 */
#include "engine/async/waits.h"
#include "engine/device/device.h"
#include "engine/device/files.h"
#include "engine/device/folders.h"
#include "engine/device/foreground.h"
#include "engine/device/key_store.h"
#include "engine/device/preferences.h"
#include "engine/device/system_keys.h"

#include "engine/device/platform.h"
#include "engine/object/scene.h"
#include "engine/script/script_facts.h"
#include "tests/support/log.h"
#include "tests/support/loop.h"
#include "tests/support/printing.h"

#include <QCoreApplication>
#include <QDir>
#include <QTemporaryDir>

#include <limits>

using namespace Engine;

namespace {

class StorageTest : public TestSupport::LoopTest {
protected:
    // m_folder is already built when this body runs, and it deletes its contents together with the
    // fixture.
    StorageTest() { Folders::use(m_folder.path()); }
    QString path(const char* name) const { return m_folder.filePath(QString::fromLatin1(name)); }
    static QString preferencesFile() { return Folders::persistentData() + QStringLiteral("/preferences.json"); }
    // What the next start of the program would find.
    static void startAnew()
    {
        // The singletons can't be built a second time, so they are led to an empty folder and
        // back. Folders::use() takes the folder above persistentData(), hence the parent path.
        const QString folder = QFileInfo(Folders::persistentData()).path();
        const QTemporaryDir other;
        Folders::use(other.path());
        // Any question makes them turn to the folder now in use and drop what they knew; the
        // answers don't matter. Without these two lines the change there and back would go
        // unnoticed.
        Preferences::instance().has(QString());
        KeyStore::instance().read(QString());
        Folders::use(folder);
    }

private:
    QTemporaryDir m_folder;
};

TEST_F(StorageTest, FilesAreReplacedWholeOrNotAtAll)
{
    const QString file = path("new/folder/file");
    // The answer is the reason for a failure, so an empty text means success. The missing folders
    // "new/folder" are made on the way.
    EXPECT_EQ(settled(writeFile(file, "old")), QString());
    EXPECT_EQ(settled(writeFile(file, "newer")), QString());
    EXPECT_EQ(settled(readFile(file)).bytes, "newer");
    EXPECT_FALSE(settled(readFile(path("missing"))).isRead());
    // A folder is there but is no file, so this fails like a missing one.
    EXPECT_FALSE(readFileNow(path("new")).isRead());

    // The new name is taken by a folder: the write fails and leaves nothing behind.
    ASSERT_TRUE(QDir().mkpath(path("taken/inside")));
    EXPECT_NE(writeFileNow(path("taken"), "x"), QString());
    // Here a file stands where a folder would be needed.
    EXPECT_NE(writeFileNow(file + QStringLiteral("/below"), "x"), QString());
    EXPECT_EQ(QDir(path(".")).entryList(QDir::Files), QStringList());

    // Stands for a write that the end of the program cut short. The next start has to remove it,
    // even from a folder further down.
    const QString unfinished = Folders::persistentData() + QStringLiteral("/below/file.7.unfinished");
    ASSERT_EQ(writeFileNow(unfinished, "cut off"), QString());
    startAnew();
    EXPECT_FALSE(QFileInfo::exists(unfinished));
}

TEST_F(StorageTest, NamesFromOutsideStayInTheirFolder)
{
    for (const char* good : {"assets_loader", "a.b", "version.json"})
        EXPECT_TRUE(isFileName(QString::fromLatin1(good))) << good;
    // Refused is what could lead out of the folder or hide a file: both kinds of slash, a colon, a
    // leading dot, and two dots in a row even inside a name such as "a..b". So are the empty name
    // and a line break.
    for (const char* bad : {"", ".", "..", "a/b", "/a", "a\\b", "a..b", ".hidden", "c:x", "a\nb"})
        EXPECT_FALSE(isFileName(QString::fromLatin1(bad))) << bad;
}

TEST_F(StorageTest, PreferencesKeepTheirTypesOverAStart)
{
    Preferences& preferences = Preferences::instance();
    preferences.setText(QStringLiteral("name"), QStringLiteral("Łukasz \"5\"\n"));
    preferences.setText(QStringLiteral("digits"), QStringLiteral("5"));
    preferences.setInteger(QStringLiteral("least"), std::numeric_limits<qint32>::min());
    // A third has no exact decimal form. The exact comparison below holds only if enough digits
    // are written to give the same float again.
    preferences.setReal(QStringLiteral("third"), 1.0F / 3);
    // JSON has no number for infinity, so the file needs some other form for it.
    preferences.setReal(QStringLiteral("endless"), std::numeric_limits<float>::infinity());
    preferences.setInteger(QStringLiteral("gone"), 1);
    preferences.remove(QStringLiteral("gone"));

    // Setting values does not touch the disk yet; the write comes with time.
    EXPECT_FALSE(QFileInfo::exists(preferencesFile()));
    pass(1);
    // Frames of no length let the write finish without moving the time on.
    while (Clock::holds())
        frame(0);
    EXPECT_TRUE(QFileInfo::exists(preferencesFile()));
    startAnew();

    EXPECT_EQ(preferences.text(QStringLiteral("name")), QStringLiteral("Łukasz \"5\"\n"));
    // "digits" was stored as a text. It is not turned into the integer 5, so the default 9 comes
    // back.
    EXPECT_EQ(preferences.integer(QStringLiteral("digits"), 9), 9);
    EXPECT_EQ(preferences.integer(QStringLiteral("least")), std::numeric_limits<qint32>::min());
    EXPECT_EQ(preferences.real(QStringLiteral("third")), 1.0F / 3);
    EXPECT_EQ(preferences.real(QStringLiteral("endless")), std::numeric_limits<float>::infinity());
    EXPECT_FALSE(preferences.has(QStringLiteral("gone")));

    // The end of the program does not wait for the next write.
    preferences.removeAll();
    preferences.setInteger(QStringLiteral("last"), 1);
    // Writes at once, where the values above had to wait for time to pass. Without it the start
    // below could miss "last".
    preferences.flush();
    startAnew();
    EXPECT_EQ(preferences.integer(QStringLiteral("last")), 1);
    EXPECT_FALSE(preferences.has(QStringLiteral("name")));
}

TEST_F(StorageTest, DamagedPreferencesAreSetAsideAndReported)
{
    TestSupport::expectLog(QStringLiteral("Cannot read the preferences"));
    // Text that breaks off in the middle, as no finished write would leave it.
    ASSERT_EQ(writeFileNow(preferencesFile(), "{\"a\": {\"int"), QString());
    Preferences& preferences = Preferences::instance();
    // The first question loads the file. Damaged preferences count as empty, and the program goes
    // on with them.
    EXPECT_FALSE(preferences.has(QStringLiteral("a")));
    preferences.setInteger(QStringLiteral("b"), 2);
    preferences.flush();
    startAnew();
    EXPECT_EQ(preferences.integer(QStringLiteral("b")), 2);
    // The damaged text must still be there under another name, although a new file has been
    // written since.
    EXPECT_TRUE(QFileInfo::exists(preferencesFile() + QStringLiteral(".damaged")));
}

TEST_F(StorageTest, KeysLieInAFileThatOnlyItsOwnerCanRead)
{
    KeyStore& keys = KeyStore::instance();
    EXPECT_FALSE(keys.read(QStringLiteral("token")));
    keys.write(QStringLiteral("token"), QStringLiteral("s3cret"));
    // An empty key is still a key. read() must tell it from a missing one, which is why
    // has_value() is checked after the start.
    keys.write(QStringLiteral("other"), QString());
    startAnew();
    EXPECT_EQ(keys.read(QStringLiteral("token")), QStringLiteral("s3cret"));
    EXPECT_TRUE(keys.read(QStringLiteral("other")).has_value());

    const QString file = Folders::persistentData() + QStringLiteral("/keys.json");
    const auto others = QFile::ReadGroup | QFile::WriteGroup | QFile::ReadOther | QFile::WriteOther;
    EXPECT_EQ(QFileInfo(file).permissions() & others, QFile::Permissions());
    const auto enter = QFile::ExeGroup | QFile::ExeOther;
    // For the folder the right to enter it counts too: without it, others can't reach the files
    // inside by name.
    EXPECT_EQ(QFileInfo(Folders::persistentData()).permissions() & (others | enter), QFile::Permissions())
        << "the log and the preferences are nobody else's either";
    keys.remove(QStringLiteral("token"));
    // The removal must be in the file when remove() returns, with no frame between.
    EXPECT_FALSE(readFileNow(file).bytes.contains("s3cret"));
    for (const QString& line : TestSupport::logLines())
        EXPECT_FALSE(line.contains(QStringLiteral("s3cret")));
}

// A phone may end the program right after it has left the front.
TEST_F(StorageTest, WhatWaitsIsWrittenWhenTheProgramIsLeftAlsoWhatTheDiskHadRefused)
{
    addDeviceOrders();
    // Unlike the answer it checks, it returns nothing: each order here has to be accepted.
    const auto order = [](const char* words) {
        EXPECT_EQ(ScriptFacts::instance().order(QString::fromLatin1(words).split(u' ')), QString());
    };
    Preferences& preferences = Preferences::instance();
    KeyStore& keys = KeyStore::instance();
    preferences.setInteger(QStringLiteral("sound"), 1);
    // Leaving the front is enough to write what waits. No time passes and nobody calls flush()
    // before the start.
    Foreground::instance().hear(Qt::ApplicationInactive);
    startAnew();
    EXPECT_EQ(preferences.integer(QStringLiteral("sound")), 1);

    TestSupport::expectLog(QStringLiteral("Cannot save the preferences: The disk takes nothing"));
    TestSupport::expectLog(QStringLiteral("Cannot save the player's keys: The disk takes nothing"));
    order("device disk off");
    // Both writes fail here, but the values stay in memory, and isKept() tells that the keys are
    // not on disk.
    preferences.setInteger(QStringLiteral("sound"), 2);
    preferences.flush();
    keys.write(QStringLiteral("token"), QStringLiteral("s3cret"));
    EXPECT_FALSE(keys.isKept().value());
    order("device disk on");
    // The next step away from the front tries again, and now both the preferences and the keys get
    // through.
    Foreground::instance().hear(Qt::ApplicationSuspended);
    EXPECT_TRUE(keys.isKept().value());
    startAnew();
    EXPECT_EQ(preferences.integer(QStringLiteral("sound")), 2);
    EXPECT_EQ(keys.read(QStringLiteral("token")), QStringLiteral("s3cret"));
    // Foreground outlives the test, so it is brought back to the front for those that follow.
    Foreground::instance().hear(Qt::ApplicationActive);
    frame();
}

// In place of the system's store.
class Keychain : public SystemKeys {
public:
    // The map belongs to the test as well, so the entries outlive each Keychain, as a system's
    // store outlives the program.
    explicit Keychain(const std::shared_ptr<std::map<QString, QByteArray>>& entries) : m_entries(entries) {}
    // The name is taken by value because the coroutine goes on in a later frame, when a caller's
    // own text may be gone.
    Task<std::optional<QByteArray>> read(QString entry) override
    {
        co_await nextFrame();
        // No value means that the store could not be read, and empty bytes mean that nothing lies
        // there. A dismissed question answers with empty bytes too, so this answer alone does not
        // show that entries exist.
        if (isLocked)
            co_return isDismissed ? std::optional(QByteArray()) : std::nullopt;
        const auto found = m_entries->find(entry);
        co_return found == m_entries->end() ? QByteArray() : found->second;
    }
    Task<bool> write(QString entry, QByteArray bytes) override
    {
        co_await nextFrame();
        // A refused write leaves the old entry as it was.
        if (isLocked)
            co_return false;
        // Writing empty bytes deletes the entry. Longer ones are cut without a word: of 700 bytes
        // the first 245 are kept, and the answer is still true.
        m_entries->erase(entry);
        if (!bytes.isEmpty())
            (*m_entries)[entry] = bytes.left(longest);
        co_return true;
    }
    // Static because the key store takes over the Keychain object, so a test can't reach it any
    // more. The values outlast a test and have to be put back.
    static inline bool isLocked = false;
    static inline bool isDismissed = false;  // locked, and nobody gave the password for which the system asked
    static inline int longest = 245;         // as on Android, which reports success for more

private:
    std::shared_ptr<std::map<QString, QByteArray>> m_entries;
};

TEST_F(StorageTest, ALongTokenOutlivesASystemThatKeepsShortEntries)
{
    // The token is too long for one entry of 245 bytes; its plain bytes need at least three, since
    // 3 × 245 = 735.
    const QString token = QString(700, u't'), file = Folders::persistentData() + QStringLiteral("/keys.json");
    const auto entries = std::make_shared<std::map<QString, QByteArray>>();
    KeyStore& keys = KeyStore::instance();
    // A whole start: memory is emptied, then a new Keychain is opened on the same entries. Opening
    // has to be done within 3.
    const auto start = [&] {
        startAnew();
        const Task<> opened = keys.open(std::make_unique<Keychain>(entries));
        pass(3);
        EXPECT_TRUE(opened.isDone());
        return keys.read(QStringLiteral("token"));
    };
    EXPECT_FALSE(start());
    keys.write(QStringLiteral("token"), QStringLiteral("first"));
    // Follows the first write with no frame between, so the store may still be busy with "first".
    // The later token has to win.
    keys.write(QStringLiteral("token"), token);
    // At this moment the token lies in the file. The copy is used below to return to it.
    ASSERT_TRUE(QFile::copy(file, path("early")));
    pass(1);
    // The file goes once the store has the token, which is then read back from the entries alone.
    EXPECT_FALSE(QFileInfo::exists(file));
    EXPECT_EQ(start(), token);
    // The program ended before the system had answered.
    entries->clear();
    // The store is empty and the file is back. This start has to take the token from the file and
    // hand it on, so that the next one finds it without a file.
    ASSERT_TRUE(QFile::rename(path("early"), file));
    EXPECT_EQ(start(), token);
    EXPECT_FALSE(QFileInfo::exists(file));
    EXPECT_EQ(start(), token);

    keys.remove(QStringLiteral("token"));
    pass(1);
    // A long token leaves several pieces, and none of them may stay behind after the removal.
    for (const auto& [name, entry] : *entries)
        EXPECT_FALSE(entry.contains("ttt")) << qPrintable(name);

    // The store now cuts at 100 and still reports success. The key store has to notice the loss
    // and keep the file, from which the last start gets the token back.
    Keychain::longest = 100;
    TestSupport::expectLog(QStringLiteral("keeps no keys"));
    keys.write(QStringLiteral("token"), token);
    pass(1);
    EXPECT_TRUE(QFileInfo::exists(file));
    Keychain::longest = 245;
    EXPECT_EQ(start(), token);
}

class LockedKeysTest : public StorageTest {
protected:
    // The switches are static and would otherwise keep the store locked in later tests.
    ~LockedKeysTest() override { Keychain::isLocked = Keychain::isDismissed = false; }
    // Opens the store within the same run. start() puts startAnew() before it, so the difference
    // between the two is what the key store still holds in memory.
    std::optional<QString> open()
    {
        const Task<> opened = keys.open(std::make_unique<Keychain>(entries));
        pass(5);
        EXPECT_TRUE(opened.isDone());
        return keys.read(QStringLiteral("token"));
    }
    std::optional<QString> start()
    {
        startAnew();
        return open();
    }
    void write(const char* token)
    {
        keys.write(QStringLiteral("token"), QString::fromLatin1(token));
        // Gives the store time to answer, so the next step finds the write finished or refused.
        pass(1);
    }
    std::shared_ptr<std::map<QString, QByteArray>> entries = std::make_shared<std::map<QString, QByteArray>>();
    KeyStore& keys = KeyStore::instance();
};

TEST_F(LockedKeysTest, KeysThatWereNotReadAreNeverWrittenOver)
{
    // All four pairs are tried: the system's question left open or dismissed, and the player going
    // back to the old keys or staying with the new ones.
    for (const bool isDismissed : {false, true}) {
        for (const bool returns : {true, false}) {
            Keychain::isDismissed = isDismissed;
            start();
            EXPECT_FALSE(keys.isLocked());
            write("old");
            TestSupport::expectLog(QStringLiteral("keeps no keys"));
            Keychain::isLocked = true;
            EXPECT_FALSE(start());
            EXPECT_TRUE(keys.isLocked());
            // The locked store can't take this token, so it is kept outside it. The next start
            // finds "new" although the store is still locked.
            write("new");
            EXPECT_EQ(start(), QStringLiteral("new"));
            EXPECT_FALSE(keys.isLocked()) << "somebody plays with these";

            Keychain::isLocked = false;
            // The choice between the two may stay open over several starts. The second round shows
            // that "old" has survived the writes of the first, which go on beside it.
            for (int untilAnswered = 0; untilAnswered < 2; ++untilAnswered) {
                EXPECT_EQ(start(), QStringLiteral("new"));
                EXPECT_EQ(keys.readEarlier(QStringLiteral("token")), QStringLiteral("old"));
                write("newer");
                write("new");
            }
            // Either choice ends the matter: the next start gives "old" or "new", and there is
            // nothing earlier left to ask about.
            returns ? keys.returnToEarlier() : keys.forgetEarlier();
            pass(1);
            EXPECT_EQ(start(), returns ? QStringLiteral("old") : QStringLiteral("new"));
            EXPECT_FALSE(keys.hasEarlier());
        }
    }
}

TEST_F(LockedKeysTest, AStoreThatOpensLaterGivesItsKeysAtOnce)
{
    start();
    write("old");
    TestSupport::expectLog(QStringLiteral("keeps no keys"));
    Keychain::isLocked = true;
    start();
    Keychain::isLocked = false;
    // No startAnew() here: the store opens while the program runs. Nothing was written while it
    // was locked, so "old" is used at once, without a choice to make.
    EXPECT_EQ(open(), QStringLiteral("old"));
    EXPECT_FALSE(keys.isLocked());
    write("changed");
    EXPECT_EQ(start(), QStringLiteral("changed"));
    EXPECT_FALSE(keys.hasEarlier());

    // A sign-out that the store has not taken holds all the same.
    Keychain::isLocked = true;
    // The locked store can't delete its entry, so "changed" still lies there. The sign-out has to
    // be remembered elsewhere, or the next start would bring the token back.
    keys.remove(QStringLiteral("token"));
    pass(1);
    EXPECT_FALSE(start());
    EXPECT_FALSE(keys.isLocked());
}

// Its preferences came from a backup, and its store is empty, or what lies there can't be read.
TEST_F(LockedKeysTest, ANewPhoneKeepsThePlayerWhoSignsInAnew)
{
    start();
    write("old");
    // The store loses its entries while the folder, preferences included, stays as it was.
    entries->clear();
    EXPECT_FALSE(start());
    EXPECT_FALSE(keys.isLocked()) << "there is nothing to wait for";
    write("new");
    // The store works and has taken the token, so no file is needed.
    EXPECT_FALSE(QFileInfo::exists(Folders::persistentData() + QStringLiteral("/keys.json")));
    EXPECT_EQ(start(), QStringLiteral("new"));

    // A store that never opens there is waited for only until somebody has begun anew.
    TestSupport::expectLog(QStringLiteral("keeps no keys"));
    Keychain::isLocked = true;
    EXPECT_FALSE(start());
    EXPECT_TRUE(keys.isLocked());
    write("newer");
    // With a new token, and then after a sign-out, somebody has begun anew. Opening must therefore
    // be done after 0.5, where open() above allows 5.
    for (const bool isSignedOut : {false, true}) {
        if (isSignedOut)
            keys.remove(QStringLiteral("token"));
        startAnew();
        const Task<> opened = keys.open(std::make_unique<Keychain>(entries));
        pass(0.5);
        EXPECT_TRUE(opened.isDone());
        EXPECT_FALSE(keys.isLocked());
        EXPECT_EQ(keys.read(QStringLiteral("token")).has_value(), !isSignedOut);
    }
}

TEST_F(StorageTest, KeysThatCannotBeReadAreNoEmptyOnesAndASignOutNeedsNoRoom)
{
    const QString file = Folders::persistentData() + QStringLiteral("/keys.json");
    KeyStore& keys = KeyStore::instance();
    keys.write(QStringLiteral("token"), QStringLiteral("s3cret"));
    // A folder takes the file's place, so reading fails although something lies there. That must
    // not pass for a player without keys.
    ASSERT_TRUE(QFile::rename(file, file + QStringLiteral(".away")) && QDir().mkpath(file));  // no file to read
    TestSupport::expectLog(QStringLiteral("Cannot read the player's keys"));
    startAnew();
    EXPECT_TRUE(keys.isUnreadable());
    // The real file returns before the write, so the test can show that it is left alone.
    ASSERT_TRUE(QDir().rmdir(file) && QFile::rename(file + QStringLiteral(".away"), file));
    TestSupport::expectLog(QStringLiteral("They could not be read"));
    // Saving this would replace keys that nobody has read. It is refused, and the next start finds
    // "s3cret" again.
    keys.write(QStringLiteral("token"), QStringLiteral("another"));
    startAnew();
    EXPECT_EQ(keys.read(QStringLiteral("token")), QStringLiteral("s3cret"));

    setDiskWritable(false);
    // A removal has to get through even while writing is refused; otherwise a signed-out player
    // would be signed in again at the next start.
    keys.remove(QStringLiteral("token"));
    EXPECT_TRUE(keys.isKept().value());
    setDiskWritable(true);
    startAnew();
    EXPECT_FALSE(keys.read(QStringLiteral("token")));
}

// The player's own folders, on a desktop that has no secret service.
TEST_F(StorageTest, WithoutAKeyStoreAWarningSaysWhereTheKeysLie)
{
    // With a bus address that leads nowhere no secret service can answer. The home folders are
    // moved into the temporary one before useSystem() looks them up, so the real ones stay
    // untouched.
    qputenv("DBUS_SESSION_BUS_ADDRESS", "unix:path=/nowhere");
    qputenv("XDG_DATA_HOME", path("home").toUtf8());
    qputenv("XDG_CACHE_HOME", path("home").toUtf8());
    Folders::useSystem();
    EXPECT_TRUE(Folders::persistentData().startsWith(path("home")));
    Platform::instance().headless = false;
    TestSupport::expectLog(QStringLiteral("keeps no keys"));
    const Task<> opened = KeyStore::instance().open();
    // The answer about the system's store comes from outside the test's clock, so Qt's own events
    // are handled between frames that take no time.
    while (!opened.isDone()) {
        QCoreApplication::processEvents(QEventLoop::WaitForMoreEvents, 10);
        frame(0);
    }
    KeyStore::instance().write(QStringLiteral("token"), QStringLiteral("s3cret"));
    // Without a store the key goes into the file, and it is there as soon as write() returns.
    EXPECT_TRUE(QFileInfo::exists(Folders::persistentData() + QStringLiteral("/keys.json")));
    Platform::instance().reset();
}

}  // namespace
