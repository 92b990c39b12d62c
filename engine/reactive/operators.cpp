/*
 * Makes streams of counted ticks out of single calls of the main loop. Each subscriber gets its
 * own Ticks, and every tick schedules the next one. The scheduled call holds the object, and
 * disposing sets ended and cancels the ticket.
 */
#include "engine/reactive/operators.h"

#include "engine/async/clock.h"

namespace Engine {
namespace {

struct Ticks : std::enable_shared_from_this<Ticks> {
    Handler<qint64> handler;
    double period = 0;
    double due = 0;
    qint64 count = 0;
    MainLoop::Ticket ticket;
    bool ended = false;

    static double now() { return double(Clock::instance().steady().count()) / 1e9; }

    void start(double firstAfter)
    {
        due = now() + firstAfter;
        const auto call = [self = shared_from_this()] { self->tick(); };
        ticket = firstAfter > 0 ? MainLoop::instance().after(firstAfter, call) : MainLoop::instance().nextFrame(call);
    }

    void tick()
    {
        if (ended)
            return;
        // The next tick keeps the rhythm, unless a stall has passed it over.
        const double present = now();
        due += period;
        // With a period of 1 and due now at 6, a tick at 5.3 leaves it there; one at 8.2 moves it
        // to 9.2, and the ticks between are left out.
        if (due <= present)
            due = present + period;
        // Scheduled before the handler runs, so that disposing inside the handler cancels this
        // ticket. A period of 0 leads to the next frame.
        const auto call = [self = shared_from_this()] { self->tick(); };
        ticket = due > present ? MainLoop::instance().after(due - present, call) : MainLoop::instance().nextFrame(call);
        handler(count++);
    }
};

Stream<qint64> ticks(double firstAfter, double period)
{
    return Stream<qint64>([firstAfter, period](Handler<qint64> handler) {
        auto running = std::make_shared<Ticks>();
        running->handler = std::move(handler);
        running->period = period;
        running->start(firstAfter);
        return Subscription([running] {
            running->ended = true;
            running->ticket.cancel();
        });
    });
}

}  // namespace

Stream<qint64> timer(double period) { return ticks(0, period); }
Stream<qint64> interval(double period) { return ticks(period, period); }
Stream<qint64> interval(double firstAfter, double period) { return ticks(firstAfter, period); }

}  // namespace Engine
