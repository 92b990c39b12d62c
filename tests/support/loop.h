#pragma once
#include "engine/async/clock.h"
#include "engine/async/main_loop.h"
#include "engine/async/task.h"
#include "tests/support/printing.h"

#include <gtest/gtest.h>

#include <thread>

namespace TestSupport {

// 2024-05-01 12:00:00 UTC in steps of 100 ns since year 1.
constexpr qint64 START_TICKS = 638'501'616'000'000'000;

// A test that moves the clock and the frames by hand. Nothing waits for real time.
class LoopTest : public testing::Test {
protected:
    LoopTest() { Engine::Clock::instance().setManual(START_TICKS); }
    ~LoopTest() override { Engine::MainLoop::instance().clear(); }

    static void frame(double seconds = 1.0 / 60)
    {
        Engine::Clock::instance().advance(std::chrono::nanoseconds(qint64(seconds * 1e9 + 0.5)));
        Engine::MainLoop::instance().frame();
    }
    // Whole frames until the time has passed.
    static void pass(double seconds)
    {
        for (int i = 0, n = int(seconds * 60 + 0.5); i < n; ++i)
            frame();
    }
    // The result of a task that other threads work on (requests, files). Frames run, but their time stands still.
    template <class T>
    static T settled(const Engine::Task<T>& task)
    {
        const auto deadline = std::chrono::steady_clock::now() + std::chrono::seconds(60);
        while (!task.isDone()) {
            if (std::chrono::steady_clock::now() > deadline)
                throw std::runtime_error("the task never ended");
            frame(0);
            std::this_thread::yield();
        }
        return task.result();
    }
};

}  // namespace TestSupport
