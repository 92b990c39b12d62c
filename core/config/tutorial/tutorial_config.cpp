#include "core/config/tutorial/tutorial_config.h"

#include <algorithm>

namespace Core {

TutorialConfig::StepGroups TutorialConfig::grouped(const QList<StepConfig>& steps)
{
    StepGroups groups;
    for (const StepConfig& step : steps) {
        const StepKey key{step->ScreenIdentifier, step->ContentType, step->ScreenType};
        const auto waitsForSame = [&](const auto& group) { return group.first == key; };
        const auto group = std::find_if(groups.begin(), groups.end(), waitsForSame);
        if (group != groups.end())
            group->second += step;
        else
            groups.append({key, {step}});
    }
    return groups;
}

}  // namespace Core
