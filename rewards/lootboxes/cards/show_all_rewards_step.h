#pragma once

#include "engine/object/layout_part.h"
#include "game/account/challenges.h"

namespace Rewards {

// All that the chest of a challenge's checkpoint holds, at once; shares get no card. Its layout is AllRewardsStep.
class ShowAllRewardsStep : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Behaviour, gridParent)
    LAYOUT_TEMPLATE(cardPrefab)
public:
    using Behaviour::Behaviour;

    void Init(const std::optional<Game::QuestsChallenges::ChallengeCheckpoint>& challengeCheckpoint,
              const QString& challengeId);
};

}  // namespace Rewards
