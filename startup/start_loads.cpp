/*
 * Keeps a list of paced loads, looks at a new one as soon as it is added, and at all of them on
 * request.
 */
#include "startup/start_loads.h"

namespace Startup {

void StartLoads::Watch(std::function<Need()> need, std::function<Engine::Task<bool>()> load)
{
    // The flag that a paced load passes is dropped, because `load` makes the same attempt whatever
    // it says.
    loads.push_back(std::make_unique<Core::BackendCalls::PacedLoad>(std::move(need),
                                                                    [load = std::move(load)](bool) { return load(); }));
    loads.back()->Look();
}

void StartLoads::Look()
{
    for (const auto& load : loads)
        load->Look();
}

}  // namespace Startup
