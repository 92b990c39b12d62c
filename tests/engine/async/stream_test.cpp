/*
 * Fixes the rules of the reactive types: what a new subscriber hears first, in which order values
 * arrive, what ends a subscription, and how operators, ticks and events behave. Many subscriptions
 * are bound to a Host, whose life or shown life a test ends by hand. Handlers also subscribe,
 * dispose, set or throw in the middle of a delivery, and the others must still hear the right
 * values. Whatever depends on time moves only with frame() and pass().
 */
#include "engine/reactive/event.h"
#include "engine/reactive/operators.h"
#include "engine/reactive/patience.h"
#include "tests/support/loop.h"

#include <QStringList>

using namespace Engine;
using TestSupport::LoopTest;

namespace {

// The using lines let a test end either life by hand. hear() is a method because an event
// recognises equal actions by object and method.
struct Host : Owner {
    using Owner::endLife;
    using Owner::endShownLife;
    QStringList heard;
    void hear(int value) { heard += QString::number(value); }
};

using StreamTest = LoopTest;

TEST_F(StreamTest, EachKindGivesANewSubscriberWhatItShould)
{
    QList<int> subject, replay, property, unset;
    Subject<int> a;
    Replay<int> b;
    Property<int> c(7);
    Property<int> d;
    a.publish(1);
    // A subscription bound to no owner ends at once; otherwise each later value would stand twice
    // in the list.
    a.subscribe([&](int v) { subject += v; }).until(nullptr);
    Host host;
    a.subscribe([&](int v) { subject += v; }).until(&host);
    b.subscribe([&](int v) { replay += v; }).until(&host);
    c.subscribe([&](int v) { property += v; }).until(&host);
    d.subscribe([&](int v) { unset += v; }).until(&host);
    // The repeated 7 tells the kinds apart. The property that starts with 7 passes on only the 8,
    // and force(8) then repeats it; the one without a value is silent until the first 7.
    for (const int value : {7, 7, 8}) {
        a.publish(value);
        b.publish(value);
        c.set(value);
        d.set(value);
    }
    c.force(8);
    EXPECT_EQ(subject, QList<int>({7, 7, 8}));
    EXPECT_EQ(replay, QList<int>({7, 7, 8}));
    EXPECT_EQ(property, QList<int>({7, 8, 8}));
    EXPECT_EQ(unset, QList<int>({7, 8}));
    b.subscribe([&](int v) { replay += v * 10; }).until(&host);
    EXPECT_EQ(replay.last(), 80);
}

TEST_F(StreamTest, NobodyGetsAnOlderValueAfterANewerOne)
{
    Host host;
    Property<int> source(0);
    QList<int> later;
    source
        .subscribe([&](int v) {
            // Sets 2 while 1 is still on its way, so the second subscriber gets 2 at once and the
            // outdated 1 is left out.
            if (v == 1)
                source.set(2);
        })
        .until(&host);
    source.subscribe([&](int v) { later += v; }).until(&host);
    source.set(1);
    EXPECT_EQ(later, QList<int>({0, 2}));
}

TEST_F(StreamTest, EndingAndSubscribingDuringADeliveryIsSafe)
{
    Host host;
    Subject<int> source;
    QStringList log;
    Subscription second;
    source
        .subscribe([&](int) {
            // The second subscription ends before its turn in this very delivery, and the one made
            // here hears nothing until the next publish.
            second.dispose();
            source.subscribe([&](int) { log += QStringLiteral("new"); }).until(&host);
        })
        .until(&host);
    // Subscribed after the handler above, so that its turn comes later and can still be taken
    // away.
    second = source.subscribe([&](int) { log += QStringLiteral("ended"); });
    source.publish(1);
    EXPECT_TRUE(log.isEmpty());
    source.publish(2);
    EXPECT_EQ(log, QStringList({"new"}));
}

TEST_F(StreamTest, SubscriptionsEndWithTheFirstOfTheirBindings)
{
    Subject<int> source;
    Host shown, other;
    int heard = 0;
    const auto count = [&](int) { ++heard; };
    const Subscription hidden = source.subscribe(count).untilHidden(&shown);
    const Subscription both = source.subscribe(count).until(&shown).until(&other);
    Slot slot;
    slot = source.subscribe(count);
    slot = source.subscribe(count);
    source.publish(0);
    // Two bound subscriptions and one in the slot: the second assignment ended the first, or this
    // would be 4.
    EXPECT_EQ(heard, 3);
    shown.endShownLife();
    EXPECT_FALSE(hidden.isActive());
    other.endLife();
    EXPECT_FALSE(both.isActive());
    source.publish(0);
    // Both bound ones have ended, one with the shown life and one with its second owner, so only
    // the slot counts.
    EXPECT_EQ(heard, 4);
    Bag bag;
    bag += source.subscribe(count);
    bag.clear();
    bag += source.subscribe(count);
    source.publish(0);
    // The slot and the bag add one each: clear() ends what the bag holds but leaves it usable.
    EXPECT_EQ(heard, 6);
    bag.dispose();
    const Subscription late = source.subscribe(count);
    // After dispose() the bag ends whatever is still added to it.
    bag.add(late);
    EXPECT_FALSE(late.isActive());
}

TEST_F(StreamTest, OperatorsCombineAndWait)
{
    Host host;
    Subject<int> a, b;
    QStringList log;
    // Nothing comes until both sides have a value: the two 1s pass unseen, then 5 doubled gives
    // "1+10".
    combineLatest(a.stream(), map(b.stream(), [](int v) { return v * 2; }))
        .subscribe(
            [&](const auto& both) { log += QStringLiteral("%1+%2").arg(std::get<0>(both)).arg(std::get<1>(both)); })
        .until(&host);
    first(merge<int>({a, b})).subscribe([&](int v) { log += QStringLiteral("first%1").arg(v); }).until(&host);
    // distinct() drops the second 1 and queued() holds the first back until the next frame, so the
    // log below does not have it yet.
    queued(distinct(a.stream())).subscribe([&](int v) { log += QStringLiteral("queued%1").arg(v); }).until(&host);
    a.publish(1);
    a.publish(1);
    b.publish(5);
    EXPECT_EQ(log, QStringList({"first1", "1+10"}));
    frame();
    EXPECT_EQ(log.last(), QStringLiteral("queued1"));

    int watched = 0;
    QList<int> seen;
    // Looks at the value frame by frame and tells only of changes, beginning with the value it
    // finds.
    watch([&] { return watched; }).subscribe([&](int v) { seen += v; }).until(&host);
    frame();
    watched = 3;
    frame();
    EXPECT_EQ(seen, QList<int>({0, 3}));
}

TEST_F(StreamTest, TicksKeepTheirRhythmAndAStallGivesOne)
{
    Host host;
    int atOnce = 0, later = 0;
    // timer() ticks first in the next frame, interval() only after a full second; 3.1 seconds
    // later they stand at 1 + 3 and 3.
    timer(1).subscribe([&](qint64) { ++atOnce; }).until(&host);
    interval(1).subscribe([&](qint64) { ++later; }).until(&host);
    EXPECT_EQ(atOnce, 0);
    frame();
    EXPECT_EQ(atOnce, 1);
    EXPECT_EQ(later, 0);
    pass(3.1);
    EXPECT_EQ(atOnce, 4);
    EXPECT_EQ(later, 3);
    // One frame of ten seconds gives a single tick; the missed ones are not made up for.
    frame(10);
    EXPECT_EQ(later, 4);
    host.endLife();
    pass(2);
    EXPECT_EQ(later, 4);
}

TEST_F(StreamTest, AnEventHoldsEqualActionsOnceAndSkipsWhatARaiseRemoved)
{
    Host host;
    Event<int> event;
    QStringList log;
    const Action<int> lambda([&](int) { log += QStringLiteral("lambda"); });
    // The same object and method, or a copy of the same action, count as equal, so the two
    // additions below change nothing.
    event.add(Action<int>(&host, &Host::hear));
    event.add(lambda);
    event.add(Action<int>(&host, &Host::hear));
    event.add(lambda);
    event.raise(1);
    EXPECT_EQ(host.heard.size(), 1);
    EXPECT_EQ(log.size(), 1);

    event.removeAllBut(lambda);
    event.raise(2);
    EXPECT_EQ(host.heard.size(), 1);

    event.removeAll();
    // A fixed action survives removeAll() and is still called by the raises below.
    event.addFixed(lambda);
    event.removeAll();
    event.add(Action<int>([&](int) { event.add(Action<int>([&](int) { log += QStringLiteral("added"); })); }));
    event.raise(3);
    // The lambda ran in each of the three raises. The action added during the third waits for the
    // fourth.
    EXPECT_EQ(log.size(), 3);
    event.raise(4);
    EXPECT_TRUE(log.contains(QStringLiteral("added")));

    event.add(Action<int>(&host, &Host::hear));
    host.endLife();
    event.raise(5);
    EXPECT_EQ(host.heard.size(), 1);
}

TEST_F(StreamTest, AnEventKeepsTheOrderOfThousands)
{
    Event<int> event;
    QList<int> heard, expected;
    std::vector<Action<int>> actions;
    for (int i = 0; i < 3000; ++i)
        event.add(actions.emplace_back([&heard, i](int) { heard += i; }));
    for (int i = 0; i < 3000; ++i) {
        if (i % 3)
            event.remove(actions[std::size_t(i)]);
        else if (i)
            expected += i;
    }
    // Action 0 is still in the event, and adding it again moves it to the end: it is heard once,
    // after 3, 6 and so on to 2997. That is why the loop leaves it out of the expected list.
    event.add(actions[0]);
    event.raise(1);
    EXPECT_EQ(heard, expected + QList<int>{0});
    EXPECT_FALSE(event.contains(actions[1]));
    event.removeAll();
    EXPECT_TRUE(event.isEmpty());
}

TEST_F(StreamTest, TheFirstValueGoesToTheHandlerThatStaysAndAThrowLeavesNone)
{
    Host host;
    Property<int> number(1);
    int heard = 0;
    // The counter lives inside the handler. If the first value went to a copy, the kept handler
    // would start again from 0 and end at 1.
    number.subscribe([&heard, count = 0](int) mutable { heard = ++count; }).until(&host);
    // The property delivers its value during subscribe(), so the throw comes from there and no
    // subscription may stay behind to throw again at set(2).
    EXPECT_ANY_THROW((void)number.subscribe([](int) { throw std::runtime_error("no"); }));
    EXPECT_NO_THROW(number.set(2));
    EXPECT_EQ(heard, 2);
}

TEST_F(StreamTest, ASubscriptionFromTheNextFrameCanEndInItsFirstDelivery)
{
    Property<int> number(1);
    QList<int> heard;
    Subscription subscription;
    // The handler disposes the variable that this line assigns, which works because the first
    // value comes a frame later, when the assignment is done.
    subscription = fromNextFrame(number.stream()).subscribe([&](int value) {
        heard += value;
        subscription.dispose();
    });
    frame();
    number.set(2);
    EXPECT_EQ(heard, QList{1});
}

TEST_F(StreamTest, AnEventIsAStreamWhileSomebodyListens)
{
    Event<int> event;
    QList<int> heard;
    const Subscription subscription = fromEvent(event).subscribe([&](int value) { heard += value; });
    event.raise(3);
    subscription.dispose();
    EXPECT_EQ(heard, QList{3});
    // The stream adds its action to the event on subscribing and takes it out again when the
    // subscription ends.
    EXPECT_TRUE(event.isEmpty());
}

// "-" stands for nothing.
TEST_F(StreamTest, WhatOneCanDoWithoutIsNothingAfterAWhileAndComesAllTheSame)
{
    struct {
        // A value 4 seconds late with a patience of 3 gives "-" first and then 7. With no patience
        // a value that is already there still comes alone, without the "-".
        double comesAt, patience;
        QStringList heard;
    } const cases[] = {{0, 3, {"7"}}, {1, 3, {"7"}}, {4, 3, {"-", "7"}}, {1, 0, {"-", "7"}}, {0, 0, {"7"}}};
    for (const auto& [comesAt, patience, expected] : cases) {
        Host host;
        Replay<int> late;
        if (comesAt == 0)
            late.publish(7);
        const auto hear = [&](std::optional<int> value) { host.heard += value ? QString::number(*value) : "-"; };
        orNothing(late.stream(), patience).subscribe(hear).until(&host);
        pass(comesAt);
        if (comesAt > 0)
            late.publish(7);
        pass(10);
        EXPECT_EQ(host.heard, expected) << comesAt << ' ' << patience;
    }
    // The source has to stay alive here, or the wait would be abandoned and not end with an empty
    // pointer.
    const TaskSource<std::shared_ptr<int>> answer;
    const Task<std::shared_ptr<int>> waited = orNothing(answer.task());
    pass(4);
    EXPECT_FALSE(waited.result());
}

}  // namespace
