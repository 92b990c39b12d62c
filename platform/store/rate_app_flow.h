#pragma once
#include "platform/store/review_sdk.h"

#include <functional>

namespace Platform {

// Lets the player rate the game without leaving it. Run it on the component that asks:
//
//     Engine::startRoutine(this, [this] { return RateAppFlow([this] { hasRated(); }).RequestReviewFlow(); });
class RateAppFlow {
public:
    // Called after the prompt was shown, never after a failure.
    explicit RateAppFlow(std::function<void()> onReview) : onReview(std::move(onReview)) {}

    Engine::Task<> RequestReviewFlow() const { return request(onReview); }
    Engine::Task<> LaunchReview(ReviewManager manager, ReviewManager::Info information) const
    {
        return launch(manager, information, onReview);
    }

private:
    // The flow may be gone before they end.
    static Engine::Task<> request(std::function<void()> onReview);
    static Engine::Task<> launch(ReviewManager manager, ReviewManager::Info information,
                                 std::function<void()> onReview);
    std::function<void()> onReview;
};

}  // namespace Platform
