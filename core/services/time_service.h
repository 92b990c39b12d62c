#pragma once
#include "core/services/service.h"
#include "engine/async/cancellation.h"
#include "engine/async/task.h"
#include "engine/text/date_time.h"

namespace Core {

class ITimeService : public virtual IService {
public:
    virtual Engine::Task<> UpdateTime(Engine::CancellationToken token) = 0;
};

// Measures how far the backend's clock is from the device's. Every "now" that is compared with a date of the backend is
// TimeService::UtcNow(). Offsets under a second count as none. Once measured, it holds also when the player or the
// network sets the device's clock.
class TimeService : public ITimeService {
public:
    TimeService();
    Engine::Task<> UpdateTime(Engine::CancellationToken token) override;
    void HookIntoEvents(ServiceRegistry&) override {}

    static Engine::DateTime UtcNow();
    static inline bool isSynchronized = false;  // the backend has told its time
    static inline double delta = 0;             // seconds, the backend's time minus the device's

private:
    static inline qint64 clockBegin = 0;  // of the device's clock, when delta was measured
    QString TIME_URL;
};

}  // namespace Core
