#include "engine/device/system_keys.h"

#include "engine/async/clock.h"
#include "engine/async/main_loop.h"
#include "engine/device/platform.h"

#include <qt6keychain/keychain.h>

namespace Engine {
namespace {

// Ends on the main thread inside a frame, as everything does.
Task<QKeychain::Error> finished(QKeychain::Job* job, const QString& entry)
{
    TaskSource<QKeychain::Error> source;
    auto hold = std::make_shared<Clock::Hold>();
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
    static QString serviceName()
    {
        const Platform& platform = Platform::instance();
        return platform.applicationId.isEmpty() ? platform.productName : platform.applicationId;
    }
};

}  // namespace

std::unique_ptr<SystemKeys> SystemKeys::ofDevice() { return std::make_unique<KeychainKeys>(); }

}  // namespace Engine
