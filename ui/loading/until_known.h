#pragma once
#include "core/utils/reload_schedule.h"
#include "engine/async/waits.h"
#include "ui/navigation/popup/failure.h"

namespace UI {

enum class Tells { FirstFailure, Nothing };

// Asks for what a view needs, until an answer tells it or the token ends. What does not exist is an answer, too. The
// player is told of the first failure only, and of none where the view shows without it.
//
//     const auto level = co_await untilKnown([=] { return service<ILevels>()->GetLevel(id, token); }, token);
template <class Ask>
std::invoke_result_t<Ask> untilKnown(Ask ask, Engine::CancellationToken token, Tells tells = Tells::FirstFailure)
{
    constexpr int NOT_FOUND = 404;
    for (int attempts = 1;; ++attempts) {
        const auto response = co_await ask();
        if (token.isCancelled() || response.HasNoErrors() || response.StatusCode() == NOT_FOUND)
            co_return response;
        if (tells == Tells::FirstFailure && attempts == 1)
            showFailure(response.Error);
        co_await Engine::delay(Core::ReloadSchedule::SecondsAfter(attempts), token);
    }
}

}  // namespace UI
