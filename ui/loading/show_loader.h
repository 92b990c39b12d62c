#pragma once

#include "ui/loading/loadable.h"

namespace UI {

// Shows and plays a loader of the layout, or stops and hides it.
inline void showLoader(Engine::Behaviour* loader, bool isLoading)
{
    loader->setActive(isLoading);
    if (auto* const loadable = loader->getBelow<ILoadable>())
        isLoading ? loadable->Play() : loadable->Stop();
}

}  // namespace UI
