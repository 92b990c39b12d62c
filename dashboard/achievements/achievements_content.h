/*
 * Declares a tab that owns the rows it copies from a template. Opening subscribes and loads, each
 * new value replaces the rows, and closing clears them; the failure note calls the same load
 * again.
 */
#pragma once
#include "core/balance/balance_config.h"
#include "engine/async/task.h"
#include "engine/object/layout_part.h"
#include "engine/object/scene.h"
#include "game/account/achievement.h"
#include "ui/lists/load_failure.h"
#include "ui/loading/loading_indicator.h"
#include "ui/tabs/tab.h"

namespace Dashboard {

// The achievements tab: a row for each, in the backend's order.
class AchievementsContent : public UI::Tab {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Behaviour, parentContent)
    LAYOUT_PART(Engine::Behaviour, emptyNote)
    LAYOUT_PART(UI::LoadFailure, loadFailed)
    LAYOUT_PART(UI::ListLoadingIndicator, loader)
    LAYOUT_TEMPLATE(achievementElement)

public:
    using Tab::Tab;

    void OnTabOpen() override;
    void OnTabClose() override;

private:
    Engine::Task<> getAchievements();
    void showAchievementsData(const Game::Achievements& achievements, const Core::Config& configs);
    void clear();

    // The rows on show, in order; null where a row is gone already.
    std::vector<Engine::Ref<Engine::Behaviour>> spawned;
};

}  // namespace Dashboard
