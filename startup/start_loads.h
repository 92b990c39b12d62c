#pragma once
#include "core/session/paced_load.h"

#include <memory>
#include <vector>

namespace Startup {

// What a start loads beside the player's own records, and what a bad start has missed: each is asked for again until it
// has come, and never afterwards.
class StartLoads {
public:
    using Need = Core::BackendCalls::PacedLoad::Need;

    // `need` tells whether it is still missing; `load` tries once more.
    void Watch(std::function<Need()> need, std::function<Engine::Task<bool>()> load);
    // To be called when more of them may be needed now.
    void Look();

private:
    std::vector<std::unique_ptr<Core::BackendCalls::PacedLoad>> loads;
};

}  // namespace Startup
