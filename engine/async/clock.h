#pragma once
#include <QtGlobal>

#include <chrono>
#include <memory>

namespace Engine {

// The device's clocks. Each gives one value during a frame.
// A run that is driven by hand (tests, scripts) calls setManual once and then moves all clocks together.
class Clock {
public:
    using Nanoseconds = std::chrono::nanoseconds;

    static Clock& instance();

    // Time since an arbitrary moment; never goes back.
    Nanoseconds steady() const { return m_steady; }
    // What the device's clock would have shown at another arbitrary moment. It changes only when somebody sets that
    // clock, by as much; not while the device sleeps.
    qint64 beginTicks() const { return m_beginTicks; }
    // Device time in steps of 100 ns since the beginning of year 1.
    qint64 utcTicks() const { return m_utcTicks; }
    qint64 localTicks() const;

    void setManual(qint64 utcTicks);
    bool isManual() const { return m_manual; }
    void advance(Nanoseconds by);
    // What a player does in the settings of a device that is driven by hand.
    void set(qint64 utcTicks);

    // Reads the system's clocks for the frame that begins. The main loop calls it.
    void beginFrame();
    // The steady clock now, from any thread; in a run driven by hand the frame's value.
    Nanoseconds steadyNow() const;

    // While something outside the frames is on its way (a request, a decoding thread), time driven by hand stands
    // still. Any thread may hold and release.
    class Hold {
    public:
        Hold();
        ~Hold();
        Hold(const Hold&) = delete;
        Hold& operator=(const Hold&) = delete;
    };
    static int holds();

private:
    Clock();
    Nanoseconds m_steady{0};
    qint64 m_utcTicks = 0;
    qint64 m_beginTicks = 0;
    qint64 m_shift = 0;
    bool m_manual = false;
};

}  // namespace Engine
