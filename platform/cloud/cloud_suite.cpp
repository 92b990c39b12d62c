#include "platform/cloud/cloud_suite.h"

#include "engine/device/stand_in.h"

namespace {
Engine::StandIn suite("cloudsuite");
}

CloudSuite& CloudSuite::instance()
{
    static CloudSuite one;
    return one;
}

Engine::Task<CloudSuite::Status> CloudSuite::checkAndFixDependencies()
{
    switch (co_await suite.respond()) {
    case Engine::StandIn::Response::Done:
        co_return Status::Available;
    case Engine::StandIn::Response::Failed:
        co_return Status::Outdated;
    case Engine::StandIn::Response::Absent:
        break;
    }
    co_return Status::Unavailable;
}
