/*
 * Wires the quest box's two buttons and lets the offered tasks decide its title and whether it is
 * seen.
 */
#include "dashboard/home/quest_content.h"

#include "engine/ui/layout/layout_element.h"
#include "game/dashboard/quests_screen_payload.h"
#include "game/navigation/screen_identifiers.h"
#include "platform/analytics/analytics_logger.h"

namespace Dashboard {

void QuestContent::onCreated()
{
    Behaviour::onCreated();
    for (Engine::Button* button : {questMenuButton, questMenuBackground})
        button->onClick.add({this, &QuestContent::onQuestMenuOpened});
    // Stays closed until show() finds that something is offered.
    setSize(false);
}

void QuestContent::onEnabled()
{
    Behaviour::onEnabled();
    offered.Follow(this, {this, &QuestContent::show});
}

void QuestContent::show()
{
    titleText->SetKey(offered.AreForBeginners() ? BEGINNER_TASKS : CHALLENGES_TITLE);
    setSize(offered.AreAny());
}

void QuestContent::setSize(bool shown)
{
    content->setActive(shown);
    // Only content is hidden, while this item stays active to follow the offers, so the layout
    // must be told to skip it.
    get<Engine::LayoutElement>()->setIgnoreLayout(!shown);
}

void QuestContent::onQuestMenuOpened()
{
    offered.Open(Platform::AnalyticsLogger::Events::TASKS_FROM_DASHBOARD,
                 std::make_shared<Game::QuestsScreenPayload>(Game::ScreenIdentifier::DashboardScreen));
}

}  // namespace Dashboard
