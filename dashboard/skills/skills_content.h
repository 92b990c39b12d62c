#pragma once
#include "dashboard/skills/skill.h"
#include "engine/async/task.h"
#include "engine/object/layout_part.h"
#include "engine/object/scene.h"
#include "ui/lists/load_failure.h"
#include "ui/loading/loading_indicator.h"
#include "ui/tabs/tab.h"

namespace UI::Screens::Dashboard {

// The skills tab: a row for each skill, those on discount first.
class SkillsContent : public UI::TabsGroup::Tab {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Behaviour, parentContent)
    LAYOUT_PART(UI::Loading::Indicators::ListLoadingIndicator, loader)
    LAYOUT_PART(UI::LoadFailure, loadFailed)
    LAYOUT_TEMPLATE(skillElement)

public:
    using Tab::Tab;

    void OnTabOpen() override;
    void OnTabClose() override;

private:
    Engine::Task<> open();
    Engine::Task<> GetSkills();
    void showFailed();
    Engine::Task<> SetUp(QList<Models::Skills::Skill> skills);
    void ClearUI();

    std::vector<Engine::Ref<Skill>> spawnedSkills;
};

}  // namespace UI::Screens::Dashboard
