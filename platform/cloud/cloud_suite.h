#pragma once
#include "engine/async/task.h"

// The phone's suite of cloud services, which must be there and current before any of its parts is used.
class CloudSuite {
public:
    enum class Status { Available, Unavailable, Outdated };
    static CloudSuite& instance();
    Engine::Task<Status> checkAndFixDependencies();
};
