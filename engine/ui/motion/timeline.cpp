/*
 * Moves through a sorted list of tweens and calls, a step in each tween phase. Handles share a
 * State; the one TweenRunner lists the states that play and has advance() turn elapsed time into a
 * position for goForward() or goBack(). play() and restart() only enlist a state, so that the work
 * happens in the phase. Callbacks may pause, kill or restart the timeline that calls them: this
 * raises State::run, and the code that called out compares the number and leaves if it differs. A
 * tween started alone is a timeline of one item, marked as single.
 */
#include "engine/ui/motion/timeline.h"

#include "engine/async/life.h"
#include "engine/async/main_loop.h"

#include <vector>

namespace Engine {

struct Timeline::State {
    struct Item {
        double at = 0;
        double length = 0;
        std::optional<Tween> tween;  // else a call
        std::function<void()> call;
        Tween::Step step;   // set once this run has reached the tween
        bool done = false;  // on this way
    };

    explicit State(const Owner* owner) : owner(owner) {}

    Liveness owner;
    std::vector<Item> items;  // by their beginning
    double length = 0;
    double lastBegin = 0;
    Easing easing = Ease::Linear;
    int passes = 1;
    Loop loop = Loop::FromStart;
    bool kept = false;
    std::function<void()> started, completed;
    std::function<void(float)> stepped;
    // Alone for one property of one object: a later one takes its place.
    bool single = false;
    Tween::Property property = Tween::Property::Other;

    bool playing = false;
    bool dead = false;
    bool over = false;  // this run has completed
    bool hadStart = false;
    bool toRestart = false;
    double elapsed = 0;  // in this pass
    int pass = 0;
    // The runner passes over the state until its phase count has reached this number.
    std::uint64_t firstPhase = 0;
    std::uint64_t run = 0;  // changes whenever somebody interferes
    std::vector<TaskSource<bool>> waiting;

    void add(Item item)
    {
        lastBegin = item.at;
        length = std::max(length, item.at + item.length);
        // upper_bound puts an item behind those with the same beginning, so that equal times run
        // in the order in which they were added.
        const auto place = std::upper_bound(items.begin(), items.end(), item.at,
                                            [](double at, const Item& other) { return at < other.at; });
        items.insert(place, std::move(item));
    }
    bool isBackward() const { return loop == Loop::ThereAndBack && pass % 2 == 1; }

    void putBack(bool forget)
    {
        // From the last item to the first: where two tweens change one property, the earlier
        // writes last and its start value remains. After moves from 0 to 5 and from 5 to 9 that is
        // 0.
        for (auto item = items.rbegin(); item != items.rend(); ++item) {
            item->done = false;
            if (item->step && item->tween->m_target)
                item->step(0);
            // Without its step an item reads its start values afresh when it is next reached.
            if (forget)
                item->step = nullptr;
        }
    }
    void beginRun()
    {
        // A run broken off is undone first. A completed one stays at its end, and the new run
        // starts from there.
        if (!over)
            putBack(true);
        for (Item& item : items) {
            item.done = false;
            item.step = nullptr;
        }
        over = toRestart = false;
        elapsed = 0;
        pass = 0;
    }

    // Both return false when a callback has interfered.
    bool goForward(double position);
    bool goBack(double position);
    void advance(double seconds);
    void answer(bool completed)
    {
        for (const auto& source : std::exchange(waiting, {}))
            source.set(completed);
    }
    void end()
    {
        playing = false;
        dead = true;
        // Tells a goForward() or goBack() that is under way to leave after the callback.
        ++run;
        if (!waiting.empty()) {
            // Whoever waits goes on in a frame's own time, not inside the call that ended the timeline.
            MainLoop::instance().post([sources = std::exchange(waiting, {})] {
                for (const auto& source : sources)
                    source.set(false);
            });
        }
    }
};

// Moves whatever plays, in the order in which it was started.
struct TweenRunner {
    using State = Timeline::State;

    std::vector<std::shared_ptr<State>> playing;
    std::uint64_t phase = 0;
    bool inPhase = false;

    static TweenRunner& instance()
    {
        // Never deleted, because the callback registered with the main loop keeps a pointer to it.
        static TweenRunner* const runner = new TweenRunner;
        return *runner;
    }
    TweenRunner()
    {
        MainLoop::instance().during(Phase::Tweens, [this](float frameTime) { run(frameTime); });
    }
    void run(float frameTime)
    {
        ++phase;
        inPhase = true;
        // Callbacks may start timelines and so change the list. The copy keeps the loop valid and
        // its states alive.
        const auto batch = playing;
        for (const auto& state : batch) {
            if (!state->playing || state->firstPhase > phase)
                continue;
            if (!state->owner) {
                state->end();
                continue;
            }
            MainLoop::guarded("a tween", [&] {
                // restart() only leaves a mark; the start values are put back here, before the run
                // number is read.
                if (state->toRestart)
                    state->beginRun();
                const std::uint64_t run = state->run;
                if (!std::exchange(state->hadStart, true) && state->started)
                    state->started();
                if (run != state->run)
                    return;
                if (state->stepped)
                    state->stepped(frameTime);
                if (run == state->run)
                    state->advance(double(frameTime));
            });
        }
        inPhase = false;
        std::erase_if(playing, [](const auto& state) { return !state->playing; });
    }
    void play(const std::shared_ptr<State>& state)
    {
        // Started by a callback in phase 7, a state waits for 8, even if it is in the current
        // batch and its turn is still to come. Started between phases, it takes part in the next
        // one.
        state->firstPhase = inPhase ? phase + 1 : phase;
        // A paused state stays listed until the end of the next phase, so resuming it sooner must
        // not enter it twice.
        if (std::find(playing.begin(), playing.end(), state) == playing.end())
            playing.push_back(state);
        state->playing = true;
    }
};

// Brings each item that has begun by this position up to date, in order. After a long frame
// several may start and finish in one call, and their callbacks still come in sequence.
bool Timeline::State::goForward(double position)
{
    const std::uint64_t before = run;
    for (std::size_t i = 0; i < items.size(); ++i) {
        Item& item = items[i];
        // The items are sorted by beginning, so none after this one has begun either.
        if (item.at > position)
            break;
        if (item.done)
            continue;
        // A copy, so that the function does not depend on the item while its callback works on the
        // timeline.
        std::function<void()> call = item.call;
        if (item.tween) {
            // A tween whose target is gone is passed over without its completion; the rest of the
            // timeline goes on.
            if (!item.tween->m_target) {
                item.done = true;
                continue;
            }
            if (!item.step)
                item.step = item.tween->m_begin();
            // An item from 0.5 s that lasts 0.25 s is at part 0.5 when the position is 0.625 s. A
            // length of 0 takes the first branch and never divides.
            const double part = position >= item.at + item.length ? 1 : (position - item.at) / item.length;
            item.done = part >= 1;
            item.step(item.tween->m_easing(part));
            if (before != run)
                return false;
            // The completion comes only after the end value has been written.
            if (item.done)
                call = item.tween->m_completed;
        } else {
            item.done = true;
        }
        if (call)
            call();
        if (before != run)
            return false;
    }
    return true;
}

// Takes the items from last to first and writes their way back to the start. Calls have no step
// and so are left out, as are tweens that the way there never reached.
bool Timeline::State::goBack(double position)
{
    const std::uint64_t before = run;
    for (auto item = items.rbegin(); item != items.rend(); ++item) {
        // A position still beyond the item's end means that the way back has not come to it yet.
        if (item->done || !item->step || position > item->at + item->length)
            continue;
        const double part = position <= item->at ? 0 : (position - item->at) / item->length;
        // At its beginning an item is written once more, with part 0, and then left alone for the
        // rest of this pass.
        item->done = part <= 0;
        if (item->tween->m_target)
            item->step(part <= 0 ? 0 : item->tween->m_easing(part));
        if (before != run)
            return false;
    }
    return true;
}

void Timeline::State::advance(double seconds)
{
    // Time left over at the end of a pass goes into the next: with a length of 2 s, 2.5 s elapsed
    // finish one pass and leave 0.5 s for the following one.
    elapsed += seconds;
    while (true) {
        const bool ends = elapsed >= length;
        const double time = std::min(elapsed, length);
        // On the way back time runs from the end: 0.5 s into a pass of 2 s gives position 1.5 s
        // under linear easing. At the end of a pass the easing is not asked, so the items land
        // exactly on their ends.
        const bool went = isBackward() ? goBack(ends ? 0 : length * easing(1 - time / length))
                                       : goForward(ends ? length : length * easing(time / length));
        if (!went)
            return;
        if (!ends)
            return;
        if (passes != Endless && pass + 1 >= passes)
            break;
        elapsed = length > 0 ? elapsed - length : 0;
        ++pass;
        if (loop == Loop::FromStart) {
            // The steps are kept, so the next pass begins from the start values that the first one
            // read.
            putBack(false);
        } else {
            // The way back starts where the way there ended, so nothing is written here; the items
            // only become due again.
            for (Item& item : items)
                item.done = false;
        }
        // One that takes no time at all makes one pass a frame.
        if (length <= 0)
            return;
    }
    // The state is settled before anybody is told, so the completion callback can already restart
    // a kept timeline.
    playing = false;
    over = true;
    if (!kept)
        dead = true;
    const auto call = completed;
    // Taken out before the callback: if that kills the timeline, these waiters still hear true.
    // Whoever starts to wait inside it belongs to a later run.
    auto told = std::exchange(waiting, {});
    if (call)
        MainLoop::guarded("the completion of a tween", call);
    for (const auto& source : told)
        source.set(true);
}

Timeline::Timeline(const Owner* owner) : m_state(std::make_shared<State>(owner)) {}

// Begins at the present end. After a tween of 1 s with one of 2 s joined to it, the next begins at
// 2 s.
Timeline& Timeline::append(const Tween& tween)
{
    State::Item item;
    item.at = m_state->length;
    item.length = std::max(0.0, tween.m_seconds);
    item.tween = tween;
    m_state->add(std::move(item));
    return *this;
}

Timeline& Timeline::join(const Tween& tween)
{
    State::Item item;
    item.at = m_state->lastBegin;
    item.length = std::max(0.0, tween.m_seconds);
    item.tween = tween;
    m_state->add(std::move(item));
    return *this;
}

Timeline& Timeline::wait(double seconds)
{
    m_state->length += std::max(0.0, seconds);
    // A tween joined after a wait begins at the end of the wait, not with the tween before it.
    m_state->lastBegin = m_state->length;
    return *this;
}

Timeline& Timeline::call(std::function<void()> function)
{
    State::Item item;
    item.at = m_state->length;
    item.call = std::move(function);
    // add() also makes this the last beginning, so a tween joined next starts together with the
    // call.
    m_state->add(std::move(item));
    return *this;
}

Timeline& Timeline::ease(const Easing& easing)
{
    m_state->easing = easing;
    return *this;
}

Timeline& Timeline::loops(int passes, Loop kind)
{
    m_state->passes = passes;
    m_state->loop = kind;
    return *this;
}

Timeline& Timeline::keep()
{
    m_state->kept = true;
    return *this;
}

Timeline& Timeline::onStart(std::function<void()> function)
{
    m_state->started = std::move(function);
    return *this;
}

Timeline& Timeline::onStep(std::function<void(float)> function)
{
    m_state->stepped = std::move(function);
    return *this;
}

Timeline& Timeline::onComplete(std::function<void()> function)
{
    m_state->completed = std::move(function);
    return *this;
}

const Timeline& Timeline::play() const
{
    // A kept timeline that has completed plays again only after restart().
    if (isAlive() && !m_state->playing && (!m_state->over || m_state->toRestart))
        TweenRunner::instance().play(m_state);
    return *this;
}

const Timeline& Timeline::pause() const
{
    if (m_state && m_state->playing) {
        m_state->playing = false;
        // The elapsed time stays, so play() goes on from here. The new number also stops a step
        // that is under way when a callback pauses.
        ++m_state->run;
    }
    return *this;
}

const Timeline& Timeline::restart() const
{
    if (isAlive()) {
        m_state->toRestart = true;
        ++m_state->run;
        TweenRunner::instance().play(m_state);
    }
    return *this;
}

const Timeline& Timeline::kill() const
{
    if (m_state && !m_state->dead)
        m_state->end();
    return *this;
}

bool Timeline::isPlaying() const { return isAlive() && m_state->playing; }
bool Timeline::isAlive() const { return m_state && !m_state->dead && m_state->owner; }

Task<bool> Timeline::ended() const
{
    TaskSource<bool> source;
    // A kept timeline counts as alive even when it is over, so this then waits for its next run.
    if (isAlive()) {
        m_state->waiting.push_back(source);
        // The weak pointer lets the timeline go before its owner does; the owner's life must not
        // hold it.
        m_state->owner.life().atEnd([state = std::weak_ptr(m_state)] {
            if (const auto timeline = state.lock())
                timeline->end();
        });
    } else
        source.set(m_state && m_state->over);
    return source.task();
}

Timeline Tween::start() const
{
    // Two tweens of one property would overwrite each other in each phase. Property::Other names
    // no particular property, so those may run side by side.
    if (m_property != Property::Other)
        stop(m_target.owner(), m_property);
    Timeline timeline(m_target.owner());
    timeline.append(*this);
    timeline.m_state->single = true;
    timeline.m_state->property = m_property;
    timeline.play();
    return timeline;
}

void Tween::stop(const Owner* target)
{
    for (const auto& state : std::vector(TweenRunner::instance().playing)) {
        // Tweens inside a timeline built by hand are not single and go on. A state ended here
        // leaves the runner's list at the end of its next phase.
        if (state->single && state->playing && state->owner.owner() == target)
            state->end();
    }
}

void Tween::stop(const Owner* target, Property property)
{
    for (const auto& state : std::vector(TweenRunner::instance().playing)) {
        if (state->single && state->playing && state->property == property && state->owner.owner() == target)
            state->end();
    }
}

}  // namespace Engine
