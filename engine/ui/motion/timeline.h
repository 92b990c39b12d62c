#pragma once
#include "engine/async/task.h"
#include "engine/ui/motion/ease.h"
#include "engine/ui/motion/tween.h"

#include <functional>
#include <memory>

namespace Engine {

class Owner;

// Tweens, waits and calls in their order. Built paused; a cheap handle, whose copies mean the same timeline.
//
// A timeline names its owner and ends with it, silently. It acts in the tween phase only: nothing changes or completes
// inside play() or restart(), and what takes 0 s is done in the next tween phase. It goes on while its objects are
// hidden. Once completed it is over, unless it was told to keep().
//
// Start values are read when a run reaches the tween; further passes of a loop begin from those of the first. restart()
// in mid-run puts them back first; after completion it is a new run. Callbacks may do anything, also kill or restart
// their own timeline. Do not capture the handle itself in them: keep it as a member.
class Timeline {
public:
    enum class Loop { FromStart, ThereAndBack };
    enum { Endless = -1 };

    Timeline() = default;
    explicit Timeline(const Owner* owner);

    Timeline& append(const Tween& tween);
    // Begins together with what was appended last.
    Timeline& join(const Tween& tween);
    Timeline& wait(double seconds);
    Timeline& call(std::function<void()> function);

    // Spread over each whole pass; linear unless set.
    Timeline& ease(const Easing& easing);
    // There and back count as two passes. Calls happen on the way there only.
    Timeline& loops(int passes, Loop kind = Loop::FromStart);
    Timeline& keep();
    // The first start only; every step, with the frame's time; completion.
    Timeline& onStart(std::function<void()> function);
    Timeline& onStep(std::function<void(float)> function);
    Timeline& onComplete(std::function<void()> function);

    const Timeline& play() const;
    const Timeline& pause() const;
    const Timeline& restart() const;
    // Everything stays where it is; completion never comes.
    const Timeline& kill() const;

    bool isPlaying() const;
    // Can still be played: neither killed, nor over, nor without its owner.
    bool isAlive() const;
    // True at completion; false by the next frame after a kill or the owner's end.
    Task<bool> ended() const;

private:
    friend class Tween;
    friend struct TweenRunner;
    struct State;
    std::shared_ptr<State> m_state;
};

}  // namespace Engine
