#pragma once
#include "core/utils/retry.h"
#include "engine/reactive/event.h"
#include "game/account/challenges.h"
#include "game/navigation/payload.h"

namespace UI {

// What a button that leads to the player's tasks opens: the beginner's quest until its prize is claimed, then the
// challenges.
class OfferedTasks {
public:
    // Asks for both, and calls `show` after the answer. What could not be told is asked for again until the token ends.
    Engine::Task<> load(Engine::CancellationToken token, Engine::Action<> show);

    // An earlier load has told this player's.
    bool areKnown() const;
    bool areForBeginners() const { return m_areForBeginners; }
    const std::optional<QList<Models::QuestsChallenges::QuestsChallenges>>& challenges() const { return m_challenges; }
    bool areAny() const { return m_areForBeginners || m_challenges; }
    // `event` tells analytics which button it was.
    void open(const QString& event, const ScreenPayloadPtr& payload) const;

private:
    Engine::Task<bool> ask(Engine::CancellationToken token, Engine::Action<> show);

    QString m_player;
    bool m_areForBeginners = false;
    std::optional<QList<Models::QuestsChallenges::QuestsChallenges>> m_challenges;
    bool m_isFailureTold = false;
    Auxiliary::Retry m_repeats;
};

}  // namespace UI
