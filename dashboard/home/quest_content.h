#pragma once
#include "account/tasks/offered_tasks.h"
#include "engine/object/layout_part.h"
#include "engine/ui/input/button.h"
#include "ui/locale/translatable_text.h"

namespace Dashboard {

// The box that leads to the beginner quest until its prize is claimed, and to the challenges after that. Without either
// it takes no room.
class QuestContent : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Behaviour, content)
    LAYOUT_PART(UI::TranslatableText, titleText)
    LAYOUT_PART(Engine::Button, questMenuButton)
    LAYOUT_PART(Engine::Button, questMenuBackground)

public:
    static constexpr QLatin1String BEGINNER_TASKS{"begginer_task_title"};
    static constexpr QLatin1String CHALLENGES_TITLE{"challenges_title"};

    using Behaviour::Behaviour;

protected:
    void onCreated() override;
    void onEnabled() override;

private:
    void show();
    void setSize(bool shown);
    void onQuestMenuOpened();

    Account::OfferedTasks offered;
};

}  // namespace Dashboard
