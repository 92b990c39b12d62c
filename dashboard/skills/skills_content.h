/*
 * Declares the skills tab, whose coroutines load the skills and whose list of rows is rebuilt or
 * refreshed when new skills are published.
 */
#pragma once
#include "dashboard/skills/skill.h"
#include "engine/async/task.h"
#include "engine/object/layout_part.h"
#include "engine/object/scene.h"
#include "ui/lists/load_failure.h"
#include "ui/loading/loading_indicator.h"
#include "ui/tabs/tab.h"

namespace Dashboard {

// The skills tab: a row for each skill, those on discount first.
class SkillsContent : public UI::Tab {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Behaviour, parentContent)
    LAYOUT_PART(UI::ListLoadingIndicator, loader)
    LAYOUT_PART(UI::LoadFailure, loadFailed)
    LAYOUT_TEMPLATE(skillElement)

public:
    using Tab::Tab;

    void OnTabOpen() override;
    void OnTabClose() override;

private:
    Engine::Task<> open();
    Engine::Task<> getSkills();
    void showFailed();
    // Takes the list by value: the coroutine outlasts the callback that starts it, and a reference
    // would dangle after the first wait.
    Engine::Task<> setUp(QList<Game::Skill> skills);
    void clearUI();

    // In the order shown, which setUp() compares with the new list.
    std::vector<Engine::Ref<Skill>> spawnedSkills;
};

}  // namespace Dashboard
