/*
 * Plays the store's review service on top of a FakeService. The ReviewManager methods forward to
 * request and launch, and both of these get their error code from answer. These free coroutines
 * hold no pointer to the manager, so it may be gone before they finish.
 */
#include "platform/store/review_sdk.h"

#include "engine/device/fake_service.h"

namespace Platform {

namespace {

Engine::FakeService review("review");

// The caller names the code for a refusal, since each step has its own; a missing store is the
// same for both.
Engine::Task<ReviewManager::ErrorCode> answer(ReviewManager::ErrorCode failure)
{
    switch (co_await review.respond()) {
    case Engine::FakeService::Response::Done:
        co_return ReviewManager::ErrorCode::NoError;
    case Engine::FakeService::Response::Failed:
        co_return failure;
    case Engine::FakeService::Response::Absent:
        break;
    }
    co_return ReviewManager::ErrorCode::StoreNotFound;
}

Engine::Task<ReviewManager::FlowRequest> request()
{
    static int flows = 0;
    const ReviewManager::ErrorCode error = co_await answer(ReviewManager::ErrorCode::RequestFailed);
    // A failed request uses up a number, too. The first is 1, so 0 is an Info that no request
    // gave.
    co_return ReviewManager::FlowRequest{error, {++flows}};
}

Engine::Task<ReviewManager::ErrorCode> launch()
{
    const ReviewManager::ErrorCode error = co_await answer(ReviewManager::ErrorCode::LaunchFailed);
    if (error == ReviewManager::ErrorCode::NoError)
        ++ReviewManager::launched;
    co_return error;
}

}  // namespace

Engine::Task<ReviewManager::FlowRequest> ReviewManager::RequestReviewFlow() { return request(); }
Engine::Task<ReviewManager::ErrorCode> ReviewManager::LaunchReviewFlow(Info) { return launch(); }

}  // namespace Platform
