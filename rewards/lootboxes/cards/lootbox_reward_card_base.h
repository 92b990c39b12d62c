#pragma once

#include "engine/object/layout_part.h"
#include "engine/ui/look/image.h"
#include "engine/ui/motion/timeline.h"

namespace Rewards {

// The two sides of a reward's card and its turning over. In a layout its parts are those of a RewardCardSides.
class LootboxRewardCardBase : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("Base of reward cards")
    LAYOUT_PART(Engine::Image, highLight)
    LAYOUT_PART(Engine::Behaviour, content)
    LAYOUT_PART(Engine::Behaviour, shimmerImage)
    LAYOUT_PART(Engine::Behaviour, backSideImage)
    LAYOUT_PART(Engine::Behaviour, frontSide)
public:
    struct AnimationActions {
        std::function<void()> onStartCardFlip;
        std::function<void()> onCardFlipped;  // the face has come up
        std::function<void()> onCardDisappearing;
    };

    using Behaviour::Behaviour;

    // Hides the card until its turn.
    void SetupAnimationActions(const AnimationActions& actions);
    void ShowFront(bool isShaking) { showAtRest(true, isShaking); }
    void ShowBack(bool isShaking) { showAtRest(false, isShaking); }
    void PlayCardFlip();
    // The card is gone afterwards.
    void PlayCardHide();

protected:
    void onCreated() override;

private:
    void showAtRest(bool isFaceUp, bool isShaking);
    void showSide(bool isFaceUp);

    AnimationActions m_actions;
    Engine::Timeline m_shake;
    Engine::Timeline m_glow;
    Engine::Timeline m_turnOver;
};

}  // namespace Rewards
