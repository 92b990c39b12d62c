/*
 * ShowCards fills a grid with fresh cards that all run the same callback. The hold button fills
 * its ring while pressed and runs its action when the ring is full; an earlier release drains the
 * ring again. Filling and draining share progressionSequence, so each kills the one before it.
 */
#include "rewards/lootboxes/opening/open_chest_controls.h"

#include "engine/object/scene.h"
#include "rewards/chests/chest_reward_card.h"

namespace Rewards {

Engine::Timeline LootboxPickRewardCard::ShowCards(int count, const std::function<void()>& onCardSelected)
{
    setScale(0);
    for (Behaviour* card : cardsGrid->childObjects())
        card->destroy();
    for (int i = 0; i < count; ++i) {
        auto* const card = Engine::Scene::instance().copy<ChestRewardCard>(rewardCardPrefab, cardsGrid);
        // The callback is captured by value, because the cards outlive the reference passed to
        // this call.
        card->OnSelected.add([onCardSelected](ChestRewardCard*) { onCardSelected(); });
        card->SetInteractable(true);
    }
    return Engine::Timeline(this).append(Engine::Tween::scale(this, 1, 0.5)).play();
}

void HoldProgressionButton::onPointerDown(const Engine::PointerEvent&)
{
    progressionSequence.kill();
    progressionSequence = Engine::Timeline(this);
    // The cubic curve starts slowly: from empty, with the default 3 seconds, the ring is an eighth
    // full after 1.5.
    progressionSequence.append(Engine::Tween::fill(buttonProgression, 1, duration))
        .ease(Engine::Ease::InCubic)
        .onComplete([this] {
            // Set before the action, which may hide the button and so reach onDisabled, where the
            // flag is cleared.
            isCompleted = true;
            if (onComplete)
                onComplete();
        })
        .play();
    Engine::Tween::scale(speedupIcon, 1.2, ANIMATION_DURATION).start();
}

void HoldProgressionButton::onPointerUp(const Engine::PointerEvent&)
{
    if (!std::exchange(isCompleted, false)) {
        progressionSequence.kill();
        progressionSequence = Engine::Tween::fill(buttonProgression, 0, ANIMATION_DURATION).start();
    }
    Engine::Tween::scale(speedupIcon, 1, ANIMATION_DURATION).start();
}

// Hidden under the finger it hears of no release, and must not complete by itself.
void HoldProgressionButton::onDisabled()
{
    progressionSequence.kill();
    Engine::Tween::stop(speedupIcon);
    buttonProgression->setFillAmount(0);
    speedupIcon->setScale(1);
    isCompleted = false;
    Behaviour::onDisabled();
}

}  // namespace Rewards
