#pragma once

#include "engine/object/layout_part.h"
#include "engine/ui/input/pointer.h"
#include "engine/ui/look/image.h"
#include "engine/ui/motion/timeline.h"

namespace Rewards {

// Face-down cards that only invite the tap: it makes no difference which one is chosen.
class LootboxPickRewardCard : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Behaviour, cardsGrid)
    LAYOUT_TEMPLATE(rewardCardPrefab)
public:
    using Behaviour::Behaviour;

    // The timeline in which they grow; it plays already.
    Engine::Timeline ShowCards(int count, const std::function<void()>& onCardSelected);
};

// Acts when it has been held until its ring is full.
class HoldProgressionButton : public Engine::Behaviour,
                              public Engine::PointerDownReceiver,
                              public Engine::PointerUpReceiver {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(double duration MEMBER duration FINAL)
    LAYOUT_PART(Engine::Image, buttonProgression)
    LAYOUT_PART(Engine::Behaviour, speedupIcon)
public:
    static constexpr double ANIMATION_DURATION = 0.25;

    using Behaviour::Behaviour;

    void Init(std::function<void()> action) { onComplete = std::move(action); }

    void onPointerDown(const Engine::PointerEvent& event) override;
    void onPointerUp(const Engine::PointerEvent& event) override;

protected:
    void onDisabled() override;

private:
    double duration = 3;
    std::function<void()> onComplete;
    Engine::Timeline progressionSequence;
    bool isCompleted = false;
};

}  // namespace Rewards
