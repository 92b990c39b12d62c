#pragma once
#include "engine/async/task.h"

namespace Platform {

// The store's own prompt inside the game, where players rate it. Asked in two steps, each of which can fail: `sdk
// review fail` refuses the first, `absent` is a phone without the store.
class ReviewManager {
public:
    enum class ErrorCode { NoError, RequestFailed, LaunchFailed, StoreNotFound };
    struct Info {
        int flow = 0;
    };
    struct FlowRequest {
        ErrorCode Error = ErrorCode::NoError;
        Info Result;
    };

    Engine::Task<FlowRequest> RequestReviewFlow();
    Engine::Task<ErrorCode> LaunchReviewFlow(Info info);

    // How often players have seen it.
    static inline int launched = 0;
};

}  // namespace Platform
