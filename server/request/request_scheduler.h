#pragma once
#include "engine/async/waits.h"
#include "engine/text/ordered_map.h"
#include "server/models/error_response.h"
#include "server/request/http_request.h"

#include <deque>
#include <functional>
#include <set>
#include <vector>

namespace Server {

// Sends a batch of requests, at most five at once, and gives the contents of those that succeeded by address. An
// address that stands in the batch twice is asked once; a failed one is missing from the result.
class RequestScheduler {
public:
    static constexpr int MAX_ACTIVE_REQUESTS_PER_FRAME = 5;
    static constexpr int DURATION_DELAY = 250;

    template <class T>
    static Engine::Task<Engine::OrderedMap<T>> ScheduleInQueueAsync(std::vector<HttpRequestPtr> requests)
    {
        auto batch = std::make_shared<Batch<T>>();
        std::set<QString> known;
        std::deque<HttpRequestPtr> queue;
        for (const HttpRequestPtr& request : requests) {
            if (known.insert(request->Req.Uri).second)
                queue.push_back(request);
        }
        if (queue.empty())
            co_return batch->contents;
        while (!queue.empty()) {
            while (!queue.empty() && batch->active < MAX_ACTIVE_REQUESTS_PER_FRAME) {
                ++batch->active;
                run<T>(queue.front(), batch);
                queue.pop_front();
            }
            if (!queue.empty())
                co_await Engine::nextFrame();
        }
        while (batch->active > 0)
            co_await Engine::delay(DURATION_DELAY / 1000.0);
        co_return batch->contents;
    }

private:
    template <class T>
    struct Batch {
        int active = 0;
        Engine::OrderedMap<T> contents;
    };
    template <class T>
    static Engine::Task<> run(HttpRequestPtr request, std::shared_ptr<Batch<T>> batch)
    {
        // Counted as finished also when sending throws.
        const std::shared_ptr<void> finished(nullptr, [batch](void*) { --batch->active; });
        const HttpResponsePtr response = co_await request->Send();
        const auto* const answer = dynamic_cast<const ParsedHttpResponse<T, ErrorResponse>*>(response.get());
        if (answer && !answer->IsContentError && answer->Content)
            batch->contents[answer->RequestUri] = *answer->Content;
    }
};

// Runs jobs with a bounded number at once; looks for free places every `delay` milliseconds. A job that fails is logged
// and counts as finished. Batches that are given one count share the places.
class QueueTaskScheduler {
public:
    using JobFactory = std::function<Engine::Task<>()>;
    static Engine::Task<> ScheduleInQueueAsync(std::vector<JobFactory> factories, int maxRequests, int delay,
                                               std::shared_ptr<int> running = std::make_shared<int>(0));
};

}  // namespace Server
