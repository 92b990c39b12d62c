/*
 * Shows a card face down, either trembling and glowing or blocked, and turns it over to its
 * reward. The two effects are built once, then only restarted and paused, and both FlipBack and
 * FlipFront end them through rest. Card has to be set before the turn of FlipFront reaches its
 * middle, where showFace reads it.
 */
#include "rewards/chests/chest_reward_card.h"

#include "engine/ui/motion/pose.h"
#include "game/rewards/card_pictures.h"
#include "rewards/cards/card_layout.h"

namespace Rewards {

void ChestRewardCard::onCreated()
{
    InfoCard::onCreated();
    m_shake = Engine::Timeline(this);
    appendTrembling(m_shake, contentTransform, 20).loops(Engine::Timeline::Endless).keep();
    m_glow = Engine::Timeline(this);
    m_glow.append(Engine::Tween::alpha(highlightImage, 1, 10)).keep();
}

void ChestRewardCard::SetInteractable(bool interactable)
{
    if (!interactable)
        return FlipBack();
    InfoCard::SetInteractable(true);
    highlightImage->setActive(true);
    m_shake.restart();
    m_glow.restart();
    loader->LoadSprite(Game::CardPictures::asset(Game::CardPictures::COVERED));
}

void ChestRewardCard::FlipBack()
{
    // The base's method, since the override here would call FlipBack again without end.
    InfoCard::SetInteractable(false);
    loader->LoadSprite(Game::CardPictures::asset(Game::CardPictures::COVERED_BLOCKED));
    highlightImage->setActive(false);
    rest();
}

void ChestRewardCard::rest()
{
    // Pausing leaves the card at whatever tilt and offset the trembling had reached, so both are
    // put back by hand.
    m_shake.pause();
    m_glow.pause();
    contentTransform->setAngle(0);
    contentTransform->setAnchoredPosition({});
}

void ChestRewardCard::FlipFront()
{
    rest();
    // Mirrored while it is seen from behind, so that the face reads the right way.
    Engine::Timeline(this)
        .append(Engine::Tween::turn(contentTransform, 89, 0.5))
        .call([this] {
            Engine::Pose::setScale(contentTransform, {-1, 1});
            showFace();
        })
        .append(Engine::Tween::turn(contentTransform, 180, 0.5))
        .onComplete([this] {
            // Mirrored at 180 degrees looks the same as unmirrored at 0, so this swap isn't seen
            // and the card ends in its plain pose.
            Engine::Pose::setScale(contentTransform, {1, 1});
            Engine::Pose::setTurn(contentTransform, 0);
        })
        .play();
}

void ChestRewardCard::showFace()
{
    // Again the base's method: the override would restart the trembling and load the covered
    // picture.
    InfoCard::SetInteractable(true);
    highlightImage->setActive(true);
    if (!Card) {
        loader->LoadSprite(Game::CardPictures::asset(Game::CardPictures::COVERED));
        return;
    }
    showInfo();
    const Game::CardLocale expiration = Card->GetFront().Expiration;
    timerBox->setActive(expiration.IsActive);
    timerText->setText(expiration.Key);
}

Engine::Task<> ChestRewardCard::Collect()
{
    // Set before Collect, which may need it from its first step. Without a Card both casts give
    // null and the task ends at once.
    if (auto* const animatable = dynamic_cast<Game::IAnimatable*>(Card.get()))
        animatable->BeginPosition = screenPosition();
    if (auto* const collectable = dynamic_cast<Game::ICollectable*>(Card.get()))
        co_await collectable->Collect();
}

}  // namespace Rewards
