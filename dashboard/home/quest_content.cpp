#include "dashboard/home/quest_content.h"

#include "engine/ui/layout/layout_element.h"
#include "game/dashboard/quests_screen_payload.h"
#include "game/navigation/screen_identifiers.h"
#include "platform/analytics/analytics_logger.h"

namespace UI::Screens::Dashboard::Profile {

void QuestContent::onCreated()
{
    Behaviour::onCreated();
    for (Engine::Button* button : {questMenuButton, questMenuBackground})
        button->onClick.add({this, &QuestContent::OnQuestMenuOpened});
    SetSize(false);
}

void QuestContent::onEnabled()
{
    Behaviour::onEnabled();
    offered.follow(this, {this, &QuestContent::show});
}

void QuestContent::show()
{
    titleText->SetKey(offered.areForBeginners() ? BEGINNER_TASKS : CHALLENGES_TITLE);
    SetSize(offered.areAny());
}

void QuestContent::SetSize(bool shown)
{
    content->setActive(shown);
    get<Engine::LayoutElement>()->setIgnoreLayout(!shown);
}

void QuestContent::OnQuestMenuOpened()
{
    offered.open(GameServices::AnalyticsLogger::Events::TASKS_FROM_DASHBOARD,
                 std::make_shared<Quests::QuestsScreenPayload>(UI::ScreenIdentifier::DashboardScreen));
}

}  // namespace UI::Screens::Dashboard::Profile
