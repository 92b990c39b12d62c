#include "platform/traces/android_performance.h"

#include "engine/device/fake_service.h"
#include "engine/reactive/event.h"
#include "engine/text/logging.h"

namespace Platform {

namespace {

Engine::FakeService tunerService("tuner");

class PerformanceTuner {
public:
    enum class ErrorCode { Ok, Failed, NotSupported };

    Engine::Event<const QString&> OnUploaded;  // with the request's name

    ErrorCode Start()
    {
        if (tunerService.isAbsent())
            return ErrorCode::NotSupported;
        if (tunerService.manner() == Engine::FakeService::Manner::Failing)
            return ErrorCode::Failed;
        upload();
        return ErrorCode::Ok;
    }

private:
    Engine::Task<> upload()
    {
        if (co_await tunerService.respond() == Engine::FakeService::Response::Done)
            OnUploaded.raise(QStringLiteral("start"));
    }
};

}  // namespace

void AndroidPerformance::Init()
{
    // Static, because the upload's coroutine uses the tuner after Init has returned.
    static PerformanceTuner tuner;
    static bool isInitialized = false;
    // The flag is set before the start is tried, so a refused start is not tried again by a later
    // call.
    if (std::exchange(isInitialized, true))
        return;
    Engine::Log::info("The performance tuner started with the code {0}", tuner.Start());
    tuner.OnUploaded.add(Engine::Action<const QString&>([](const QString& request) {
        Engine::Log::info(QStringLiteral("Telemetry uploaded with request name: ") + request);
    }));
}

}  // namespace Platform
