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

// All keys are one text, cut into entries that every system keeps whole.
constexpr qsizetype ENTRY_SIZE = 200;
QString entryName(qsizetype index)
{
    return index == 0 ? QStringLiteral("keys") : QStringLiteral("keys.%1").arg(index);
}

}  // namespace

struct KeyStore::Private {
    QString path;
    OrderedMap<JsonValue> values;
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
        isKept = true;
        isUnreadable = false;
        if (!QFileInfo::exists(path))
            return;
        const FileContent content = readFileNow(path);
        isUnreadable = !content.isRead();
        if (isUnreadable)
            qCritical("Cannot read the player's keys: %s", qUtf8Printable(content.error));
        else if (!take(content.bytes))
            QFile::rename(path, path + QStringLiteral(".damaged"));
    }

    bool take(const QByteArray& text)
    {
        const JsonResult<JsonValue> stored = readJson<JsonValue>(text);
        if (stored.error)
            qCritical("The stored keys are damaged");
        else if (stored.value)
            values = stored.value->members();
        return !stored.error;
    }

    QByteArray toJson() const { return writeJson(JsonValue::record(values)); }

    void save()
    {
        if (together > 0) {
            isWaiting = true;
            return;
        }
        saveInFile();
        if (system)
            moveToSystem();
    }

    void saveInFile()
    {
        QString error = isUnreadable ? QStringLiteral("They could not be read")
                                     : writeFileNow(path, toJson(), FileAccess::OwnerOnly);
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

    Task<> open(std::unique_ptr<SystemKeys> ofDevice)
    {
        follow();
        if (isUnreadable)
            co_return;
        system = std::move(ofDevice);
        std::optional<QByteArray> stored = co_await readFromSystem();
        for (int i = 0; !stored && i < PATIENCE_SECONDS && Preferences::instance().has(WAS_IN_SYSTEM); ++i) {
            co_await delay(1);
            stored = co_await readFromSystem();
        }
        // Without them the player signs in anew. What the store holds stays as it is until then.
        if (!stored)
            leaveInFile();
        // A file is left when the store was missing or too slow; it is the newer of the two.
        else if (QFileInfo::exists(path))
            moveToSystem();
        else if (!stored->isEmpty())
            take(*stored);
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
    if (Folders::isSystem() && !Platform::instance().headless)
        co_await open(SystemKeys::ofDevice());
}
Task<> KeyStore::open(std::unique_ptr<SystemKeys> system) { return d->open(std::move(system)); }

bool KeyStore::isUnreadable() const
{
    d->follow();
    return d->isUnreadable;
}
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
    const JsonValue* value = d->values.find(key);
    return value ? std::optional(value->toText()) : std::nullopt;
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

}  // namespace Engine
