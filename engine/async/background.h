#pragma once
#include "engine/async/clock.h"
#include "engine/async/main_loop.h"
#include "engine/async/task.h"

#include <functional>
#include <memory>
#ifndef Q_MOC_RUN

namespace Engine {

namespace Detail {
// Runs the work on a pool of threads that ends with the program.
void runOnWorker(std::function<void()> work);
}  // namespace Detail

// Runs `work` on another thread; the task ends on the main thread, in a later frame, with its result or its error.
// Time driven by hand stands still meanwhile. The work must hold everything it needs by value.
template <class F, class T = std::invoke_result_t<F>>
Task<T> background(F work)
{
    TaskSource<T> source;
    auto hold = std::make_shared<Clock::Hold>();
    Detail::runOnWorker([source, hold = std::move(hold), work = std::move(work)]() mutable {
        std::function<void()> deliver;
        try {
            if constexpr (std::is_void_v<T>) {
                work();
                deliver = [source, hold] { source.set(); };
            } else {
                auto result = std::make_shared<T>(work());
                deliver = [source, hold, result = std::move(result)] { source.set(std::move(*result)); };
            }
        } catch (...) {
            deliver = [source, hold, error = std::current_exception()] { source.fail(error); };
        }
        // Whoever waits lives on the main thread, so nothing of it may end here.
        MainLoop::instance().post(
            [source = std::move(source), hold = std::move(hold), deliver = std::move(deliver)] { deliver(); });
    });
    return source.task();
}

}  // namespace Engine
#endif
