#pragma once
#include "core/utils/reload_schedule.h"
#include "engine/async/waits.h"
#include "ui/navigation/popup/failure.h"

namespace UI {

// Asks for what a view cannot do without, until an answer tells it or the token ends. The player is told of the first
// failure only, and of none with `isTold` false, as for what shows without it. What does not exist is an answer, too.
//
//     const auto level = co_await untilKnown([=] { return service<ILevels>()->GetLevel(id, token); }, token);
template <class Ask>
std::invoke_result_t<Ask> untilKnown(Ask ask, Engine::CancellationToken token, bool isTold = true)
{
    constexpr int NOT_FOUND = 404;
    for (int attempts = 1;; ++attempts) {
        const auto response = co_await ask();
        if (token.isCancelled() || response.HasNoErrors() || response.StatusCode() == NOT_FOUND)
            co_return response;
        if (isTold && attempts == 1)
            showFailure(response.Error);
        co_await Engine::delay(Core::ReloadSchedule::SecondsAfter(attempts), token);
    }
}

}  // namespace UI
