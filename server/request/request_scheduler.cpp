/*
 * Runs a list of jobs with a bounded number at once. The scheduler starts a job for each free
 * place, and the job gives the place back through the shared count when it ends, whether it
 * succeeded or threw.
 */
#include "server/request/request_scheduler.h"

#include "engine/text/logging.h"

namespace Server {
namespace {

Engine::Task<> runJob(QueueTaskScheduler::JobFactory factory, std::shared_ptr<int> running)
{
    // Also when whoever does the job is gone meanwhile.
    const std::shared_ptr<void> finished(nullptr, [running](void*) { --*running; });
    try {
        co_await factory();
    } catch (const std::exception& error) {
        Engine::Log::error(error.what());
    }
}

}  // namespace

Engine::Task<> QueueTaskScheduler::ScheduleInQueueAsync(std::vector<JobFactory> factories, int maxRequests, int delay,
                                                        std::shared_ptr<int> running)
{
    for (std::size_t next = 0; next < factories.size();) {
        while (*running >= maxRequests)
            co_await Engine::delay(delay / 1000.0);
        // With maxRequests 5 and 3 running, two jobs start in this pass.
        for (int free = maxRequests - *running; free > 0 && next < factories.size(); --free) {
            ++*running;
            runJob(factories[next++], running);
        }
    }
    // With a shared count this waits for the other batches' jobs, too.
    while (*running > 0)
        co_await Engine::delay(delay / 1000.0);
}

}  // namespace Server
