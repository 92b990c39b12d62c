#include "engine/device/key_store.h"

#include "engine/async/clock.h"
#include "engine/async/main_loop.h"
#include "engine/device/files.h"
#include "engine/device/folders.h"
#include "engine/device/platform.h"
#include "engine/device/preferences.h"
#include "engine/json/json.h"
#include "engine/json/json_value.h"

#include <qt6keychain/keychain.h>

#include <QFileInfo>

namespace Engine {
namespace {

// All secrets are one entry there, since the store cannot list what it holds.
const QString ENTRY = QStringLiteral("keys");

// Set once the system's store has held the keys: from then on a store that cannot be read is no missing one.
const QString WAS_IN_SYSTEM = QStringLiteral("KEYS_IN_SYSTEM_STORE");

void rememberSystemStore()
{
    Preferences::instance().setInteger(WAS_IN_SYSTEM, 1);
    Preferences::instance().flush();
}

QString serviceName()
{
    const Platform& platform = Platform::instance();
    return platform.applicationId.isEmpty() ? platform.productName : platform.applicationId;
}

// Ends on the main thread inside a frame, as everything does.
Task<QKeychain::Error> finished(QKeychain::Job* job)
{
    TaskSource<QKeychain::Error> source;
    auto hold = std::make_shared<Clock::Hold>();
    QObject::connect(job, &QKeychain::Job::finished, job, [source, hold](QKeychain::Job* done) {
        MainLoop::instance().post([source, hold, error = done->error()] { source.set(error); });
    });
    job->start();
    return source.task();
}

}  // namespace

struct KeyStore::Private {
    QString path;  // of the file that is used where there is no store
    OrderedMap<JsonValue> values;
    bool inSystem = false;
    bool isUnreadable = false;
    int saving = 0;
    Property<bool> isKept{true};
    int together = 0;
    bool isWaiting = false;  // for the last Together

    void follow()
    {
        const QString wanted = Folders::persistentData() + QStringLiteral("/keys.json");
        if (wanted == path)
            return;
        path = wanted;
        inSystem = false;
        values = {};
        isKept = true;
        if (QFileInfo::exists(path)) {
            const FileContent content = readFileNow(path);
            take(content.bytes);
        }
    }

    void take(const QByteArray& text)
    {
        const JsonResult<JsonValue> stored = readJson<JsonValue>(text);
        if (stored.error)
            qCritical("The stored keys are damaged");
        else if (stored.value)
            values = stored.value->members();
    }

    QByteArray toJson() const { return writeJson(JsonValue::record(values)); }

    void save()
    {
        if (together > 0)
            isWaiting = true;
        else if (inSystem)
            saveInSystem();
        else
            saveInFile();
    }

    void saveInFile()
    {
        const QString error = writeFileNow(path, toJson(), FileAccess::OwnerOnly);
        if (!error.isEmpty())
            qCritical("Cannot save the player's keys: %s", qUtf8Printable(error));
        isKept = error.isEmpty();
    }

    void fallBack()
    {
        qWarning("This system has no key store: the player's keys lie in a file that only its owner can read");
        inSystem = false;
    }

    Task<> saveInSystem()
    {
        auto* job = new QKeychain::WritePasswordJob(serviceName());
        job->setKey(ENTRY);
        job->setBinaryData(toJson());
        ++saving;
        const QKeychain::Error error = co_await finished(job);
        --saving;
        if (error == QKeychain::NoError) {
            rememberSystemStore();
            QFile::remove(path);
            isKept = true;
        } else if (inSystem) {
            fallBack();
            saveInFile();
        }
    }

    Task<> open()
    {
        follow();
        if (!Folders::isSystem() || Platform::instance().headless)
            co_return;
        auto* job = new QKeychain::ReadPasswordJob(serviceName());
        job->setKey(ENTRY);
        auto stored = std::make_shared<QByteArray>();
        QObject::connect(job, &QKeychain::Job::finished, job, [stored, job] { *stored = job->binaryData(); });
        const QKeychain::Error error = co_await finished(job);
        if (error != QKeychain::NoError && error != QKeychain::EntryNotFound) {
            isUnreadable = Preferences::instance().has(WAS_IN_SYSTEM) && !QFileInfo::exists(path);
            if (!isUnreadable)
                fallBack();
            co_return;
        }
        inSystem = true;
        // A file is left from a start at which the store was missing; it is the newer of the two.
        if (QFileInfo::exists(path)) {
            save();
        } else if (!stored->isEmpty()) {
            rememberSystemStore();
            take(*stored);
        }
    }
};

KeyStore::KeyStore() : d(new Private) {}

KeyStore& KeyStore::instance()
{
    static KeyStore* const store = new KeyStore;
    return *store;
}

Task<> KeyStore::open() { return d->open(); }
bool KeyStore::isUnreadable() const { return d->isUnreadable; }
bool KeyStore::isSaved() const { return d->saving == 0; }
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
