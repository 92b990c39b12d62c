/*
 * Work given to background() runs on another thread, while its result or error arrives on the main
 * one.
 */
#include "engine/async/background.h"

#include "tests/support/loop.h"

using namespace Engine;

namespace {

class BackgroundTest : public TestSupport::LoopTest {};

TEST_F(BackgroundTest, WorksElsewhereAndEndsOnTheMainThreadWhileTimeStandsStill)
{
    std::thread::id worker;
    const Task<int> task = background([&worker] {
        worker = std::this_thread::get_id();
        return 7;
    });
    EXPECT_FALSE(task.isDone());
    // The unfinished work holds the clock, so test time cannot run past it.
    EXPECT_EQ(Clock::holds(), 1);
    EXPECT_EQ(settled(task), 7);
    EXPECT_NE(worker, std::this_thread::get_id());
    frame();
    EXPECT_EQ(Clock::holds(), 0);
    EXPECT_THROW(settled(background([]() -> int { throw Error(QStringLiteral("no")); })), Error);
}

}  // namespace
