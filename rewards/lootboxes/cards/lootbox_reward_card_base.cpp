/*
 * Moves a reward card between its back and its face. The timelines are built once in onCreated and
 * later only played, paused or restarted. An owner first hands over its callbacks, which hides the
 * card, then shows a side at rest or plays the flip, and last hides it for good.
 */
#include "rewards/lootboxes/cards/lootbox_reward_card_base.h"

#include "rewards/cards/card_layout.h"

namespace Rewards {

void LootboxRewardCardBase::onCreated()
{
    using Engine::Tween;
    Behaviour::onCreated();
    m_shake = Engine::Timeline(this);
    appendTrembling(m_shake, content, 20).loops(Engine::Timeline::Endless).keep();
    m_glow = Engine::Timeline(this);
    m_glow.append(Tween::alpha(highLight, 1, 10)).keep();

    m_turnOver = Engine::Timeline(this);
    appendTrembling(m_turnOver, content, 0.7)
        .join(Tween::scale(content, 0.5, 0.7))
        .append(Tween::scale(content, 1.3, 0.5))
        .join(Tween::turn(content, 90, 0.25))
        .call([this] {
            // The sides change at 90 degrees, when the card is edge-on and neither can be seen.
            showSide(true);
            // showSide has just turned the highlight on. From 0 it fades in to the alpha it had
            // when onCreated built this timeline.
            highLight->setAlpha(0);
            if (m_actions.onCardFlipped)
                m_actions.onCardFlipped();
        })
        .append(Tween::scale(content, 1, 0.5))
        .join(Tween::turn(content, 0, 0.25))
        .call([this] {
            // Puts the shimmer back at its start, as the last run left its anchors at 3.
            shimmerImage->setAnchorMin({0, 0});
            shimmerImage->setAnchorMax({0, 1});
            shimmerImage->setActive(true);
        })
        .append(Tween::alpha(highLight, highLight->alpha(), 0.5))
        .join(Tween::anchorsX(shimmerImage, 3, 3, 0.5))
        .call([this] { shimmerImage->setActive(false); })
        .ease(Engine::Ease::OutCubic)
        .keep();
}

void LootboxRewardCardBase::SetupAnimationActions(const AnimationActions& actions)
{
    m_actions = actions;
    setActive(false);
}

void LootboxRewardCardBase::showAtRest(bool isFaceUp, bool isShaking)
{
    setActive(true);
    // A flip still under way would go on to bring the face up and call onCardFlipped.
    m_turnOver.pause();
    for (const Engine::Timeline& motion : {m_shake, m_glow})
        isShaking ? motion.play() : motion.pause();
    showSide(isFaceUp);
}

void LootboxRewardCardBase::showSide(bool isFaceUp)
{
    backSideImage->setActive(!isFaceUp);
    frontSide->setActive(isFaceUp);
    highLight->setActive(isFaceUp);
}

void LootboxRewardCardBase::PlayCardFlip()
{
    // Also makes the card active again after SetupAnimationActions hid it, and stops the shaking.
    ShowBack(false);
    if (m_actions.onStartCardFlip)
        m_actions.onStartCardFlip();
    m_turnOver.restart();
}

void LootboxRewardCardBase::PlayCardHide()
{
    // Called first, since the callbacks belong to the card that is about to be destroyed.
    if (m_actions.onCardDisappearing)
        m_actions.onCardDisappearing();
    destroy();
}

}  // namespace Rewards
