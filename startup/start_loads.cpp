#include "startup/start_loads.h"

namespace Initializer {

void StartLoads::watch(std::function<Need()> need, std::function<Engine::Task<bool>()> load)
{
    loads.push_back(
        std::make_unique<BackendCalls::PacedLoad>(std::move(need), [load = std::move(load)](bool) { return load(); }));
    loads.back()->look();
}

void StartLoads::look()
{
    for (const auto& load : loads)
        load->look();
}

}  // namespace Initializer
