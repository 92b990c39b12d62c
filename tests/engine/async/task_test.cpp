/*
 * Fixes how coroutine tasks start, wait, fail and end. A task runs at once up to its first real
 * wait, and the main loop resumes it as frame() and pass() move test time. The coroutines write
 * notes into a list that outlives them, and Local adds one when their locals are destroyed, so a
 * test sees whether a coroutine ended or was left hanging. Owners, sources, tokens and routines
 * are ended in turn to show what each does to the waits that depend on it.
 */
#include "engine/async/waits.h"
#include "tests/support/log.h"
#include "tests/support/loop.h"

#include <QStringList>

#include <thread>

using namespace Engine;
using TestSupport::LoopTest;

namespace {

struct Host : Owner {
    using Owner::endLife;
    using Owner::endShownLife;
    QStringList log;

    // Tells when the locals of a coroutine are gone.
    struct Local {
        QStringList* log;
        ~Local() { *log += QStringLiteral("local gone"); }
    };

    // Notes go to a list outside the host, which can still be read when the host is gone. After
    // the wait the coroutine reads the host's own log, so resuming it on a destroyed host would
    // touch freed memory.
    Task<> steps(QStringList* out)
    {
        const Local local{out};
        *out += QStringLiteral("begun");
        co_await delay(1);
        *out += log.size() ? QStringLiteral("resumed with log") : QStringLiteral("resumed");
    }
};

Task<int> later(double seconds, int value)
{
    co_await delay(seconds);
    co_return value;
}

Task<> failing(double seconds)
{
    co_await delay(seconds);
    throw Error(QStringLiteral("no luck"));
}

Task<> noteAfter(QStringList* log, Task<int> awaited)
{
    const Host::Local local{log};
    const int value = co_await awaited;
    *log += QString::number(value);
}

Task<> delayed(double seconds) { co_await delay(seconds); }

// The text and the task are taken by value, because the coroutine runs on after its caller has
// returned and a reference might then point to nothing.
Task<> note(QStringList* log, QString text, Task<int> awaited)
{
    const int value = co_await awaited;
    *log += text + QString::number(value);
}

Task<> noteError(QStringList* log, Task<> awaited)
{
    // Being abandoned is caught on its own, to tell it from an error that the awaited task threw.
    try {
        co_await awaited;
    } catch (const Abandoned&) {
        *log += QStringLiteral("abandoned");
    } catch (const std::exception& error) {
        *log += QString::fromUtf8(error.what());
    }
}

using TaskTest = LoopTest;

TEST_F(TaskTest, RunsAtOnceUpToItsFirstRealWaitAndResumesInOrderOfEnding)
{
    QStringList log;
    const Task<int> slow = later(2, 1);
    const Task<int> fast = later(1, 2);
    // A delay of 0 is no real wait, so the task is done before the call returns.
    const Task<int> done = later(0, 3);
    EXPECT_TRUE(done.isDone());
    note(&log, QStringLiteral("slow"), slow);
    note(&log, QStringLiteral("fast"), fast);
    note(&log, QStringLiteral("done"), done);
    // Awaiting a finished task goes straight on, without a frame in between.
    EXPECT_EQ(log, QStringList({"done3"}));
    pass(0.9);
    EXPECT_EQ(log.size(), 1);
    pass(1.5);
    EXPECT_EQ(log, QStringList({"done3", "fast2", "slow1"}));
}

TEST_F(TaskTest, EndsWithItsOwnerAndNeverResumesOnIt)
{
    QStringList log;
    auto host = std::make_unique<Host>();
    const Task<> steps = host->steps(&log);
    noteError(&log, steps);
    host.reset();
    // Destroying the host resumes nothing at once; the waiting coroutine is cleaned up later, and
    // then its awaiter hears of it.
    EXPECT_EQ(log, QStringList({"begun"}));
    pass(1.1);
    EXPECT_EQ(log, QStringList({"begun", "local gone", "abandoned"}));
}

TEST_F(TaskTest, AnErrorThatNobodyAwaitsIsLoggedAndEndsNothingElse)
{
    TestSupport::expectLog(QStringLiteral("no luck"));
    QStringList log;
    note(&log, QStringLiteral("other"), later(0.5, 1));
    failing(0.5);
    pass(0.6);
    EXPECT_EQ(log, QStringList({"other1"}));

    // Here somebody awaits the task, so the error goes to the awaiter.
    noteError(&log, failing(0.1));
    pass(0.2);
    EXPECT_EQ(log.last(), QStringLiteral("no luck"));
}

Task<> gather(QStringList* log)
{
    const std::vector<int> results = co_await whenAll(std::vector<Task<int>>{later(2, 1), later(1, 2), later(0, 3)});
    for (const int result : results)
        *log += QString::number(result);
}

TEST_F(TaskTest, WhatNobodyCanEndAnyMoreEndsWithItsLocals)
{
    QStringList log;
    Host host;
    {
        const TaskSource<int> source;
        noteAfter(&log, source.task());
        EXPECT_TRUE(log.isEmpty());
    }
    // With its source gone nobody can end this wait, so the coroutine is destroyed on the spot,
    // without a frame and without a value noted.
    EXPECT_EQ(log, QStringList({"local gone"}));
    // The temporary source is gone at the end of this line, so the task is already orphaned when
    // it is awaited.
    const Task<int> orphan = TaskSource<int>().task();
    noteAfter(&log, orphan);
    EXPECT_EQ(log, QStringList({"local gone", "local gone"}));
}

TEST_F(TaskTest, WhenAllGivesResultsByPositionAndRaisesOnlyAtTheEnd)
{
    QStringList log;
    gather(&log);
    pass(2.1);
    EXPECT_EQ(log, QStringList({"1", "2", "3"}));

    log.clear();
    noteError(&log, whenAll(std::vector<Task<>>{failing(0.1), delayed(1)}));
    // The first task failed at 0.1, but the error is held back until the other one is done at 1.
    pass(0.5);
    EXPECT_TRUE(log.isEmpty());
    pass(0.6);
    EXPECT_EQ(log, QStringList({"no luck"}));
}

TEST_F(TaskTest, TokensEndWaitsByTheNextFrameAndOutliveTheirSource)
{
    CancellationToken token;
    std::vector<Task<bool>> waits;
    {
        CancellationSource source;
        token = source.token();
        // The condition is never true, so only the token can end the second wait; the third has a
        // token without a source and runs its normal course.
        waits = {delay(5, token), until([] { return false; }, token), nextFrame(CancellationToken())};
        // dispose() cancels nothing by itself; cancel() still works after it and may be called
        // twice.
        source.dispose();
        EXPECT_FALSE(token.isCancelled());
        source.cancel();
        source.cancel();
    }
    EXPECT_TRUE(token.isCancelled());
    frame();
    frame();
    ASSERT_TRUE(waits[0].isDone() && waits[1].isDone() && waits[2].isDone());
    // A wait gives false when its token ended it and true when it reached its own end.
    EXPECT_FALSE(waits[0].result());
    EXPECT_FALSE(waits[1].result());
    EXPECT_TRUE(waits[2].result());

    CancellationToken ofOwner;
    {
        Host host;
        // A source bound to an owner is cancelled when that owner's life ends, without a call to
        // cancel().
        const CancellationSource source(&host);
        ofOwner = source.token();
        host.endLife();
        EXPECT_TRUE(ofOwner.isCancelled());
    }
}

TEST_F(TaskTest, ARoutineStopsWithItsHostHiddenAndRunsOnToItsNextWaitWhenStoppedFromInside)
{
    QStringList log;
    Host host;
    const Routine hidden = startRoutine(&host, [&] { return host.steps(&log); });
    EXPECT_TRUE(hidden.isRunning());
    // The routine depends on the shown life, so hiding the host is enough to stop it. The host can
    // start another one afterwards.
    host.endShownLife();
    EXPECT_FALSE(hidden.isRunning());
    pass(1.1);
    EXPECT_EQ(log, QStringList({"begun", "local gone"}));

    log.clear();
    const Routine again = startRoutine(&host, [&] { return host.steps(&log); });
    pass(1.1);
    EXPECT_EQ(log, QStringList({"begun", "resumed", "local gone"}));
    EXPECT_FALSE(again.isRunning());
}

TEST_F(TaskTest, DuePostedAndTimedCallsRunInTheOrderInWhichTheyBecameDue)
{
    QStringList log;
    MainLoop& loop = MainLoop::instance();
    const auto add = [&](const char* text) { return [&log, text] { log += QString::fromLatin1(text); }; };
    loop.after(0.02, add("0.02"));
    loop.after(0.01, add("0.01"));
    loop.atEndOfFrame(add("end"));
    loop.post([&] {
        log += QStringLiteral("posted");
        // Posted while the posted calls are being run, so it waits for the next frame.
        loop.post(add("posted inside"));
    });
    auto taken = loop.after(0.01, add("taken back"));
    taken.cancel();
    // Joined at once, so the call from the thread is surely queued before the frame begins.
    std::thread([&] { loop.post(add("thread")); }).join();
    // One frame of 0.03 makes both timed calls due. They run by due time and not in the order they
    // were added, after the posted calls and before the end of the frame.
    frame(0.03);
    EXPECT_EQ(log, QStringList({"posted", "thread", "0.01", "0.02", "end"}));
    frame();
    EXPECT_EQ(log.last(), QStringLiteral("posted inside"));
}

struct Waiter : Owner {
    int ticks = 0;
    Task<> waitForEver(int* counted)
    {
        co_await until([counted] { return ++*counted < 0; });
    }
    Task<> tick(bool stopsAll)
    {
        while (co_await nextFrame()) {
            // Stopping all routines from inside one does not cut it off here; it still counts this
            // tick and ends at its next wait.
            if (stopsAll)
                stopAllRoutines();
            ++ticks;
        }
    }
};

Task<> awaiting(Task<> task) { co_await task; }

TEST_F(TaskTest, NothingPollsForAnOwnerThatIsGone)
{
    int looks = 0;
    auto waiter = std::make_unique<Waiter>();
    waiter->waitForEver(&looks);
    frame();
    waiter.reset();
    frame();
    // The condition was looked at once on starting and once in the first frame, but not after the
    // owner had gone.
    EXPECT_EQ(looks, 2);
}

TEST_F(TaskTest, ADroppedSourceAbandonsThoseWhoWait)
{
    auto source = std::make_unique<TaskSource<>>();
    // Two coroutines lie between the source and the result, and the abandonment has to pass
    // through both.
    const Task<> outer = awaiting(awaiting(source->task()));
    source.reset();
    frame();
    ASSERT_TRUE(outer.isDone());
    EXPECT_THROW(outer.result(), Abandoned);
}

TEST_F(TaskTest, AllRoutinesStopFromInsideOneAndLaterOnesRun)
{
    Waiter host;
    startRoutine(&host, [&] { return host.tick(true); });
    startRoutine(&host, [&] { return host.tick(false); });
    pass(1);
    // The first routine counts its tick after the stop; the second is stopped before its turn and
    // counts none.
    EXPECT_EQ(host.ticks, 1) << "the statement after the stop runs";
    startRoutine(&host, [&] { return host.tick(false); });
    frame();
    EXPECT_EQ(host.ticks, 2);
}

TEST_F(TaskTest, TasksOfSeveralKindsAreAwaitedTogether)
{
    const auto both = whenAll(later(2, 7), delay(1));
    const auto broken = whenAll(failing(1), later(2, 7));
    pass(1.5);
    // After 1.5 seconds one part of each is finished, but the other needs 2, and a failure does
    // not shorten the wait.
    EXPECT_FALSE(both.isDone() || broken.isDone());
    pass(1);
    // The results keep the order of the arguments, and a delay that ran to its end counts as true.
    EXPECT_EQ(both.result(), std::tuple(7, true));
    EXPECT_ANY_THROW(broken.result());
}

}  // namespace
