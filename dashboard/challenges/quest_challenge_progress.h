#pragma once
#include "core/assets/runtime_texture_bundle_loader.h"
#include "engine/object/layout_part.h"
#include "engine/ui/input/button.h"
#include "engine/ui/input/slider.h"
#include "game/account/challenges.h"
#include "ui/text/extended_text.h"

#include <array>

namespace Dashboard {

// The chest of one checkpoint. It glows, and can be opened, from when its points are reached until it is claimed.
class QuestRewardChest : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Core::RuntimeTextureBundleLoader, chestImage)
    LAYOUT_PART(UI::ExtendedText, pointsRequired)
    LAYOUT_PART(Engine::Behaviour, glow)
    LAYOUT_PART(Engine::Button, claimReward)

public:
    struct Payload {
        Game::QuestsChallenges::ChallengeCheckpoint Checkpoint;
        QString ChallengeId;
    };

    static constexpr QLatin1String CHALLENGE_BUNDLE{"assets_challenges"};
    static constexpr QLatin1String CHALLENGE_CHEST_OPENED{"challenge_open_chest"};
    static constexpr QLatin1String CHALLENGE_CHEST_LOCKED{"challenge_locked_chest"};
    static constexpr QLatin1String REWARD_SCREEN_TITLE{"chest"};

    using Behaviour::Behaviour;

    void Init(const Payload& given);

private:
    void claimChest();
    void onRewardClaimed(bool isClaimedCorrectly);
    void showState();

    Payload payload;
};

// The points of a challenge, as a bar that ends at its last checkpoint, with the chests along it.
class QuestChallengeProgress : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::ExtendedText, playerPoints)
    LAYOUT_PART(Engine::Slider, progressSlider)
    LAYOUT_PART(Engine::Behaviour, rewardParent)
    LAYOUT_TEMPLATE(chestPrefab)

public:
    // The chests have fixed places, whatever their points.
    static constexpr std::array<double, 4> POSITION_DICT{-305, -105, 105, 305};

    using Behaviour::Behaviour;

    void Init(const Game::QuestsChallenges::QuestsChallenges& challenge);

private:
    std::vector<QuestRewardChest*> spawnedRewards;
};

}  // namespace Dashboard
