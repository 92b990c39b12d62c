#pragma once
#include "account/tasks/offered_tasks.h"
#include "engine/ui/input/button.h"
#include "engine/ui/text/label.h"

namespace Map {

// What the button's badge says of the challenges: it is there until the last checkpoint of the last one was claimed.
struct TasksBadge {
    static TasksBadge Of(const QList<Game::QuestsChallenges::QuestsChallenges>& challenges);

    bool IsShown = false;
    std::optional<int> Count;  // of unclaimed tasks; none while that checkpoint waits to be claimed
};

// Leads to the beginner's quest until its prize is claimed, then to the challenges. In its button's `components`.
class TasksButton : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Behaviour, notificationParent)
    LAYOUT_PART(Engine::Label, notification)
    LAYOUT_PART(Engine::Behaviour, imageLoadingIndicator)

public:
    using Engine::Behaviour::Behaviour;

    // Finds out which of the two there is, for as long as the screen shows; without either the button hides.
    Engine::Task<> Initialize(const Engine::Owner* screen, Game::ScreenPayloadPtr questsPayload);

private:
    void show();
    void onClick();

    Game::ScreenPayloadPtr payload;
    Account::OfferedTasks offered;
};

}  // namespace Map
