#include "platform/store/review_sdk.h"

#include "engine/device/stand_in.h"

namespace {

Engine::StandIn review("review");

Engine::Task<ReviewManager::ErrorCode> answer(ReviewManager::ErrorCode failure)
{
    switch (co_await review.respond()) {
    case Engine::StandIn::Response::Done:
        co_return ReviewManager::ErrorCode::NoError;
    case Engine::StandIn::Response::Failed:
        co_return failure;
    case Engine::StandIn::Response::Absent:
        break;
    }
    co_return ReviewManager::ErrorCode::StoreNotFound;
}

Engine::Task<ReviewManager::FlowRequest> request()
{
    static int flows = 0;
    const ReviewManager::ErrorCode error = co_await answer(ReviewManager::ErrorCode::RequestFailed);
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
