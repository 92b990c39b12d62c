#pragma once
#include "core/utils/reload_schedule.h"
#include "engine/reactive/subscription.h"
#include "engine/text/date_time.h"

namespace Engine {
class Label;
}

namespace UI {

// Counts down to a date of the backend, by the backend's clock, once a second. A member of the view that shows it:
//
//     countdown.Start(this, offer.Until, {.label = timerText, .atZero = [this] { Close(); }});
//     countdown.Start(this, trend.End, {.label = timerText, .reload = [this](bool showError) { return load(showError);
//     }});
//
// It ends when its owner is hidden or destroyed, and with the next Start().
class Countdown {
public:
    struct Plan {
        Engine::Label* label = nullptr;  // shows the two largest units of the time left
        // With the time left, which is never below 0.
        std::function<void(Engine::TimeSpan left)> onTick;
        // Once, when the time is over.
        std::function<void()> atZero;
        // From then on, paced by a ReloadSchedule, until Start() or SetEnd() names a time to come, or Stop() is called.
        Core::ReloadSchedule::Reload reload;
    };

    // The time is shown when the call returns; atZero and reload never run inside it.
    void Start(const Engine::Owner* owner, const Engine::DateTime& end, Plan plan);
    // For a countdown that runs or reloads.
    void SetEnd(const Engine::DateTime& end);
    void Stop() { m_ticks.clear(); }
    bool IsRunning() const { return m_ticks.isActive(); }

    // Never below 0.
    static Engine::TimeSpan TimeLeft(const Engine::DateTime& end);
    static bool IsOver(const Engine::DateTime& end) { return TimeLeft(end) == Engine::TimeSpan(); }

private:
    void show() const;
    void tick();

    Engine::DateTime m_end;
    std::shared_ptr<const Plan> m_plan;  // shared: a callback may start anew
    bool m_toldZero = false;
    Core::ReloadSchedule m_reloads;
    Engine::Slot m_ticks;
};

}  // namespace UI
