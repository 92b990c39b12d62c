#pragma once
#include <QString>

#include <chrono>
#include <cstdint>
#include <exception>
#include <functional>
#include <memory>
#include <stdexcept>

namespace Engine {

// The steps of one frame, in their order.
enum class Phase {
    Input,       // what the player did since the last frame
    Due,         // posted calls, ended waits and requests, ticks: in the order in which they became due
    Started,     // the started hooks
    Frame,       // the frame hooks
    Tweens,      // tweens with their callbacks, then particles
    LateFrame,   // the late frame hooks
    World,       // objects of the map placed on the screen
    Layout,      // changed groups
    EndOfFrame,  // end-of-frame waits; then Layout again
    Destroyed,   // objects that were destroyed during the frame
};

// An error that the game itself raises. Whoever catches nothing finds it in the log.
class Error : public std::runtime_error {
public:
    explicit Error(const QString& text) : std::runtime_error(text.toStdString()) {}
};

// Runs all game code: on one thread, inside frames, in the order of Phase.
// What game code throws ends only the call that threw it, and is logged.
class MainLoop {
public:
    using Call = std::function<void()>;

    // A call that has been asked for and can be taken back.
    class Ticket {
    public:
        Ticket() = default;
        void cancel();
        bool isPending() const;

    private:
        friend class MainLoop;
        struct Entry;
        std::weak_ptr<Entry> m_entry;
    };

    static MainLoop& instance();

    // Runs the call in the next Due phase, in the order of posting. Any thread may post.
    void post(Call call);
    // Main thread only. After 0 s or less: in the next Due phase.
    Ticket after(double seconds, Call call);
    Ticket nextFrame(Call call);
    // Begun in the end-of-frame phase itself, it comes with the next frame's.
    void atEndOfFrame(Call call);

    // Adds a step to a phase of every frame; steps of one phase run in the order of adding.
    void during(Phase phase, std::function<void(float frameTime)> step);

    // One whole frame. Must not be called from inside one.
    void frame();

    bool isMainThread() const;
    std::uint64_t frameNumber() const;
    // Seconds since the last frame, at most 0.1.
    float frameTime() const;

    // Calls it and logs what it throws; `what` names the caller in the log.
    static void guarded(const char* what, const Call& call);
    static void logError(const char* what, const std::exception_ptr& error);

    // Drops everything that waits. For tests and for the end of the program.
    void clear();

private:
    MainLoop();
    struct Private;
    std::unique_ptr<Private> d;
};

}  // namespace Engine
