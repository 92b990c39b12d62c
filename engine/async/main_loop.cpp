/*
 * Drives the game frame by frame: steps registered for a phase, calls that fall due, and calls for
 * the end of the frame. Calls from the main thread go straight into `waiting`, sorted by time;
 * those posted from other threads lie in `posted` under a mutex until runDue fetches them. A
 * Ticket refers to its entry weakly, and an entry whose call is empty counts as cancelled or done.
 * Each call runs in guarded, so an exception from one is logged and the rest of the frame goes on.
 */
#include "engine/async/main_loop.h"

#include "engine/async/clock.h"
#include "engine/async/task.h"

#include <QMutex>
#include <QThread>

#include <array>
#include <set>
#include <vector>

namespace Engine {

using Nanoseconds = Clock::Nanoseconds;

struct MainLoop::Ticket::Entry {
    Nanoseconds due{0};
    std::uint64_t order = 0;
    // The earliest frame in which the call may run, however long it has been due; 0 sets no such
    // bound.
    std::uint64_t firstFrame = 0;
    Call call;

    // The order is different for each entry, so the set does not drop calls due at the same time
    // as duplicates, and they run as they were added. Neither value may change while the entry is
    // in the set.
    bool operator<(const Entry& other) const { return std::tie(due, order) < std::tie(other.due, other.order); }
};

struct MainLoop::Private {
    using Entry = Ticket::Entry;
    using EntryPtr = std::shared_ptr<Entry>;
    struct Earlier {
        bool operator()(const EntryPtr& a, const EntryPtr& b) const { return *a < *b; }
    };

    // Whoever asks for instance() first makes its thread the main one.
    QThread* thread = QThread::currentThread();
    std::set<EntryPtr, Earlier> waiting;
    QMutex postedMutex;
    std::vector<EntryPtr> posted;
    std::uint64_t lastOrder = 0;  // under postedMutex
    std::vector<Call> endOfFrame;
    std::array<std::vector<std::function<void(float)>>, int(Phase::Destroyed) + 1> steps;
    std::uint64_t frameNumber = 0;
    float frameTime = 0;
    Nanoseconds lastFrame{0};
    bool inFrame = false;

    EntryPtr add(Nanoseconds due, std::uint64_t firstFrame, Call call)
    {
        auto entry = std::make_shared<Entry>();
        entry->due = due;
        entry->firstFrame = firstFrame;
        entry->call = std::move(call);
        // The lock is for lastOrder, which post also counts up from other threads; `waiting`
        // belongs to the main thread and needs none.
        QMutexLocker lock(&postedMutex);
        entry->order = ++lastOrder;
        lock.unlock();
        waiting.insert(entry);
        return entry;
    }

    void runDue()
    {
        {
            QMutexLocker lock(&postedMutex);
            waiting.insert(posted.begin(), posted.end());
            posted.clear();
        }
        // What is added from here on waits for the next frame.
        const Nanoseconds now = Clock::instance().steady();
        // Taken out of the set before any of them runs, since a call may add or cancel others.
        std::vector<EntryPtr> due;
        for (auto it = waiting.begin(); it != waiting.end() && (*it)->due <= now;) {
            // Passed over rather than ending the search, because entries behind it may be free to
            // run.
            if ((*it)->firstFrame > frameNumber) {
                ++it;
                continue;
            }
            due.push_back(*it);
            it = waiting.erase(it);
        }
        for (const EntryPtr& entry : due) {
            // An earlier call of this batch may have cancelled this one, which leaves it empty.
            // Emptying it here makes isPending false while the call runs.
            if (const Call call = std::exchange(entry->call, nullptr))
                guarded("a call that was due", call);
        }
    }

    void runEndOfFrame()
    {
        std::vector<Call> calls;
        // A call that asks for the end of the frame again lands in the emptied list and waits for
        // the next frame.
        calls.swap(endOfFrame);
        for (const Call& call : calls)
            guarded("an end-of-frame call", call);
    }

    void run(Phase phase)
    {
        // A step may add steps.
        auto& list = steps[int(phase)];
        for (std::size_t i = 0; i < list.size(); ++i) {
            // A copy, because a step that adds another may make the vector move its elements while
            // this one runs.
            const auto step = list[i];
            guarded("a step of the frame", [&] { step(frameTime); });
        }
    }
};

void MainLoop::Ticket::cancel()
{
    if (const auto entry = m_entry.lock()) {
        // Held until the entry is out of the set, so that whatever the call's destruction sets off
        // finds the set in order. If runDue has already taken the entry out, the erase finds
        // nothing and the empty call alone stops it.
        const Call dropped = std::exchange(entry->call, nullptr);
        MainLoop::instance().d->waiting.erase(entry);
    }
    m_entry.reset();
}

bool MainLoop::Ticket::isPending() const
{
    const auto entry = m_entry.lock();
    return entry && entry->call;
}

MainLoop::MainLoop() : d(std::make_unique<Private>()) {}

MainLoop& MainLoop::instance()
{
    // Never destroyed: what still waits at the end of the program must not run destructors of game objects then.
    static MainLoop* const loop = new MainLoop;
    return *loop;
}

void MainLoop::post(Call call)
{
    auto entry = std::make_shared<Ticket::Entry>();
    // The frame's own value is for the main thread; steadyNow may be asked from any.
    entry->due = Clock::instance().steadyNow();
    entry->call = std::move(call);
    QMutexLocker lock(&d->postedMutex);
    entry->order = ++d->lastOrder;
    d->posted.push_back(std::move(entry));
}

MainLoop::Ticket MainLoop::after(double seconds, Call call)
{
    Ticket ticket;
    // Negative waits count as 0; 0.25 seconds become 250,000,000 ns.
    const auto wait = Nanoseconds(qint64(std::max(0.0, seconds) * 1e9));
    ticket.m_entry = d->add(Clock::instance().steady() + wait, 0, std::move(call));
    return ticket;
}

MainLoop::Ticket MainLoop::nextFrame(Call call)
{
    Ticket ticket;
    // Due at once, but bound to a later frame: asked for in frame 7, it waits for frame 8 even if
    // runDue of frame 7 is still to come.
    ticket.m_entry = d->add(Clock::instance().steady(), d->frameNumber + 1, std::move(call));
    return ticket;
}

void MainLoop::atEndOfFrame(Call call) { d->endOfFrame.push_back(std::move(call)); }

void MainLoop::during(Phase phase, std::function<void(float)> step) { d->steps[int(phase)].push_back(std::move(step)); }

void MainLoop::frame()
{
    Q_ASSERT(!d->inFrame);
    d->inFrame = true;
    Clock& clock = Clock::instance();
    clock.beginFrame();
    ++d->frameNumber;
    const Nanoseconds now = clock.steady();
    const Nanoseconds passed = d->frameNumber == 1 ? Nanoseconds(0) : now - d->lastFrame;
    // After a halt of 3 seconds the steps are told 0.1. The rest is dropped, not made up later,
    // while calls that are due go by the full time of the clock.
    d->frameTime = std::min(0.1F, float(double(passed.count()) / 1e9));
    d->lastFrame = now;

    // This order is what steps rely on. Layout comes twice, before and after the end-of-frame
    // work, so its steps run twice a frame with the same time.
    d->run(Phase::Input);
    d->runDue();
    d->run(Phase::Due);
    d->run(Phase::Started);
    d->run(Phase::Frame);
    d->run(Phase::Tweens);
    d->run(Phase::LateFrame);
    d->run(Phase::World);
    d->run(Phase::Layout);
    d->runEndOfFrame();
    d->run(Phase::EndOfFrame);
    d->run(Phase::Layout);
    d->run(Phase::Destroyed);
    d->inFrame = false;
}

bool MainLoop::isMainThread() const { return QThread::currentThread() == d->thread; }
std::uint64_t MainLoop::frameNumber() const { return d->frameNumber; }
float MainLoop::frameTime() const { return d->frameTime; }

void MainLoop::guarded(const char* what, const Call& call)
{
    try {
        call();
    } catch (...) {
        logError(what, std::current_exception());
    }
}

void MainLoop::logError(const char* what, const std::exception_ptr& error)
{
    // Throwing the error again is the way to learn its type from an exception_ptr.
    try {
        std::rethrow_exception(error);
    } catch (const Abandoned&) {
        // The owner is gone; nobody is waiting for more.
    } catch (const std::exception& exception) {
        qCritical("Error in %s: %s", what, exception.what());
    } catch (...) {
        qCritical("Error in %s", what);
    }
}

void MainLoop::clear()
{
    // Dropped calls may hold tasks, whose locals may ask for more.
    while (!d->waiting.empty() || !d->endOfFrame.empty() || !d->posted.empty()) {
        // Swapped out first, so that destructors which add calls do so to the fresh containers;
        // the loop then comes round for those.
        auto waiting = std::exchange(d->waiting, {});
        auto endOfFrame = std::exchange(d->endOfFrame, {});
        QMutexLocker lock(&d->postedMutex);
        auto posted = std::exchange(d->posted, {});
        // Unlocked before the dropped calls are destroyed at the end of the round: one that posts
        // from its destructor would otherwise wait for this lock for ever.
        lock.unlock();
    }
}

}  // namespace Engine
