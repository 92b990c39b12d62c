#pragma once
#include "engine/async/task.h"

namespace Platform {

// The phone's suite of cloud services, which must be there and current before any of its parts is used.
class CloudSuite {
public:
    enum class Status { Available, Unavailable, Outdated };
    static CloudSuite& Instance();
    Engine::Task<Status> CheckAndFixDependencies();
};

}  // namespace Platform
