#include "platform/traces/android_performance.h"

#include "engine/device/stand_in.h"
#include "engine/reactive/event.h"
#include "engine/text/logging.h"

namespace {

Engine::StandIn standIn("tuner");

class PerformanceTuner {
public:
    enum class ErrorCode { Ok, Failed, NotSupported };

    Engine::Event<const QString&> OnUploaded;  // with the request's name

    ErrorCode Start()
    {
        if (standIn.isAbsent())
            return ErrorCode::NotSupported;
        if (standIn.manner() == Engine::StandIn::Manner::Failing)
            return ErrorCode::Failed;
        upload();
        return ErrorCode::Ok;
    }

private:
    Engine::Task<> upload()
    {
        if (co_await standIn.respond() == Engine::StandIn::Response::Done)
            OnUploaded.raise(QStringLiteral("start"));
    }
};

}  // namespace

void AndroidPerformance::Init()
{
    static PerformanceTuner tuner;
    static bool isInitialized = false;
    if (std::exchange(isInitialized, true))
        return;
    Engine::Log::info(QStringLiteral("The performance tuner started with the code {0}"), tuner.Start());
    tuner.OnUploaded.add(Engine::Action<const QString&>([](const QString& request) {
        Engine::Log::info(QStringLiteral("Telemetry uploaded with request name: ") + request);
    }));
}
