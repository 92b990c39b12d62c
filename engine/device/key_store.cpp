#include "engine/device/key_store.h"

#include "engine/async/waits.h"
#include "engine/device/files.h"
#include "engine/device/folders.h"
#include "engine/device/platform.h"
#include "engine/device/preferences.h"
#include "engine/device/system_keys.h"
#include "engine/json/json.h"
#include "engine/json/json_value.h"

#include <QFileInfo>

namespace Engine {
namespace {

// Set once the system's store has held the keys: one that cannot be read then may only be slow to open.
const QString WAS_IN_SYSTEM = QStringLiteral("KEYS_IN_SYSTEM_STORE");
constexpr int PATIENCE_SECONDS = 2;
// Stands in a file whose keys were written while those of the system could not be read.
const QString IS_APART = QStringLiteral("IS_APART");
// An entry that shows whether the store takes and gives anything.
const QString TRIAL = QStringLiteral("keys.trial");

// All keys are one text, cut into entries that every system keeps whole.
constexpr qsizetype ENTRY_SIZE = 200;
QString entryName(qsizetype index)
{
    return index == 0 ? QStringLiteral("keys") : QStringLiteral("keys.%1").arg(index);
}

using Keys = OrderedMap<JsonValue>;

std::optional<QString> valueIn(const Keys& keys, const QString& key)
{
    const JsonValue* value = keys.find(key);
    return value ? std::optional(value->toText()) : std::nullopt;
}

}  // namespace

struct KeyStore::Private {
    QString path;
    Keys values;
    std::optional<Keys> earlier;
    bool isApart = false;
    bool isLocked = false;
    std::unique_ptr<SystemKeys> system;  // none where the keys stay in the file
    qsizetype entries = 0;               // that it may hold
    bool isMoving = false;
    bool isUnreadable = false;
    Property<bool> isKept{true};
    int together = 0;
    bool isWaiting = false;  // for the last Together

    void follow()
    {
        const QString wanted = Folders::persistentData() + QStringLiteral("/keys.json");
        if (wanted == path)
            return;
        path = wanted;
        system.reset();
        values = {};
        earlier.reset();
        isApart = isLocked = false;
        isKept = true;
        isUnreadable = false;
        if (!QFileInfo::exists(path))
            return;
        const FileContent content = readFileNow(path);
        isUnreadable = !content.isRead();
        if (isUnreadable)
            qCritical("Cannot read the player's keys: %s", qUtf8Printable(content.error));
        else if (const auto stored = keysIn(content.bytes))
            values = *stored;
        else
            QFile::rename(path, path + QStringLiteral(".damaged"));
        isApart = values.remove(IS_APART);
    }

    static std::optional<Keys> keysIn(const QByteArray& text)
    {
        const JsonResult<JsonValue> stored = readJson<JsonValue>(text);
        if (stored.error) {
            qCritical("The stored keys are damaged");
            return std::nullopt;
        }
        return stored.value ? stored.value->members() : Keys();
    }

    QByteArray toJson() const { return writeJson(JsonValue::record(values)); }

    QByteArray textOfFile() const
    {
        Keys all = values;
        if (isApart)
            all.insert(IS_APART, JsonValue(true));
        return writeJson(JsonValue::record(all));
    }

    void save()
    {
        if (together > 0) {
            isWaiting = true;
            return;
        }
        saveInFile();
        if (system && !earlier)
            moveToSystem();
    }

    void saveInFile()
    {
        QString error = isUnreadable ? QStringLiteral("They could not be read")
                                     : writeFileNow(path, textOfFile(), FileAccess::OwnerOnly);
        // A full disk lets go of what it has.
        if (!error.isEmpty() && values.isEmpty() && !isUnreadable && QFile::remove(path))
            error.clear();
        if (!error.isEmpty())
            qCritical("Cannot save the player's keys: %s", qUtf8Printable(error));
        isKept = error.isEmpty();
    }

    // The file goes only when the store gives the same back.
    Task<> moveToSystem()
    {
        if (std::exchange(isMoving, true))
            co_return;  // what has changed meanwhile is moved, too
        QByteArray text;
        bool isSame = false;
        do {
            text = toJson();
            isSame = co_await writeInSystem(text) && co_await readFromSystem() == text;
        } while (isSame && text != toJson());
        isMoving = false;
        if (!isSame) {
            leaveInFile();
            co_return;
        }
        Preferences::instance().setInteger(WAS_IN_SYSTEM, 1);
        Preferences::instance().flush();
        QFile::remove(path);
        isKept = true;
    }

    Task<bool> writeInSystem(QByteArray text)
    {
        const qsizetype needed = text.size() / ENTRY_SIZE + 1;
        const qsizetype all = std::max(needed, entries);
        for (qsizetype i = 0; i < all; ++i) {
            if (!co_await system->write(entryName(i), text.mid(i * ENTRY_SIZE, ENTRY_SIZE)))
                co_return false;
        }
        entries = needed;
        co_return true;
    }

    Task<std::optional<QByteArray>> readFromSystem()
    {
        QByteArray text;
        for (qsizetype i = 0;; ++i) {
            const std::optional<QByteArray> entry = co_await system->read(entryName(i));
            if (!entry)
                co_return std::nullopt;
            text += *entry;
            entries = std::max(entries, i + 1);
            if (entry->size() < ENTRY_SIZE)
                co_return text;
        }
    }

    void leaveInFile()
    {
        qWarning("This system keeps no keys: those of the player lie in a file that only its owner can read");
        system.reset();
    }

    // Nothing when the store cannot be read, and empty only when it surely holds none. Whoever has keys in the file
    // doesn't wait for it.
    Task<std::optional<QByteArray>> readPatiently(bool hadKeys)
    {
        std::optional<QByteArray> stored = co_await readFromSystem();
        for (int i = 0; !stored && i < PATIENCE_SECONDS && hadKeys && !QFileInfo::exists(path); ++i) {
            co_await delay(1);
            stored = co_await readFromSystem();
        }
        if (!hadKeys || !stored || !stored->isEmpty())
            co_return stored;
        // A locked store whose password the player does not give answers that there is no entry, too.
        if (!co_await system->write(TRIAL, "1") || co_await system->read(TRIAL) != "1")
            co_return std::nullopt;
        co_return co_await readFromSystem();
    }

    Task<> open(std::unique_ptr<SystemKeys> ofDevice)
    {
        follow();
        if (isUnreadable)
            co_return;
        system = std::move(ofDevice);
        const bool hadKeys = Preferences::instance().has(WAS_IN_SYSTEM);
        const std::optional<QByteArray> stored = co_await readPatiently(hadKeys);
        const bool isInFile = QFileInfo::exists(path);
        isApart = isApart || (!stored && !isInFile);
        isLocked = !stored && hadKeys && !isInFile;
        if (!stored) {
            leaveInFile();
            co_return;
        }
        // A file is left when the store was missing or too slow. Unless it was begun apart, it is the newer of the two.
        const bool isNewer = isInFile && !isApart;
        const std::optional<Keys> inSystem = isNewer || stored->isEmpty() ? std::nullopt : keysIn(*stored);
        isApart = isInFile && inSystem;
        if (isApart)
            earlier = inSystem;
        else if (isInFile)
            moveToSystem();
        else
            values = inSystem.value_or(Keys());
    }

    void settle()
    {
        earlier.reset();
        isApart = false;
        save();
    }
};

KeyStore::KeyStore() : d(new Private) {}

KeyStore& KeyStore::instance()
{
    static KeyStore* const store = new KeyStore;
    return *store;
}

Task<> KeyStore::open()
{
    if (Platform::instance().headless)
        co_await open(SystemKeys::standIn());
    else if (Folders::isSystem())
        co_await open(SystemKeys::ofDevice());
}
Task<> KeyStore::open(std::unique_ptr<SystemKeys> system) { return d->open(std::move(system)); }

bool KeyStore::isUnreadable() const
{
    d->follow();
    return d->isUnreadable;
}
bool KeyStore::isLocked() const { return d->isLocked; }
const Property<bool>& KeyStore::isKept() const { return d->isKept; }

void KeyStore::keep()
{
    if (!d->isKept.value())
        d->save();
}

KeyStore::Together::Together() { ++instance().d->together; }

KeyStore::Together::~Together()
{
    Private* const d = instance().d;
    if (--d->together == 0 && std::exchange(d->isWaiting, false))
        d->save();
}

std::optional<QString> KeyStore::read(const QString& key) const
{
    d->follow();
    return valueIn(d->values, key);
}

void KeyStore::write(const QString& key, const QString& value)
{
    d->follow();
    d->values.insert(key, JsonValue(value));
    d->save();
}

void KeyStore::remove(const QString& key)
{
    d->follow();
    if (d->values.remove(key))
        d->save();
}

bool KeyStore::hasEarlier() const { return d->earlier.has_value(); }

std::optional<QString> KeyStore::readEarlier(const QString& key) const
{
    return d->earlier ? valueIn(*d->earlier, key) : std::nullopt;
}

void KeyStore::returnToEarlier()
{
    d->values = d->earlier.value_or(d->values);
    d->settle();
}

void KeyStore::forgetEarlier() { d->settle(); }

}  // namespace Engine
