#pragma once
#include "engine/object/behaviour.h"

namespace UI::Loading::Indicators {

// Shows that a list is being filled.
class IListLoadingIndicator {
public:
    virtual ~IListLoadingIndicator() = default;
    virtual void OnStart() = 0;
    virtual void OnStop() = 0;
};

}  // namespace UI::Loading::Indicators

// For all kinds of pooled lists: the indicator stands on the list's object or below it.
namespace Utils::Extensions::ListExtensions {

inline UI::Loading::Indicators::IListLoadingIndicator* indicatorOf(const Engine::Behaviour* objectPool)
{
    auto* const indicator = objectPool->getBelow<UI::Loading::Indicators::IListLoadingIndicator>();
    if (!indicator)
        qCritical("No loading indicator component on list: %s!", qPrintable(objectPool->root()->name()));
    return indicator;
}

inline void StartLoading(const Engine::Behaviour* objectPool)
{
    if (auto* const indicator = indicatorOf(objectPool))
        indicator->OnStart();
}

inline void StopLoading(const Engine::Behaviour* objectPool)
{
    if (auto* const indicator = indicatorOf(objectPool))
        indicator->OnStop();
}

}  // namespace Utils::Extensions::ListExtensions
