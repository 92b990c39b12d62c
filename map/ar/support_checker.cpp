/*
 * Asks the fake service "ar" whether AR is there and plays its installation, writing the outcome
 * to the one state in Engine::AugmentedReality, from which both coroutines return it through
 * Status().
 */
#include "map/ar/support_checker.h"

#include "engine/device/fake_service.h"
#include "engine/text/logging.h"

using Engine::Log;
using Engine::FakeService;

namespace Map {
namespace {

FakeService framework(QStringLiteral("ar"));

}  // namespace

Engine::Task<State> SupportChecker::CheckSupport()
{
    Log::info("Checking AR availability...");
    // Any other answer leaves the state as it was.
    if (co_await framework.respond() == FakeService::Response::Absent)
        Engine::AugmentedReality::state() = State::Unsupported;
    co_return Status();
}

Engine::Task<State> SupportChecker::Install()
{
    // The state turns to Installing before the first wait, so a second call made meanwhile ends
    // here.
    if (Status() != State::NeedsInstall) {
        Log::error("AR support does not require an install.");
        co_return Status();
    }
    Log::info("Attempting install...");
    Engine::AugmentedReality::state() = State::Installing;
    const bool isInstalled = co_await framework.respond() == FakeService::Response::Done;
    Engine::AugmentedReality::state() = isInstalled ? State::Ready : State::NeedsInstall;
    Log::info(isInstalled ? QStringLiteral("The install succeeded, starting AR.")
                          : QStringLiteral("The software update failed, or you declined the update."));
    co_return Status();
}

}  // namespace Map
