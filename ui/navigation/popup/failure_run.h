#pragma once
#include "ui/navigation/popup/failure.h"

namespace UI {

// For what a view asks again and again: of a run of failures, the player is told of the first only. A member of the
// view:
//
//     if (!reloads.succeeded(co_await service->GetBids(id, token), token))
//         co_return;
class FailureRun {
public:
    template <class E>
    bool succeeded(const HttpResponse<E>& response, const Engine::CancellationToken& token)
    {
        if (token.isCancelled())
            return false;
        const bool hadFailed = std::exchange(m_hasFailed, !response.HasNoErrors());
        if (m_hasFailed && !hadFailed)
            showFailure(response.Error);
        return !m_hasFailed;
    }

private:
    bool m_hasFailed = false;
};

}  // namespace UI
