/*
 * Answers whether the phone's cloud services can be used: asks the fake service "cloudsuite" and
 * turns each of its responses into a Status. Nothing is kept between calls, so each check asks the
 * service again.
 */
#include "platform/cloud/cloud_suite.h"

#include "engine/device/fake_service.h"

namespace Platform {

namespace {
Engine::FakeService suite("cloudsuite");
}

CloudSuite& CloudSuite::Instance()
{
    static CloudSuite one;
    return one;
}

Engine::Task<CloudSuite::Status> CloudSuite::CheckAndFixDependencies()
{
    switch (co_await suite.respond()) {
    case Engine::FakeService::Response::Done:
        co_return Status::Available;
    case Engine::FakeService::Response::Failed:
        co_return Status::Outdated;
    case Engine::FakeService::Response::Absent:
        break;
    }
    co_return Status::Unavailable;
}

}  // namespace Platform
