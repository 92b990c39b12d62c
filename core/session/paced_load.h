#pragma once
#include "core/utils/reload_schedule.h"
#include "engine/reactive/subscription.h"

namespace Core::BackendCalls {

// A load that is repeated for as long as it is needed: in the next frame, then paced by a ReloadSchedule, and at once
// when the backend answers again, the player has changed something or is back in the game.
class PacedLoad : public Engine::Owner {
public:
    // Later: there is nothing to load now, but look again each second.
    enum class Need { None, Later, Now };

    // `load` answers whether it has helped; with false, it is repeated. Both end with this.
    PacedLoad(std::function<Need()> need, ReloadSchedule::Reload load);
    ~PacedLoad() override;

    // To be called when it may be needed now. What is asked for within one frame is loaded once.
    void Look();
    // The same for a view that has opened: at once, unless such views come one after the other.
    void LookForNewcomer();
    // The same, without waiting out the pause after a failure.
    void Hurry();
    // A load that somebody else has made took so long, and failed.
    void Failed(std::chrono::nanoseconds took) { m_schedule.Failed(took); }

private:
    void tick();
    Engine::Task<bool> run(bool showError);

    std::function<Need()> m_need;
    ReloadSchedule::Reload m_load;
    ReloadSchedule m_schedule;
    std::chrono::nanoseconds m_newcomerAt{0};
    Engine::Slot m_ticks;
};

}  // namespace Core::BackendCalls
