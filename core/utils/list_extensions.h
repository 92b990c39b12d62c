#pragma once
#include "engine/object/behaviour.h"
#include "engine/text/logging.h"

namespace Core {

// Shows that a list is being filled.
class IListLoadingIndicator {
public:
    virtual ~IListLoadingIndicator() = default;
    virtual void OnStart() = 0;
    virtual void OnStop() = 0;
};

}  // namespace Core

// For all kinds of pooled lists: the indicator stands on the list's object or below it.
namespace Core::ListExtensions {

inline IListLoadingIndicator* indicatorOf(const Engine::Behaviour* objectPool)
{
    auto* const indicator = objectPool->getBelow<IListLoadingIndicator>();
    if (!indicator)
        Engine::Log::error("No loading indicator component on list: {0}!", objectPool->root()->name());
    return indicator;
}

inline void startLoading(const Engine::Behaviour* objectPool)
{
    if (auto* const indicator = indicatorOf(objectPool))
        indicator->OnStart();
}

inline void stopLoading(const Engine::Behaviour* objectPool)
{
    if (auto* const indicator = indicatorOf(objectPool))
        indicator->OnStop();
}

}  // namespace Core::ListExtensions
