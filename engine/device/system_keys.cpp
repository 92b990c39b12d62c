/*
 * Reads and writes secret entries by name, either in the system's keychain or in a JSON file. Both
 * give empty bytes for an absent entry, and nothing or false when the store refuses. Keychain jobs
 * go through finished(), which turns their signal into a task. The file is touched only after
 * isOpen() has asked keyStore, and is then read or replaced as a whole.
 */
#include "engine/device/system_keys.h"

#include "engine/async/clock.h"
#include "engine/async/main_loop.h"
#include "engine/async/waits.h"
#include "engine/device/fake_service.h"
#include "engine/device/files.h"
#include "engine/device/folders.h"
#include "engine/device/platform.h"
#include "engine/json/json.h"
#include "engine/text/ordered_map.h"

#include <qt6keychain/keychain.h>

namespace Engine {
namespace {

// Ends on the main thread inside a frame, as everything does.
Task<QKeychain::Error> finished(QKeychain::Job* job, const QString& entry)
{
    TaskSource<QKeychain::Error> source;
    auto hold = std::make_shared<Clock::Hold>();
    // The error is copied out now, because the job deletes itself after this signal and may be
    // gone when the posted call runs. That call keeps the hold alive until the result is set.
    QObject::connect(job, &QKeychain::Job::finished, job, [source, hold](QKeychain::Job* done) {
        MainLoop::instance().post([source, hold, error = done->error()] { source.set(error); });
    });
    job->setKey(entry);
    job->start();
    return source.task();
}

class KeychainKeys : public SystemKeys {
public:
    Task<std::optional<QByteArray>> read(QString entry) override
    {
        auto* job = new QKeychain::ReadPasswordJob(serviceName());
        auto stored = std::make_shared<QByteArray>();
        // Connected before finished() adds its own handler; Qt calls them in that order, so the
        // bytes are there when the task ends.
        QObject::connect(job, &QKeychain::Job::finished, job, [stored, job] { *stored = job->binaryData(); });
        const QKeychain::Error error = co_await finished(job, entry);
        if (error != QKeychain::NoError && error != QKeychain::EntryNotFound)
            co_return std::nullopt;
        co_return *stored;
    }

    Task<bool> write(QString entry, QByteArray bytes) override
    {
        if (bytes.isEmpty()) {
            const QKeychain::Error error = co_await finished(new QKeychain::DeletePasswordJob(serviceName()), entry);
            co_return error == QKeychain::NoError || error == QKeychain::EntryNotFound;
        }
        auto* job = new QKeychain::WritePasswordJob(serviceName());
        job->setBinaryData(bytes);
        co_return co_await finished(job, entry) == QKeychain::NoError;
    }

private:
    // Entries are filed under this name: once it changes, those stored before are no longer found.
    static QString serviceName()
    {
        const Platform& platform = Platform::instance();
        return platform.applicationId.isEmpty() ? platform.productName : platform.applicationId;
    }
};

FakeService keyStore(QStringLiteral("keystore"));

class StandInKeys : public SystemKeys {
public:
    Task<std::optional<QByteArray>> read(QString entry) override
    {
        if (!co_await isOpen())
            co_return std::nullopt;
        // Latin-1 maps each byte to one character and back, 0xE9 to U+00E9, so bytes that are no
        // UTF-8 can be kept in a text.
        co_return all().value(entry).toLatin1();
    }

    Task<bool> write(QString entry, QByteArray bytes) override
    {
        if (!co_await isOpen())
            co_return false;
        // No co_await stands between this read and the write below, so another write on this
        // thread cannot slip in and lose its entry.
        OrderedMap<QString> entries = all();
        entries.insert(entry, QString::fromLatin1(bytes));
        co_return writeFileNow(path(), writeJson(entries), FileAccess::OwnerOnly).isEmpty();
    }

private:
    // A script's order at a start comes with the first frame.
    static Task<bool> isOpen()
    {
        co_await endOfFrame();
        co_return co_await keyStore.respond() == FakeService::Response::Done;
    }
    static QString path() { return Folders::persistentData() + QStringLiteral("/system_keys.json"); }
    static OrderedMap<QString> all()
    {
        // Empty, null or malformed text gives no value and counts as no entries.
        return readJson<OrderedMap<QString>>(readFileNow(path()).bytes).value.value_or(OrderedMap<QString>());
    }
};

}  // namespace

std::unique_ptr<SystemKeys> SystemKeys::ofDevice() { return std::make_unique<KeychainKeys>(); }
std::unique_ptr<SystemKeys> SystemKeys::standIn() { return std::make_unique<StandInKeys>(); }

}  // namespace Engine
