#pragma once
#include "engine/reactive/event.h"
#include "engine/reactive/subscription.h"
#include "game/account/challenges.h"
#include "game/navigation/payload.h"

namespace Account {

// What a button that leads to the player's tasks opens: the beginner's quest until its prize is claimed, then the
// challenges.
class OfferedTasks {
public:
    // Calls `show` once it is known, at once if it is already, and at every change until the view is hidden.
    void Follow(const Engine::Owner* view, const Engine::Action<>& show);

    bool AreForBeginners() const { return m_areForBeginners; }
    const std::optional<QList<Game::QuestsChallenges::QuestsChallenges>>& Challenges() const { return m_challenges; }
    bool AreAny() const { return m_areForBeginners || m_challenges; }
    // `event` tells analytics which button it was.
    void Open(const QString& event, const Game::ScreenPayloadPtr& payload) const;

private:
    void followChallenges(const Engine::Owner* view, const Engine::Action<>& show);

    bool m_areForBeginners = false;
    std::optional<QList<Game::QuestsChallenges::QuestsChallenges>> m_challenges;
    Engine::Slot m_questNews;
    Engine::Slot m_challengesNews;
};

}  // namespace Account
