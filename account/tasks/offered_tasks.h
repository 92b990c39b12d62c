#pragma once
#include "engine/async/task.h"
#include "game/account/challenges.h"
#include "game/navigation/payload.h"

namespace UI {

// What a button that leads to the player's tasks opens: the beginner's quest until its prize is claimed, then the
// challenges.
struct OfferedTasks {
    // A switch that the remote configuration lacks stays as it was `before`.
    static Engine::Task<OfferedTasks> load(OfferedTasks before, Engine::CancellationToken token);

    bool areAny() const { return AreForBeginners || Challenges; }
    // `event` tells analytics which button it was.
    void open(const QString& event, const ScreenPayloadPtr& payload) const;

    bool AreForBeginners = false;
    std::optional<QList<Models::QuestsChallenges::QuestsChallenges>> Challenges;
};

}  // namespace UI
