/*
 * Runs the store's review prompt in two steps: request asks for the flow, and launch shows it with
 * the information that came back. A failed step is logged and ends the run without the callback.
 */
#include "platform/store/rate_app_flow.h"

#include "engine/text/logging.h"

namespace Platform {

Engine::Task<> RateAppFlow::request(std::function<void()> onReview)
{
    ReviewManager manager;
    const ReviewManager::FlowRequest flow = co_await manager.RequestReviewFlow();
    if (flow.Error != ReviewManager::ErrorCode::NoError) {
        Engine::Log::info("RequestReviewFlow failed with error: {0}", flow.Error);
        co_return;
    }
    co_await launch(manager, flow.Result, onReview);
}

Engine::Task<> RateAppFlow::launch(ReviewManager manager, ReviewManager::Info information,
                                   std::function<void()> onReview)
{
    const ReviewManager::ErrorCode error = co_await manager.LaunchReviewFlow(information);
    // An empty onReview is allowed; calling one would throw std::bad_function_call.
    if (error != ReviewManager::ErrorCode::NoError)
        Engine::Log::info("LaunchReview Error: {0}", error);
    else if (onReview)
        onReview();
}

}  // namespace Platform
