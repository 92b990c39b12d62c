#pragma once
#include "core/balance/balance_config.h"
#include "engine/async/task.h"
#include "engine/object/layout_part.h"
#include "engine/object/scene.h"
#include "game/account/achievement.h"
#include "ui/lists/load_failure.h"
#include "ui/loading/loading_indicator.h"
#include "ui/tabs/tab.h"

namespace UI::Screens::Dashboard {

// The achievements tab: a row for each, in the backend's order.
class AchievementsContent : public UI::TabsGroup::Tab {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Behaviour, parentContent)
    LAYOUT_PART(Engine::Behaviour, emptyNote)
    LAYOUT_PART(UI::LoadFailure, loadFailed)
    LAYOUT_PART(UI::Loading::Indicators::ListLoadingIndicator, loader)
    LAYOUT_TEMPLATE(achievementElement)

public:
    using Tab::Tab;

    void OnTabOpen() override;
    void OnTabClose() override;

private:
    Engine::Task<> GetAchievements();
    void ShowAchievementsData(const Models::Achievement::Achievements& achievements,
                              const Models::Configs::Config& configs);
    void Clear();

    std::vector<Engine::Ref<Engine::Behaviour>> spawned;
};

}  // namespace UI::Screens::Dashboard
